import { api } from '@/api'
import { leaveStates } from '@/api/codes/attendance'
import { sendOnce } from '@/controls/saving/send-once'
import { dateText } from '@/runtime/text/values'
import type { Dates } from './dates'
import type { LeaveListItem } from './leaves'

/** A change names the application of the leave that it is about. */
type Asked = Dates & { processApply?: number }

/** A leave whose change was asked for keeps its number: then the list has only those that wait for one. */
const isListed = ({ status }: LeaveListItem, { processApply }: Asked) =>
  status === (processApply ? leaveStates.changeWaiting : leaveStates.waiting)

/** It keeps its days until the change is approved. */
const isAsked = (leave: LeaveListItem, { processApply, startTime, endTime }: Asked) =>
  processApply ? leave.processApply === processApply : dateText(leave.startTime) === startTime && dateText(leave.endTime) === endTime

/** Asks for a leave, or for a change of one. A try that got no answer is looked for among the user's leaves before the next. */
export const askForLeaveOnce = <Body extends Asked>(write: () => Body, form: { tried?: unknown }) =>
  sendOnce(write, (body) => api.askForLeave(body), {
    form,
    list: async (body) => ({ data: (await api.findLeaveRecordList({})).data?.filter((leave) => isListed(leave, body)) ?? [] }),
    by: 'own',
    is: isAsked,
  })
