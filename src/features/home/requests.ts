/**
 * Merges the parameter names of these operations into the Requests interface of '@/api/requests';
 * never stands for an operation without parameters.
 */
declare module '@/api/requests' {
  interface Requests {
    addGeneralBroker: 'userId'
    getAPPVersion: 'appName' | 'phoneType' | 'userVersion'
    getCommissionRank: never
    getHouseTradeChart: 'area' | 'timeType'
    getHouseTradeDataOfDay: 'endTime' | 'startTime'
    updateUserClientId: 'agentClientId' | 'deviceUuid'
  }
}

/**
 * Makes this file a module, so that the block above extends '@/api/requests' rather than declaring
 * it anew.
 */
export {}
