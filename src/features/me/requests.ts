/**
 * Extends the shared `Requests` interface with the field names that this feature's requests may
 * carry. Each entry is a union of names, and `never` adds none. It exists for the type checker
 * alone.
 */
declare module '@/api/requests' {
  interface Requests {
    changeAgent: 'beforType' | 'changeAgent' | 'deptId' | 'nowType' | 'star'
    changeAgentPassword: 'afterPassword' | 'beforePassword'
    findEmployeeMessages: never
    findEmployeeScore: Paging | 'month'
    findIndependenceToFreedom: 'empId'
    findRole: Paging
    generateApprovalForm: 'directorId' | 'employeeIds' | 'newDeptId' | 'oldDeptId' | 'processId'
    getDeptNameByGroupId: 'id' | 'name'
    getFractionByDate: 'status'
    getHousePointsSettingByCityId: never
    getLevel1ProcessId: 'changeDept' | 'nowType'
    getNoWatermarkFigure: never
    getPointsRemunerationSettingByCityId: Paging
    getShareholderFlag: never
    loginMessage: never
    PromotionRecord: never
    searchEmployeeNameByDeptId: 'deptId' | 'empName'
    selectChildDepartment: Paging | 'departId' | 'searchText' | 'type'
    selectStoreManager: 'teamId'
    storeChange: 'storeChangeId' | 'storeId' | 'teamId'
    teamChange: 'deptId' | 'processId' | 'teamChangeId' | 'teamId'
  }
}

/**
 * Makes this a module. Without an import or export, `declare module` would declare
 * '@/api/requests' afresh instead of extending it.
 */
export {}
