/**
 * Adds this feature's operations to the shared Requests interface by declaration merging; a key is
 * an operation, and its string union names the fields of its request.
 */
declare module '@/api/requests' {
  interface Requests {
    addHouseFollow: 'content' | 'contentType' | 'houseId' | 'type'
    deleteServerPhotoFile: 'fileId'
    houseResourceStatusAgreeOrReject: 'houseId' | 'id' | 'status' | 'type'
    reportFalseHouseResourceApply: 'firstApprovalId' | 'reason' | 'type'
    saveAttachment: 'id' | 'propertyCertificateId' | 'propertyCertificateIds' | 'propertyCertificateUrl'
    saveFollowRecordAndAddDepositRecord: 'houseId' | 'price'
    saveHouseResource: 'id'
    savePanorama: 'houseId' | 'panorama'
    updateComment: 'comment' | 'houseId' | 'title'
    updateHouseImage: 'houseId' | 'url'
    updateHouseImageType: 'fileId' | 'houseId' | 'type'
    uploadHouseNoWatermarkImage: 'houseId' | 'imgBase64' | 'type'
  }
}

/**
 * Makes this a module, so the block above extends '@/api/requests' rather than declaring it anew.
 */
export {}
