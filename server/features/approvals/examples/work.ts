/*
 * Builds sample requests about working time and tasks: leave, forgotten clock-ins, missed
 * meetings, delays and returned supplies. Dates are counted from the given moment, so the samples
 * stay current whenever they are made. leave and taskRequests are exported apart from the table
 * and hand their values to leaveFiling and taskFiling, while most table entries call fact
 * themselves.
 */
import { leaveTreats } from '../../../../src/api/codes/attendance'
import type { Code } from '../../../../src/api/codes/code'
import { logTypes, taskPartStates } from '../../../../src/api/codes/work-logs'
import { drawn, fact, type Examples, type Given } from '../../../common/approvals/examples'
import { addDays, dayText, picture, timeText, toDate } from '../../../core'
import { leaveFiling } from '../../attendance/leave/leaves'
import { estates } from '../../estates/estates'
import { tasks } from '../../work-logs/tasks'
import { occurrences, workLogs } from '../../work-logs/work-logs'
import { taskFiling } from '../task-requests'

export function leave({ random, now }: Given, treat: Code<typeof leaveTreats>) {
  // The leave begins 50 to 55 days ahead and lasts one to three days.
  const [from, days] = [random.between(50, 55), random.between(1, 3)]
  const day = (add: number) => dayText(addDays(now, from + add))
  const leaveType = random.pick([1, 2, 3])
  const remarks = random.pick(['家中有事', '身体不适，需要休息', '回老家探亲'])
  // The end date is itself a day of leave, hence the minus one: three days starting 52 days ahead
  // end 54 days ahead, and a single day starts and ends on the same date.
  return leaveFiling(treat, { leaveType, startTime: day(0), endTime: day(days - 1), remarks, files: [] })
}

/**
 * Names the missed clock-in for both correction requests, whose texts show the same date.
 */
const yesterdayMorning = (now: Date) => ({ date: dayText(addDays(now, -1)), side: 'shift' })

export const workExamples: Examples = {
  休假: (given) => leave(given, leaveTreats.request),
  补卡: ({ now }) =>
    fact({ 补卡日期: dayText(addDays(now, -1)), 补卡班次: '上班', 补卡原因: '早上直接去带看，忘记打卡' }, yesterdayMorning(now)),
  综合补卡(given) {
    const { name } = given.random.pick(estates.all())
    const makeCardDetails = { address: `${name}东门`, estateName: name, customerName: '王女士', waterMarkPhotoPath: drawn(given, 'house') }
    return fact(
      { 补卡日期: dayText(addDays(given.now, -1)), 补卡类型: '带看补卡', 补卡原因: '客户临时改时间' },
      { ...yesterdayMorning(given.now), makeCardDetails, evidenceUrl: drawn(given, 'paper', '带看确认单') },
    )
  },
  会议请假({ applicant, now }) {
    // Looks for a meeting the applicant belongs to that starts more than a day from now. The times
    // are compared as text, which works because both sides share one format. One such meeting must
    // exist.
    const meeting = occurrences.find(({ logId, actualTime }) => {
      const { logType, members } = workLogs.the(logId)
      return logType === logTypes.meeting && members.includes(applicant.id) && actualTime > timeText(addDays(now, 1))
    })!
    const { logName, logLocation } = workLogs.the(meeting.logId)
    // Sixteen characters keep the date with hours and minutes and drop the seconds.
    return fact(
      { 会议名称: logName, 会议时间: meeting.actualTime.slice(0, 16), 请假原因: '已约客户看房', 会议地点: logLocation },
      { actualId: meeting.id },
    )
  },
  加盟商待办延期(given) {
    const [day, description] = [dayText(addDays(given.now, 7)), '工商变更还在办理，受理回执见图']
    return fact({ 待办内容: '上传营业执照', 延期至: day }, { day, description, evidences: [drawn(given, 'paper', '受理回执')] })
  },
  抖音任务审批: (given) => fact({ 任务: '每周短视频', 完成情况: '3/3', 说明: '已全部发布' }, { url: drawn(given, 'house') }),
  退库申请: () => fact({ 物资: '工牌', 数量: '2', 退库原因: '尺寸不符' }),
}

/** The request behind every part of a task that waits for a decision. */
export const taskRequests = (now: Date) =>
  tasks.all().flatMap((task) =>
    task.details
      .filter(
        ({ detailTaskStatus }) =>
          detailTaskStatus === taskPartStates.completionInReview || detailTaskStatus === taskPartStates.delayInReview,
      )
      .map((part) => {
        // Two states pass the filter above, so a part that is not asking for delay is asking for
        // completion.
        const delay = part.detailTaskStatus === taskPartStates.delayInReview
        // A delay asks for three days beyond the current deadline, which is the extended one if
        // there is one: a part due on 20 May asks for 23 May. A completion is dated now.
        const day = dayText(delay ? addDays(toDate(part.extensionTime ?? part.endTime), 3) : now)
        const note = delay ? '有两位业主出差，下周才能联系上' : '已全部完成，照片见附件'
        const pictures = [picture('room', part.id), picture('house', part.id)]
        // The executor comes along because the request is made in that person's name.
        return { executorId: part.executorId, filing: taskFiling(task, part, { day, delay, note, pictures }) }
      }),
  )
