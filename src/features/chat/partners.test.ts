/*
 * Checks whom `findPartners` offers for a search, first with a prepared reply in place of the
 * colleague directory, then with the test server's own data.
 */
import { expect, test } from 'vitest'
import { store } from '@/store/fields'
import { startPhone } from '../../../test/phone'
import { findPartners, nameOf } from './partners'

test('a group that is listed among the colleagues is written to as a group, and who has no chat account is left out', async () => {
  const phone = await startPhone({ as: '1005' })
  // One row for each case: an id with "@" becomes a group, a missing id drops the row, and a plain
  // id becomes a chat with one person.
  const list = ['@TGS#1', null, 'e7'].map((imId) => ({ imId, name: '春熙店', phone: null, deptName: null, photoUrl: null }))
  phone.answer('request.getAllEmp', () => Promise.resolve(Response.json({ responseCode: 200, responseMessage: '', data: { list } })))
  expect((await findPartners('春熙店')).map(({ conversationID, type }) => [conversationID, type])).toEqual([
    ['GROUP@TGS#1', 'GROUP'],
    ['C2Ce7', 'C2C'],
  ])
})

test('a customer is found by the name that his conversation has, and whoever is known in several ways stands there once', async () => {
  const phone = await startPhone({ as: '1005' })
  const customer = () => store.conversationList.find(({ conversationID }) => conversationID.startsWith('C2Ccustomer'))
  // Customers are found through `store.conversationList`, so the search has to wait until that is
  // filled.
  await phone.until(() => customer() !== undefined, 'the conversations are there')
  expect((await findPartners(nameOf(customer()!))).map(({ conversationID }) => conversationID)).toContain(customer()!.conversationID)
  // `toEqual` with a single id also proves that a colleague who turns up both in the directory and
  // among the conversations is listed once.
  expect((await findPartners('赵雅婷')).map(({ conversationID }) => conversationID)).toEqual(['C2Cagent2004'])
})
