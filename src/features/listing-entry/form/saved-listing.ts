import type { Value } from '@/runtime/text/values'

export interface SavedListing {
  id: Value
  propertyNo: string | null
  /** One of `verifications`; until it is done, it is due by `checkRealTime`. */
  checkReal: number | null
  checkRealTime: string | null
  tradeType: string
  /** It was there before: edited, or taken over. */
  known: boolean
}

export interface SavedEntry extends SavedListing {
  /** Its maintainer has to agree to the new status. */
  waits: boolean
}
