/**
 * Adds the deal requests to the `Requests` interface of the API module, each name with the fields
 * it takes. It holds types alone and leaves nothing to run. A union lists field names, not
 * alternatives for one value, and `never` stands for a request without fields. The block merges
 * with other declarations of the interface, so a name declared twice must have the same type.
 */
declare module '@/api/requests' {
  interface Requests {
    changeStatus: 'amountRecordList' | 'companyId' | 'date' | 'dealType' | 'deptId' | 'photoUrl' | 'status' | 'type'
    confirmDeductionRecord: 'id'
    delDeductionRecord: 'id'
    getChannelInvoicingInfo: 'transactionReportId'
    getCommissionDistributionListByTenant: 'transactionReportId'
    getCommissionDistributionListForAgent: 'transactionReportId'
    getCommissionDistributionPublicList: 'transactionReportId'
    getCommissionListForAgent: 'transactionReportId'
    getCommissionRealListForApp: 'transactionReportId'
    getCommissionRevenueListForApp: 'transactionReportId'
    /**
     * `Paging` needs no import: inside the augmentation it is looked up in the augmented module.
     */
    getCustomerLists: Paging | 'employeeId' | 'searchText'
    getDeductionRecordDetails: 'id'
    getDeductionRecordList: Paging | 'searchText' | 'type'
    /**
     * The key of a deduction differs from request to request: `deductionRecordId` here, `id` in
     * `getDeductionRecordDetails`, `deductionId` in `verifyDeductionRecordInvoice`.
     */
    getDetailsRecordList: Paging | 'deductionRecordId'
    getHouseRatio: 'houseId'
    getOwnDeductionRecordList: Paging
    getSettledNotInvoiced: never
    getTransactionReportByFddContractId: 'fddContractId'
    getTransactionReportByIdLease: 'id'
    getTransactionReportByIdOld: 'id'
    getTransactionReportForAgent: 'id'
    getTransactionReportListForAgent:
      | Paging
      | 'commissionStatus'
      | 'dealType'
      | 'detailStatus'
      | 'order'
      | 'relation'
      | 'searchText'
      | 'status'
    getUniTransactionReportByFddContractId: 'fddContractId'
    getUnpaidReason: 'transactionReportId'
    getUnsettledNotInvoiced: never
    getUnsettledNotInvoicedDetails: Paging | 'companyId' | 'dealType' | 'deptId'
    isGroupPlateInTransport: 'houseId'
    rescindContractApproval: 'billingPhoto' | 'companyId' | 'dealType' | 'deptId'
    saveDeductionRecord: 'amount' | 'deductionRecord' | 'employeeId' | 'id' | 'remarks' | 'startTime' | 'type'
    savePerformanceObjection: 'fileList' | 'processId' | 'reason' | 'transactionReportId'
    saveTransactionChangeRecord: 'changeRecord' | 'transactionReportId'
    selectTaxRebate: Paging | 'deptId' | 'searchText' | 'startDate' | 'status'
    selectTaxRebateListDetails: 'companyId' | 'deptId' | 'startDate' | 'type'
    stakeholderCheck: 'transactionReportId'
    startChannelCollectionApproval: 'fileId' | 'transactionReportId'
    updateCompleteByTrId: 'empId' | 'parameter' | 'type'
    updateRatioByAgentApprove: 'list' | 'reportSubscriptionId' | 'transactionReportId'
    uploadSettledInvoice: 'billingPhoto' | 'companyId' | 'startDate' | 'type'
    verifyDeductionRecordInvoice: 'deductionId' | 'employeeId' | 'fileId'
  }
}

/**
 * Makes the file a module. Without it the block above would declare `@/api/requests` anew in place
 * of adding to it.
 */
export {}
