import { api } from '@/api'
import { submit } from '@/controls/saving/submit'
import { callPhone } from '@/runtime/phone/calls'
import { toast } from '@/runtime/questions/notices'
import type { Owner } from '../../listing'

export const dial = (phone: string): void => callPhone(`+86${phone}`)

/** Makes the action that calls an owner. The phone dials only when the server has noted the call. */
export function ownerCall(): (houseId: number, owner: Owner | undefined) => void {
  const call = submit(
    async (houseId: number, landlordName: string | null, phone: string) => {
      await api.getLandlordPhone({ houseId, landlordName })
      return phone
    },
    { busy: '请稍等...', otherwise: '打不了电话诶~', changes: 'listings', next: dial },
  )
  return (houseId, owner) => {
    if (owner?.phone) void call(houseId, owner.name, owner.phone)
    else toast('还没有业主，快来添加吧！')
  }
}
