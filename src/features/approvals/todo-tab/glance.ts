import { endStates } from '@/api/codes/work-logs'
import { timeOf, type Occurrence } from '@/features/work-logs'
import { isUrgent, type Todo } from '../todos/todos'
import { activitiesOf, daysOfActivity, meetingsOf } from './work-day'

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
  today: string
}

/** The five sections of the to-do tab: how much there is, what is urgent and what comes next. */
export function sectionsOf({ todos = [], plans = [], logs = [], approvals, today }: Day): Section[] {
  const urgent = todos.filter((todo) => isUrgent(todo, today)).length
  const next = (list: Occurrence[], over: string) => {
    const open = list.filter((one) => one.endState === endStates.open)
    // Some have no time.
    const [first] = open.flatMap(({ actualTime }) => actualTime ?? []).sort()
    return open.length ? timeOf(first) : over
  }
  const [meetings, activities] = [meetingsOf(logs), activitiesOf(logs)]
  return [
    section('待办', todos.length, urgent ? `${urgent}项紧急` : '待处理', urgent > 0),
    section('计划', plans.length, next(plans, '已完成')),
    section('审批', approvals, '待审批'),
    section('会议', meetings.length, next(meetings, '已结束')),
    section('活动', activities.length, activityState(activities, today)),
  ]
}

/** How far the activities are that take place on a day. One that lasts for days may have begun before it. */
export function activityState(activities: Occurrence[], today: string): string {
  const open = activities
    .filter(({ endState }) => endState !== endStates.over)
    .map(daysOfActivity)
    .filter(([, last]) => last >= today)
  return open.some(([first]) => first <= today) ? '进行中' : open.length ? '未开始' : '已结束'
}

const section = (title: string, count: number, note: string, urgent = false): Section =>
  count > 0 ? { title, badge: `(${count})`, note, urgent } : { title, note: '' }
