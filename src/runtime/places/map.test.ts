/*
 * Runs the map calls and locate against a phone set up by startPhone, replacing the reply of fetch
 * where a test needs a special one. The cases cover what is sent for a search, how replies turn
 * into plain points and addresses, and which failures reach the caller.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startPhone } from '../../../test/phone'
import { locate } from './location'
import { addressAt, getDriverLine, getNeerBt } from './map'

const point = { longitude: 104.0657, latitude: 30.6574 }
/**
 * Makes a new Response for each call, since a body can be read only once.
 */
const answerWith = (reply: object) => (globalThis.fetch = vi.fn(async () => Response.json(reply)))
afterEach(() => vi.unstubAllGlobals())

// "医疗" becomes a type of its own with no keywords, while "公园" falls back to the same type as "交通".
// An offset of true asks for 3 places, a missing one for 1000.
test.each([
  [
    { keywords: '交通', a: '地铁' },
    { types: '150000', offset: '1000', keywords: '地铁' },
  ],
  [
    { keywords: '医疗', offset: true },
    { types: '090000', offset: '3', keywords: '' },
  ],
  [{ keywords: '公园' }, { types: '150000', offset: '1000', keywords: '' }],
])('places around a point: %o', async (asked, query) => {
  const phone = await startPhone()
  expect((await getNeerBt({ ...point, ...asked })).length).toBeGreaterThan(0)
  // The location is written longitude first.
  expect(phone.sent.find(({ data }) => data.types)!.data).toMatchObject({ ...query, location: '104.0657,30.6574' })
})

test('a refused search finds nothing, a broken one fails', async () => {
  await startPhone()
  answerWith({ status: '0', info: 'DAILY_QUERY_OVER_LIMIT' })
  expect(await getNeerBt(point)).toEqual([])
  globalThis.fetch = () => Promise.reject(new TypeError('offline'))
  await expect(getNeerBt(point)).rejects.toThrow()
})

test('a way on foot joins the points of its steps', async () => {
  await startPhone()
  // Pairs are longitude first and parted by semicolons; two steps with two points and one make a
  // single line of three. Distance and duration arrive as texts and come out as numbers.
  const steps = [{ polyline: '104.1,30.1;104.2,30.2' }, { polyline: '104.3,30.3' }]
  answerWith({ route: { paths: [{ distance: '820', duration: '683', steps }] } })
  const walk = await getDriverLine(point, point)
  expect(walk).toMatchObject({ distance: 820, duration: 683 })
  expect(walk.points.map(({ latitude }) => latitude)).toEqual([30.1, 30.2, 30.3])
  answerWith({ route: { paths: [] } })
  await expect(getDriverLine(point, point)).rejects.toThrow()
})

test('an address is made of texts, however the service writes what it doesn’t know', async () => {
  await startPhone()
  // Unknown parts arrive as empty arrays and must become "". An empty city takes the name of the
  // province, here 重庆市.
  answerWith({
    regeocode: { formatted_address: [], addressComponent: { province: '重庆市', city: [], streetNumber: { street: [], number: [] } } },
  })
  expect(await addressAt(point)).toEqual({
    address: '',
    province: '重庆市',
    city: '重庆市',
    district: '',
    street: '',
    number: '',
    name: '',
  })
})

test('the phone’s position comes in map coordinates, with its address', async () => {
  await startPhone()
  const coords = { longitude: 104.0632, latitude: 30.6598 }
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition: (done: (position: object) => void) => done({ coords }) } })
  const place = await locate()
  // Three places allow a difference of 0.0005 degrees. The raw longitude is 0.0025 off, so it
  // would fail if it weren't converted.
  expect(place.longitude).toBeCloseTo(104.0657, 3)
  expect(place).toMatchObject({ city: '成都市', address: expect.stringContaining('四川省') })
})
