import { withUnit, type Value } from '@/runtime/text/values'

const roles: Record<string, string> = { 0: '职能', 1: '副总', 2: '总监', 3: '加盟店东', 6: '渠道經紀人' }
const starredRoles: Record<string, string> = { 4: '独立经纪人', 5: '自由经纪人' }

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
