/**
 * Merges into the `Requests` interface of '@/api/requests' the field names of four signing
 * requests, each as a union of string literals. Nothing here runs; the names serve the type
 * checker alone.
 */
declare module '@/api/requests' {
  interface Requests {
    initiateSigningRentHouse:
      | 'address'
      | 'area'
      | 'customerIdCardUrl'
      | 'endDay'
      | 'endMonth'
      | 'endTime'
      | 'endYear'
      | 'furniture'
      | 'homeAppliances'
      | 'houseId'
      | 'housePhoto'
      | 'landlordIdCardUrl'
      | 'propertyCertificateDtos'
      | 'propertyCertificateUrl'
      | 'signDay'
      | 'signMonth'
      | 'signYear'
      | 'startDay'
      | 'startMonth'
      | 'startTime'
      | 'startYear'
      | 'tradeType'
      | 'waterAndElePhoto'
    toPersonalSignUp: 'contractId' | 'contractTypeSelection' | 'docTitle' | 'dreamFactory' | 'signatureId'
    toSignUp: 'contractId' | 'contractTypeSelection' | 'docTitle' | 'dreamFactory' | 'signatureId'
    userToSignUp: 'contractId' | 'contractTypeSelection' | 'docTitle' | 'dreamFactory' | 'signatureId'
  }
}

/**
 * Makes the file a module, without which `declare module` would declare '@/api/requests' afresh
 * instead of adding to it.
 */
export {}
