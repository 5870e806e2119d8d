/*
 * Runs the campaigns in which employees visit a new housing estate and check in there. A campaign
 * carries its own list of check-ins, and everything about attendance is worked out from it on
 * request: join rates by department, who came, and rewards for invited free agents. Checking in
 * adds to that list and emits `campaign.checkedIn`. Lists of other people's attendance go through
 * `overseen`, which asks for a management role, while an employee's own figures need only `asked`.
 */
import { employeeTypes } from '../../../../src/api/codes/people'
import { management } from '../../../../src/api/codes/type-groups'
import { childrenOf, departments, deptName } from '../../../common/departments/organisation'
import { colleagues, membersOf, type Employee } from '../../../common/people/people'
import { answer, emit, newest, pageOf, refuse, type Call, type Doing } from '../../../core'
import { limits } from '../../../limits'
import { miningDiscs, newHouses, type MiningDisc } from '../new-houses'

declare module '../../../core/events' {
  interface Events {
    'campaign.checkedIn': Doing & { campaign: MiningDisc }
  }
}

/**
 * The forms name the campaign's id differently, hence `field`. An unknown id is refused, so
 * callers always have a campaign in hand.
 */
const asked = (call: Call, field = 'id') => miningDiscs.get(call.number(field)) ?? refuse('该踩盘活动不存在')

/** Who took part is for directors and those above them. */
const overseen = (call: Call) => (management.includes(call.me.type) ? asked(call) : refuse('您不能查看其他人的踩盘记录'))

/**
 * Gives the check-in itself, or undefined for who wasn't there, so it serves both as a test and as
 * the source of the time.
 */
const checkInOf = (campaign: MiningDisc, employeeId: number) => campaign.checkIns.find((one) => one.employeeId === employeeId)

/**
 * Takes `checkIns` out of the row, so that lists open to every agent don't tell who took part, and
 * turns the department ids into names.
 */
export function campaignRow({ checkIns: _checkIns, deptIds, ...campaign }: MiningDisc) {
  const { name, grade, address, longitude, latitude } = newHouses.the(campaign.newHouseId)
  const { startTime, endTime } = campaign
  // The slices rest on times written as year-month-day and clock: 0 to 10 is the day, 5 to 10
  // month and day, 11 to 16 hours and minutes.
  return {
    ...campaign,
    name,
    grade,
    miningDiscAddress: address,
    longitude,
    latitude,
    startDate: startTime.slice(0, 16),
    endDate: endTime.slice(0, 16),
    date: `${startTime.slice(0, 10)}至${endTime.slice(5, 10)}`,
    startdiskTime: startTime.slice(11, 16),
    endDiskTime: endTime.slice(11, 16),
    deptInfo: deptIds.map((id) => ({ id, deptName: deptName(id) })),
  }
}

/**
 * The share in whole per cent: one of three members gives 33. A department without members gives
 * 0, as the `&&` stops before dividing by zero.
 */
function participation(campaign: MiningDisc, deptId: number) {
  const members = membersOf(deptId)
  const there = members.filter(({ id }) => checkInOf(campaign, id))
  return { id: deptId, deptName: deptName(deptId), joinRate: members.length && Math.round((there.length / members.length) * 100) }
}

/** An employee's free agents, and what he earns by those who came. It counts only when he was there himself. */
function invitations(campaign: MiningDisc, inviter: number) {
  // Reckoned by who his free agents are today, not by who they were during the campaign.
  const invited = colleagues().filter((one) => one.type === employeeTypes.freeAgent && one.masterId === inviter)
  const number = invited.filter(({ id }) => checkInOf(campaign, id)).length
  // The amount is worked out in either case; `flag` tells whether he was there himself.
  return { invited, number, amount: number * limits.inviteReward, flag: Boolean(checkInOf(campaign, inviter)) }
}

const personRow = ({ id, name, photoUrl, phoneNumber, employeeDept }: Employee) => ({
  id,
  name,
  url: photoUrl,
  phoneNumber,
  deptName: deptName(employeeDept),
})

/**
 * Those who came get 0 and the others 1, so they lead the list. Within both groups the order
 * stays, as the sort is stable. It sorts the given array itself.
 */
const thereFirst = (campaign: MiningDisc, people: Employee[]) =>
  people.sort((one, other) => Number(!checkInOf(campaign, one.id)) - Number(!checkInOf(campaign, other.id)))

answer({
  getMiningDiscListForAgent(call) {
    const [from, to] = [call.day('startDate'), call.day('endDate') || '9999']
    // Finds campaigns that overlap the period, even if they began before it. Without an end date
    // `9999` stands in, which sorts after any real time.
    const found = miningDiscs.where(
      (one) => newHouses.get(one.newHouseId)?.cityId === call.cityId && one.endTime >= from && one.startTime <= to,
    )
    return pageOf(found.sort(newest('startTime')), call.data, campaignRow)
  },

  getMiningDiscList(call) {
    const found = miningDiscs.where((one) => one.newHouseId === call.number('newHouseId'))
    // `num` counts the employee's own check-ins over all campaigns of the house, not just over the
    // page that is sent.
    return { list: pageOf(found, call.data, campaignRow), num: found.filter((one) => checkInOf(one, call.me.id)).length }
  },

  getEmployeeMiningDiscFlag: (call) => Boolean(checkInOf(asked(call, 'miningDiscId'), call.me.id)),

  saveWorkPoints(call) {
    const campaign = asked(call)
    // Both ends belong to the campaign. Times are compared as texts, which works because they
    // share one format.
    if (call.moment < campaign.startTime || call.moment > campaign.endTime) refuse('不是踩盘时间哦')
    // One check-in per person keeps the points from being awarded twice and the counts by person
    // right.
    if (checkInOf(campaign, call.me.id)) refuse('请不要重复踩盘哦')
    // Added before the event goes out, so whoever listens finds the check-in in place. The points
    // are awarded by a listener and not here.
    campaign.checkIns.push({ employeeId: call.me.id, time: call.moment })
    emit('campaign.checkedIn', { campaign, by: call.me.id, now: call.now })
  },

  getTotalInvite(call) {
    const campaign = asked(call, 'miningDiscId')
    // Goes through those who checked in, so free agents whose inviter stayed away don't count. If
    // two inviters came and brought 2 and 3 agents, the total is 5.
    const totalNum = campaign.checkIns.reduce((total, { employeeId }) => total + invitations(campaign, employeeId).number, 0)
    return { totalNum, totalAmount: totalNum * limits.inviteReward }
  },

  getNewMiningDiscRecordList(call) {
    const campaign = overseen(call)
    // Each department of the campaign comes with a rate of its own and one for every department
    // directly below it.
    return campaign.deptIds.map((id) => ({
      ...participation(campaign, id),
      sunDeptInfo: childrenOf(id).map((team) => participation(campaign, team.id)),
    }))
  },

  getMiningDiscEmployeeList(call) {
    const campaign = overseen(call)
    const department = departments.get(call.number('deptId')) ?? refuse('部门不存在')
    return pageOf(thereFirst(campaign, membersOf(department.id)), call.data, (employee) => {
      const { number, amount } = invitations(campaign, employee.id)
      // `record` is null for members who didn't come; they stay in the list, after those who did.
      return { ...personRow(employee), totalNumber: number, totalAmount: amount, record: checkInOf(campaign, employee.id) ?? null }
    })
  },

  getFreeEmployeeMiningDiscList(call) {
    const inviter = call.number('createBy') || call.me.id
    // His own invitations are open to everyone. Naming somebody else in `createBy` takes a
    // management role.
    const campaign = inviter === call.me.id ? asked(call) : overseen(call)
    // Splits off the people, so that `reward` holds just the number, the amount and the flag, and
    // they are sent as a paged list instead.
    const { invited, ...reward } = invitations(campaign, inviter)
    const row = (employee: Employee) => ({ ...personRow(employee), createTime: checkInOf(campaign, employee.id)?.time ?? null })
    return { ...reward, list: pageOf(thereFirst(campaign, invited), call.data, row) }
  },
})
