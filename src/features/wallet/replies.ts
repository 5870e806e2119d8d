import type { WalletAccount } from './account'

declare module '@/api/replies' {
  interface Replies {
    getAmount: WalletAccount | null
  }
}
