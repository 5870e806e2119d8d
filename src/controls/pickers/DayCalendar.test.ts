/*
 * Follows one calendar through tapping days, folding and turning the month.
 */
import dayjs from 'dayjs'
import { test } from 'vitest'
import { startPhone } from '../../../test/phone'

test('the month names its tags, a day after the last is tapped but not chosen, and the host can turn it', async () => {
  const phone = await startPhone({ as: '1005' })
  const [today, tomorrow, yesterday] = [0, 1, -1].map((offset) => dayjs().add(offset, 'day').format('YYYY-MM-DD'))
  phone.open('gallery', { example: 'DayCalendar' })
  await phone.sees(/回访业主\n\+1/)
  await phone.tap(tomorrow!)
  // The tap is reported to the host, yet the choice remains today.
  await phone.sees(`已选 ${today}点了 ${tomorrow}`)
  await phone.tapOn('.head [aria-expanded]')
  await phone.misses('回访业主')
  await phone.tap(yesterday!)
  await phone.sees(`已选 ${yesterday}`)
  await phone.tapOn('.head [aria-expanded]')
  await phone.tap('上一年')
  // Reckoned from yesterday, the chosen day: on the first of a month it lies in the month before.
  await phone.sees(dayjs(yesterday).subtract(1, 'year').format('YYYY年M月'))
})
