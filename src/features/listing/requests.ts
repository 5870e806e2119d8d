/**
 * Names the fields that each listing call may send, as a union of their names, by adding entries
 * to the `Requests` interface. Only names are fixed here, not the types of their values. A call
 * that is given a new field needs the name added to its union.
 */
declare module '@/api/requests' {
  interface Requests {
    cancelOpenHouse: 'cancelId' | 'count' | 'houseId' | 'id' | 'isCancel' | 'isClose' | 'lookTime' | 'type'
    cancelTopHouseFollow: 'followId'
    checkRealByCode: 'houseId' | 'phoneNumber' | 'verificationCode'
    deleteHouseFollow: 'followId'
    deleteTakeLookFollowById: 'id'
    getCheckRealCode: 'houseId' | 'phoneNumber'
    getLandlordPhone: 'houseId' | 'landlordName'
    houseOpenHouse: 'creatBy' | 'houseId' | 'isCancel' | 'lookTime' | 'type'
    openOrCloseOpenHouse: 'houseId' | 'isClose' | 'type'
    removeHouseVideo: 'houseId'
    saveCommonApplication: 'approvalEmpList' | 'approvalType' | 'businessKeyList'
    saveEmployeeIntro: 'intro'
    saveHouseProcessStatus: 'houseId' | 'status'
    saveHouseStore: 'houseId' | 'tradeType' | 'type'
    saveTakeLookFollow: 'content' | 'takeLookId'
    toBeEmployee: 'houseId' | 'way'
    topHouseFollow: 'followId'
    updateOpenHouse: 'count' | 'houseId' | 'id' | 'isCancel' | 'isClose' | 'lookTime'
  }
}

/**
 * Makes this a module, so the declaration above extends `@/api/requests` instead of declaring it
 * anew.
 */
export {}
