/*
 * Checks that publishing again after a broken request adds exactly one log. Each case makes
 * `addTodoLog` break once, calls the same `send` a second time and counts what the server holds.
 * Logs that merely resemble an earlier one must still be added.
 */
import { expect, test } from 'vitest'
import { flags } from '@/api/codes/flags'
import { logTypes, meetingTypes, repeats, ruleTypes } from '@/api/codes/work-logs'
import { workLogs } from '../../../server/features/work-logs/work-logs'
import { startPhone } from '../../../test/phone'
import type { LogFields } from './occurrence'
import { publishLog, publishPlan } from './publish'

const weekly = { logTimeType: repeats.weekly, logTimeWeek: 3, logTimeNoSingleStart: '09:00', logTimeNoSingleEnd: '09:30' }
const plan: LogFields = { ...weekly, logType: logTypes.plan, logName: '早会', importantLevel: 'A', remindAdvance: 1 }
const meeting: LogFields = {
  ...weekly,
  logType: logTypes.meeting,
  customMeetingType: meetingTypes.business,
  logName: '早会',
  logSignState: flags.no,
  meetingHeadIds: [2001],
}
const bodyOf = (employeeTodoLog: LogFields) => ({ employeeTodoLog, employeeTodoLogParticipant: [{ type: ruleTypes.businessStore }] })

test.each([
  ['a plan that arrived without an answer stands once', publishPlan, 'lose', plan, 1],
  ['the plan of another weekday is another one', publishPlan, 'fail', { ...plan, logTimeWeek: 5 }, 1],
  ['a meeting that arrived without an answer stands once', publishLog, 'lose', meeting, 1],
  ['a copy for other people is another meeting', publishLog, 'fail', meeting, 1],
] as const)('%s', async (_, publish, breaks, log, published) => {
  const phone = await startPhone({ as: '1000' })
  const ids = () => workLogs.all().map(({ id }) => id)
  const first = log.logType === logTypes.plan ? plan : meeting
  // Publishes a near twin first, which the later retry must not take for its own log.
  if (breaks === 'fail') await publish(() => bodyOf(first), {})()
  // Counted after the twin, so that it doesn't enter the expected difference.
  const before = ids()
  // The copy carries the id of the twin, the last log stored; for the meeting that is the sole
  // difference.
  const send = publish(() => bodyOf({ ...log, ...(breaks === 'fail' && { id: before.at(-1)! }) }), {})
  phone[breaks]('addTodoLog')
  await expect(send()).rejects.toThrow()
  phone.mend('addTodoLog')
  // Has to be the same `send`, as this is the retry of one publication and not a new one.
  await send()
  expect(ids()).toHaveLength(before.length + published)
})
