/*
 * Answers searches through follow-ups and tells which customers and listings have waited too long
 * for one. Both kinds are brought into one shape and go through dueOf, which compares the newest
 * follow-up with the days allowed for the grade. The due customers also feed the to-do that
 * reminds an agent. Times are compared as text, which is right only while they are written year
 * first and with leading zeros.
 */
import { customerStates, ofYesterday } from '../../../src/api/codes/customers'
import type { Employee } from '../../common/people/people'
import { customerFollows, customers, followsOfCustomer, type CustomerFollow } from '../../common/records/customers'
import { listings } from '../../common/records/listings'
import { addDays, answer, dayText, groupBy, newest, pageOf, timeText, type Call } from '../../core'
import { limits } from '../../limits'
import { followsOf } from '../listing/listing-records'
import { placeOf } from '../listing/listing.view'
import { mayRead } from './customer-detail'
import { customerFollowRow } from './customer.view'

/** What anybody wrote about the agent's customers, and what he wrote about those of others who are still his to see. */
function concerns({ customerId, employeeId }: CustomerFollow, { me }: Call): boolean {
  // Follow-ups of a customer who is no longer in the store concern nobody.
  const customer = customers.get(customerId)
  return !!customer && (customer.employeeId === me.id || (employeeId === me.id && mayRead(customer, me)))
}

function searchFollows(call: Call): CustomerFollow[] {
  // Clients may ask for 带看, while follow-ups are stored as 看房; without the swap such a search
  // would find nothing.
  const way = call.text('type').replace('带看', '看房')
  const day = call.number('flag') === ofYesterday ? dayText(addDays(call.now, -1)) : ''
  // An open end needs its own test below, since no time sorts before an empty text; an open start
  // needs none.
  const [from, to] = [call.day('startTime'), call.day('endTime')]
  // The sort is stable, so reversing first puts the later stored of two follow-ups ahead where
  // newest ranks them equal.
  return customerFollows
    .where((one) => (!way || one.followType === way) && one.followTime.startsWith(day) && concerns(one, call))
    .filter(({ followTime }) => followTime >= from && (!to || followTime <= to))
    .reverse()
    .sort(newest('followTime'))
}

interface Candidate {
  id: number
  name: string
  avatarUrl: string
  /** "A" to "D" */
  grade: string
  /**
   * May come in any order and may be empty: dueOf sorts a copy, and something never followed up
   * counts as due.
   */
  follows: readonly { followTime: string }[]
}

/** Those whose last follow-up is too long ago; who has waited longest comes first. */
const dueOf = (candidates: Candidate[], now: Date) =>
  candidates
    .map(({ follows, ...row }) => ({ ...row, followTime: follows.toSorted(newest('followTime'))[0]?.followTime ?? '' }))
    .filter(({ grade, followTime }) => followTime < timeText(addDays(now, -limits.followUpDays[grade]!)))
    .sort(newest('followTime'))
    .reverse()

export function dueCustomers({ id: keeper }: Employee, now: Date) {
  const valid = customers.where((one) => one.employeeId === keeper && one.status === customerStates.valid)
  return dueOf(
    valid.map(({ id, name, grade }) => ({ id, name, grade, avatarUrl: '', follows: followsOfCustomer(id) })),
    now,
  )
}

answer({
  getALLCustomerFollow: (call) => pageOf(searchFollows(call), call.data, customerFollowRow),

  getCustomerResourceOfNeedFollow: ({ me, now }) => Object.fromEntries(groupBy(dueCustomers(me, now), ({ grade }) => grade)),

  /** A listing without a level counts as D. */
  getHouseResourceOfNeedFollow({ me, now }) {
    // Only valid listings of the agent that are not hidden can fall due.
    const valid = listings.where((one) => one.employeeUuid === me.id && one.tradeStatus === '有效' && !one.hidden)
    const candidates = valid.map((one) => {
      const { estateName, ridgepole, unitName, roomNumber } = placeOf(one)
      const name = `${estateName} ${ridgepole}${unitName}${roomNumber}`
      // The first character of 'A级' is 'A', the key that the limits in days are kept under. The
      // suffix returns when the groups are named, whereas customers are grouped under the bare
      // letter.
      return { id: one.id, name, grade: one.level[0] ?? 'D', avatarUrl: one.coverUrl, follows: followsOf(one.id) }
    })
    return Object.fromEntries(groupBy(dueOf(candidates, now), ({ grade }) => `${grade}级`))
  },
})
