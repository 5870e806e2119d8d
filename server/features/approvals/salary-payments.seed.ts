/*
 * Seeds example applications for salary payments, some left undecided, others passed or refused.
 * Each is built from salaries confirmed for a given month. Once seeding is over, the salaries
 * behind the passed ones are paid, so that wallet and approvals tell the same story.
 */
import { applicationStates, stepStates } from '../../../src/api/codes/approvals'
import { salaryStates } from '../../../src/api/codes/wallet'
import { applications, applicationsOf, draftOf } from '../../common/approvals/applications'
import { applicants, decided } from '../../common/approvals/examples'
import { monthAfter } from '../../common/figures/figures'
import { employees, type Employee } from '../../common/people/people'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { hoursAgo } from '../../common/seeding/moments'
import { onceSeeded, toDate } from '../../core'
import { paySalary, salaries } from '../wallet/salaries/salaries'
import { salariesIn, salaryFiling, salaryPaymentKind, type SalaryPayment } from './salary-payments'

/** An agent asks for his own salary, a store owner for those of his agents. */
applications.seedMore('salaries', ({ now, empty }) => {
  if (empty) return []
  const { agents, owners } = applicants()
  // `hours` says how long ago it was filed, `monthsAgo` which month's salaries it is for: 400 and
  // 4 mean filed some sixteen days ago, for the month four months back.
  const filed = (applicant: Employee, hours: number, monthsAgo = 1) => {
    const { id, employeeDept } = applicant
    const confirmed = salaries.where((one) => one.status === salaryStates.confirmed && one.date === monthAfter(now, -monthsAgo))
    const own = confirmed.filter((one) => one.employeeId === id)
    // Whoever has a confirmed salary of his own that month asks for that alone. Otherwise the
    // confirmed ones of his department are taken, and with none of those the application has no
    // salaries.
    const paid = own.length ? own : confirmed.filter((one) => employees.the(one.employeeId).employeeDept === employeeDept)
    const filing = salaryFiling({ deptId: employeeDept, salaryIds: paid.map((one) => one.id) })
    return draftOf(salaryPaymentKind, applicant, filing, hoursAgo(now, hours))
  }
  return [
    filed(agents[0]!, 40),
    filed(owners[0]!, 41),
    decided(filed(employees.the(mainAgent), 400, 4), [stepStates.passed]),
    decided(filed(agents[1]!, 410), [stepStates.passed]),
    decided(filed(employees.the(accounts.storeOwner), 26, 2), [stepStates.refused]),
  ]
})

// Needs the applications and salaries in place, hence the wait. The time of the last step serves
// as the time of payment, not the moment of seeding.
onceSeeded(() => {
  for (const { about, steps, status } of applicationsOf<SalaryPayment>(salaryPaymentKind))
    if (status === applicationStates.passed) for (const salary of salariesIn(about)) paySalary(salary, toDate(steps.at(-1)!.approveTime))
})
