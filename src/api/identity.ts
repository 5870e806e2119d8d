/** Who asks. The session keeps this up to date; every request reads it when it goes out. */
export const identity = {
  token: '',
  phoneNumber: '',
  employeeId: '' as string | number,
  /** The city the user works in. */
  cityId: '' as string | number,
  deviceUuid: '',
  /** An encrypted city, for servers that want one in the header. */
  city: '',
}

/** The headers that any request carries, uploads included. */
export const loginHeaders = (): Record<string, string> => ({
  Source: '3',
  from: 'agent',
  deviceUuid: identity.deviceUuid,
  token: identity.token,
  'Access-Token': identity.token,
})
