declare module '@/api/requests' {
  interface Requests {
    addGeneralBroker: 'userId'
    updateUserClientId: 'agentClientId' | 'deviceUuid'
  }
}

export {}
