import { endStates } from '@/api/codes/work-logs'
import { timeOf, type Occurrence } from '@/features/work-logs'
import { isUrgent, type Todo } from '../todos/todos'
import { activitiesOf, meetingsOf } from './work-day'

interface Section {
  title: string
  badge?: string
  /** What matters most in it, in a word. */
  note: string
  urgent?: boolean
}

interface Day {
  todos?: Todo[]
  plans?: Occurrence[]
  logs?: Occurrence[]
  approvals: number
  /** The chosen one. */
  day: string
  today: string
}

/** The five sections of the to-do tab: how much there is, what is urgent and what comes next. */
export function sectionsOf({ todos = [], plans = [], logs = [], approvals, day, today }: Day): Section[] {
  const urgent = todos.filter((todo) => isUrgent(todo, today)).length
  const next = (list: Occurrence[], over: string) => {
    const open = list
      .filter((one) => one.endState === endStates.open)
      .sort((a, b) => (a.actualTime ?? '').localeCompare(b.actualTime ?? ''))
    return open[0] ? timeOf(open[0].actualTime) : over
  }
  const [meetings, activities] = [meetingsOf(logs), activitiesOf(logs)]
  const running = day === today && activities.some((one) => one.endState !== endStates.over)
  return [
    section('待办', todos.length, urgent ? `${urgent}项紧急` : '待处理', urgent > 0),
    section('计划', plans.length, next(plans, '已完成')),
    section('审批', approvals, '待审批'),
    section('会议', meetings.length, next(meetings, '已结束')),
    section('活动', activities.length, running ? '进行中' : day > today ? '未开始' : '已结束'),
  ]
}

const section = (title: string, count: number, note: string, urgent = false): Section =>
  count > 0 ? { title, badge: `(${count})`, note, urgent } : { title, note: '' }
