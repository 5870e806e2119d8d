import { api, isServerRefusal, messageOf } from '@/api'
import { extents, planLists, repeats } from '@/api/codes/work-logs'
import { sendOnce } from '@/controls/forms/send-once'
import { because } from '@/controls/forms/submit'
import { whole, type Listed, type LogFields, type Occurrence } from './occurrence'
import { editedTime } from './time-texts'

/** "创建失败维护中", "创建失败：请检查网络": the server's message follows at once. */
export const saying = (text: string) => (error: unknown) =>
  isServerRefusal(error) ? `${text}${messageOf(error, '')}` : because(text)(error)

type Publication = { employeeTodoLog: LogFields }

const marksOf = (log: LogFields) =>
  [log.logName, log.logContent, log.logLocation, log.logTimeType, editedTime(log)].map((mark) => String(mark ?? '').trim()).join('\n')

const publishing = (list: (log: LogFields) => Promise<Listed<Occurrence>>) => (write: () => Publication) =>
  sendOnce(write, api.addTodoLog, {
    list: async ({ employeeTodoLog }) => ({ data: whole(await list(employeeTodoLog)) }),
    // A copy comes with the number of its original, which may differ from it only in who takes part.
    is: ({ employeeTodoLog: log }, sent) => log.id !== sent.employeeTodoLog.id && marksOf(log) === marksOf(sent.employeeTodoLog),
  })

/** Publishes a meeting or an activity. */
export const publishLog = publishing(
  async ({ logType }) => (await api.getAllTodoLog({ logType, endState: '', start: '', meetingType: extents.date })).data,
)

export const publishPlan = publishing(async ({ logTimeType }) => {
  const status = logTimeType === repeats.once ? planLists.open : planLists.repeating
  const { data } = await api.getPlans({ status, start: '', end: '' })
  return (data ?? []).flatMap((day) => day.employeeTodoLogActualList ?? [])
})
