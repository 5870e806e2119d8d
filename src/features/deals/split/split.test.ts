/*
 * Checks the texts of a commission split, its grouping into cards, the comparison of two splits as
 * shown, and the check of partners' percents. Rows are plain objects with just the fields that a
 * case needs. The partner cases share the global `notices`, so its text is emptied before each.
 */
import { expect, test } from 'vitest'
import type { Share } from '@/controls/money/shares'
import { notices } from '@/runtime/questions/notices'
import { rowsOf, shownOf, sideCards } from '../detail/split-cards'
import { checkPartners } from './partners'
import { descriptionLine, roleOf, totalText } from './split'

const fee = (performanceType: number) => ({ performanceType, distributionDescribe: '支付宝手续费' })

// Role 6 lies in the range from director to shared, which keeps its label even under the fee rule.
// 12 lies outside, so the rule decides. 17 and 28 have no label to fall back on.
test.each([
  [6, '经纪人', '经纪人'],
  [12, '支付宝手续费', '实勘'],
  [17, '支付宝手续费', ''],
  [28, '支付宝手续费', ''],
])('an Alipay fee in the role %i, with the fee rule and without', (role, withRule, without) => {
  expect([roleOf(fee(role), true), roleOf(fee(role))]).toEqual([withRule, without])
})

test.each([
  [{ deptName: '一店', name: '张三', phoneNumber: '138', distributionDescribe: '实勘' }, '一店--张三--实勘'],
  [{ phoneNumber: '138', distributionDescribe: null }, '138--'],
  [{ deptName: '一店', distributionDescribe: '税费' }, ''],
])('the description of %j', (row, line) => {
  expect(descriptionLine(row)).toBe(line)
})

test('each side has its last public part first, and the total is that of the rows shown', () => {
  const sharer = (receiptAmount: number) => [{ belongingEmployeeId: 7, receiptAmount }]
  // The house side has two parts without a sharer, of 50 and 0.2. Only the last is shown, and it
  // comes first. So the total is 0.1 + 0.2 + 1.005 = 1.305, rounded to 1.31; the tent's fee has no
  // amount and adds nothing.
  const cards = sideCards({
    public: [],
    house: [sharer(0.1), [{ receiptAmount: 50 }], [{ ...fee(12), receiptAmount: 0.2 }], sharer(1.005)],
    tent: [[fee(12)]],
  })
  const groups = cards.flatMap((card) => card.groups.map(({ heading, rows, feeRule }) => `${heading} ${roleOf(rows[0]!, feeRule)}`.trim()))
  expect(groups).toEqual(['房源方公共部分 实勘', '房源方分成人1', '房源方分成人2', '客源方公共部分 支付宝手续费'])
  expect(totalText(rowsOf(cards), 'receiptAmount')).toBe('1.31')
})

const row = { belongingEmployeeId: 7, employeeName: '李思琪', receiptAmount: 50, confirmFlag: 0 }
test.each([
  ['another order', [{ ...row, receiptAmount: 20 }, row], true],
  [
    'a field that nobody sees',
    [
      { ...row, updateTime: '10:00' },
      { ...row, receiptAmount: 20 },
    ],
    true,
  ],
  [
    "a colleague's confirmation",
    [
      { ...row, confirmFlag: 1 },
      { ...row, receiptAmount: 20 },
    ],
    true,
  ],
  ['another amount', [row, { ...row, receiptAmount: 30 }], false],
])('a split with %s', (_, rows, same) => {
  // Compared as JSON text, as `isStillAsSeen` does it: order, unseen fields and confirmations are
  // no change, but 30 in place of 20 is one.
  const shown = (of: object[]) => JSON.stringify(shownOf(sideCards({ public: null, house: [of], tent: [] })))
  expect(shown(rows) === shown([row, { ...row, receiptAmount: 20 }])).toBe(same)
})

// 60 + 50 passes 100 at the second row, which is emptied. In the next case the missing second name
// stops the check at 90, before the third row would make it 120. An exact 100 is allowed.
test.each([
  [['60', '50'], 2, '请填写正确分成比例2', ['60', '']],
  [['60', '30', '30'], 1, '请填写分成人2的姓名', ['60', '30', '30']],
  [['', '120'], 2, '请填写分成1比例', ['', '120']],
  [['30', '20'], 2, '', ['30', '20']],
  [['33.4', '33.2', '33.4'], 3, '', ['33.4', '33.2', '33.4']],
])('partners with %j, of whom %i are chosen', (percents, chosen, said, left) => {
  notices.text = ''
  const partners = percents.map((percent, index): Share => ({
    percent,
    person: index < chosen ? { id: index + 1, name: '某' } : undefined,
  }))
  // The elements are evaluated from left to right, so the check has run before its notice and the
  // percents are read.
  expect([checkPartners(partners), notices.text, partners.map(({ percent }) => percent)]).toEqual([!said, said, left])
})
