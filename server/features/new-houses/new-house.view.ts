/*
 * Turns stored projects and customer reports into the flat rows that lists show. Ids are resolved
 * to names through the other tables, with empty text or a missing name where a lookup fails, and
 * lists are joined into single strings. Customers' numbers pass through the project's masking rule
 * on the way.
 */
import { evidenceTypes } from '../../../src/api/codes/new-houses'
import { areaName, subAreas } from '../../common/departments/organisation'
import { employees, nameOf } from '../../common/people/people'
import { buildTypes, newHouses, type NewHouse, type Report } from './new-houses'

/**
 * An employee who can't be found still yields an entry, with empty texts beside the id and role.
 */
export const contact = ({ employeeId, type }: { employeeId: number; type: number }) => {
  const employee = employees.get(employeeId)
  return { id: employeeId, type, name: employee?.name ?? '', phoneNumber: employee?.phoneNumber ?? '', url: employee?.photoUrl ?? '' }
}

/** A project as the lists and the report's project picker show it. */
export function newHouseRow(project: NewHouse) {
  const { buildTypes: types, characteristicTag, houseModel, areaId, citySecondAreaId } = project
  // The same array is served under two keys below.
  const managers = project.mangerList.map(contact)
  return {
    ...project,
    areaId,
    areaName: areaName(areaId),
    secondAreaName: subAreas.get(citySecondAreaId)?.secondAreaName ?? '',
    buildTypeList: types.map((code) => ({ buildType: buildTypes[code]! })),
    characteristicTag: characteristicTag.join(','),
    houseModel: houseModel.join('、'),
    mangerList: managers,
    newHouseMangerList: managers,
  }
}

export type NewHouseRow = ReturnType<typeof newHouseRow>

/** What is left to see of a number: leading digits, stars, trailing digits. */
const masks: Record<string, [lead: number, stars: number]> = { 前三后四: [3, 4], 前三后五: [3, 3], 前三后六: [3, 2], 前五后二: [5, 4] }

/**
 * 13912345678 becomes 139****5678 under 前三后四 and 13912****78 under 前五后二. An empty or unknown rule
 * gives 11 and 0, which returns the number whole.
 */
export function maskedPhone(phone: string, rule: string): string {
  const [lead, stars] = masks[rule] ?? [11, 0]
  return phone.slice(0, lead) + '*'.repeat(stars) + phone.slice(lead + stars)
}

/** A customer report as lists show it. A number that was completed is no longer masked. */
export function reportRow({ customers, evidence, newHouseId, employeeId, ...report }: Report) {
  const project = newHouses.get(newHouseId)
  return {
    ...report,
    newHouseId,
    newHouseName: project?.name ?? '',
    employeeId,
    agentName: nameOf(employeeId),
    customerName: customers.map((one) => one.name).join(','),
    customerSex: customers.map((one) => one.sex).join(','),
    customerPhone: customers.map((one) => maskedPhone(one.phone, report.completed ? '' : (project?.reportPhoneRule ?? ''))).join(','),
    visitEvidencePath: evidence[evidenceTypes.visitSheet]?.map(({ url }) => url).join(',') ?? '',
  }
}
