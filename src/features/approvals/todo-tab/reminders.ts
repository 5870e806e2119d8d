import { api } from '@/api'
import { isReminderDue, whole, type Listed, type Occurrence } from '@/features/work-logs'
import { isBuilt } from '@/runtime/navigation/names'
import { open, relaunch } from '@/runtime/navigation/stack'
import { confirm } from '@/runtime/questions'
import { report } from '@/runtime/report'
import { appVersion } from '@/runtime/update'
import { store } from '@/store/fields'

/**
 * What asks for attention when the day begins: to-dos that come before anything else, meetings that wait for an answer,
 * a punch that is due. Only one at a time: what is returned here goes on after the last one, whenever the tab is shown.
 */
export function reminders({ gate }: { gate: boolean }): () => Promise<void> {
  const waiting = [...(gate ? [dealWithTodosFirst] : []), answerMeetings, punch]
  let running = false
  return async () => {
    if (running) return
    running = true
    let asked = false
    while (waiting.length && !asked) asked = await waiting.shift()!().catch(quietly)
    running = false
  }
}

function quietly(error: unknown): boolean {
  report(error)
  return false
}

async function dealWithTodosFirst(): Promise<boolean> {
  if (!isBuilt('todoTotal')) return false
  const { data } = await api.getEmployeeTodoListA<{ list?: unknown[]; flag: number }>({ employeeId: store.employeeId, appVersion })
  if (!data.list?.length || data.flag !== 0) return false
  relaunch('todoTotal', { backIndex: true })
  return true
}

async function answerMeetings(): Promise<boolean> {
  if (!isBuilt('fullScreen')) return false
  const { data } = await api.getRemindLog<Listed<Occurrence>>()
  const due = whole(data).filter((one) => isReminderDue(one))
  if (due.length) open('fullScreen', { logList: due })
  return due.length > 0
}

interface WorkTime {
  /** 1: not to be reminded. */
  isLocation?: number | null
  /** It is time to clock in, or out. */
  isInOn?: boolean | null
  isInOff?: boolean | null
  /** Punches made so far. */
  onNum?: number | null
  offNum?: number | null
}

/** The punch that is due: clocking out goes before clocking in. */
export function duePunch(time: WorkTime | null): '上班' | '下班' | undefined {
  if (!time || time.isLocation === 1) return undefined
  if (time.isInOff && !time.offNum) return '下班'
  return time.isInOn && !time.onNum ? '上班' : undefined
}

async function punch(): Promise<boolean> {
  if (!isBuilt('attendanceStatistics')) return false
  const due = duePunch((await api.getEmployeeWorkTime<WorkTime | null>()).data)
  if (!due) return false
  const question = { title: `${due}打卡`, text: `是否进行${due}打卡？`, ok: '去打卡', cancel: '稍后' }
  if (await confirm(question)) open('attendanceStatistics')
  return true
}
