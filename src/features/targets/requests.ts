/**
 * Adds the target operations to the shared `Requests` interface, giving for each the union of the
 * parameter names it knows. `never` stands for an operation without parameters. The unions name
 * parameters only and say nothing about the types of their values.
 */
declare module '@/api/requests' {
  interface Requests {
    finishTarget: 'targetId'
    getAllTask: never
    getDayTargetByTime: 'date' | 'employeeId'
    getDepartmentCityTarget: 'date' | 'deptId'
    getDepartmentTargetComplete: 'deptId' | 'endDate' | 'startDate'
    getDepartmentTargetCompleteDetails: Paging | 'current' | 'deptId' | 'endDate' | 'flag' | 'startDate'
    getDepartmentWeekTarget: 'date' | 'deptId' | 'endDate'
    getDeptEmployeeWeekTarget: 'deptId' | 'startDate'
    getDeptWeekTargetList: 'deptId' | 'endDate' | 'startDate'
    getEmployeeDepartment: 'deptId' | 'endDate' | 'startDate' | 'type'
    getEmployeeTarget: 'date' | 'type'
    getTargetByDate: 'employeeId' | 'endDate' | 'startDate'
    getTargetPunish: 'endDate' | 'startDate'
    getTiktokTaskListForAgent: 'endDate' | 'startDate'
    getUpperLevelDept: never
    saveDepartmentCityTarget: 'departmentCityTarget'
    saveDepartmentWeekTarget: 'departmentWeekTarget'
    saveSummary: 'startTime' | 'summary'
    saveTarget: 'targetList'
    saveWeekTargetPunish: 'endTime' | 'punish' | 'startTime'
    selectDepartmentTarget: 'deptId' | 'endDate' | 'flag' | 'num' | 'startDate' | 'type'
    setDepartmentTarget: 'departmentTargetList'
    setEmployeeTarget: 'date' | 'plan' | 'target' | 'templateId'
    /**
     * Refers to the entry of `saveTarget`, so both ways of saving a week keep the same parameters
     * when that one changes.
     */
    updateEmployeeWeekTarget: Requests['saveTarget']
    updatePunishFile: 'fileId' | 'startDate'
    uploadTiktokTask: 'endDate' | 'fileId' | 'startDate'
    whetherTargetManager: never
    whetherTeamManager: never
  }
}

/**
 * Makes this a module. Without an import or export, `declare module` would declare
 * `@/api/requests` anew instead of adding to it.
 */
export {}
