/*
 * Declares the to-dos that follow from the state of the records instead of being entered by hand.
 * Each duty pairs a kind of to-do with a function that works out, for one employee, what he has to
 * do at the moment; an empty list means nothing. Some add a test that looks up the record behind a
 * to-do through its `about`. The day of the deadline comes from the records or the calendar, so
 * asking twice in the same state gives the same to-dos.
 */
import { todoStates } from '../../../src/api/codes/approvals'
import { commercialTypes } from '../../../src/api/codes/commercial'
import { completeness, groupStates } from '../../../src/api/codes/estates'
import { verifications } from '../../../src/api/codes/listings'
import { duty } from '../../common/approvals/duties'
import { todoKinds, todos } from '../../common/approvals/todos'
import { monthOf, weekOf } from '../../common/figures/figures'
import { isFieldStaff } from '../../common/people/people'
import { houseKeys, lendingOf } from '../../common/records/keys'
import { forSale, listings, type HouseListing } from '../../common/records/listings'
import { addDays, count, dayText, toDate } from '../../core'
import { limits } from '../../limits'
import { allCommercial, isShop, offices, shops } from '../commercial/commercial'
import { dueCustomers } from '../customers/follow-lists'
import { estatesOfGroup } from '../estates/care/groups'
import { ridgepolePlates } from '../estates/estates'
import { writeOf } from '../estates/facts/completeness'
import { weekTargetOf } from '../targets/progress'

const secondDetail = '/pages/house/secondHouseDetailNew/secondHouseDetailNew'
const rentalDetail = '/pages/house/rent-house/index'
const commercialDetail = '/pages/business/bussnessDetial/index'

/**
 * The few fields that houses and commercial listings share, so that one function can make the
 * to-do for both.
 */
type Unverified = Pick<HouseListing, 'id' | 'propertyNo' | 'checkRealTime'>

/**
 * The deadline is cut out of one text: "2024-05-06 18:00:00" gives the day "2024-05-06" and the
 * time "18:00". Importance A makes it urgent, which can hold back an employee who must deal with
 * his to-dos first.
 */
const toVerify = ({ id, propertyNo, checkRealTime }: Unverified, detail: string) => ({
  content: `验真房源${propertyNo}`,
  pagePath: detail,
  importance: 'A' as const,
  timeLimitDate: checkRealTime.slice(0, 10),
  timeLimit: checkRealTime.slice(11, 16),
  about: id,
})

/**
 * Takes `tradeStatus` as plain text so that both sorts of listing fit. A listing that is hidden or
 * has any other status asks for no verification, even if it was never verified.
 */
const isOnOffer = ({ hidden, tradeStatus }: Pick<HouseListing, 'hidden'> & { tradeStatus: string }) =>
  !hidden && (tradeStatus === '有效' || tradeStatus === '暂缓')

/** A listing is verified by its maintainer; while it has none, by whoever entered it. */
duty(
  todoKinds.verify,
  ({ id: employeeId }) => [
    ...listings
      .where((one) => !one.checkReal && (one.employeeUuid || one.createBy) === employeeId && isOnOffer(one))
      .map((one) => toVerify(one, `${forSale(one) ? secondDetail : rentalDetail}?id=${one.id}`)),
    ...allCommercial()
      .filter((one) => !one.checkReal && (one.maintainUuid || one.createBy) === employeeId && isOnOffer(one))
      .map((one) => toVerify(one, `${commercialDetail}?id=${one.id}&type=${commercialTypes[isShop(one) ? 'shop' : 'office']}`)),
  ],
  ({ about }) => (listings.get(about) ?? shops.get(about) ?? offices.get(about))?.checkReal === verifications.done,
)

/** Not of importance A, which would hold back whoever must deal with his urgent to-dos first: some customer is always due. */
duty(todoKinds.followCustomers, (employee, now) =>
  dueCustomers(employee, now).length
    ? [{ content: '跟进到期的客户', pagePath: '/pages/followPlan/followPlan', importance: 'B', timeLimitDate: dayText(now) }]
    : [],
)

/** Whoever gives a key to an outsider sees to it that it comes back. */
duty(todoKinds.returnKey, ({ id: employeeId }) =>
  houseKeys.all().flatMap((key) => {
    const lending = lendingOf(key)
    // A key that is not lent out gives nothing. `employeeId` stands in for the lender only where
    // `lenderUuid` is null or undefined.
    if (!lending || (lending.lenderUuid ?? lending.employeeId) !== employeeId) return []
    return {
      content: `归还借出的钥匙${key.keyNo}`,
      pagePath: `/pages/keyManage/keyDtail?id=${key.id}&mold=${key.mold}`,
      importance: 'C',
      timeLimitDate: dayText(addDays(toDate(lending.recordTime), limits.keyDays)),
      about: key.id,
    }
  }),
)

duty(todoKinds.weekTarget, (employee, now) => {
  const { from } = weekOf(now)
  // The to-do disappears from the result as soon as a target for this week exists; nothing has to
  // be marked as done for that.
  if (!isFieldStaff(employee) || weekTargetOf(employee.id, from)) return []
  // Whoever joined during the week cannot be late from its first day: in a week from 2024-05-06,
  // somebody who joined on 2024-05-08 gets the 8th. Days in this form compare correctly as text.
  const timeLimitDate = employee.joinDate > from ? employee.joinDate : from
  return [{ content: '填写本周目标', pagePath: '/pages/index/target/index', importance: 'B', timeLimitDate }]
})

/** What a department has applied to care for waits until everything is known of its estates. */
duty(
  todoKinds.completeEstates,
  ({ employeeDept }, now) =>
    ridgepolePlates
      .where(({ deptId3, status }) => deptId3 === employeeDept && status === groupStates.incomplete)
      .filter((group) => estatesOfGroup(group).some((estate) => writeOf(estate) === completeness.lacking))
      .map(({ id, name }) => ({
        content: `完善小区信息：${name}`,
        pagePath: '/pages/specifyRealEstateManagement/mySpecifyRealEstate/mySpecifyRealEstate',
        importance: 'C',
        timeLimitDate: weekOf(now).to,
        about: id,
      })),
  ({ about }) => ridgepolePlates.get(about)?.status !== groupStates.free,
)

/** Once a month, from the first points on. Looking at them is all there is to do. */
duty(
  todoKinds.workPoints,
  ({ id: employeeId }, now) => {
    const { from, to, label } = monthOf(now)
    // The month becomes a number that can serve as `about`: "2024-05" gives 202405. Without it,
    // having looked in April would also count for May.
    const about = Number(label.replace('-', ''))
    // Having looked at the points leaves no trace in the points themselves, so the finished to-do
    // is the record of it and has to be searched for here.
    const seen = todos.find(
      (one) =>
        one.type === todoKinds.workPoints && one.employeeId === employeeId && one.about === about && one.complete === todoStates.done,
    )
    // Without points this month there is nothing to look at, so the to-do first appears once some
    // have been counted.
    if (seen || !count('points', { from, to, who: employeeId })) return []
    return [{ content: '查看本月工分', pagePath: '/pages/personalCenter/detailsCenter', importance: 'C', timeLimitDate: to, about }]
  },
  () => false,
)
