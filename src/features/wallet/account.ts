import { api } from '@/api'
import type { Value } from '@/runtime/text/values'
import { store } from '@/store/fields'

export interface WalletAccount {
  havePassword: boolean | null
  /** How many wrong passwords are left. */
  number: number | null
  haveFaceUrl: boolean | null
  phone: string | null
  banlance: Value
  /** All that ever came in. */
  totalGetAmount: Value
}

export const readAccount = async () => (await api.getAmount({ employeeId: store.employeeId })).data

export const isFrozen = (account: WalletAccount | null | undefined): boolean => account?.number === 0

/** What the password entry hands back to the wallet. */
export const passwordPassed = 'alipayPwdPassed'
