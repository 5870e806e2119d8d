import { api } from '@/api'
import { flags } from '@/api/codes/flags'
import { isReminderDue, whole } from '@/features/work-logs'
import { addressOf } from '@/runtime/navigation/names'
import { open, relaunch, topScreen } from '@/runtime/navigation/stack'
import { ask } from '@/runtime/questions/ask'
import { report } from '@/runtime/report'
import { areTodosDemanded } from '../todos/todos'
import PunchReminder from './PunchReminder.vue'

/**
 * What asks for attention when the day begins: to-dos that come before anything else, meetings that wait for an answer,
 * a punch that is due. Only one at a time: what is returned here goes on after the last one, whenever the tab is shown.
 */
export function reminders({ gate }: { gate: boolean }): () => Promise<void> {
  async function dealWithTodosFirst(): Promise<boolean> {
    if (!(await areTodosDemanded())) return false
    // Whoever has gone on meanwhile loses no screen, and is stopped when he comes back.
    if (topScreen.value?.address === addressOf('toDoList').address) relaunch('todoTotal', { backIndex: true })
    else waiting.unshift(dealWithTodosFirst)
    return true
  }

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

async function answerMeetings(): Promise<boolean> {
  const { data } = await api.getRemindLog()
  const due = whole(data).filter((one) => isReminderDue(one))
  if (due.length) open('fullScreen', { logList: due })
  return due.length > 0
}

export interface WorkTime {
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
  if (!time || time.isLocation === flags.yes) return undefined
  if (time.isInOff && !time.offNum) return '下班'
  return time.isInOn && !time.onNum ? '上班' : undefined
}

async function punch(): Promise<boolean> {
  const due = duePunch((await api.getEmployeeWorkTime()).data)
  if (!due) return false
  if (await ask(PunchReminder, { due })) open('attendanceStatistics')
  return true
}
