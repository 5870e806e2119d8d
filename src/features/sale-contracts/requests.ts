/**
 * Merges the sale contract requests into the shared `Requests` interface, each with the names of
 * its fields as a union of strings. A request with several fields lists them with `|`, and `never`
 * is the union without members, for one that names no field.
 */
declare module '@/api/requests' {
  interface Requests {
    authenticationCheck: never
    cancelContract: 'contractId'
    getAppSecondContractInfo: 'fddRecordId'
    getApplyContractInfoById: 'applyContractId'
    getEmpByRoleAndCityId: 'role' | 'searchText'
    getHouseInfoById: 'customerPhone' | 'delEmpId' | 'houseId'
    getUserInfoByPhone: 'phone'
    houseApplyContract: 'applyContractId' | 'expandInfo'
    modifyIdCardByPhone: 'modifyIdcardDtos'
    respondStatusChange: 'applyContractId' | 'respondStatus'
    reviveContract: 'contractId'
    submitApplyContract:
      | 'contractHandler'
      | 'customerGender'
      | 'customerName'
      | 'customerPhone'
      | 'houseEmpId'
      | 'houseId'
      | 'houseName'
      | 'houseNum'
      | 'price'
      | 'priceUnit'
      | 'remark'
      | 'secondInfo'
      | 'signDate'
      | 'squre'
      | 'takeLookId'
      | 'tradeType'
      | 'whetherWithSign'
  }
}

/**
 * Makes this a module, so that the declaration above extends `@/api/requests` and doesn't declare
 * it anew.
 */
export {}
