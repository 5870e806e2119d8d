/*
 * Builds the starting work logs and their dated occurrences. Meetings, activities and plans are
 * written as drafts placed relative to the current day, mostly from a shared base with a time
 * helper's fields spread over it. Once the logs are stored, `seedOccurrences` reads them back and
 * turns them into rows: one for a single date, or one per matching day of the calendar for a
 * series. Past meetings that want a sign-in also get made-up answers.
 */
import { flags } from '../../../src/api/codes/flags'
import { endStates, joinAnswers, logTypes, meetingTypes, repeats, ruleTypes } from '../../../src/api/codes/work-logs'
import { departments } from '../../common/departments/organisation'
import { centre } from '../../common/places/city-plan'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { dayIn } from '../../common/seeding/moments'
import { addDays, dayText, timeText, type Random, type Seeding } from '../../core'
import { limits } from '../../limits'
import { gather, storeRules, type NamedRule } from './members'
import { postsOf } from './posts'
import { dateOn, repeatsOn } from './series'
import { endOf, occurrences, workLogs, type Answer, type Occurrence, type WorkLog } from './work-logs'

type Draft = Omit<WorkLog, 'id'>

const place = { logLocation: '锦江店-蜀都大道88号', ...centre }
/**
 * The position in the list sets the weekday: the first name falls on Monday, the sixth on
 * Saturday.
 */
const mornings = ['周一启动会', '房源复盘会', '新房推介会', '客源分享会', '带看冲刺会', '周末备战会']
const evenings = ['带看复盘会', '成交分享会', '价格研判会', '客源匹配会', '周总结会', '周末快报会']
/** Days from now, start and end. */
const single: [name: string, days: number, start: string, end: string][] = [
  ['新盘项目说明会', 0, '15:00', '16:00'],
  ['贷款政策解读会', 3, '14:00', '15:30'],
  ['签约风险提示会', 8, '10:30', '11:30'],
  ['门店安全检查会', -4, '16:00', '17:00'],
  ['学区政策说明会', -9, '14:00', '15:30'],
  ['装修渠道对接会', 12, '10:30', '12:00'],
  ['城市半年总结会', 20, '14:00', '17:00'],
  ['平台规则宣讲会', -16, '10:30', '11:30'],
]

type Plan = [name: string, level: 'A' | 'B' | 'C', start: string, end: string, content?: string]
/** Two for each weekday, Monday first. */
const agentPlans: Plan[][] = [
  [
    ['回访上周带看客户', 'A', '10:30', '12:00', '确认意向，约好本周复看。'],
    ['整理新增房源照片', 'C', '19:00', '20:00'],
  ],
  [
    ['拜访小区物业', 'B', '11:00', '12:00'],
    ['更新在售房源价格', 'A', '14:00', '18:00', '重点核对三套挂牌超过60天的房源。'],
  ],
  [
    ['录制房源视频', 'B', '10:30', '12:00'],
    ['匹配新增客源', 'A', '16:00', '18:00'],
  ],
  [
    ['复盘本周带看', 'B', '11:00', '12:00'],
    ['联系业主沟通议价', 'A', '19:00', '20:30'],
  ],
  [
    ['准备周末带看路线', 'A', '14:00', '17:00', '提前借好钥匙，确认业主时间。'],
    ['发布朋友圈推广', 'C', '20:00', '21:00'],
  ],
  [
    ['陪同客户看房', 'A', '13:30', '18:00'],
    ['记录带看反馈', 'B', '19:00', '20:00'],
  ],
  [
    ['小区驻守拓客', 'B', '10:00', '12:00'],
    ['制定下周目标', 'C', '20:00', '21:00'],
  ],
]
/**
 * Five lists, so the owners who get these have no weekly plans on Saturday or Sunday.
 */
const headPlans: Plan[][] = [
  [['检查团队周目标', 'A', '11:00', '12:00']],
  [['陪同新人带看', 'B', '14:00', '16:00']],
  [['约谈重点经纪人', 'B', '16:00', '17:00']],
  [['走访加盟店', 'A', '14:00', '17:00', '了解房源质量和人员情况。']],
  [['汇总本周业绩', 'A', '18:00', '19:00']],
]

const { generalManager: manager, office: officeAccount, deputy, director: teamLeader, storeOwner } = accounts
const cityId = 35
/**
 * The `!` rests on the account asked for being the manager of some department; if it is not,
 * reading `id` throws while seeding.
 */
const deptOf = (head: number) => departments.find((one) => one.managerId === head)!.id

/**
 * The `as const` keeps `logTimeType` a literal, which lets `remindedAt` tell the three shapes
 * apart by it.
 */
const weeklyAt = (weekday: number, start: string, end: string) =>
  ({ logTimeType: repeats.weekly, logTimeWeek: weekday, logTimeNoSingleStart: start, logTimeNoSingleEnd: end }) as const
const monthlyAt = (day: number, start: string, end: string) =>
  ({ logTimeType: repeats.monthly, logTimeMonth: day, logTimeNoSingleStart: start, logTimeNoSingleEnd: end }) as const
/**
 * Seconds are added here: `2025-03-04`, `15:00` and `16:00` give `2025-03-04 15:00:00` to
 * `2025-03-04 16:00:00`.
 */
const onceAt = (day: string, start: string, end: string) =>
  ({ logTimeType: repeats.once, logTimeSingleStart: `${day} ${start}:00`, logTimeSingleEnd: `${day} ${end}:00` }) as const

type Times = ReturnType<typeof weeklyAt | typeof monthlyAt | typeof onceAt>

/** The reminder comes on the day itself. */
function remindedAt(time: string, times: Times) {
  const reminded = { ...times, logRemindTimeType: times.logTimeType }
  // A single date loses its clock time before the reminder's is added: `2025-03-04 15:00:00` with
  // `09:00` becomes `2025-03-04 09:00`.
  if (times.logTimeType === repeats.once) return { ...reminded, logRemindTimeSingle: `${times.logTimeSingleStart.slice(0, 10)} ${time}` }
  const day = times.logTimeType === repeats.weekly ? { logRemindTimeWeek: times.logTimeWeek } : { logRemindTimeMonth: times.logTimeMonth }
  return { ...reminded, ...day, logRemindTimeNoSingle: time }
}

/** The whole city meets in the mornings and evenings from Monday to Saturday; there are some other meetings besides. */
function meetings(now: Date): Draft[] {
  // Gives the fields that `gather` derives from the rules; spread after `meeting`, they take the
  // place of the base's own.
  const inviting = (...rules: NamedRule[]) => gather(rules, { cityId }, now)
  const officePosts = postsOf(deptOf(manager)).map(({ id }): NamedRule => ({ type: ruleTypes.post, postId: id, deptId: deptOf(manager) }))
  // The base of the meetings below. It has to be spread first in a draft, since whatever follows
  // overrides it; `deductions: undefined` and `logSignState: flags.no` undo what it sets.
  const meeting = {
    ...place,
    ...inviting(...officePosts, ...storeRules(cityId).map((rule) => ({ ...rule, type: ruleTypes.store }))),
    logType: logTypes.meeting,
    cityId,
    createBy: manager,
    heads: [manager],
    logContent: '各店汇报进展，安排重点工作。',
    logSignState: flags.yes,
    deductions: { aloneRoleVacation: 1, shopRoleVacation: 20, aloneLate: 0.1, shopLate: 2, aloneRoleAbsent: 3, shopRoleAbsent: 100 },
  }
  const weekly = (names: string[], start: string, end: string, remind: string) =>
    names.map((logName, index) => ({
      ...meeting,
      logName,
      heads: [deputy, manager],
      ...remindedAt(remind, weeklyAt(index + 1, start, end)),
    }))
  const agents: NamedRule = { type: ruleTypes.role, roleId: 21, roleName: '独立经纪人' }

  // The draft with `invitation` has its reminder moved to an hour before now (3,600,000 ms), cut
  // to minutes, so it is already due when the data is made although the meeting is two days ahead.
  // This works because the line stands after the spread of `remindedAt`, which sets the same
  // field.
  return [
    ...weekly(mornings, '09:30', '10:00', '09:00'),
    ...weekly(evenings, '17:30', '18:00', '17:00'),
    {
      ...meeting,
      ...inviting(agents, { type: ruleTypes.newcomers, joinWeeks: 3 }),
      ...remindedAt('13:00', weeklyAt(3, '14:00', '15:30')),
      customMeetingType: meetingTypes.training,
      logName: '新人培训会',
      logContent: '本次主题：业主沟通与验真。\n请带上笔记本。',
      createBy: officeAccount,
      heads: [teamLeader],
    },
    {
      ...meeting,
      ...inviting(...storeRules(cityId)),
      ...remindedAt('10:00', monthlyAt(15, '14:00', '16:00')),
      customMeetingType: meetingTypes.business,
      logName: '门店经营会',
    },
    ...single.map(([logName, days, start, end]) => ({ ...meeting, logName, ...remindedAt('09:00', onceAt(dayIn(days, now), start, end)) })),
    {
      ...meeting,
      ...inviting({ type: ruleTypes.colleague, employeeId: officeAccount }),
      ...remindedAt('09:00', onceAt(dayIn(2, now), '14:00', '16:00')),
      logRemindTimeSingle: timeText(new Date(now.getTime() - 3_600_000)).slice(0, 16),
      invitation: true,
      deductions: undefined,
      logName: '季度经营会',
      logContent: '请确认是否参加。',
    },
    {
      ...meeting,
      ...inviting({ type: ruleTypes.store, storeDeptId: deptOf(deputy) }),
      ...remindedAt('09:00', monthlyAt(5, '11:00', '12:00')),
      createBy: deputy,
      heads: [deputy],
      logName: '锦江店月度例会',
    },
    {
      ...meeting,
      ...inviting(
        { type: ruleTypes.role, roleId: 20, roleName: '加盟店东' },
        { type: ruleTypes.role, roleId: 54, roleName: '房源总监', customOrHousing: 1 },
      ),
      ...remindedAt('10:00', weeklyAt(2, '15:00', '16:00')),
      createBy: teamLeader,
      heads: [teamLeader],
      logName: '店东交流会',
      logSignState: flags.no,
      deductions: undefined,
    },
  ]
}

/** Two plain ones for the whole city, and one of each template. */
function activities(now: Date): Draft[] {
  // Runs from the start of day `first` to the end of the day 14 days later: a `first` of -5 covers
  // day -5 to day 9. `more` comes last and may override any field.
  const activity = (logName: string, createBy: number, first: number, deptIds: number[], more: Partial<Draft>): Draft => ({
    ...gather([], { cityId, deptIds }, now),
    logType: logTypes.activity,
    logName,
    logContent: '',
    logLocation: '',
    logSignState: flags.no,
    cityId,
    deptIds,
    createBy,
    heads: [createBy],
    logTimeType: repeats.once,
    logTimeSingleStart: `${dayIn(first, now)} 00:00:00`,
    logTimeSingleEnd: `${dayIn(first + 14, now)} 23:59:59`,
    logRemindTimeType: repeats.once,
    logRemindTimeSingle: `${dayIn(first, now)} 09:30`,
    ...more,
  })
  return [
    activity('金秋带看月', manager, -5, [-1], {
      activityUrl: 'onDisk',
      logContent: '1. 活动期间完成带看可获得额外工分。\n2. 每周一公布排名。',
    }),
    activity('招募伙伴周', manager, 2, [-1], {}),
    activity('锦江店开单冲刺', deputy, 18, [deptOf(deputy)], {
      activityTemplate: '喇叭模板',
      activityHorseRaceLamp: '开单有奖，冲刺到底',
      logContent: '活动期间每开一单，奖励200元。',
    }),
    activity('好房实勘赛', teamLeader, 25, [deptOf(teamLeader)], {
      activityTemplate: '奶牛模板',
      logContent: '实勘最多的三位伙伴各得一份礼品。',
    }),
  ]
}

/** Weekly ones for the main agent and the heads; she also has one of every other kind. */
function plans(now: Date): Draft[] {
  // The owner stands as creator, head and sole member; `closeTodoLog` lets members alone change
  // the state of a plan.
  const plan = (owner: number, logName: string, importantLevel: Plan[1], logContent = '') => ({
    logType: logTypes.plan,
    logName,
    logContent,
    logLocation: '',
    logSignState: flags.no,
    importantLevel,
    remindAdvance: importantLevel === 'A' ? 3 : 1,
    cityId,
    createBy: owner,
    heads: [owner],
    members: [owner],
  })
  // Day lists count from 0 and weekdays from 1, so the list at index 6 goes to weekday 7.
  const weekOf = (owner: number, week: Plan[][]) =>
    week.flatMap((ofDay, weekday) =>
      ofDay.map(([name, level, start, end, content]) => ({ ...plan(owner, name, level, content), ...weeklyAt(weekday + 1, start, end) })),
    )
  // The monthly plan takes the day of the month that lies ten days ahead, so it has a date soon:
  // from the 25th of a 30-day month that is the 5th.
  return [
    ...weekOf(mainAgent, agentPlans),
    ...[manager, teamLeader, storeOwner].flatMap((owner) => weekOf(owner, headPlans)),
    { ...plan(mainAgent, '写工作日报', 'C'), logTimeType: repeats.daily, logTimeNoSingleStart: '21:00', logTimeNoSingleEnd: '21:30' },
    { ...plan(mainAgent, '核对本月业绩', 'B'), ...monthlyAt(addDays(now, 10).getDate(), '16:00', '17:00') },
    { ...plan(mainAgent, '陪客户办理过户', 'A', '提醒客户带齐证件。'), ...onceAt(dayIn(5, now), '09:00', '11:30') },
  ]
}

/** Of those who met, some came late, some were on leave and some stayed away. */
function attendance({ members }: WorkLog, random: Random): Pick<Occurrence, 'answers' | 'othersCame'> {
  // Each answer goes to one member picked at random, and those not picked are covered by
  // `othersCame`. `comes` without `isSign` stands for someone who agreed to come but did not sign
  // in.
  const exceptions: Answer[] = [
    { isSign: flags.yes, minutesLate: 4 },
    { isJoin: joinAnswers.onLeave, reason: '已约客户看房' },
    { isJoin: joinAnswers.comes },
    { isSign: flags.yes, minutesLate: 12 },
    { isJoin: joinAnswers.onLeave },
    { isJoin: joinAnswers.comes },
  ]
  return {
    othersCame: true,
    answers: Object.fromEntries(random.some(members, exceptions.length).map((id, index) => [id, exceptions[index]!])),
  }
}

/** As far ahead as the calendar reaches, and as far back. Of what lies behind, one plan of yesterday was left undone. */
function seedOccurrences({ now, random }: Seeding): Omit<Occurrence, 'id'>[] {
  const logs = workLogs.all()
  // A log with a single start has one row at that time, however far away it lies; the others give
  // an empty list here and are left to the loop.
  const rows = logs.flatMap(({ id, logTimeSingleStart }): Omit<Occurrence, 'id'>[] =>
    logTimeSingleStart ? [{ logId: id, actualTime: logTimeSingleStart, endState: endStates.open, answers: {} }] : [],
  )
  // Both ends count, so a `calendarDays` of 30 would walk 61 days, today among them.
  for (let ahead = -limits.calendarDays; ahead <= limits.calendarDays; ahead++) {
    const day = addDays(now, ahead)
    for (const log of logs.filter((one) => repeatsOn(one, day))) {
      // Past plans count as done, except a daily one of yesterday: yesterday's weekly plan is
      // `over`, yesterday's daily plan stays `open`, and so do meetings.
      const done = log.logType === logTypes.plan && ahead < 0 && !(ahead === -1 && log.logTimeType === repeats.daily)
      rows.push({ ...dateOn(log, dayText(day)), endState: done ? endStates.over : endStates.open })
    }
  }
  return rows.map((row) => {
    const log = workLogs.the(row.logId)
    // Both ends of the comparison are time texts. A meeting that ended earlier today gets its
    // answers already, while one still under way gets none.
    return log.logSignState === flags.yes && endOf(log, row) < timeText(now) ? { ...row, ...attendance(log, random) } : row
  })
}

// The order matters, as occurrences are made from the stored logs. With `empty` there are no logs,
// so `seedOccurrences` yields no rows without a test of its own.
workLogs.seed(({ now, empty }) => (empty ? [] : [...meetings(now), ...activities(now), ...plans(now)]))
occurrences.seed(seedOccurrences)
