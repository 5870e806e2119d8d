/*
 * Lists the subsidy activities of a city and the store owners who took them, and lets a store
 * owner take one. Taking an activity creates its monthly subsidy records at once, and the lists of
 * takers and free places are worked out from such records.
 */
import { storeOwners } from '../../../../src/api/codes/type-groups'
import { subsidyStates, subsidyActivityStates } from '../../../../src/api/codes/wallet'
import { deptName } from '../../../common/departments/organisation'
import { totalOf } from '../../../common/figures/fen'
import { employees } from '../../../common/people/people'
import { answer, newest, pageOf, refuse, type Call } from '../../../core'
import { monthsFor, placesLeft, subsidies, subsidiesOf, subsidyActivities, takersOf } from './subsidies'
import type { Subsidy, SubsidyActivity } from './subsidies'

const askedActivity = (call: Call, field: string) => subsidyActivities.get(call.number(field)) ?? refuse('该活动不存在')

/**
 * Both ends count, and the days are compared as text, so they must share the year-month-day form.
 */
const runsOn = ({ startTime, endTime }: SubsidyActivity, day: string) => startTime <= day && day <= endTime

/**
 * Needs at least one month, in order of time: the first gives the start and the monthly amount,
 * the last the end.
 */
function takerRow(months: Subsidy[]) {
  const { employeeId, date, amount } = months[0]!
  const { name, photoUrl, employeeDept } = employees.the(employeeId)
  return {
    url: photoUrl,
    deptName: deptName(employeeDept),
    employeeName: name,
    startTime: date,
    endTime: months.at(-1)!.date,
    monthAmount: amount,
    receivedAmount: totalOf(months.filter(({ status }) => status === subsidyStates.paid)),
    totalAmount: totalOf(months),
  }
}

answer({
  getFranchiseSubsidyList: (call) =>
    pageOf(subsidyActivities.where(({ cityId }) => cityId === call.cityId).sort(newest('startTime')), call.data, (activity) => ({
      ...activity,
      deptName: deptName(activity.deptId),
      balanceNum: placesLeft(activity),
      status: runsOn(activity, call.today) ? subsidyActivityStates.running : subsidyActivityStates.over,
    })),

  getFranchiseSubsidyEmList: (call) => pageOf(takersOf(askedActivity(call, 'id')).reverse(), call.data, takerRow),

  saveFranchiseSubsidyEmployee(call) {
    const { me } = call
    const activity = askedActivity(call, 'franchiseSubsidyId')
    if (!storeOwners.includes(me.type) || me.cityId !== activity.cityId) refuse('只有本城市的加盟店东可以领取')
    // Looks at his subsidies from whichever activity, so having taken one bars him from the others
    // too.
    if (subsidiesOf(me.id).length) refuse('您已领取过补贴，不能重复领取')
    if (!runsOn(activity, call.today)) refuse('不在活动时间内')
    // Checked before the months are added, because they use up a place.
    if (placesLeft(activity) <= 0) refuse('名额已领完')
    for (const month of monthsFor(activity, me.id)) subsidies.add(month)
  },
})
