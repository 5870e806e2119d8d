/*
 * Checks the short texts for a listing's rooms, size and price, including what is left out when a
 * part is missing or ambiguous.
 */
import { expect, test } from 'vitest'
import { layoutOf, sizeAndPriceOf } from './houses'

// Zero halls are skipped; a listing for both sale and rent shows no price.
test.each([
  [
    { countRoom: 3, countHall: 0, countToilet: 1, square: 89, tradeType: '出售', sellPrice: 156, sellPriceUnit: '万元', rentPrice: 9 },
    '3室1卫',
    '89㎡-156万元',
  ],
  [{ square: 45, tradeType: '出租', sellPrice: 156, rentPrice: 2300, rentPriceUnit: '元/月' }, '', '45㎡-2300元/月'],
  [{ countBalcony: 2, square: 45, tradeType: '租售', sellPrice: 156, rentPrice: 2300 }, '2阳', '45㎡'],
] as const)('a listing is told in short: %o', (house, layout, price) => {
  expect([layoutOf({ id: 1, estateName: '', ...house }), sizeAndPriceOf({ id: 1, estateName: '', ...house })]).toEqual([layout, price])
})

test('where a sale is what counts, a listing for sale and rent tells its sale price', () => {
  const house = { id: 1, estateName: '', square: 45, sellPrice: 156, rentPrice: 2300, rentPriceUnit: '元/月' }
  // Without a unit of its own, a sale price is given in 万元.
  expect(sizeAndPriceOf({ ...house, tradeType: '租售' }, true)).toBe('45㎡-156万元')
  expect(sizeAndPriceOf({ ...house, tradeType: '出租' }, true)).toBe('45㎡-2300元/月')
})
