/*
 * Fills the work logs and the dated occurrences that the calendar of them needs. The logs come
 * first, as meetings, activities, plans and an invitation that differ in `logTimeType`; the
 * occurrences are then worked out from the stored logs by that same field, so the order of the two
 * seeds matters.
 */
import { addDays, dayText, timeText, type Seeding } from '../core'
import { colleagues } from '../features/people'
import { workLogs, type Occurrence, type WorkLog } from '../features/work-logs'
import { accountIds } from './departments'
import { centre } from './places'

const place = { logLocation: '锦江店-蜀都大道88号', ...centre }
/**
 * The position gives the weekday: the first is held on Monday, the sixth on Saturday.
 */
const mornings = ['周一启动会', '房源复盘会', '新房推介会', '客源分享会', '带看冲刺会', '周末备战会']
const plans = ['回访本周客户', '整理房源照片', '拜访小区物业', '录制房源视频', '复盘带看记录', '准备周末带看']

/** Weekly meetings from Monday to Saturday, two activities, a plan for each day of the agent, and one due invitation. */
export function seedWorkLogs({ now, empty }: Seeding): Omit<WorkLog, 'id'>[] {
  if (empty) return []
  // Picks accounts by position, so the order of `accountIds` matters; the sixth is the one that
  // `mainAgent` names too.
  const [manager, officeAccount, , , , agent] = accountIds
  const city = colleagues(35).map((one) => one.id)
  const common = { ...place, cityId: 35, createBy: manager, heads: [manager], members: city }

  const weekly = mornings.map((logName, index): Omit<WorkLog, 'id'> => ({
    ...common,
    logType: 1,
    logName,
    logContent: '各店汇报昨日进展，安排今日重点。',
    logTimeType: 2,
    logTimeWeek: index + 1,
    logRemindTimeWeek: index + 1,
    logRemindTimeNoSingle: '09:00',
    logTimeNoSingleStart: '09:30',
    logTimeNoSingleEnd: '10:00',
    logSignState: 1,
  }))
  // The first runs from five days ago to nine days ahead, the second from two days ahead to
  // sixteen.
  const activities = ['金秋带看月', '招募伙伴周'].map((logName, index): Omit<WorkLog, 'id'> => ({
    ...common,
    logType: 2,
    logName,
    logContent: '活动期间完成目标可获得额外工分。',
    logTimeType: 1,
    logTimeSingleStart: `${dayText(addDays(now, index * 7 - 5))} 00:00:00`,
    logTimeSingleEnd: `${dayText(addDays(now, index * 7 + 9))} 23:59:59`,
    logSignState: 0,
  }))
  // What follows the spread narrows the shared values to the agent, so these plans do not have the
  // whole city as members.
  const own = plans.map((logName, index): Omit<WorkLog, 'id'> => ({
    ...common,
    createBy: agent,
    heads: [agent],
    members: [agent],
    logType: 3,
    logName,
    logContent: '',
    logTimeType: 4,
    logTimeNoSingleStart: '14:00',
    logTimeNoSingleEnd: '18:00',
    importantLevel: (['A', 'B', 'C'] as const)[index % 3],
    logSignState: 0,
  }))
  // The reminder lies an hour before `now`, which makes it due from the start.
  const invitation: Omit<WorkLog, 'id'> = {
    ...common,
    members: [manager, officeAccount],
    invitation: true,
    logType: 1,
    logName: '季度经营会',
    logContent: '请确认是否参加。',
    logTimeType: 1,
    logRemindTimeSingle: timeText(new Date(now.getTime() - 3_600_000)),
    logTimeSingleStart: `${dayText(addDays(now, 2))} 14:00:00`,
    logTimeSingleEnd: `${dayText(addDays(now, 2))} 16:00:00`,
    logSignState: 1,
  }
  return [...weekly, ...activities, ...own, invitation]
}

/** Thirty days back and as many ahead: every day of a month has something. */
export function seedOccurrences({ now }: Seeding): Omit<Occurrence, 'id'>[] {
  const logs = workLogs.all()
  const meetings = logs.filter((one) => one.logTimeType === 2)
  const daily = logs.filter((one) => one.logTimeType === 4)
  // A log with a single time occurs once, at its start.
  const rows = logs
    .filter((one) => one.logTimeType === 1)
    .map((one): Omit<Occurrence, 'id'> => ({ logId: one.id, actualTime: one.logTimeSingleStart!, endState: 1, answers: {} }))
  // Without plans the loop is skipped, since the remainder below would find none.
  for (let day = -30; day <= 30 && daily.length; day++) {
    const date = addDays(now, day)
    // `getDay` gives 0 for Sunday, which no meeting has, so Sundays get a plan alone.
    const meeting = meetings.find((one) => one.logTimeWeek === date.getDay())
    if (meeting) rows.push({ logId: meeting.id, actualTime: `${dayText(date)} 09:30:00`, endState: 1, answers: {} })
    // Adding 30 keeps the index from going negative; day -30 and today both get the first of six
    // plans.
    const plan = daily[(day + 30) % daily.length]!
    // Plans of past days get the end state 0, those from today on 1.
    rows.push({ logId: plan.id, actualTime: `${dayText(date)} 14:00:00`, endState: day < 0 ? 0 : 1, answers: {} })
  }
  return rows
}
