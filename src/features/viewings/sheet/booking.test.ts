/*
 * Tries `bookOnce` against the test server when the first attempt breaks, and counts the viewings
 * stored afterwards. One row loses only the answer, so the retry must recognise what was stored;
 * the other two really fail next to a similar viewing, so the retry must not mistake that one for
 * its own.
 */
import { expect, test } from 'vitest'
import { api } from '@/api'
import { viewingTrades } from '@/api/codes/viewings'
import { customers } from '../../../../server/common/records/customers'
import { listings } from '../../../../server/common/records/listings'
import { takeLooks } from '../../../../server/common/records/viewings'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { startPhone } from '../../../../test/phone'
import { bookOnce } from './booking'

test.each([
  ['the same viewing, which arrived without an answer, is booked once', 'lose', {}, 1],
  ['another house of the same estate is another viewing', 'fail', { house: 1 }, 2],
  ['another hour is another viewing', 'fail', { slot: '14:00-16:00' }, 2],
] as const)('%s', async (_, breaks, change, booked) => {
  const phone = await startPhone({ as: '1005' })
  // The estate needs a second visible listing, because one row books `houses[1]`.
  const { estateId } = listings.find((one) => listings.where(({ estateId, hidden }) => !hidden && estateId === one.estateId).length > 1)!
  const houses = listings.where((one) => !one.hidden && one.estateId === estateId && one.tradeStatus === '有效')
  const customer = customers.find(({ employeeId }) => employeeId === mainAgent)!
  const before = takeLooks.all().length
  const booking = ({ house = 0, slot = '09:00-11:00' }: { house?: number; slot?: string }) =>
    bookOnce(
      () => ({
        form: { lookDate: '2026-05-25', slot, trade: viewingTrades.buy, remark: '' },
        houses: [{ id: houses[house]!.id, estateName: '' }],
        customer,
      }),
      {},
    )

  // These rows store the plain viewing first: 1 from here, 0 from the failed attempt and 1 from
  // the retry make 2.
  if (breaks === 'fail') await booking({})()
  // Both attempts go through this one function, so they share the `form` object made for it.
  const book = booking(change)
  phone[breaks]('saveTakeLook')
  await expect(book()).rejects.toThrow()
  phone.mend('saveTakeLook')
  if (breaks === 'lose') {
    // The last record is the one whose answer was lost. Its detail is served again without the
    // null fields, so the comparison has to cope with absent houses.
    const { data } = await api.getTakeLookDetail({ takeLookId: takeLooks.all().at(-1)!.id })
    // Places without a house may be left out.
    phone.answerWith('getTakeLookDetail', Object.fromEntries(Object.entries(data!).filter(([, value]) => value !== null)))
  }
  await book()
  expect(takeLooks.all()).toHaveLength(before + booked)
})
