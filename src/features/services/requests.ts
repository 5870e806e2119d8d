/**
 * Lists for each operation of the services feature the names of the fields that it may send,
 * merged into the shared `Requests` interface; `never` marks an operation without fields of its
 * own. It holds types only.
 */
declare module '@/api/requests' {
  interface Requests {
    addOrder: 'num' | 'suppliesId' | 'suppliesProperty' | 'totalPrice' | 'type'
    approvalingOutbound: 'attachment' | 'opinion' | 'processApplyId' | 'status' | 'step'
    babyMomApply: 'pictureList'
    cancelOrder: 'orderId'
    countOneEmpRewardByDay: Paging
    creditTop: Paging
    deleteAccessHistory: 'idList'
    generalManagerStatistic: 'endTime' | 'startTime'
    generateInvitationCodeForEmployee: never
    generateInvitationCodeForEmployeeImg: never
    getAccessHistoryListForAgent: never
    getAllAskType: never
    getAllPhotoCategory: never
    /**
     * Pages by `pageIndex`, whereas the part-timer lists, which use `Paging`, send `index`. The
     * two are not interchangeable.
     */
    getAllSupplies: 'name' | 'pageIndex' | 'pageSize' | 'propertyType' | 'suppliesType'
    getAssistantAnswerAForAgent: 'id'
    getAssistantAnswerATopFive: never
    getAssistantAskAForAgent: 'ask' | 'typeId'
    getBabyMomList: 'searchText'
    getFreeEmployeeList: Paging | 'searchText' | 'vague'
    getPendingPaymentList: 'employeeId'
    getPersonalCredit: never
    getPhotoList: Paging | 'category' | 'date' | 'searchName'
    getProductRole: never
    getRuleInfo: 'id'
    getRuleList: 'id' | 'searchName'
    getSameTypeAsk: 'askId' | 'typeId'
    getShoppingCart: never
    getSuppliesDetails: 'suppliesId'
    getSuppliesOutboundRecord: 'empId' | 'pageIndex' | 'pageSize' | 'status'
    getSuppliesType: never
    goodsOutbound: 'suppliesOutboundRecordId'
    modifyShoppingCart: 'orderItemIds' | 'type'
    queryByEmployeeId: Paging | 'searchText' | 'vague'
    removeBabyMom: 'empId'
    suppliesOutboundRecord: 'num' | 'properties' | 'returnDate' | 'suppliesId' | 'type'
    updataByEmployeeId: 'nickname' | 'userId'
    updateHelp: 'flag' | 'id'
    updateRuleInfoHelp: 'id' | 'type'
    updateStarById: 'id' | 'phoneNumber' | 'star'
  }
}

/**
 * Makes this a module. Without any import or export, `declare module` above would declare a module
 * of that name instead of adding to the existing one.
 */
export {}
