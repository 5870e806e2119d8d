import { api } from '@/api'
import { leaveStates } from '@/api/codes/attendance'
import { sendOnce } from '@/controls/saving/send-once'
import { dateText } from '@/runtime/text/values'
import type { Dates } from './dates'
import type { LeaveListItem } from './leaves'

/** A change names the application of the leave that it is about. */
type Asked = Dates & { processApply?: number }

/** A leave whose change was asked for is the same one in another state, whatever its reviewers have said to it by then. */
const rowOf = (leave: LeaveListItem, { processApply }: Asked) => ({ ...leave, id: processApply ? `${leave.id} ${leave.status}` : leave.id })
const changeStates: unknown[] = [leaveStates.changeWaiting, leaveStates.changed, leaveStates.changeRefused]

const isAsked = ({ status, ...leave }: ReturnType<typeof rowOf>, { processApply, startTime, endTime }: Asked) =>
  processApply
    ? leave.processApply === processApply && changeStates.includes(status)
    : dateText(leave.startTime) === startTime && dateText(leave.endTime) === endTime

/** Asks for a leave, or for a change of one. A try that got no answer is looked for among the user's leaves before the next. */
export const askForLeaveOnce = <Body extends Asked>(write: () => Body, form: { tried?: unknown }) =>
  sendOnce(write, (body) => api.askForLeave(body), {
    form,
    list: async (body) => ({ all: ((await api.findLeaveRecordList({})).data ?? []).map((leave) => rowOf(leave, body)) }),
    by: 'own',
    is: isAsked,
  })
