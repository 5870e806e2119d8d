/*
 * Lets a customer invite an agent to a VR viewing and tells whether the room of such an invitation
 * is still open. No list of rooms is kept: the invitation is a chat message that carries the
 * room's id, and a room counts as open while a recent message names it. The page at the end stands
 * for the customer's side and offers one button for each employee who is logged in.
 */
import { html } from 'hono/html'
import { messages, post } from '../../common/chat/chat'
import { employees, nameOf, sessions } from '../../common/people/people'
import { customers } from '../../common/records/customers'
import { listings } from '../../common/records/listings'
import { answerRequest, outside, outsideButton, ownNumbers, timeText } from '../../core'
import { customerImId } from './chat-users'

/** Of the customers' invitations. */
const cards = ownNumbers('cardId', 140_000_000)

/** So long the one who calls waits in the room. */
const patience = 30 * 60_000

/**
 * The id is stored as a number and asked for as text, hence the `String`. A card whose extension
 * isn't valid JSON has no room and must not break the search.
 */
function roomOf(extension: string): string | undefined {
  try {
    return String(JSON.parse(extension).roomId)
  } catch {
    return undefined
  }
}

answerRequest({
  /** A room opens with an invitation to it. */
  isVRroom(call) {
    const room = call.need('roomId')
    // Times are compared as text, which works because they run from year down to second with fixed
    // widths. At 10:00:00 an invitation from 09:30:00 still counts.
    const since = timeText(new Date(call.now.getTime() - patience))
    return messages
      .where(({ time, revoked }) => time >= since && !revoked)
      .some((one) => one.type === 'TIMCustomElem' && one.payload.data === 'vrTakeLook' && roomOf(one.payload.extension) === room)
  },
})

/** A customer calls from the agency's own app, out of the VR rooms of a listing. */
function invite({ id }: Record<string, string>, now: Date): string {
  const agent = employees.get(id)
  const [customer] = customers.all()
  const listing = listings.find((one) => Boolean(one.vrDataUrl))
  if (!agent || !customer || !listing) return '现在无法发起VR带看'
  // The room's id is the current time in milliseconds, so a later invitation opens a new room.
  const extension = JSON.stringify({ houseId: listing.id, userId: customer.id, cardId: cards.of(customer.id), roomId: now.getTime() })
  const payload = { data: 'vrTakeLook', description: '邀请您VR带看', extension }
  post({ from: customerImId(customer.id), to: agent.imId, time: timeText(now), type: 'TIMCustomElem', payload })
  return `${customer.name}已邀请${agent.name}VR带看`
}

outside({
  title: 'VR带看',
  show() {
    // A Set, since one employee can have several open sessions but needs one button.
    const online = new Set(sessions.where((one) => one.state === 'open').map((one) => one.employeeId))
    return online.size
      ? html`<p class="soft">客户发起邀请，打开着的应用会响铃。</p>
          ${[...online].map((id) => outsideButton('inviteToVr', `邀请${nameOf(id)}`, { id }))}`
      : html`<p class="soft">现在没有人登录。</p>`
  },
  actions: { inviteToVr: invite },
})
