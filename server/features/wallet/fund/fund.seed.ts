/*
 * Fills the fund with example donations and one withdrawal that has already passed. Field staff
 * other than the accounts pay for the punches their attendance lacks and for a few random lapses,
 * and store owners in the main city also get a donation entered by hand. The withdrawal then draws
 * on these donations, so it depends on their being there.
 */
import { stepStates } from '../../../../src/api/codes/approvals'
import { mainCity } from '../../../../src/api/codes/places'
import { storeOwners } from '../../../../src/api/codes/type-groups'
import { donationKinds, donationStates } from '../../../../src/api/codes/wallet'
import { applications, draftOf } from '../../../common/approvals/applications'
import { decided, isAccount } from '../../../common/approvals/examples'
import { companyOf } from '../../../common/departments/companies'
import { departments } from '../../../common/departments/organisation'
import { totalOf } from '../../../common/figures/fen'
import { colleagues, employees, isFieldStaff } from '../../../common/people/people'
import { accounts } from '../../../common/seeding/accounts'
import { hoursAgo, momentOn, spread } from '../../../common/seeding/moments'
import { attendanceDaysOf } from '../../attendance/attendance-days'
import { donations, type Donation } from '../donations'
import { penaltiesOf } from '../punch-penalties'
import { freeIn, markWithdrawn, withdrawalKind } from './fund'
import { withdrawalFiling } from './withdrawing'

type Lapse = Pick<Donation, 'kind' | 'amount' | 'reason'>

/**
 * Punch penalties are missing here on purpose: they come from penaltiesOf, so that they match the
 * attendance days.
 */
const lapses: Lapse[] = [
  { kind: donationKinds.leave, amount: 15, reason: '事假一天' },
  { kind: donationKinds.pointsMissed, amount: 30, reason: '周工分未完成' },
  { kind: donationKinds.meetingLate, amount: 12.5, reason: '周例会迟到' },
  { kind: donationKinds.meetingMissed, amount: 50, reason: '周例会缺席' },
  { kind: donationKinds.meetingLeave, amount: 20, reason: '周例会请假' },
]
const complaints = ['门店卫生检查不合格', '未按时提交周报', '橱窗房源未更新', '工装不整']

/** The accounts pay only for what they do themselves, the others for each punch that their days lack. */
donations.seed(({ random, now, empty }) => {
  if (empty) return []
  const others = colleagues().filter((one) => isFieldStaff(one) && !isAccount(one))
  const owners = others.filter(({ type, cityId }) => storeOwners.includes(type) && cityId === mainCity)
  // The order of the spread matters: a date in the lapse replaces the day of creatTime, while the
  // fields after it can't be overridden.
  const paid = (employeeId: number, lapse: Lapse & { date?: string }, creatTime: string) => ({
    date: creatTime.slice(0, 10),
    ...lapse,
    employeeId,
    creatTime,
    withdrawal: donationStates.inFund,
  })
  return [
    ...others.flatMap(({ id }) =>
      attendanceDaysOf(id).flatMap((day) => penaltiesOf(day).map((penalty) => paid(id, penalty, `${day.date} 23:59:00`))),
    ),
    ...others.flatMap(({ id, joinDate }, index) =>
      [spread(index % 4, now, random), spread(4 + index, now, random)]
        .filter((moment) => moment >= joinDate)
        .map((moment) => paid(id, random.pick(lapses), moment)),
    ),
    ...owners.map(({ id }, index) => {
      // The owners are taken from the others, so this comes on top of their penalties and lapses.
      const lapse = { kind: donationKinds.byHand, amount: random.between(2, 10) * 10, reason: random.pick(complaints) }
      return paid(id, lapse, momentOn(now, index * 6, random))
    }),
  ]
})

/** A month ago the director withdrew what his team had paid until then. */
applications.seedMore('wallet-fund', ({ now }) => {
  const director = employees.the(accounts.director)
  const applyTime = hoursAgo(now, 30 * 24)
  // Only donations older than 30 days are counted, which leaves the later ones in the fund to be
  // withdrawn.
  const amount = totalOf(freeIn(director.employeeDept).filter(({ creatTime }) => creatTime < applyTime))
  // Without older donations there is nothing to apply for, so no application is made.
  if (!amount) return []
  const filing = withdrawalFiling(departments.the(director.employeeDept), amount, companyOf(director.employeeDept)!)
  // The application is created with both steps already passed, so its donations are marked as
  // withdrawn here.
  markWithdrawn(filing.about.parts!)
  return [decided(draftOf(withdrawalKind, director, filing, applyTime), [stepStates.passed, stepStates.passed])]
})
