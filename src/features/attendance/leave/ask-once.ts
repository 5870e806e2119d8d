import { api } from '@/api'
import { leaveStates } from '@/api/codes/attendance'
import { sendOnce } from '@/controls/forms/send-once'
import { dateText } from '@/runtime/text/values'
import type { Dates } from './dates'
import type { LeaveListItem } from './leaves'

/** A change names the application of the leave that it is about. */
type Asked = Dates & { processApply?: number }

/** The leave keeps its days until a change is approved. */
const isAsked = (leave: LeaveListItem, { processApply, startTime, endTime }: Asked) =>
  processApply
    ? leave.processApply === processApply && leave.status === leaveStates.changeWaiting
    : leave.status === leaveStates.waiting && dateText(leave.startTime) === startTime && dateText(leave.endTime) === endTime

/** Asks for a leave, or for a change of one. A try that got no answer is looked for among the user's leaves before the next. */
export const askForLeaveOnce = <Body extends Asked>(write: () => Body) =>
  sendOnce(write, (body) => api.askForLeave(body), { list: () => api.findLeaveRecordList({}), is: isAsked })
