/*
 * Checks the arithmetic of a commission split: the shares a case begins with, which customer sides
 * it accepts, and how an agency fee turns into a receivable. The three sale cases are built once
 * and shared by both tables.
 */
import { expect, test } from 'vitest'
import { receivablesOf } from './report-form'
import { rentalCase, saleCase, sharesAddUp } from './split-case'

/**
 * A score of 63 gives the house 63 × 0.4 = 25.2 percent and leaves 74.8 to the customer side.
 */
const ordinary = saleCase({ unilateral: 1, houseScore: 63 }, false)
const groupPlate = saleCase({ unilateral: 1, houseScore: 60 }, true)
const soleAgency = saleCase({ unilateral: 2, houseScore: 60 }, false)

test.each([
  [ordinary, '非组对盘', 25.2, 74.8],
  [groupPlate, '组对盘', 60, 100],
  [soleAgency, '单边房源', 100, 100],
  [saleCase({ unilateral: 2, houseScore: 60 }, true), '单边房源', 100, 100],
  [rentalCase(33.3), '', 33.3, 66.7],
])('the shares that %j begins with add up', (splitCase, tag, house, customer) => {
  expect(splitCase).toMatchObject({ tag, house, customer })
  expect(sharesAddUp(splitCase, [{ percent: customer }])).toBe(true)
})

// An ordinary case adds both sides, so 25.2 + 100 fails, while a blank percent beside 74.8 adds
// nothing.
test.each([
  [ordinary, ['100'], false],
  [ordinary, ['74.8', ''], true],
  [groupPlate, ['40'], false],
  [saleCase({ unilateral: 1, houseScore: null }, true), ['100'], false],
  [soleAgency, ['33.3', '33.3', '33.4'], true],
  [soleAgency, [], true],
])('%j with the customer side %j', (splitCase, percents, passes) => {
  expect(
    sharesAddUp(
      splitCase,
      percents.map((percent) => ({ percent })),
    ),
  ).toBe(passes)
})

test('an agency fee is a second commission of the customer', () => {
  expect(receivablesOf({ firstPay: '0', secondPay: '2000', agencyFee: 500 })).toEqual([
    { moneyType: '客户佣金', receiptAmount: 2000 },
    { moneyType: '客户佣金', receiptAmount: 500 },
  ])
})
