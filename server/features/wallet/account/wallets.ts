import { table, toDate, type Row } from '../../../core'

export interface AlipayBinding {
  alipayUserId: string
  alipayAvatar: string
  alipayNick: string
  alipayProvince: string
  alipayCity: string
  alipayGender: 'f' | 'm'
}

/** What guards an employee's money, and where it is paid to. Never answer it whole. */
export interface Wallet extends Row {
  employeeId: number
  /** Encrypted. */
  password?: string
  /** Since the last right one. */
  wrongPasswords: number
  /** When the password was last right. */
  verifiedTime?: string
  /** When a code for a reset was sent that is still unused. */
  codeTime?: string
  /** When he last showed who he is, by face or by code and ID number. */
  identifiedTime?: string
  alipay?: AlipayBinding
}

export const wallets = table<Wallet>('wallets', { from: 2_290_001 })
const walletsOf = wallets.by((one) => one.employeeId)

export const walletOf = (employeeId: number): Wallet => walletsOf(employeeId)[0] ?? wallets.add({ employeeId, wrongPasswords: 0 })

export const isWithin = (minutes: number, time: string | undefined, now: Date): boolean =>
  time !== undefined && now.getTime() - toDate(time).getTime() <= minutes * 60_000
