/**
 * Adds the estate requests to the shared Requests interface, each with the union of the field
 * names that belong to it. The unions hold names and no value types, so they can reveal a misspelt
 * field but not a wrong value.
 */
declare module '@/api/requests' {
  interface Requests {
    addMaintainEstate: 'deptId' | 'estateId' | 'layer'
    applyRidgepolePlate: 'id' | 'name' | 'status'
    cancelApplication: 'maintenanceAreaId' | 'maintenanceProposerId'
    cancelGroupPlate: 'id' | 'name'
    delMaintainEstate: 'deptId' | 'estateId' | 'layer' | 'specialId'
    deleteRidgepolePlate: 'ridgepolePlateId'
    maintainPlateApply: 'firstApprovalId' | 'ridgepoleAreaId'
    removeImageByEstateId: 'id'
    saveAerialPhotographyRecord: 'fileId' | 'id' | 'type' | 'typeId' | 'url'
    saveCommunity: 'areaId' | 'location' | 'name' | 'phoneNumber'
    saveDeveloper: 'grade' | 'location' | 'name' | 'phoneNumber' | 'status'
    saveProperty: 'location' | 'name' | 'phoneNumber' | 'status'
    saveRidgepolePlate: 'deptId' | 'id' | 'name' | 'ridgepoleIds'
    saveTeamMainModel: 'deptId' | 'mainModel'
    saveTeamModelPlate: 'estateId' | 'houseModelId'
    submitApplications: 'maintenanceAreaId' | 'maintenanceProposerId' | 'state'
    updateRidgepolePlate: 'deptId3' | 'id' | 'name' | 'status'
    uploadEstateFile: 'estateId' | 'images'
  }
}

/**
 * Makes this a module. Without it the block above would declare '@/api/requests' afresh instead of
 * extending it.
 */
export {}
