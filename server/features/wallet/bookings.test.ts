import { expect, test } from 'vitest'
import { donationKinds, walletTypes } from '../../../src/api/codes/wallet'
import { freshServer } from '../../../test/ask'
import { bookAmount } from './amount-records'
import { donate } from './donations'

const now = new Date('2026-05-20T10:00:00')
const change = { employeeId: 2006, remark: '' }

test.each([
  ['a donation', (amount: number) => donate({ employeeId: 2006, kind: donationKinds.byHand, reason: '', amount }, now)],
  ['a wallet record', (amount: number) => bookAmount({ ...change, walletType: walletTypes.commission, type: '', amount }, now)],
])('%s is booked to the fen, and never without a number', (_, book) => {
  freshServer(now)
  expect([0.1 + 0.2, 1.005, -1.005].map((amount) => book(amount).amount)).toEqual([0.3, 1.01, -1.01])
  expect(() => book(NaN)).toThrow('请输入金额')
})
