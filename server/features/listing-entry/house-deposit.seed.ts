/*
 * Seeds deposit changes from existing listings: up to 32 for the main agent and at most one for
 * each other agent, every change naming the listing's propertyNo.
 */
import { listings } from '../../common/records/listings'
import { mainAgent, otherAgents } from '../../common/seeding/accounts'
import { spread } from '../../common/seeding/moments'
import { toDate } from '../../core'
import { depositChange, deposits, falseListingPenalty, reportReward } from '../wallet/deposits'

const changes = [
  { category: '品质金缴存', why: '成交佣金留存', amount: 200 },
  reportReward,
  falseListingPenalty,
  { category: '逾期未验真', why: '未按时完成验真', amount: -12.5 },
]

const keptBy = (id: number, most: number) => listings.where(({ employeeUuid }) => employeeUuid === id).slice(0, most)

deposits.seedMore('listing-entry', ({ random, now }) =>
  [...keptBy(mainAgent, 32), ...otherAgents.flatMap((id) => keptBy(id, 1))].map(({ propertyNo, employeeUuid }, index) => {
    // The main agent's rows come first and take the reasons in turn: index 5 gives 5 % 4 = 1, the
    // report reward. The others just get the commission of 200.
    const reason = changes[employeeUuid === mainAgent ? index % changes.length : 0]!
    return depositChange(employeeUuid, reason, propertyNo, toDate(spread(index, now, random)))
  }),
)
