declare module '@/api/requests' {
  interface Requests {
    bindAlipay: 'authCode'
    cashWithdrawalNew: 'amountRecordList'
    delDonateVoluntarily: 'id'
    donateVoluntarilyApply: 'alipayId' | 'amount' | 'deptId' | 'firstApprovalId' | 'secondApprovalId'
    emSaveFile: 'fileId' | 'idList'
    getResetCode: 'phoneNumber'
    houseBrokerSalaryConfirm: 'id' | 'invoice'
    proposeDonateVoluntarily: 'amount' | 'employeeId' | 'reason'
    saveFranchiseSubsidyEmployee: 'franchiseSubsidyId'
    setKorvanePayPassword: 'password'
    verifyKorvanePayPassword: 'password'
    verifyResetKorvanePay: 'code' | 'idCard' | 'phoneNumber'
  }
}

export {}
