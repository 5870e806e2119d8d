import { salaryStates } from '../../../../src/api/codes/wallet'
import { isAccount } from '../../../common/approvals/examples'
import { monthAfter } from '../../../common/figures/figures'
import { colleagues } from '../../../common/people/people'
import { isPaidByPoints, salaries, salaryFor, type Salary } from './salaries'

/** Its picture is older than the practice data. */
const invoice = 899_999

/** From last month backwards: one to confirm, one whose invoice is there already, one that the office has not finished. */
const recent: Partial<Salary>[] = [{}, { invoice }, { status: salaryStates.incomplete, attendanceDays: null, netSalary: null }]

salaries.seed(({ now, empty }) =>
  colleagues()
    .filter((one) => !empty && isAccount(one) && isPaidByPoints(one))
    .flatMap((agent) =>
      Array.from({ length: 12 }, (_, index) => ({
        ...salaryFor(agent, monthAfter(now, -1 - index)),
        ...(recent[index] ?? { invoice, status: salaryStates.confirmed }),
      })),
    ),
)
