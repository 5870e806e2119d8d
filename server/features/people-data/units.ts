import { asOf } from '../../common/departments/history'
import { childrenAt, deptName, directRow, type Department } from '../../common/departments/organisation'
import { askedDepartment, reachedDepartment } from '../../common/departments/reach'
import { everBelow, everIn, peopleAt, type Employee } from '../../common/people/people'
import { refuse, toDate, type Call, type Range } from '../../core'

/** A share of a department's people: those of one of its children, or those who sit in it directly. */
interface Unit {
  /** Below 0 for those who sit in a department directly: their figures have lists, but there is nothing to walk down to. */
  deptId: number
  deptName: string
  people: Employee[]
}

/**
 * All who were in a department on a day, each in one unit, so that the rows add up to the whole. Those that `counts` refuses
 * are left out.
 */
export function unitsOf({ id }: Department, day: string, counts: (one: Employee) => boolean = () => true): Unit[] {
  const units = childrenAt(id, day).map((one) => ({
    deptId: one.id,
    deptName: one.deptName,
    people: peopleAt(everBelow(one.id), day).filter(counts),
  }))
  const direct = peopleAt(everIn(id), day).filter(counts)
  return direct.length ? [...units, { ...directRow(id), people: direct }] : units
}

/** Who was in the department or unit that a request names on a day. */
export function askedPeople(call: Call, day: string): Employee[] {
  const deptId = call.number('deptId')
  const who = deptId < 0 ? everIn(reachedDepartment(call.me, -deptId, day).id) : everBelow(askedDepartment(call, 'deptId', day).id)
  return peopleAt(who, day)
}

/** First and last day, both included. */
export interface Days {
  from: string
  to: string
}

/** The days that a request names under two fields; without them, today. */
export function askedDays(call: Call, first: string, last: string): Days {
  const from = call.day(first).slice(0, 10) || call.today
  const to = call.day(last).slice(0, 10) || from
  return [from, to].some((day) => Number.isNaN(toDate(day).getTime())) ? refuse('日期格式不正确') : { from, to }
}

/** What one employee, mostly the caller, did from `startTime` to `endTime`; without them, ever. */
export const ownRange = (call: Call, who = call.me.id): Range => ({
  from: call.day('startTime'),
  to: call.day('endTime') || undefined,
  who,
})

/** A colleague as the lists behind the figures of a day show him: with the post that he had then. */
export function memberRow(employee: Employee, day: string) {
  const { id, name, photoUrl, type, star, employeeDept } = asOf(employee, day)
  return { employeeId: id, name, url: photoUrl, type, star, deptName: deptName(employeeDept) }
}
