/**
 * Adds the parameter names of the building and house-type operations to the shared `Requests`
 * interface by declaration merging, so that they are known to the type checker and leave nothing
 * at run time.
 */
declare module '@/api/requests' {
  interface Requests {
    addNewHouseVRTeak: 'houseModelId'
    batchAddHouse: 'generateType' | 'unitId1'
    batchAddRidgepole: 'createBy' | 'end' | 'start' | 'type'
    batchAddUnit: 'ridgeId1'
    bindHouseModelToDicHouse: 'dicHouseIds' | 'houseModelId' | 'unitId'
    cancelVrTask: 'taskId'
    deleteModel: 'modelId'
    saveHouseModel:
      | 'buildSqure'
      | 'countF'
      | 'countT'
      | 'countW'
      | 'countY'
      | 'dicHouseIds'
      | 'direction'
      | 'estateId'
      | 'evaluate'
      | 'fileId'
      | 'freeArea'
      | 'houseArea'
      | 'sharedArea'
    /**
     * Takes the fields of `saveHouseModel` and also `id`, which tells the house type to change.
     */
    updateHouseModel:
      | 'buildSqure'
      | 'countF'
      | 'countT'
      | 'countW'
      | 'countY'
      | 'dicHouseIds'
      | 'direction'
      | 'estateId'
      | 'evaluate'
      | 'fileId'
      | 'freeArea'
      | 'houseArea'
      | 'id'
      | 'sharedArea'
  }
}

/**
 * Makes this a module, without which `declare module` would declare `@/api/requests` anew instead
 * of extending it.
 */
export {}
