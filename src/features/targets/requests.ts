declare module '@/api/requests' {
  interface Requests {
    finishTarget: 'targetId'
    saveDepartmentCityTarget: 'departmentCityTarget'
    saveDepartmentWeekTarget: 'departmentWeekTarget'
    saveSummary: 'startTime' | 'summary'
    saveTarget: 'targetList'
    saveWeekTargetPunish: 'endTime' | 'punish' | 'startTime'
    setDepartmentTarget: 'departmentTargetList'
    setEmployeeTarget: 'date' | 'plan' | 'target' | 'templateId'
    updateEmployeeWeekTarget: Requests['saveTarget']
    updatePunishFile: 'fileId' | 'startDate'
    uploadTiktokTask: 'endDate' | 'fileId' | 'startDate'
  }
}

export {}
