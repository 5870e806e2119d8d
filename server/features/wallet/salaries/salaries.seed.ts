import { salaryStates } from '../../../../src/api/codes/wallet'
import { isAccount } from '../../../common/approvals/examples'
import { monthAfter } from '../../../common/figures/figures'
import { colleagues } from '../../../common/people/people'
import { mainAgent } from '../../../common/seeding/accounts'
import { amountRecords } from '../amount-records'
import { isPaidByPoints, payoutOf, salaries, salaryFor, type Salary } from './salaries'

/** Its picture is older than the practice data. */
const invoice = 899_999

/** From last month backwards: one to confirm, one whose invoice is there already, one that the office has not finished. */
const recent: Partial<Salary>[] = [{}, { invoice }, { status: salaryStates.incomplete, attendanceDays: null, netSalary: null }]

/**
 * The accounts look back on a year. What the others have confirmed of the last two months, and the newest that the main agent
 * has, comes with its approval.
 */
salaries.seed(({ now, empty }) =>
  colleagues()
    .filter((one) => !empty && isPaidByPoints(one))
    .flatMap((agent) =>
      Array.from({ length: isAccount(agent) ? 12 : 2 }, (_, index) => ({
        ...salaryFor(agent, monthAfter(now, -1 - index)),
        ...((isAccount(agent) && recent[index]) || { invoice, status: salaryStates.confirmed }),
        ...(isAccount(agent) &&
          index >= recent.length + Number(agent.id === mainAgent) && { paidTime: `${monthAfter(now, -index)}-05 10:00:00` }),
      })),
    ),
)

amountRecords.seedMore('salaries', () =>
  salaries
    .where(({ paidTime, netSalary }) => Boolean(paidTime && netSalary))
    .map((salary) => ({ ...payoutOf(salary), recordTime: salary.paidTime!, withdrawn: false })),
)
