/**
 * Adds to the shared `Requests` the field names that these calls can send; `never` marks a call
 * without fields.
 */
declare module '@/api/requests' {
  interface Requests {
    accountLogin: 'account' | 'password'
    changePassword: 'newPassword' | 'phoneNumber' | 'verificationCode'
    codeLogin: 'agentClientId' | 'deviceUuid' | 'phoneNumber' | 'verificationCode'
    getHousePointsRecordList: Paging | 'fractionId' | 'month' | 'overTime' | 'startTime'
    registration: never
    userLoginphoneNumber: 'accessToken' | 'cid' | 'openid'
  }
}

/**
 * Makes this a module, without which `declare module` would declare '@/api/requests' anew instead
 * of extending it.
 */
export {}
