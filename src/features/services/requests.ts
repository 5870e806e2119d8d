declare module '@/api/requests' {
  interface Requests {
    addOrder: 'num' | 'suppliesId' | 'suppliesProperty' | 'totalPrice' | 'type'
    approvalingOutbound: 'attachment' | 'opinion' | 'processApplyId' | 'status' | 'step'
    babyMomApply: 'pictureList'
    cancelOrder: 'orderId'
    deleteAccessHistory: 'idList'
    goodsOutbound: 'suppliesOutboundRecordId'
    modifyShoppingCart: 'orderItemIds' | 'type'
    removeBabyMom: 'empId'
    suppliesOutboundRecord: 'num' | 'properties' | 'returnDate' | 'suppliesId' | 'type'
    updataByEmployeeId: 'nickname' | 'userId'
    updateHelp: 'flag' | 'id'
    updateRuleInfoHelp: 'id' | 'type'
    updateStarById: 'id' | 'phoneNumber' | 'star'
  }
}

export {}
