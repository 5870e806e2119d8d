/*
 * Checks two calls about phone numbers against a fresh server: whether a number belongs to a
 * colleague, and what a call to an owner leaves behind. The tests read the server's tables
 * directly to compare them with the answers.
 */
import { expect, test } from 'vitest'
import { encrypt } from '../../../src/api/password'
import { freshServer } from '../../../test/ask'
import { employees } from '../../common/people/people'
import { landlordsOf, listings } from '../../common/records/listings'
import { historyOf } from './listing-records'

test('only the number of somebody who works here is an employee’s', async () => {
  const { ask } = await freshServer().login('1005')
  const gone = employees.find((one) => one.status === '离职')!
  // In order: a colleague, somebody who has left, and a stranger. Only the first gives -1, so a
  // former employee's number may be an owner's.
  const answers = ['13800001003', gone.phoneNumber, '13912340000'].map((phone) => ask('isEmployee', { phoneNumber: encrypt(phone) }))
  expect((await Promise.all(answers)).map(({ data }) => data)).toEqual([-1, 1, 1])
})

test('a call to an owner is counted and stands in the listing’s history', async () => {
  const { ask } = await freshServer().login('1005')
  const listing = listings.find((one) => one.tradeStatus === '有效' && landlordsOf(one.houseId).length > 0)!
  const owner = landlordsOf(listing.houseId)[0]!
  // Read before the call, because the handler raises callNumber on this same row.
  const calls = owner.callNumber
  await ask('callLandlordPhoneNumber', { houseLandlordId: owner.id })
  expect(owner.callNumber).toBe(calls + 1)
  expect(historyOf(listing.id).at(-1)).toMatchObject({ type: 8, createTime: '2026-05-20 10:07:00' })
  // A listing's id is no landlord's id, so it is refused.
  expect((await ask('callLandlordPhoneNumber', { houseLandlordId: listing.id })).responseMessage).toBe('该业主不存在')
})
