import { employeeTypes, type EmployeeType } from '../../../src/api/codes/people'

const { generalManager, office, deputy, director, storeOwner, independentAgent, freeAgent, channelAgent, channelOwner, centreAgent } =
  employeeTypes

/** Everybody above the franchise stores, the staff functions included. */
export const management: EmployeeType[] = [generalManager, office, deputy, director]
export const storeOwners: EmployeeType[] = [storeOwner, channelOwner]
/** Whoever looks after the figures of others. */
export const heads: EmployeeType[] = [...management, ...storeOwners]
export const agents: EmployeeType[] = [...storeOwners, independentAgent, freeAgent, channelAgent]
/** Those who keep listings and customers of their own. */
export const fieldStaff: EmployeeType[] = [...agents, centreAgent]
