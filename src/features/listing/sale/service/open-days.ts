import { flags } from '@/api/codes/flags'
import { openDayStates } from '@/api/codes/listings'
import type { Params } from '@/runtime/navigation/stack'
import { dateText, withUnit, type Value } from '@/runtime/text/values'
import { store } from '@/store/fields'
import type { HouseListing } from '../../listing'
import { fullName } from './steps'

/** One date of a listing's open house. The first is a morning for agents, the later ones afternoons for customers. */
export interface OpenDay {
  id: number
  houseId: number
  lookTime: string | null
  /** Groups that came. */
  count: number | null
  /** Whether it takes place. */
  isCancel: number | null
  /** Whether the whole series does; read on its first day. */
  isClose: number | null
}

export type DayControl = '服务跟进' | '修改日期' | '取消本次' | '开启本次' | 'Open House'

export const hoursOf = (index: number): string => (index ? '13:00 至 16:00' : '10:00 至 12:00')

export const isClosed = (days: OpenDay[]): boolean => Number(days[0]?.isClose) === openDayStates.off

/** What the day at `index` of its series offers at this moment, to the listing's holder or to a visitor. */
export function controlsOf({ lookTime, isCancel }: OpenDay, index: number, isHolder: boolean, now: Date): DayControl[] {
  const day = dateText(lookTime)
  if (!day) return []
  const moment = dateText(now, 'YYYY-MM-DD HH')
  const before = (hour: string) => moment < `${day} ${hour}`
  const isFirst = index === 0

  if (!isHolder) return (isFirst ? !before('10') : !before('13') && before('16')) ? ['Open House'] : []
  if (isFirst) return before('00') ? ['修改日期'] : []
  const controls: (DayControl | false)[] = [
    before('16') && '服务跟进',
    before('00') && Number(isCancel) === openDayStates.on && '取消本次',
    before('00') && Number(isCancel) === openDayStates.off && '开启本次',
  ]
  return controls.filter((control) => control !== false)
}

/** When the house is open next; "" when it isn't. */
export function nextTime(days: OpenDay[], now: Date): string {
  const index = days.findIndex(
    (day) => dateText(day.lookTime) >= dateText(now) && Number(day.isCancel) === openDayStates.on && day.isClose !== flags.no,
  )
  return index < 0 || isClosed(days) ? '' : `${dateText(days[index]!.lookTime)} ${hoursOf(index)}`
}

const texts = (values: Record<string, Value>) => Object.fromEntries(Object.entries(values).map(([name, value]) => [name, value ?? '']))

/** What the posters are made of. */
export function promotionOf(listing: HouseListing, days: OpenDay[], now: Date): Params {
  const { areaName, propertyNo, comment, employeeName, employeePhone, employeeAvatar, empTeamDeptName } = listing
  const { estateName, sellPrice, unitPrice, plateName, decoration, direction, ridgepole, unitName, roomNo } = listing
  return {
    ...texts({ areaName, propertyNo, comment, employeeName, employeePhone, employeeAvatar, empTeamDeptName }),
    ...texts({ estateName, sellPrice, unitPrice, plateName, decoration, direction }),
    name: fullName(listing),
    houseId: listing.id,
    ridgepole: [ridgepole, unitName, roomNo].join('/'),
    address: ['地址：', areaName, estateName, ridgepole, unitName, roomNo].join(''),
    houseMoudle: `${listing.countRoom ?? 0}室${listing.countHall ?? 0}厅${listing.countToilet ?? 0}卫`,
    coveredArea: withUnit(listing.coveredArea, '㎡'),
    employee: `${store.name}:  ${store.phoneNumber}`,
    time: nextTime(days, now),
  }
}
