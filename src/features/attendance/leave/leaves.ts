import dayjs from 'dayjs'
import { api } from '@/api'
import { leaveStates } from '@/api/codes/attendance'
import { useLoad, type Loaded } from '@/controls/lists/load'
import { own } from '@/runtime/own'
import { agencyNow } from '@/runtime/text/agency-time'
import { dateText } from '@/runtime/text/values'
import { store } from '@/store/fields'

/** From so many days on a leave goes to the deputy general manager; one that is longer is revoked only with approval. */
export const longLeave = 3

export interface LeaveType {
  id: number
  name: string | null
}

export const useLeaveTypes = (): Loaded<LeaveType[]> =>
  useLoad(async () => {
    const query = { index: 1, pageSize: 10, status: 0, employeeId: store.employeeId }
    return (await api.findNewVacationAdministration(query)).data?.list ?? []
  })

/** The first and the last day. */
export interface Span {
  startTime: string | null
  endTime: string | null
}

export interface LeaveListItem extends Span {
  id: number
  processApply: number | null
  avatarUrl: string | null
  ename: string | null
  vname: string | null
  applyTime: string | null
  status: number | null
}

/** A leave as its application holds it. */
export interface LeaveOfApplication extends Span {
  id: number
  name: string | null
  leaveType: number | null
  days: number | null
  remarks: string | null
  /** Ids of pictures, joined by ",", and their addresses. */
  files: string | null
  viewList: string[] | null
}

const { waiting, approved, refused } = leaveStates
const statusTexts = {
  [waiting]: '处理中',
  [approved]: '审批通过',
  [refused]: '审批拒绝',
  [leaveStates.cancelled]: '取消申请',
  [leaveStates.revoked]: '已撤销',
  [leaveStates.revocationWaiting]: '撤销审批中',
  [leaveStates.revocationDropped]: '撤销申请取消',
  [leaveStates.changeWaiting]: '修改审批中',
  [leaveStates.changed]: '修改已通过',
  [leaveStates.changeRefused]: '修改被拒绝',
}
const statusLooks = { [waiting]: 'gold', [approved]: 'green', [refused]: 'red' }
export const statusText = (status: number | null): string => own(statusTexts, String(status)) ?? ''
export const statusLook = (status: number | null): string => own(statusLooks, String(status)) ?? ''

/** Both days count, in whichever order they come; 0 while one is missing. */
export const dayCount = ({ startTime, endTime }: Span): number =>
  startTime && endTime ? Math.abs(dayjs(dateText(endTime)).diff(dateText(startTime), 'day')) + 1 : 0

type Standing = Span & { status: number | null }

/** Whether it can be revoked: it waits or is approved, and has not begun. */
export const backout = ({ startTime, status }: Standing, today = dateText(agencyNow())): boolean =>
  (status === waiting || status === approved) && dateText(startTime) > today

export const isChangeable = ({ endTime, status }: Standing, today = dateText(agencyNow())): boolean =>
  status === approved && dateText(endTime) > today
