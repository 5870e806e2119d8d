declare module '@/api/requests' {
  interface Requests {
    accountLogin: 'account' | 'password'
    changePassword: 'newPassword' | 'phoneNumber' | 'verificationCode'
    codeLogin: 'agentClientId' | 'deviceUuid' | 'phoneNumber' | 'verificationCode'
    userLoginphoneNumber: 'accessToken' | 'cid' | 'openid'
  }
}

export {}
