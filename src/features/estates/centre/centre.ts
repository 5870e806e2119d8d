import { centreKinds } from '@/api/codes/estates'
import type { Fact } from '@/controls/records/facts'
import { unpacked } from '@/controls/reviews/process'
import { feeText, type EstateFacts } from '../estate'

/** An estate as the rent and sale centre keeps it. */
export interface CentreEstate extends EstateFacts {
  sellCount: number | null
  rentOutCount: number | null
  recommend?: string | null
  /** JSON text of the centre's contacts. */
  linkman?: string | null
  /** One of `centreKinds`. The next four tell of the agent. */
  type: number | string | null
  empName?: string | null
  empUrl?: string | null
  cellphone?: string | null
  deptName?: string | null
  deptNames?: string | null
  /** A list, or a text of ids. */
  deptIds?: (number | string)[] | string | null
}

export interface Contact {
  name: string | null
  phone: string | null
}

export function contactsOf({ linkman }: CentreEstate): Contact[] {
  const contacts = unpacked<Contact[]>(linkman)
  return Array.isArray(contacts) ? contacts.filter(Boolean) : []
}

export const hasAgent = ({ type }: CentreEstate) => Number(type) === centreKinds.withAgent

/** Whole ids are compared: department 61 is not one of "611,612". */
export const worksThere = ({ deptIds }: Pick<CentreEstate, 'deptIds'>, deptId: number | null | undefined): boolean =>
  String(deptIds ?? '')
    .match(/\d+/g)
    ?.includes(String(deptId)) ?? false

/** Two to a line. */
export const overviewOf = (estate: CentreEstate): Fact[] => [
  ['建筑年代', estate.buildDate, { unit: '年' }],
  ['地上车位', estate.floorCarport],
  ['开发公司', estate.developers],
  ['地下车位', estate.undergroundCarport],
  ['是否有车位', estate.carport],
  ['物业名称', estate.propertyName],
  ['物业价格', feeText(estate.propertyPrice)],
  ['物业电话', estate.propertyPhone],
  ['电费', estate.electricPrice],
  ['水费', estate.waterPrice],
]
