/*
 * Publishes logs and plans through one path. Each exported function takes a writer of the fields
 * and the form, and hands sendOnce a way to list what is already published and to recognise in it
 * the log that was sent.
 */
import { api, isServerRefusal, messageOf } from '@/api'
import { extents, planLists, repeats } from '@/api/codes/work-logs'
import { sendOnce } from '@/controls/saving/send-once'
import { because } from '@/controls/saving/submit'
import { whole, type Listed, type LogFields, type Occurrence } from './occurrence'
import { editedTime } from './time-texts'

/** "创建失败维护中", "创建失败：请检查网络": the server's message follows at once. */
export const saying = (text: string) => (error: unknown) =>
  isServerRefusal(error) ? `${text}${messageOf(error, '')}` : because(text)(error)

type Publication = { employeeTodoLog: LogFields }

/**
 * Five fields, trimmed and joined by line breaks, stand for a log; null, undefined and blank text
 * count as equal.
 */
const marksOf = (log: LogFields) =>
  [log.logName, log.logContent, log.logLocation, log.logTimeType, editedTime(log)].map((mark) => String(mark ?? '').trim()).join('\n')

const publishing = (list: (log: LogFields) => Promise<Listed<Occurrence>>) => (write: () => Publication, form: { tried?: unknown }) =>
  sendOnce(write, api.addTodoLog, {
    form,
    list: async ({ employeeTodoLog }) => ({ all: whole(await list(employeeTodoLog)) }),
    // Nobody is told who has published one.
    by: 'own',
    name: ({ employeeTodoLog }) => employeeTodoLog.id,
    is: ({ employeeTodoLog: log }, sent) => marksOf(log) === marksOf(sent.employeeTodoLog),
  })

/** Publishes a meeting or an activity. */
export const publishLog = publishing(
  async ({ logType }) => (await api.getAllTodoLog({ logType, endState: '', start: '', meetingType: extents.date })).data,
)

export const publishPlan = publishing(async ({ logTimeType }) => {
  // A single plan is looked for among the open ones, and a plan of any other kind among the
  // repeating.
  const status = logTimeType === repeats.once ? planLists.open : planLists.repeating
  const { data } = await api.getPlans({ status, start: '', end: '' })
  // Plans come grouped by day; no data, or a day without a list, adds nothing.
  return (data ?? []).flatMap((day) => day.employeeTodoLogActualList ?? [])
})
