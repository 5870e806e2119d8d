/**
 * Adds to `Requests` the names of the parameters that each request of the controls takes. They are
 * not all required: `getHouseMessage` is sent with `ridgeId` alone for the units. `never` stands
 * for a request without parameters.
 */
declare module '@/api/requests' {
  interface Requests {
    getAllAreaByCityForSelect: 'flag'
    getAllCity: never
    getAllCityAndAreaForSelect: 'flag'
    getCityAreaByCityId: 'type'
    getCompanyAndAccountList: Paging | 'searchText'
    getDepartmentCity: never
    getEmployeeForReferee: 'searchText'
    getEmployeeForSelect: Paging | 'deptId' | 'empId' | 'estateId' | 'id' | 'searchText' | 'status'
    getEmployeeNew: Paging | 'searchText' | 'status'
    getEstateByReportId: 'reportId'
    getHouseForSelectNew: Paging | 'haveVr' | 'searchText'
    getHouseMessage: 'floorHeight' | 'ridgeId' | 'unitId'
    getNewHouseAround: 'keyword' | 'location'
    getParameterByCode1: 'soleCode'
    getProcessStepByTypeToApply: 'id' | 'type'
    getRidgepoleByEstateIdForSelect: Paging | 'estateId'
    getStoreInfoByCityId: Paging | 'type'
    getTopDepartment: never
    selectEstateByCity: 'haveVr' | 'searchText'
  }
}

/**
 * Makes the file a module; without it the block above would declare '@/api/requests' anew instead
 * of extending it.
 */
export {}
