/**
 * Names the parameters that each attendance operation may send, by adding to the `Requests`
 * interface of `@/api/requests`. Each key is an operation and its value a union of parameter
 * names; `never` marks an operation without parameters, and `Paging` adds the shared paging names.
 */
declare module '@/api/requests' {
  interface Requests {
    attendanceRecord: 'date' | 'endTime' | 'startTime'
    commonMakeCardApproval: 'evidenceId' | 'flag' | 'makeCardType' | 'recordId'
    findAttendanceMessage: Paging | 'date' | 'name'
    findAttendanceRecord: 'date' | 'employeeUid'
    findAttendanceRule: never
    findCityWorkAddress: never
    findEmpType: 'employeeId'
    findLeaveRecord: Paging | 'id'
    findNewVacationAdministration: Paging | 'employeeId' | 'status'
    findWorkAttendance: Paging | 'addressType' | 'city' | 'name' | 'workAttendanceGroup'
    findWorkAttendanceMessage: never
    getAfterSalesRecord: 'flag'
    getLeaderInfo: never
    getReportRecord: 'flag'
    getReTakeLookRecord: 'flag'
    getSignRecord: 'flag'
    getTakeLookRecord: 'flag'
    makeUpCard: 'abnormalType' | 'approveIdList' | 'img' | 'imgId' | 'makeupTime' | 'processId' | 'remark'
    revokeLeave: 'approveIdList' | 'endTime' | 'id' | 'processId' | 'remarks' | 'startTime' | 'status' | 'type'
    saveAddATemporaryAttendanceLocation: 'address' | 'deptNameList' | 'id' | 'name' | 'workDay'
    whetherFace: never
  }
}

/**
 * Without an import or export this would be a plain script, and the block above would declare the
 * module anew instead of adding to it.
 */
export {}
