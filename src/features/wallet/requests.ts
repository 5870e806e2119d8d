/**
 * Adds the wallet's requests to the shared `Requests` map, each with the names of the fields it
 * may send. A union lists the names, `Paging` joins in for lists that come in pages, and `never`
 * stands for a request without fields. The entries share their keys with the replies.
 */
declare module '@/api/requests' {
  interface Requests {
    bindAlipay: 'authCode'
    cashWithdrawalNew: 'amountRecordList'
    delDonateVoluntarily: 'id'
    donateVoluntarilyApply: 'alipayId' | 'amount' | 'deptId' | 'firstApprovalId' | 'secondApprovalId'
    emSaveFile: 'fileId' | 'idList'
    getAlipayAccount: 'type'
    getAlipayBindAInfo: never
    getAmount: 'employeeId'
    getAmountRecordList: Paging
    getDepositJoining: never
    getDonateVoluntarilyRecords: Paging | 'deptId' | 'endDate' | 'startDate' | 'type'
    getDonateVoluntarilyWallet: Paging | 'deptId'
    getFranchiseSubsidyEmList: Paging | 'id'
    getFranchiseSubsidyList: Paging | 'flag' | 'status'
    getFranchiseSubsidyRecordList: never
    getHouseDepositRecord: Paging
    getHouseQualityMoney: never
    getInvoicingCompanyInfo: never
    getQualityDetails: Paging
    getResetCode: 'phoneNumber'
    houseBrokerSalaryConfirm: 'id' | 'invoice'
    houseBrokerSalaryDetailByDate: 'date'
    proposeDonateVoluntarily: 'amount' | 'employeeId' | 'reason'
    proposeDonateVoluntarilyList: Paging | 'endTime' | 'id' | 'searchName' | 'startTime' | 'tag'
    saveFranchiseSubsidyEmployee: 'franchiseSubsidyId'
    selectAmountRecordList: never
    setKorvanePayPassword: 'password'
    shopOwnerList: 'name'
    verifyKorvanePayPassword: 'password'
    verifyResetKorvanePay: 'code' | 'idCard' | 'phoneNumber'
  }
}

/**
 * Without an import, this line is what makes the file a module. Otherwise the block above would
 * declare '@/api/requests' instead of extending it.
 */
export {}
