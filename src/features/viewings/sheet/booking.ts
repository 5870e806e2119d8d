/*
 * Turns a filled-in viewing into the request that saves it, and sends it so that a repeated
 * attempt does not book it twice. `sheetOf` builds the request, `sendOnce` sends it, and
 * `viewingsOn` supplies the agent's stored viewings of that day, against which the request is
 * compared.
 */
import { api } from '@/api'
import { viewingLists, viewingStates, type ViewingState } from '@/api/codes/viewings'
import { allPages } from '@/controls/lists/all-pages'
import type { CustomerChoice } from '@/controls/pickers/customers/customers'
import type { HouseChoice } from '@/controls/pickers/houses/houses'
import { sendOnce } from '@/controls/saving/send-once'
import { dateText, momentText } from '@/runtime/text/values'
import type { TakeLook } from '../detail/viewing'
import { slotNumbers } from '../state'

/** A viewing as it is filled in. */
interface Booking {
  form: { lookDate: string; slot: string; trade: number; remark: string }
  houses: HouseChoice[]
  customer: CustomerChoice | undefined
}

/**
 * `slot` is taken out of the form here, so only the two times made from it are sent.
 */
function sheetOf({ form: { slot, ...filledIn }, houses, customer }: Booking) {
  // On 2026-05-25, "09:00-11:00" gives "2026-05-25 09:00:00" and "2026-05-25 11:00:00". A slot
  // ending at 24:00 keeps the same date.
  const [startTime, endTime] = slot.split('-').map((hour) => `${filledIn.lookDate} ${hour}:00`)
  // All five places are always sent, the unused ones as empty strings.
  const ids = slotNumbers.map((number) => [`houseId${number}`, houses[number - 1]?.id ?? ''])
  return {
    ...filledIn,
    ...(Object.fromEntries(ids) as Record<`houseId${(typeof slotNumbers)[number]}`, number | ''>),
    customerId: customer?.id,
    startTime,
    endTime,
    propertyCount: houses.length,
    accompanyId: '',
    fileId: '',
  }
}

/** The agent's own viewings of a day. */
export async function viewingsOn(day: string, status: ViewingState): Promise<{ all: TakeLook[] }> {
  const query = { searchText: '', searchType: viewingLists.own, status, lookCount: '', trade: '' }
  const rows = await allPages(async (page) => (await api.getTakeLookList({ ...page, ...query })).data?.list ?? [], 100)
  // The query has no day in it, so the rows are narrowed here, before a detail is requested for
  // each one left.
  const thatDay = rows.filter(({ lookDate }) => dateText(lookDate) === day)
  const looks = await Promise.all(thatDay.map(({ takeLookId }) => api.getTakeLookDetail({ takeLookId })))
  // A detail that comes back without data is dropped.
  return { all: looks.flatMap((look) => look.data ?? []) }
}

/** Books a viewing. A customer sees the same houses once at an hour, which a detail may leave out. */
export const bookOnce = (booking: () => Booking, form: { tried?: unknown }) =>
  sendOnce(() => sheetOf(booking()), api.saveTakeLook, {
    form,
    list: ({ lookDate }) => viewingsOn(lookDate, viewingStates.toDo),
    by: 'own',
    name: ({ takeLookId }) => takeLookId,
    // An absent house and an empty string both become 0, so unused places match. A detail without
    // a start time is judged by trade and houses alone.
    is: (look, sent) =>
      look.trade === sent.trade &&
      slotNumbers.every((number) => Number(look[`houseId${number}`] ?? 0) === Number(sent[`houseId${number}`])) &&
      (!look.startTime || momentText(look.startTime) === momentText(sent.startTime)),
  })
