/*
 * Checks the loan arithmetic directly through `repaymentOf`, then the calculator screen through a
 * simulated phone. The sample loans feed both repayment methods, so their figures can be compared.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../../test/phone'
import { benjin, benxi, repaymentOf } from './repayment'

const million = [{ money: 100, year: 30, lilv: 0.0475 }]
const combined = [
  { money: 50, year: 2, lilv: 0.0475 },
  { money: 20, year: 1, lilv: 0.0325 },
]

test('equal instalments pay the same every month, and leave nothing', () => {
  const { rows, ...figures } = repaymentOf(million, benxi)
  // Loan amounts are in 万元, but `yuegong` is in yuan and `totalLixi` is in 万元 again.
  expect(figures).toMatchObject({ yuegong: '5216.47', totalLixi: '87.79' })
  expect(new Set(rows.map((row) => row[1]))).toEqual(new Set(['5216.47']))
  // The first month's interest is 1,000,000 × 0.0475 / 12 = 3958.33; the last column still
  // includes all future interest.
  expect(rows[0]).toEqual(['1', '5216.47', '1258.14', '3958.33', '1872713.94'])
  expect([rows.length, rows[359]![4]]).toEqual([360, '0.00'])
})

test.each([
  ['equal principal', million, benjin, { yuegong: '6736.11', yuegongdijian: '11.00', totalLixi: '71.45' }],
  ['two parts in equal instalments', combined, benxi, { totalMoney: 70, year: 2, totalLixi: '2.87' }],
  ['two parts with equal principal', combined, benjin, { totalLixi: '2.83', yuegongdijian: '127.60' }],
  ['no interest', [{ money: 12, year: 1, lilv: 0 }], benxi, { yuegong: '10000.00', totalLixi: '0.00' }],
])('%s', (_, loans, method, figures) => expect(repaymentOf(loans, method)).toMatchObject(figures))

test('every line of a combined loan adds up, also after its shorter part has ended', () => {
  const { rows } = repaymentOf(combined, benjin)
  // Dropping the point from two-decimal text gives whole fen, so the comparison has no
  // floating-point error.
  const fen = (amount?: string) => Number(amount!.replace('.', ''))
  expect(rows.filter(([, total, commercial, fund]) => fen(total) !== fen(commercial) + fen(fund))).toEqual([])
  // The one-year fund part ends after month 12, so index 12, the thirteenth month, is the first to
  // show zero.
  expect(rows.findIndex((row) => row[3] === '0.00')).toBe(12)
})

test('the calculator caps the fund loan, and reckons with the rate that it shows', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('calculator')
  await phone.tap('开始计算')
  await phone.sees('必须输入贷款金额')

  await phone.type('商贷金额', '50.5')
  await phone.tap('组合贷款')
  await phone.type('基点', '20')
  // 20 basis points add 0.20 to the initial 4.75.
  await phone.sees('4.95')
  await phone.type('公积金金额', '71')
  await phone.tap('开始计算')
  await phone.sees('公积金贷款总额度不超过70万')
  // The refused 71 has become 70 by now, so the second tap goes through with 50.5 + 70 = 120.5.
  await phone.tap('开始计算')
  await phone.sees('120.5万')
  for (const payment of ['2,695.54', '3,046.44', '5,741.98']) expect(phone.text).toContain(payment)
})
