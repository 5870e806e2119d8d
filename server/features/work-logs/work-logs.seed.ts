import { colleagues } from '../../common/people/people'
import { centre } from '../../common/places/city-plan'
import { accountIds, mainAgent } from '../../common/seeding/accounts'
import { addDays, dayText, timeText, type Seeding } from '../../core'
import { limits } from '../../limits'
import { occurrences, occurrencesOn, workLogs, type Occurrence, type WorkLog } from './work-logs'

type Draft = Omit<WorkLog, 'id'>

const place = { logLocation: '锦江店-蜀都大道88号', ...centre }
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
const headPlans: Plan[][] = [
  [['检查团队周目标', 'A', '11:00', '12:00']],
  [['陪同新人带看', 'B', '14:00', '16:00']],
  [['约谈重点经纪人', 'B', '16:00', '17:00']],
  [['走访加盟店', 'A', '14:00', '17:00', '了解房源质量和人员情况。']],
  [['汇总本周业绩', 'A', '18:00', '19:00']],
]

/** Meetings in the mornings and evenings from Monday to Saturday and some others, two activities, and plans. */
function seedWorkLogs({ now, empty }: Seeding): Draft[] {
  if (empty) return []
  const [manager, officeAccount, deputy, teamLeader, storeOwner] = accountIds
  const city = colleagues(35).map((one) => one.id)
  const common = { ...place, cityId: 35, createBy: manager, heads: [manager], members: city }
  const meeting = { ...common, logType: 1 as const, logContent: '各店汇报进展，安排重点工作。', logSignState: 1 as const }

  const weekly = (names: string[], start: string, end: string, remind: string) =>
    names.map((logName, index): Draft => ({
      ...meeting,
      logName,
      heads: [deputy, manager],
      logTimeType: 2,
      logTimeWeek: index + 1,
      logRemindTimeWeek: index + 1,
      logRemindTimeNoSingle: remind,
      logTimeNoSingleStart: start,
      logTimeNoSingleEnd: end,
    }))
  const training: Draft = {
    ...meeting,
    customMeetingType: 2,
    logName: '新人培训会',
    logContent: '本次主题：业主沟通与验真。\n请带上笔记本。',
    heads: [teamLeader],
    logTimeType: 2,
    logTimeWeek: 3,
    logTimeNoSingleStart: '14:00',
    logTimeNoSingleEnd: '15:30',
  }
  const monthly: Draft = {
    ...meeting,
    customMeetingType: 1,
    logName: '门店经营会',
    logTimeType: 3,
    logTimeMonth: 15,
    logTimeNoSingleStart: '14:00',
    logTimeNoSingleEnd: '16:00',
  }
  const once = single.map(([logName, days, start, end]): Draft => {
    const day = dayText(addDays(now, days))
    return { ...meeting, logName, logTimeType: 1, logTimeSingleStart: `${day} ${start}:00`, logTimeSingleEnd: `${day} ${end}:00` }
  })
  const invitation: Draft = {
    ...meeting,
    members: [manager, officeAccount],
    invitation: true,
    logName: '季度经营会',
    logContent: '请确认是否参加。',
    logTimeType: 1,
    logRemindTimeSingle: timeText(new Date(now.getTime() - 3_600_000)),
    logTimeSingleStart: `${dayText(addDays(now, 2))} 14:00:00`,
    logTimeSingleEnd: `${dayText(addDays(now, 2))} 16:00:00`,
  }

  const activities = (['金秋带看月', '招募伙伴周'] as const).map((logName, index): Draft => ({
    ...common,
    logType: 2,
    logName,
    logContent: index ? '' : '1. 活动期间完成带看可获得额外工分。\n2. 每周一公布排名。',
    logTimeType: 1,
    logTimeSingleStart: `${dayText(addDays(now, index * 7 - 5))} 00:00:00`,
    logTimeSingleEnd: `${dayText(addDays(now, index * 7 + 9))} 23:59:59`,
    logSignState: 0,
    ...(index === 0 && { activityUrl: 'onDisk' }),
  }))

  const plansOf = (owner: number, week: Plan[][]) =>
    week.flatMap((plans, weekday) =>
      plans.map(([logName, importantLevel, start, end, logContent = '']): Draft => ({
        ...common,
        createBy: owner,
        heads: [owner],
        members: [owner],
        logType: 3,
        logName,
        logContent,
        logTimeType: 2,
        logTimeWeek: weekday + 1,
        logTimeNoSingleStart: start,
        logTimeNoSingleEnd: end,
        importantLevel,
        logSignState: 0,
      })),
    )

  return [
    ...weekly(mornings, '09:30', '10:00', '09:00'),
    ...weekly(evenings, '17:30', '18:00', '17:00'),
    training,
    monthly,
    ...once,
    invitation,
    ...activities,
    ...plansOf(mainAgent, agentPlans),
    ...[manager, teamLeader, storeOwner].flatMap((owner) => plansOf(owner, headPlans)),
  ]
}

/** As far ahead as the calendar reaches, and as far back. Of what lies behind, one plan of yesterday was left undone. */
function seedOccurrences({ now }: Seeding): Omit<Occurrence, 'id'>[] {
  const once = workLogs.where((one) => one.logTimeType === 1)
  const rows = once.map((one): Omit<Occurrence, 'id'> => ({ logId: one.id, actualTime: one.logTimeSingleStart!, endState: 1, answers: {} }))
  for (let day = -limits.calendarDays; day <= limits.calendarDays; day++)
    for (const [index, one] of occurrencesOn(addDays(now, day)).entries()) {
      const isPlan = workLogs.get(one.logId)!.logType === 3
      rows.push({ ...one, endState: isPlan && day < 0 && !(day === -1 && index % 2) ? 0 : 1 })
    }
  return rows
}

workLogs.seed(seedWorkLogs)
occurrences.seed(seedOccurrences)
