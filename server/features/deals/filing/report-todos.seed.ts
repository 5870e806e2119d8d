/*
 * Seeds reminders to file a deal report, built by the same function that makes the real ones, from
 * finished contracts that have no report yet.
 */
import { contractStates } from '../../../../src/api/codes/contracts'
import { todos } from '../../../common/approvals/todos'
import { mainAgent } from '../../../common/seeding/accounts'
import { closesDeal, contracts } from '../../../common/signing/contracts'
import { addDays, timeText } from '../../../core'
import { agentOfContract } from './from-contract'
import { reportTodo } from './report-todos'

/** Two sales and two leases of the main agent wait for their reports. */
todos.seedMore('deals', ({ now }) => {
  const waiting = contracts.where(
    (one) =>
      closesDeal(one) && one.contractType === contractStates.archived && !one.transactionReportId && agentOfContract(one) === mainAgent,
  )
  return ['sale', 'lease'].flatMap((kind) =>
    waiting
      .filter((one) => one.kind === kind)
      .slice(0, 2)
      .map((contract, index) => reportTodo(contract, timeText(addDays(now, index - 2)))),
  )
})
