/*
 * Tests `splitOf` from two sides: the rows must add up to the commission exactly, and an agent's
 * earnings must follow the star he had at signing.
 */
import { expect, test } from 'vitest'
import { collectionWays, dealTypes, groupPlates } from '../../../src/api/codes/deals'
import { employeeTypes } from '../../../src/api/codes/people'
import { freshServer } from '../../../test/ask'
import { reassign } from '../../common/departments/history'
import { sumOf } from '../../common/figures/fen'
import { employees } from '../../common/people/people'
import type { Sharer } from '../../common/records/deals'
import { mainAgent } from '../../common/seeding/accounts'
import { splitOf, type Terms } from './commission'

const sharers = (...ratios: [tenant: 0 | 1, ratio: number][]) =>
  ratios.map(([tenant, ratio], index): Sharer => ({ tenant, ratio, employeeId: 2006 + index }))

// The last number is the fraction that goes to agents and those above them. With ratios of 0.3 and
// 0.2 only half of the 0.86 left after costs is shared, hence 0.43.
test.each<[string, Omit<Terms, 'totalCommission'>, number]>([
  ['thirds', { commissionMessage: sharers([0, 0.333], [0, 0.333], [0, 0.334]) }, 0.86],
  [
    'both sides entered as 100, by Alipay',
    {
      dealType: dealTypes.secondHand,
      onlineCollection: collectionWays.alipay,
      isGroupPlate: groupPlates.yes,
      commissionMessage: sharers([0, 1], [1, 1]),
    },
    0.89438,
  ],
  [
    'a new house, of which the platform takes ten percent',
    { dealType: dealTypes.newHouse, commissionMessage: sharers([0, 0.6], [0, 0.4]) },
    0.9,
  ],
  ['less than 100', { commissionMessage: sharers([0, 0.3], [0, 0.2]) }, 0.43],
])('the rows add up to the commission: %s', (_, terms, personal) => {
  freshServer()
  for (const totalCommission of [0.05, 1234.57, 33_333.33]) {
    const rows = splitOf({ ...terms, totalCommission })
    expect(sumOf(rows, 'receiptAmount')).toBe(totalCommission)
    // At 0.05 most rows round to nothing or a single fen, so the correction of the largest row
    // could show up as a negative amount.
    expect(Math.min(...rows.map((one) => one.receiptAmount))).toBeGreaterThanOrEqual(0)
  }
  // Only rows cut from an agent's part carry `belongingEmployeeId`, so this leaves out the costs
  // and whatever is unshared.
  const people = splitOf({ ...terms, totalCommission: 100_000 }).filter((one) => one.belongingEmployeeId)
  expect(sumOf(people, 'receiptAmount')).toBeCloseTo(100_000 * personal, 1)
})

test.each([
  ['independent', employeeTypes.independentAgent, 4, 0.7],
  ['free', employeeTypes.freeAgent, 1, 0.3],
])('an %s agent earns by the star that he had when the contract was signed', (_, type, star, earned) => {
  freshServer()
  const agent = employees.the(mainAgent)
  reassign(agent, { type, star }, new Date('2026-05-01T00:00'))
  // The higher star starts the day after the signing below and must not count.
  reassign(agent, { star: star + 1 }, new Date('2026-05-11T00:00'))
  const terms = { dealType: dealTypes.rental, totalCommission: 10_000, commissionMessage: sharers([0, 1]) }
  const rows = splitOf({ ...terms, signingTime: '2026-05-10 18:00:00' }).filter((one) => one.belongingEmployeeId)
  // The agent's own row comes first in his part. Dividing by the whole part keeps the costs out of
  // the result.
  expect(rows[0]!.receiptAmount / sumOf(rows, 'receiptAmount')).toBeCloseTo(earned, 4)
})
