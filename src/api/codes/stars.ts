import type { Code } from './code'
import { employeeTypes, type EmployeeType } from './people'

/** An agent's kind: `status` of his star level. Anybody else has no star. */
export const starKinds = { independent: 0, free: 1, none: 2 } as const
export const starKindOf = (type: EmployeeType): Code<typeof starKinds> =>
  type === employeeTypes.independentAgent ? starKinds.independent : type === employeeTypes.freeAgent ? starKinds.free : starKinds.none

/** Percent of the commission that an agent earns with one to five stars, by his kind. */
export const starPercents: Readonly<Record<number, readonly number[]>> = {
  [starKinds.independent]: [55, 60, 65, 70, 75],
  [starKinds.free]: [30, 35, 40, 45, 50],
}
