declare module '@/api/requests' {
  interface Requests {
    cancelContract: 'contractId'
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

export {}
