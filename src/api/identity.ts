import { deviceUuid } from '../runtime/phone/device'

/** Who asks. The session keeps this up to date; every request reads it when it goes out. */
export const identity = {
  token: '',
  /** The one that he logged in with. */
  phoneNumber: '',
  employeeId: '' as string | number,
  /** The city the user works in. */
  cityId: '' as string | number,
}

/** The headers that any request carries, uploads included. */
export const loginHeaders = (): Record<string, string> => ({
  Source: '3',
  from: 'agent',
  deviceUuid: deviceUuid(),
  token: identity.token,
  'Access-Token': identity.token,
})
