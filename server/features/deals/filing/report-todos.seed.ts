import { contractStates } from '../../../../src/api/codes/contracts'
import { todos } from '../../../common/approvals/todos'
import { listings } from '../../../common/records/listings'
import { mainAgent } from '../../../common/seeding/accounts'
import { contracts } from '../../../common/signing/contracts'
import { addDays, timeText } from '../../../core'
import { agentOfContract } from './from-contract'
import { closesDeal, reportTodo } from './report-todos'

/** Two sales and two leases of the main agent wait for their reports. */
todos.seedMore('deals', ({ now }) => {
  const waiting = contracts
    .where(
      (one) =>
        closesDeal(one) && one.contractType === contractStates.archived && !one.transactionReportId && agentOfContract(one) === mainAgent,
    )
    .filter((one) => listings.get(one.houseId)?.tradeStatus === '有效')
  return ['sale', 'lease'].flatMap((kind) =>
    waiting
      .filter((one) => one.kind === kind)
      .slice(0, 2)
      .map((contract, index) => reportTodo(contract, timeText(addDays(now, index - 2)))),
  )
})
