import { api } from '@/api'
import { submit } from '@/controls/saving/submit'
import { callPhone } from '@/runtime/phone/calls'

export interface Owner {
  houseLandlordId: number | null
  phone: string | null
}

/** The server counts every call to an owner, and may refuse it: the phone dials only afterwards. */
export const ownerCall = () =>
  submit(
    async ({ houseLandlordId, phone }: Owner) => {
      await api.callLandlordPhoneNumber({ houseLandlordId })
      return String(phone)
    },
    { busy: '', next: callPhone },
  )
