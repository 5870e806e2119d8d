import { employeeTypes, type EmployeeType } from './people'

const { generalManager, office, deputy, director, storeOwner, independentAgent, freeAgent, channelAgent, channelOwner, centreAgent } =
  employeeTypes

/** They belong to a city, and to no store of it. */
export const cityWide: EmployeeType[] = [generalManager, office]
/** Whoever stands above the teams, and has no deputy over him. */
export const aboveTeams: EmployeeType[] = [...cityWide, deputy]
/** Everybody above the franchise stores, the staff functions included. */
export const management: EmployeeType[] = [...aboveTeams, director]
/** Whoever may have colleagues under him. In the channel nobody has. */
export const leaders: EmployeeType[] = [...management, storeOwner, independentAgent]
export const storeOwners: EmployeeType[] = [storeOwner, channelOwner]
/** Whoever looks after the figures of others. */
export const heads: EmployeeType[] = [...management, ...storeOwners]
export const agents: EmployeeType[] = [...storeOwners, independentAgent, freeAgent, channelAgent]
/** Those who keep listings and customers of their own. */
export const fieldStaff: EmployeeType[] = [...agents, centreAgent]
/** Those of them who have no store of their own: colleagues recruit them. */
export const recruited: EmployeeType[] = [independentAgent, freeAgent, channelAgent, centreAgent]

/** Nobody is anything before his profile is there. */
export const isOneOf = (types: EmployeeType[], type: EmployeeType | undefined): boolean => type !== undefined && types.includes(type)
