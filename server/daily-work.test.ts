/*
 * Checks how the practice data change when the server's clock moves on. Each test starts a fresh
 * server, logs in, lets time pass with `pass` and then sends a request, looking either at the
 * figures and records that result or at the response code alone.
 */
import { expect, test } from 'vitest'
import { customerStates, customerTrades } from '../src/api/codes/customers'
import { viewingStates } from '../src/api/codes/viewings'
import { freshServer } from '../test/ask'
import { customers } from './common/records/customers'
import { takeLooks } from './common/records/viewings'
import { count, dayText } from './core'

test('whoever comes back after weeks finds work on the day before, on that day, and nothing left undone in the past', async () => {
  const server = freshServer(new Date('2026-05-20T15:00:00'))
  const { ask } = await server.login('1005')
  const later = new Date('2026-07-06T08:30:00')
  server.pass(later)
  await ask('getEffectiveCustomer')

  const figures =
    'saleIn rentIn keyIn survey houseFollow saleViewing rentViewing accompanied customerIn customerFollow saleDeal rentDeal report newHouseVisit newHouseDeal commission points'
  // Both ends of the range are the same day, so each figure has to be above zero on 5 July and
  // again on 6 July; work in the weeks between doesn't count.
  for (const day of ['2026-07-05', dayText(later)])
    for (const figure of figures.split(' ')) expect(count(figure, { from: day, to: day }), `${figure} on ${day}`).toBeGreaterThan(0)
  // Stored moments are texts with padded parts, so `<` puts them in order of time: a viewing that
  // ended at 08:29:59 and is still to do would fail here.
  expect(takeLooks.where((look) => look.STATUS === viewingStates.toDo && look.endTime < '2026-07-06 08:30:00')).toEqual([])
})

test('a day begins although the last tenant has found his home', async () => {
  const server = freshServer()
  const { ask } = await server.login('1005')
  // With each tenant marked as rented before the day passes, no valid customer for a rental is
  // left when the work begins.
  for (const one of customers.all()) if (one.trade === customerTrades.rent) one.status = customerStates.rented
  server.pass(new Date('2026-05-21T08:30:00'))
  expect((await ask('getEffectiveCustomer')).responseCode).toBe(200)
})

test('a day that was skipped to begins once more when it comes', async () => {
  const server = freshServer()
  const { ask } = await server.login('1005')
  await server.app.request('http://x/practice/day', { method: 'POST' })
  server.pass(new Date('2026-05-21T08:30:00'))
  expect((await ask('getEffectiveCustomer')).responseCode).toBe(200)
})
