declare module '@/api/requests' {
  interface Requests {
    changeStatus: 'amountRecordList' | 'companyId' | 'date' | 'dealType' | 'deptId' | 'photoUrl' | 'status' | 'type'
    confirmDeductionRecord: 'id'
    delDeductionRecord: 'id'
    rescindContractApproval: 'billingPhoto' | 'companyId' | 'dealType' | 'deptId'
    saveDeductionRecord: 'amount' | 'deductionRecord' | 'employeeId' | 'id' | 'remarks' | 'startTime' | 'type'
    savePerformanceObjection: 'fileList' | 'processId' | 'reason' | 'transactionReportId'
    saveTransactionChangeRecord: 'changeRecord' | 'transactionReportId'
    stakeholderCheck: 'transactionReportId'
    startChannelCollectionApproval: 'fileId' | 'transactionReportId'
    updateCompleteByTrId: 'empId' | 'parameter' | 'type'
    updateRatioByAgentApprove: 'list' | 'reportSubscriptionId' | 'transactionReportId'
    uploadSettledInvoice: 'billingPhoto' | 'companyId' | 'startDate' | 'type'
    verifyDeductionRecordInvoice: 'deductionId' | 'employeeId' | 'fileId'
  }
}

export {}
