import type { ImMessage } from '@/runtime/chat'
import { open } from '@/runtime/navigation/stack'
import { ask } from '@/runtime/questions/ask'
import { recordIn } from '@/runtime/text/json'
import { settings } from '@/settings'
import { store } from '@/store/fields'
import { joining } from './viewing'
import VrInvitation from './VrInvitation.vue'

/** A call to look at a house together, in its VR rooms. */
interface Invitation {
  avatar: string
  nick: string
  houseId: string
  /** Whoever calls. */
  userId: string
  cardId: string
  /** The room where both meet. */
  roomId: string
}

export function invitationOf(message: ImMessage): Invitation | undefined {
  if (message.type !== 'TIMCustomElem' || message.payload.data !== 'vrTakeLook') return undefined
  const extension = recordIn<Record<keyof Invitation, unknown>>(message.payload.extension)
  if (!extension || String(extension.cardId) === String(store.id)) return undefined
  const text = (name: keyof Invitation) => String(extension[name] ?? '')
  const { avatar, nick } = message
  return { avatar, nick, houseId: text('houseId'), userId: text('userId'), cardId: text('cardId'), roomId: text('roomId') }
}

let shown: AbortController | undefined

/** Rings until the user answers. A second invitation takes the place of the first. */
export async function showInvitation(invitation: Invitation, signal: AbortSignal): Promise<void> {
  shown?.abort()
  const mine = (shown = new AbortController())
  const accepted = await ask<boolean>(VrInvitation, { invitation, signal: mine.signal })
  if (accepted && !signal.aborted) open('/pages/VR/vr_client', viewingOf(invitation))
}

/** What the VR screen is opened with: who both are, and the address of the page in it. */
export function viewingOf({ houseId, userId, cardId, roomId }: Invitation): ReturnType<typeof joining> {
  const viewing = { hid: houseId, userId: `userkorvane${store.id}korvane`, callerUserId: `userkorvane${userId}korvane${cardId}` }
  return joining(viewing, roomId, settings.vrPage, settings.vrFiles)
}
