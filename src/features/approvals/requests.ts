/**
 * Adds to `Requests` the parameter names that belong to each server method, as a union of
 * literals, with `Paging` joined in where a list comes in pages. `never` adds no name, which
 * doesn't mean that nothing is sent: `settleProcess` passes a `cityId` to such a method. Only
 * names are given here, not the types of their values.
 */
declare module '@/api/requests' {
  interface Requests {
    approvelTaskApply: 'loginEmployeeId' | 'opinion' | 'processApplyId' | 'status' | 'step'
    calendarTodoList: 'endTime' | 'startTime'
    cancelReimbursement: 'id'
    closeTodoLog: 'actualId' | 'endState'
    falseHouseResourceApplyProcessOrReject: 'processApplyId' | 'status' | 'step'
    getAlipayAccountList: never
    getAllTodoList: Paging | 'complete'
    getApproveProcessApplyList: Paging | 'endTime' | 'isOwner' | 'searchText' | 'startTime' | 'status' | 'type'
    getCityFinanceAutonomy: never
    getCompanyAccountList: 'companyId'
    getCompanyInfoByDeptId: 'emId'
    getCompanyList: Paging | 'searchText'
    getEmployeeRoleId: 'emId'
    getEmployeeTodoList: 'employeeId'
    getEmployeeTodoListA: 'appVersion' | 'employeeId'
    getEmployeeWorkTime: never
    getParameterByCode: 'soleCode'
    getPerformanceObjection: 'processApplyId'
    getPettyCashList: never
    getPlans: 'end' | 'start' | 'status'
    getProcessByType: 'type'
    getReimbursementDetail1: 'id' | 'type'
    getRemindLog: never
    getReportedGroup: 'group' | 'type'
    getRescindApprovalDetails: Paging | 'processApplyId'
    getTodoLog: 'end' | 'logType' | 'start'
    /**
     * Serves completion and delay alike, so one request names the fields of both; a delay sends
     * `completeTime` as null.
     */
    handleTaskApply:
      | 'completeDescription'
      | 'completeTime'
      | 'detailsId'
      | 'endTime'
      | 'executorName'
      | 'extensionDescription'
      | 'extensionTime'
      | 'images'
      | 'startTime'
      | 'status'
      | 'taskId'
    houseBrokerSalaryApplyProcessOrReject: 'attachment' | 'opinion' | 'processApplyId' | 'status' | 'step'
    joinTodoLogSign: 'actualId' | 'latitude' | 'longitude'
    launchHouseBrokerSalaryApplyProcess: 'processApplyId' | 'target'
    processEmployeeLogVacation: 'loginEmployeeId' | 'processApplyId' | 'status' | 'step'
    /**
     * `handIn` reads `approveId` and `reimbursementApplyDetailId` from the to-do's address;
     * `employeeToDoId` is the to-do's own id.
     */
    receiveEmployeeInvoice: 'approveId' | 'employeeToDoId' | 'invoiceList' | 'reimbursementApplyDetailId'
    recruitmentIncentiveApplication: 'fileList' | 'recruitId'
    saveEmployeeTodoFlag: 'employeeId'
    searchEmployeeLogVacation: 'processApplyId'
    selectRecruitmentAuditDetails: 'processId'
    selectRecruitmentProcess: 'recruitId'
    verifyInvoice: 'employeeId' | 'fileId' | 'idList'
  }
}

/**
 * Makes this a module. Without it, the block above would declare '@/api/requests' anew instead of
 * adding to it.
 */
export {}
