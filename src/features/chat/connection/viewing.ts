import { messageOf, request } from '@/api'
import { open } from '@/runtime/navigation/stack'
import { confirm } from '@/runtime/questions'
import { toast } from '@/runtime/questions/notices'
import { storage } from '@/runtime/storage/storage'
import { settings } from '@/settings'
import { store } from '@/store/fields'

type Id = string | number

/** Who meets in which house; the page of a viewing is told the same as its screen. */
type Viewing = { hid: Id; userId: Id; callerUserId: Id }

const queryOf = (fields: Record<string, Id>) => new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)]))

/** What the VR screen is opened with to join somebody who waits in a room. */
export function joining(viewing: Viewing, meetingId: Id, page: string, domain: string): Viewing & { url: string } {
  const { hid, ...people } = viewing
  const query = queryOf({ hid, domain, ...people, meetingId })
  return { ...viewing, url: `${page}?${query}&isInMPWeb=1&useVrTakeSee=1&startTour=1&imPlatform=mp` }
}

let asking = false

/** An invitation that did not come by chat, and may be old. While one is asked about, further ones are dropped. */
export async function receiveVR(roomId: Id, employeeId: Id, houseId: Id, callerId: Id, cardId: Id): Promise<void> {
  if (asking) return
  asking = true
  const { token } = store
  const accepted = await confirm({ title: 'VR带看邀请', text: '您有一个VR带看邀请，点击接受', cancel: '拒绝', ok: '进入' })
  asking = false
  if (!accepted) return
  try {
    const { data: isOpen } = await request.isVRroom({ roomId })
    if (token !== store.token) return
    if (!isOpen) return toast('该带看已失效')
    const viewing = { hid: houseId, userId: `employeekorvane${employeeId}`, callerUserId: `userkorvane${callerId}korvane${cardId}` }
    const page = storage.get<{ baseUrl?: string }>('VRinit')?.baseUrl || settings.vrPage
    open('vr_client', joining(viewing, roomId, page, settings.fileServer))
  } catch (error) {
    toast(messageOf(error))
  }
}

/** Begins a viewing of a listing, in which the user is the one who calls. `domain` is where its VR rooms lie. */
export function toVRInitiation(propertyNo: Id, domain: string, uId: Id): void {
  const query = queryOf({ hid: propertyNo, domain, userId: uId, callerUserId: uId, startTour: 1 })
  const url = `${settings.baseUrl}?${query}&isInMPWeb=1&pattern=callout&useVrTakeSee=1&startTour=0&imPlatform=mp`
  open('vr_client', { hid: propertyNo, userId: uId, url })
}
