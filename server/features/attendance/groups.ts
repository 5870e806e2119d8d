import { placeKinds } from '../../../src/api/codes/attendance'
import type { Code } from '../../../src/api/codes/code'
import { management } from '../../../src/api/codes/type-groups'
import { asOf } from '../../common/departments/history'
import { deptName, hierarchyOf } from '../../common/departments/organisation'
import { reachedDepartment } from '../../common/departments/reach'
import type { Employee } from '../../common/people/people'
import { answer, pageOf, refuse, table, toDate, type Call, type Row } from '../../core'
import { limits } from '../../limits'

export interface AttendancePlace {
  site: string
  longitude: number
  latitude: number
  /** Metres. */
  range: number
  /** A temporary one lasts up to and including the day `overdueTime`. */
  addressType: Code<typeof placeKinds>
  overdueTime?: string
}

/** When and where the people of some departments punch. */
interface AttendanceGroup extends Row {
  name: string
  cityId: number
  deptIds: number[]
  shiftName: string
  /** Times of day; missing where people come and go as they like. */
  workShift?: string
  closingTime?: string
  /** 1 Monday to 7 Sunday */
  workDay: number[]
  address: AttendancePlace[]
}

export const attendanceGroups = table<AttendanceGroup>('attendanceGroups', { from: 2_490_001 })
const groupsCovering = attendanceGroups.by((one) => one.deptIds)

/** That of his department, else of the next one above it; of a day, that of the department in which he was then. */
export const groupOf = (employee: Employee, date?: string): AttendanceGroup | undefined =>
  hierarchyOf((date ? asOf(employee, date) : employee).employeeDept, date).flatMap((dept) => groupsCovering(dept.id))[0]

export const ownGroup = (employee: Employee): AttendanceGroup => groupOf(employee) ?? refuse('您还没有考勤组，请联系管理员')

export const worksOn = (group: AttendanceGroup | undefined, date: string): boolean => !!group?.workDay.includes(toDate(date).getDay() || 7)

/** When somebody has to be there on a day. Nobody who joined that day was expected, nor anybody who comes and goes as she likes. */
export function dueAt(employee: Employee, date: string): string | undefined {
  const group = groupOf(employee, date)
  return date === employee.joinDate || employee.babyMom || !worksOn(group, date) ? undefined : group!.workShift
}

const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5))

/** What a clock-in at a time of day counts as, where it isn't in time. */
export function lateness(workShift: string, time: string): 'late' | 'absent' | undefined {
  const minutesLate = minutesOf(time) - minutesOf(workShift)
  return minutesLate > limits.lateMinutes ? 'absent' : minutesLate > 0 ? 'late' : undefined
}

export const placesOn = ({ address }: AttendanceGroup, date: string): AttendancePlace[] =>
  address.filter(({ overdueTime = date }) => overdueTime >= date)

const keepsPlaces = ({ type }: Employee) => management.includes(type)

function cityGroups(call: Call): AttendanceGroup[] {
  if (!keepsPlaces(call.me)) refuse('您没有管理考勤地点的权限')
  const cityId = call.number('city') || call.cityId
  return attendanceGroups.where((one) => one.cityId === cityId)
}

function sentPlace(sent: Call): AttendancePlace {
  const place = {
    site: sent.text('site'),
    longitude: sent.number('longitude'),
    latitude: sent.number('latitude'),
    range: sent.number('range'),
  }
  if (!place.site || !place.longitude || !place.latitude || !(place.range > 0)) refuse('考勤地点不完整，请重新选择')
  if (!sent.number('addressType')) return { ...place, addressType: placeKinds.fixed }
  const lastDay = sent.day('overdueTime')
  return lastDay >= sent.today
    ? { ...place, addressType: placeKinds.temporary, overdueTime: lastDay }
    : refuse('请选择今天或以后的有效日期')
}

const fixedCount = (places: AttendancePlace[]) => places.filter((one) => !one.addressType).length

answer({
  findAttendanceRule({ me, today }) {
    const group = ownGroup(me)
    const { name, shiftName, workShift, closingTime } = group
    return { groupName: name, workShift: [{ shiftName, workShift, closingTime }], address: placesOn(group, today) }
  },

  /** Only those who keep the places get data. */
  findCityWorkAddress: (call) => (keepsPlaces(call.me) ? cityGroups(call).map(({ id, name }) => ({ id, name })) : null),

  findWorkAttendance(call) {
    const [words, id] = [call.text('name'), call.number('workAttendanceGroup')]
    const found = cityGroups(call).filter((one) => one.name.includes(words) && (!id || one.id === id))
    return pageOf(found, call.data, (group) => ({
      id: group.id,
      name: group.name,
      deptNameList: group.deptIds.map(deptName).join('、'),
      workDay: group.workDay,
      address: placesOn(group, call.today),
    }))
  },

  saveAddATemporaryAttendanceLocation(call) {
    if (!keepsPlaces(call.me)) refuse('您没有管理考勤地点的权限')
    const group = attendanceGroups.get(call.need('id')) ?? refuse('考勤组不存在')
    for (const deptId of group.deptIds) reachedDepartment(call.me, deptId)
    const places = call.records('address').map(sentPlace)
    if (fixedCount(places) !== fixedCount(group.address)) refuse('固定考勤地点不能在这里增减')
    group.address = places
  },
})
