/*
 * Names the roles an employee can hold and says which ones each type starts with. Seeding copies
 * these lists into each employee's roleList, which role searches then read.
 */
import { signerRole } from '../../../src/api/codes/contracts'
import { employeeTypes, generalManagerRole, type EmployeeType } from '../../../src/api/codes/people'
import { publisherRoles } from '../../../src/api/codes/work-logs'

/**
 * Ids 20 to 25 are written out here and again in rolesByType, so a change to one has to be made in
 * both.
 */
export const roles = [
  { id: generalManagerRole, name: '总经理' },
  { id: publisherRoles.deputy, name: '业务副总' },
  { id: publisherRoles.director, name: '总监' },
  { id: 20, name: '加盟店东' },
  { id: 21, name: '独立经纪人' },
  { id: 22, name: '自由经纪人' },
  { id: 23, name: '渠道经纪人' },
  { id: 24, name: '渠道店东' },
  { id: 25, name: '租售中心' },
  { id: signerRole, name: '签约专员' },
  { id: publisherRoles.trainer, name: '培训专员' },
  { id: publisherRoles.activityManager, name: '活动专员' },
]

/**
 * The Record type demands an entry for each employee type, so a new type does not compile until it
 * has its roles here.
 */
export const rolesByType: Record<EmployeeType, number[]> = {
  [employeeTypes.generalManager]: [generalManagerRole],
  [employeeTypes.office]: [signerRole, publisherRoles.trainer, publisherRoles.activityManager],
  [employeeTypes.deputy]: [publisherRoles.deputy],
  [employeeTypes.director]: [publisherRoles.director],
  [employeeTypes.storeOwner]: [20],
  [employeeTypes.independentAgent]: [21],
  [employeeTypes.freeAgent]: [22],
  [employeeTypes.channelAgent]: [23],
  [employeeTypes.channelOwner]: [24],
  [employeeTypes.centreAgent]: [25],
}
