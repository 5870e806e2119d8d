declare module '@/api/requests' {
  interface Requests {
    commonMakeCardApproval: 'evidenceId' | 'flag' | 'makeCardType' | 'recordId'
    makeUpCard: 'abnormalType' | 'approveIdList' | 'img' | 'imgId' | 'makeupTime' | 'processId' | 'remark'
    revokeLeave: 'approveIdList' | 'endTime' | 'id' | 'processId' | 'remarks' | 'startTime' | 'status' | 'type'
    saveAddATemporaryAttendanceLocation: 'address' | 'deptNameList' | 'id' | 'name' | 'workDay'
  }
}

export {}
