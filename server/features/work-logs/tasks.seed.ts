/*
 * Fills the task table with ten tasks dated around the current day. They cycle through five sets
 * of names and parts, and a task's index alone decides its state, its head and the states of its
 * parts, so the same cases appear on each run.
 */
import { taskPartStates, taskStates } from '../../../src/api/codes/work-logs'
import { accounts } from '../../common/seeding/accounts'
import { addDays, dayText, type Seeding } from '../../core'
import { tasks, type Task, type TaskDetail } from './tasks'

const { generalManager: manager, office, deputy, director: teamLeader, storeOwner, agent } = accounts

const kinds: [name: string, parts: string[]][] = [
  ['春熙片区房源更新', ['核对在售价格', '补拍房源照片', '更新业主信息']],
  ['门店橱窗布置', ['挑选主推房源', '制作橱窗海报']],
  ['老客户回访计划', ['整理客户名单', '完成电话回访', '登记换房需求']],
  ['新人带教安排', ['陪同首次带看', '复盘客户沟通']],
  ['小区驻守排班', ['确认驻守小区', '准备宣传物料']],
]

/** Every state of a task and of its parts; the main agent works on most of them. */
function seedTasks({ now, empty }: Seeding): Omit<Task, 'id'>[] {
  if (empty) return []
  const day = (days: number) => dayText(addDays(now, days))
  return Array.from({ length: 10 }, (_, index): Omit<Task, 'id'> => {
    const [logName, parts] = kinds[index % kinds.length]!
    const headId = [storeOwner, teamLeader, storeOwner, deputy, manager][index % 5]!
    // Index 1 waits for dispatch, 0 and 2 to 4 are dispatched, and 5 to 9 are closed.
    const taskStatus = index === 1 ? taskStates.undispatched : index < 5 ? taskStates.dispatched : taskStates.closed
    const details = parts.map((detailTaskName, part): TaskDetail => {
      // In a task that is not closed the states step with index and part: index 2 gives its three
      // parts 2, 3 and 0. The cast needs those codes to exist.
      const detailTaskStatus =
        taskStatus === taskStates.closed ? taskPartStates.done : (((index + part) % 4) as TaskDetail['detailTaskStatus'])
      // Ids leave room for ten parts per task, but the executor list has three entries, so a
      // fourth part would need another. Closed tasks lie 40 days back: part 0 starts on day -43
      // instead of -3.
      return {
        id: 626_001 + index * 10 + part,
        detailTaskName,
        executorId: [agent, storeOwner, office][part]!,
        startTime: day(part - 3 - (taskStatus === taskStates.closed ? 40 : 0)),
        endTime: day(part + 2 - (taskStatus === taskStates.closed ? 40 : 0)),
        level: ((part % 3) + 1) as TaskDetail['level'],
        description: '完成后请上传照片。',
        expireDeductAmount: 20,
        detailTaskStatus,
        ...(detailTaskStatus === taskPartStates.delayInReview && { extensionTime: day(part + 5) }),
        ...(detailTaskStatus === taskPartStates.done && { actualCompleteTime: day(-1) }),
      }
    })
    return {
      logName,
      logContent: '请按时间节点推进，遇到问题及时在群里反馈。',
      headId,
      logTimeSingleStart: `${day(-3 - (taskStatus === taskStates.closed ? 40 : 0))} 00:00:00`,
      logTimeSingleEnd: `${day(6 - (taskStatus === taskStates.closed ? 40 : 0))} 23:59:59`,
      taskExpireAmount: 50,
      taskStatus,
      details: taskStatus === taskStates.undispatched ? [] : details,
    }
  })
}

tasks.seed(seedTasks)
