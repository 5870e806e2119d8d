import { expect, test } from 'vitest'
import { collectionWays, dealTypes, groupPlates } from '../../../src/api/codes/deals'
import { freshServer } from '../../../test/ask'
import { sumOf } from '../../common/figures/fen'
import type { Sharer } from '../../common/records/deals'
import { splitOf, type Terms } from './commission'

const sharers = (...ratios: [tenant: 0 | 1, ratio: number][]) =>
  ratios.map(([tenant, ratio], index): Sharer => ({ tenant, ratio, employeeId: 2006 + index }))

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
    expect(Math.min(...rows.map((one) => one.receiptAmount))).toBeGreaterThanOrEqual(0)
  }
  const people = splitOf({ ...terms, totalCommission: 100_000 }).filter((one) => one.belongingEmployeeId)
  expect(sumOf(people, 'receiptAmount')).toBeCloseTo(100_000 * personal, 1)
})
