/*
 * Fills the practice data with three subsidy activities, their takers, and the wallet entries and
 * applications that belong to the months. Dates are reckoned from the current day, so the first
 * activity has run out and the other two are open whenever the data is made. The later steps read
 * the subsidies by status, so the statuses given here decide what else is created.
 */
import { departmentTypes, employeeTypes } from '../../../../src/api/codes/people'
import { mainCity } from '../../../../src/api/codes/places'
import { subsidyStates } from '../../../../src/api/codes/wallet'
import { applications, draftOf } from '../../../common/approvals/applications'
import { isAccount } from '../../../common/approvals/examples'
import { levelOf } from '../../../common/departments/organisation'
import { monthAfter } from '../../../common/figures/figures'
import { colleagues, employees } from '../../../common/people/people'
import { accounts } from '../../../common/seeding/accounts'
import { hoursAgo } from '../../../common/seeding/moments'
import { addDays, dayText, picture, toDate } from '../../../core'
import { amountRecords } from '../amount-records'
import { claimFiling, claimKind } from './claims'
import { monthsFor, paymentOf, subsidies, subsidyActivities, type Subsidy } from './subsidies'

const { storeOwner } = accounts
const { paid, toClaim, notMet, toCheck, inReview, checked } = subsidyStates

/** The months of the store owner that are over. */
const history: Subsidy['status'][] = [paid, paid, notMet, checked, toCheck, inReview, toClaim, toClaim, toClaim]

subsidyActivities.seed(({ now, empty }) => {
  if (empty) return []
  const { cityId, employeeDept } = employees.the(storeOwner)
  const paidBy = { cityId, deptId: levelOf(employeeDept, departmentTypes.city)!.id }
  /** It can be taken until the month from which it is paid. */
  const timed = (months: number, days: number) => {
    // In May 2026, timed(1, 45) gives a validTime of 2026-06-01, a start on 2026-04-17 and an end
    // on 2026-05-31. For the first activity the nine months of history put validTime at
    // 2025-08-01, so its ninth month is April 2026.
    const validTime = `${monthAfter(now, months)}-01`
    return { validTime, startTime: dayText(addDays(toDate(validTime), -days)), endTime: dayText(addDays(toDate(validTime), -1)) }
  }
  return [
    { ...paidBy, ...timed(-history.length, 30), name: 'Brevan行动首期门店补贴', monthNum: 12, num: 5, amount: 9000 },
    { ...paidBy, ...timed(1, 45), name: '门店形象升级补贴', monthNum: 3, num: 3, amount: 2400 },
    { ...paidBy, ...timed(1, 35), name: 'Brevan行动新店扶持补贴', monthNum: 6, num: 8, amount: 6000 },
  ]
})

/** The first activity is over, the second is full, the third has places left. */
subsidies.seed(({ empty }) => {
  if (empty) return []
  const owners = colleagues(mainCity)
    .filter((one) => one.type === employeeTypes.storeOwner && !isAccount(one))
    .map(({ id }) => id)
  // Each group belongs to the activity at the same position, so the order and number of both must
  // match.
  const takers = [[storeOwner, ...owners.slice(0, 2)], owners.slice(2, 5), owners.slice(5, 8)]
  const settled = (month: Omit<Subsidy, 'id'>, at: number) => {
    // Months past the history have not come yet and stay notMet. Of the earlier ones, the store
    // owner gets the varied statuses and the other takers count as paid.
    const status = at >= history.length ? notMet : month.employeeId === storeOwner ? history[at]! : paid
    return { ...month, status, invoices: status === toClaim || status === notMet ? [] : [picture('paper', month.date, '补贴发票')] }
  }
  // The map hands settled each month's position as `at`. The months of the other two activities
  // stay as monthsFor makes them.
  return subsidyActivities
    .all()
    .flatMap((activity, index) => takers[index]!.flatMap((id) => (index ? monthsFor(activity, id) : monthsFor(activity, id).map(settled))))
})

// Wallet entries are made for the store owner alone, dated the 10th of the following month:
// "2025-08" is recorded on 2025-09-10.
amountRecords.seedMore('subsidies', () =>
  subsidies
    .where(({ status, employeeId }) => status === paid && employeeId === storeOwner)
    .map((month) => ({ ...paymentOf(month), recordTime: `${monthAfter(toDate(`${month.date}-01`), 1)}-10 10:00:00`, withdrawn: false })),
)

// A month in review needs an application that can be decided, as that decision is what moves it
// on.
applications.seedMore('wallet-subsidies', ({ now }) =>
  subsidies
    .where(({ status }) => status === inReview)
    .map((month) => draftOf(claimKind, employees.the(month.employeeId), claimFiling([month]), hoursAgo(now, 96))),
)
