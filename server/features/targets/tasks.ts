/*
 * Lists the kinds of work that a week's target can aim at, grouped as the app shows them. Each
 * task names the measure that counts it and the points it earns. `taskGroups` keeps the grouping,
 * while `tasks` is the same list laid flat for finding a task by its id.
 */
import { taskGroupTypes, videoTask } from '../../../src/api/codes/targets'
import { workPoints } from '../../limits'

/** A kind of work that a week can aim at. */
export interface Task {
  /**
   * Saved targets hold their counts under this id, so it must stay unique and keep its meaning.
   */
  taskId: number
  task: string
  unit: string
  /** Work points for each one done. */
  point: number
  /** The measure that counts it. */
  measure: string
}

/**
 * A task without a point of its own earns 1. At 0.5 each, four house follow-ups earn 2.
 */
const task = (taskId: number, name: string, unit: string, measure: string, point = 1): Task => ({
  taskId,
  task: name,
  unit,
  measure,
  point,
})

export const taskGroups = [
  {
    taskType: taskGroupTypes.customers,
    bigTaskType: '客源与带看',
    tasks: [
      task(1, '新增客源', '个', 'customerIn', workPoints.新增客户),
      task(2, '客源跟进', '条', 'customerFollow', workPoints.客源跟进),
      task(3, '二手带看', '次', 'saleViewing', workPoints.二手带看),
      task(4, '租赁带看', '次', 'rentViewing', workPoints.租赁带看),
      task(5, '新房带看', '次', 'newHouseVisit', workPoints.新房带看),
      task(6, '陪看', '次', 'accompanied', workPoints.陪带看),
    ],
  },
  {
    taskType: taskGroupTypes.houses,
    bigTaskType: '房源开发与维护',
    tasks: [
      task(11, '新增售房', '套', 'saleIn'),
      task(12, '新增租房', '套', 'rentIn'),
      task(13, '新增商铺', '套', 'shopIn'),
      task(14, '新增写字楼', '套', 'officeIn'),
      task(15, '房源跟进', '条', 'houseFollow', 0.5),
      task(16, '新增钥匙', '把', 'keyIn'),
      task(17, '拍摄实勘', '套', 'survey'),
      task(18, '拍摄VR', '套', 'vrDone'),
    ],
  },
  {
    taskType: taskGroupTypes.recruiting,
    bigTaskType: '招募与推广',
    tasks: [task(20, '全民招募', '人', 'recruited', workPoints.招兼职), task(videoTask, '拍摄抖音', '条', 'video', workPoints.拍视频)],
  },
]

/**
 * The order matters to the seeds, which take the first six tasks done for a target that is
 * reached.
 */
export const tasks: Task[] = taskGroups.flatMap((group) => group.tasks)
