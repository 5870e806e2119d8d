import dayjs from 'dayjs'
import { api } from '@/api'
import { useLoad, type Loaded } from '@/controls/lists/load'
import { agencyNow } from '@/runtime/text/agency-time'
import { dateText } from '@/runtime/text/values'
import { store } from '@/store/fields'

export const leaveProcesses = { request: 1276, revocation: 1370, change: 1371 }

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

const statusTexts = [
  '',
  '处理中',
  '审批通过',
  '审批拒绝',
  '取消申请',
  '已撤销',
  '撤销审批中',
  '撤销申请取消',
  '修改审批中',
  '修改已通过',
  '修改被拒绝',
]
export const statusText = (status: number | null): string => statusTexts[status ?? 0] ?? ''
export const statusLook = (status: number | null): string => ['', 'gold', 'green', 'red'][status ?? 0] ?? ''

/** Both days count, in whichever order they come; 0 while one is missing. */
export const dayCount = ({ startTime, endTime }: Span): number =>
  startTime && endTime ? Math.abs(dayjs(dateText(endTime)).diff(dateText(startTime), 'day')) + 1 : 0

type Standing = Span & { status: number | null }

/** Whether it can be revoked: it waits or is approved, and has not begun. */
export const backout = ({ startTime, status }: Standing, today = dateText(agencyNow())): boolean =>
  (status === 1 || status === 2) && dateText(startTime) > today

export const isChangeable = ({ endTime, status }: Standing, today = dateText(agencyNow())): boolean =>
  status === 2 && dateText(endTime) > today
