import type { Certificate } from '@/controls/papers/certificates'
import { textsOf, type Value } from '@/runtime/text/values'
import { agentFacts, houseFacts, type House } from './record'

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
