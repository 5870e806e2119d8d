/*
 * Adds finished viewings for up to twenty agents of the main city over three weeks, this one
 * included. Each viewing copies an earlier finished one as its model and replaces customer, agent,
 * companion and times. The agents stand in a ring in which each is accompanied by the one before
 * him, so everybody is out on his own viewings and on a neighbour's.
 */
import { customerStates } from '../../../src/api/codes/customers'
import { mainCity } from '../../../src/api/codes/places'
import { isAccount } from '../../common/approvals/examples'
import { colleagues } from '../../common/people/people'
import { customers } from '../../common/records/customers'
import { isDone, takeLooks } from '../../common/records/viewings'
import { momentOn } from '../../common/seeding/moments'
import { addDays, groupBy, monday, timeText, toDate } from '../../core'
import { hourOfViewing } from './viewings.seed'

const busyAgents = 20
const weeks = 3
/** Monday is 0. Four viewings of one's own and four as a companion are worth more than a star asks for. */
const viewingDays = [0, 2, 3, 5]

/** Some colleagues have been out with customers all through the last weeks, and keep one another company. */
takeLooks.seedMore('busy agents', ({ random, now }) => {
  // The Monday two weeks before this one: 2026-05-04 for any day in the week of 2026-05-18.
  const first = addDays(monday(now), -7 * (weeks - 1))
  // Customers who came in before the first day cannot end up with a viewing older than themselves.
  const looking = customers.where((one) => one.status === customerStates.valid && one.enterTime < timeText(first))
  const kept = groupBy(looking, (one) => one.employeeId)
  const agents = colleagues(mainCity)
    .filter((one) => one.star > 0 && !isAccount(one) && kept.has(one.id) && one.joinDate < timeText(first))
    .sort((one, other) => other.star - one.star)
    .slice(0, busyAgents)
  const finished = takeLooks.where((one) => isDone(one) && one.finishTime < timeText(first))
  // `getDay` starts with Sunday at 0; the shift makes Monday 0 and Sunday 6. On a Wednesday this
  // gives 14 + 2 = 16.
  const sinceFirst = 7 * (weeks - 1) + ((now.getDay() + 6) % 7)
  // From 16, the first week gives 16, 14, 13 and 11 days ago, and the third 2, 0, -1 and -3. Today
  // and the days ahead are dropped below, which leaves 2.
  const daysAgo = Array.from({ length: weeks }, (_, week) => viewingDays.map((day) => sinceFirst - 7 * week - day)).flat()

  return agents.flatMap(({ id: employeeId }, index) =>
    daysAgo
      .filter((ago) => ago > 0)
      .map((ago) => {
        const customer = random.pick(kept.get(employeeId)!)
        // The clone keeps the new viewing from sharing nested values with its model, and the
        // model's id is dropped because the new row needs its own.
        const { id: _id, ...model } = structuredClone(random.pick(finished.filter(({ trade }) => trade !== customer.trade)))
        const finishTime = momentOn(now, ago, random)
        const day = toDate(finishTime)
        return {
          ...model,
          ...hourOfViewing(day, day.getHours()),
          customerId: customer.id,
          employeeId,
          accompanyId: agents.at(index - 1)!.id,
          submitTime: timeText(addDays(day, -1)),
          finishTime,
        }
      }),
  )
})
