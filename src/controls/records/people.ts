import { employeeTypes } from '@/api/codes/people'
import { withUnit, type Value } from '@/runtime/text/values'

const roles: Record<string, string> = {
  [employeeTypes.office]: '职能',
  [employeeTypes.deputy]: '副总',
  [employeeTypes.director]: '总监',
  [employeeTypes.storeOwner]: '加盟店东',
  [employeeTypes.channelAgent]: '渠道經紀人',
}
const starredRoles: Record<string, string> = {
  [employeeTypes.independentAgent]: '独立经纪人',
  [employeeTypes.freeAgent]: '自由经纪人',
}

/** What an employee type is called beside a name: "总监", "3星独立经纪人". Some types have no label. */
export function roleLabel(type: Value, star?: Value): string {
  const starred = starredRoles[String(type)]
  return starred ? withUnit(star, '星') + starred : (roles[String(type)] ?? '')
}

/** "138****1005": stars fill it up to eleven places. What is too short to hide anything stays as it is. */
export function maskedPhone(phone: Value, first = 3, last = 4): string {
  const digits = String(phone ?? '')
  return digits.length > first + last ? digits.slice(0, first).padEnd(11 - last, '*') + digits.slice(-last) : digits
}
