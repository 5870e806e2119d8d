declare module '@/api/requests' {
  interface Requests {
    approvalRevokeLeave: 'type'
    commonMakeCardApproval: 'evidenceId' | 'flag' | 'makeCardType' | 'recordId'
    makeUpCard: 'abnormalType' | 'approveIdList' | 'img' | 'imgId' | 'makeupTime' | 'processId' | 'remark'
    revokeLeave: 'approveIdList' | 'endTime' | 'id' | 'startTime' | 'status' | 'type'
    saveAddATemporaryAttendanceLocation: 'address' | 'deptNameList' | 'id' | 'name' | 'workDay'
  }
}

export {}
