/*
 * Tells with which parameters each work-log page can be opened, taking them from the server's own
 * sample logs and tasks. The `params` are functions, so ids and dates are looked up when a page is
 * opened and not on import. Logs are found by their exact name: renaming one in the sample data
 * breaks its entry here.
 */
import { extents, taskStates } from '@/api/codes/work-logs'
import { employees } from '../../../server/common/people/people'
import { Call, timeText } from '../../../server/core'
import { tasks } from '../../../server/features/work-logs/tasks'
import { logOf, occurrences } from '../../../server/features/work-logs/work-logs'
import { detailView } from '../../../server/features/work-logs/work-logs.view'
import type { Openings } from '../../../test/openings'

const datesOf = (name: string) => occurrences.where((one) => logOf(one).logName === name)
/**
 * Compares date-times as text, which holds only while both sides are written alike. It takes the
 * first later date in stored order; without one, `!` merely quiets the compiler and the caller
 * gets undefined.
 */
const next = (name: string) => datesOf(name).find((one) => one.actualTime > timeText(new Date()))!
/**
 * Takes the first stored date without looking at the clock.
 */
const past = (name: string) => datesOf(name)[0]!

/**
 * The detail as the server would answer it to the log's creator, whoever the page is opened as.
 */
function answered(name: string) {
  const occurrence = next(name)
  return detailView(occurrence, new Call({}, new Date(), new Headers(), employees.get(logOf(occurrence).createBy)))
}

export default {
  '/pages/logsManagement/logsCreate': [
    { as: '1000', params: () => ({ title: '会议', roleIdList: [8] }) },
    { as: '1000', params: () => ({ title: '活动', roleIdList: [8] }) },
    { as: '1000', params: () => ({ logForm: answered('周一启动会').employeeTodoLog }) },
  ],
  '/pages/logsManagement/logsList': { as: '1000' },
  '/pages/logsManagement/logsDetail': [
    { as: '1000', params: () => ({ actualId: next('周一启动会').id, status: extents.series }) },
    { as: '1000', params: () => ({ actualId: past('门店经营会').id, status: extents.date }) },
    { as: '1000', params: () => ({ actualId: past('金秋带看月').id, status: extents.date }) },
    { params: () => ({ id: past('学区政策说明会').id }) },
  ],
  '/pages/logsManagement/fullScreen': { params: () => ({ logList: [answered('贷款政策解读会'), answered('新人培训会')] }) },
  '/pages/logsManagement/planCreate': [{}, { params: () => ({ planData: answered('核对本月业绩'), currentMold: 2 }) }],
  '/pages/logsManagement/planList': {},
  '/pages/logsManagement/planDetail': { params: () => ({ actualId: next('陪客户办理过户').id, status: extents.date }) },
  '/pages/logsManagement/taskDetail': [
    { params: () => ({ taskId: tasks.find((one) => one.taskStatus === taskStates.dispatched)!.id }) },
    { as: '1003', params: () => ({ taskId: tasks.find((one) => one.taskStatus === taskStates.undispatched)!.id }) },
  ],
} satisfies Openings
