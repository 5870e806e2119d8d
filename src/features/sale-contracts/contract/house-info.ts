import type { InventoryRow } from '@/controls/forms/InventoryTable.vue'
import type { Certificate } from '@/controls/papers/certificates'
import { textsOf, type Value } from '@/runtime/text/values'
import { agentFacts, defaultInventory, fitmentList, houseFacts, type House, type SaleContract } from './record'

const maintainer = ['employeeUuid', 'employeeName', 'employeePhone', 'employeeDept', 'employeeDeptId'] as const

/** What `getHouseInfoById` answers; the customer's agent only when it is asked with his `delEmpId`. */
export interface HouseInfo extends Partial<
  Record<(typeof houseFacts | typeof agentFacts | typeof maintainer)[number] | 'cityId' | 'sellPrice', Value>
> {
  propertyList?: Certificate[] | null
  /** The owners' and the buyers' phones, joined by ",". */
  partyAPhone?: string | null
  partyBPhone?: string | null
  images?: string[] | null
  /** What an inspection or a sole agency has noted: one of `fitmentList`, and the pieces that stay. */
  fitment?: string | null
  furniture?: Piece[] | null
  homeAppliances?: Piece[] | null
}

type Piece = Pick<InventoryRow, 'name' | 'count' | 'brand'>

/** The usual rows with the counts that are known, and what else there is. */
const stocked = (usual: InventoryRow[], pieces: Piece[] | null | undefined): InventoryRow[] => {
  const known = pieces ?? []
  return [
    ...usual.map((row) => ({ ...row, count: known.find(({ name }) => name === row.name)?.count ?? row.count })),
    ...known.filter(({ name }) => !usual.some((row) => row.name === name)).map((one) => ({ ...one, remark: '', isDefault: false })),
  ]
}

/** How the house is fitted out, as far as it was noted. */
export function fittingsOf({ fitment, furniture, homeAppliances }: HouseInfo): Partial<SaleContract> {
  const { furnitureList, appliancesList } = defaultInventory()
  const fitmentType = fitmentList.find((one) => one === fitment)
  return {
    ...(fitmentType && { fitmentType }),
    furnitureList: stocked(furnitureList, furniture),
    appliancesList: stocked(appliancesList, homeAppliances),
  }
}

export function houseOf(houseId: Value, info: HouseInfo): House {
  const { employeeUuid, employeeName, employeePhone, employeeDept, employeeDeptId } = textsOf(info, maintainer)
  return {
    ...textsOf(info, houseFacts),
    housePeople: employeeUuid,
    houseEmpName: employeeName,
    houseEmpPhone: employeePhone,
    houseDeptName: employeeDept,
    houseDeptId: employeeDeptId,
    houseId: Number(houseId),
    cityId: info.cityId ?? '',
  }
}

export const agentOf = (info: HouseInfo) => textsOf(info, agentFacts)
