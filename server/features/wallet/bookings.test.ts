/*
 * Checks that money is rounded when it is booked, and that the seeded punch penalties agree with
 * the seeded attendance.
 */
import { expect, test } from 'vitest'
import { closingStates, shiftStates } from '../../../src/api/codes/attendance'
import { donationKinds, walletTypes } from '../../../src/api/codes/wallet'
import { freshServer } from '../../../test/ask'
import { attendanceOn } from '../attendance/attendance-days'
import { bookAmount } from './amount-records'
import { donate, donations } from './donations'

const now = new Date('2026-05-20T10:00:00')
const change = { employeeId: 2006, remark: '' }

test.each([
  ['a donation', (amount: number) => donate({ employeeId: 2006, kind: donationKinds.byHand, reason: '', amount }, now)],
  ['a wallet record', (amount: number) => bookAmount({ ...change, walletType: walletTypes.commission, type: '', amount }, now)],
])('%s is booked to the fen, and never without a number', (_, book) => {
  freshServer(now)
  // 1.005 is held in binary as slightly less, so rounding by way of Math.round(amount * 100) would
  // give 1. The negative amount must round away from zero in the same way.
  expect([0.1 + 0.2, 1.005, -1.005].map((amount) => book(amount).amount)).toEqual([0.3, 1.01, -1.01])
  expect(() => book(NaN)).toThrow('请输入金额')
})

test('nobody whose day was in order has paid for a punch', () => {
  freshServer()
  const punches: number[] = [donationKinds.late, donationKinds.absent, donationKinds.noPunch]
  const paid = donations.where(({ kind }) => punches.includes(kind))
  expect(paid.length).toBeGreaterThan(0)
  const inOrder = { shiftStatus: shiftStates.normal, closingStatus: closingStates.normal }
  // A missing attendance day counts as one in order, so a penalty without its day fails too. One
  // state out of order is enough to pass.
  for (const { employeeId, date } of paid) expect(attendanceOn(employeeId, date) ?? inOrder).not.toMatchObject(inOrder)
})
