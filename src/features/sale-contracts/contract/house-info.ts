import type { InventoryRow } from '@/controls/forms/InventoryTable.vue'
import type { Certificate } from '@/controls/papers/certificates'
import { isSame } from '@/controls/saving/same'
import { textsOf, type Value } from '@/runtime/text/values'
import { agentFacts, fitmentList, houseFacts, usualFittings, type Fittings, type House } from './record'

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
function fittingsOf({ fitment, furniture, homeAppliances }: HouseInfo): Fittings {
  const { fitmentType, furnitureList, appliancesList } = usualFittings()
  return {
    fitmentType: fitmentList.find((one) => one === fitment) ?? fitmentType,
    furnitureList: stocked(furnitureList, furniture),
    appliancesList: stocked(appliancesList, homeAppliances),
  }
}

const isBlank = ({ count, brand, remark }: InventoryRow) => count === 0 && !brand && !remark

/** The rows of a house that is chosen: whatever somebody has entered or taken out stays as it is. */
function restocked(mine: InventoryRow[], noted: InventoryRow[], now: InventoryRow[]): InventoryRow[] {
  if (mine.every(isBlank)) return now
  const isNoted = (row: InventoryRow) => noted.some((one) => isSame(one, row))
  const namesake = ({ name }: InventoryRow, rows: InventoryRow[]) => rows.find((row) => row.name === name)
  const entered = mine.filter((row) => !isBlank(row) && !isNoted(row))
  const rows = now.filter((row) => namesake(row, mine) || !isNoted(row)).map((row) => namesake(row, entered) ?? row)
  return [...rows, ...entered.filter((row) => !rows.includes(row))]
}

/** How a contract says that the house is fitted out once this one was chosen. */
export function refitted(contract: Fittings & { noted: Fittings }, info: HouseInfo): Fittings & { noted: Fittings } {
  const { noted } = contract
  const now = fittingsOf(info)
  const [furnitureList, appliancesList] = (['furnitureList', 'appliancesList'] as const).map((list) =>
    restocked(contract[list], noted[list], now[list]),
  ) as [InventoryRow[], InventoryRow[]]
  // Another choice would hide what was entered.
  const isEntered =
    contract.fitmentType !== noted.fitmentType || !isSame([furnitureList, appliancesList], [now.furnitureList, now.appliancesList])
  return { fitmentType: isEntered ? contract.fitmentType : now.fitmentType, furnitureList, appliancesList, noted: fittingsOf(info) }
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
