declare module '@/api/requests' {
  interface Requests {
    approvelTaskApply: 'loginEmployeeId' | 'opinion' | 'processApplyId' | 'status' | 'step'
    cancelReimbursement: 'id'
    closeTodoLog: 'actualId' | 'endState'
    falseHouseResourceApplyProcessOrReject: 'processApplyId' | 'status' | 'step'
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
    receiveEmployeeInvoice: 'approveId' | 'employeeToDoId' | 'invoiceList' | 'reimbursementApplyDetailId'
    recruitmentIncentiveApplication: 'fileList' | 'recruitId'
    saveEmployeeTodoFlag: 'employeeId'
    verifyInvoice: 'employeeId' | 'fileId' | 'idList'
  }
}

export {}
