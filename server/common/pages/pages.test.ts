/*
 * Sends requests to a fresh server and checks what a caller gets back: the HTML pages under
 * /api/agentWeb, the /practice page with its form for ending logins, and two map answers. The
 * tests compare statuses, text and coordinates as received, and reach into the listings table just
 * to choose a row and plant markup in it. Two small helpers build the URLs, and the server is
 * rebuilt before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { freshServer } from '../../../test/ask'
import { centre } from '../places/city-plan'
import { metres } from '../places/surroundings'
import { listings } from '../records/listings'
import { mainAgent } from '../seeding/accounts'

let server: ReturnType<typeof freshServer>
beforeEach(() => {
  server = freshServer()
})

const get = (path: string) => server.app.request(`http://x${path}`)
/**
 * The page's parameters travel as one JSON string in the query, so it is encoded whole; a quote, &
 * or # inside a title would otherwise break the URL apart.
 */
const pageOf = (params: object) => get(`/api/agentWeb?params=${encodeURIComponent(JSON.stringify(params))}`)

test.each(['/pricingReport', '/houseInspection', '/houseBeautification', '/marketingPrograms', '/openHouse', '/globalSceneWebView'])(
  'the web page %s tells about the listing and escapes what it was given',
  async (path) => {
    // The listing needs a sale price and an agent above 0, so that the pages have real figures and
    // a person to show.
    const listing = listings.find((one) => one.sellPrice > 0 && one.employeeUuid > 0)!
    // Markup goes into the stored listing as well as the request, since a page can print text from
    // either source.
    listing.title = listing.comment = '<b>好房</b>'
    const title = '<img src=x onerror=alert(1)>'
    const reply = await pageOf({ path, title, houseId: listing.id, phoneNumber: title, userPhotoUrl: `"${title}` })
    const text = await reply.text()
    expect(reply.status).toBe(200)
    expect(text).toContain('&lt;img src=x')
    // Raw tags mean that escaping was missed; undefined and NaN betray a missing value or a failed
    // sum that was printed as text.
    expect(text).not.toMatch(/<img src=x|<b>好房|undefined|NaN|practice:/)
  },
)

test('a web page that does not exist says so', async () => {
  // In turn: no path at all, a known path with houseId 1, and an unknown path with houseId 50001.
  // All three must end in 404.
  for (const params of [{}, { path: '/pricingReport', houseId: 1 }, { path: '/nothing', houseId: 50_001 }])
    expect((await pageOf(params)).status).toBe(404)
  // %7B decodes to a lone opening brace, which is not valid JSON; it has to give 404 too, not a
  // server error.
  expect((await get('/api/agentWeb?params=%7B')).status).toBe(404)
})

test('the page /practice begins with what customers do, and ends the logins of a person', async () => {
  // Two logins of one person, so that the end of the test can tell ending all of them from ending
  // just one.
  const phones = [await server.login('1005'), await server.login('1005')]
  const page = await (await get('/practice')).text()
  const titles = [...page.matchAll(/<h2>(.+?)<\/h2>/g)].map(([, title]) => title)
  expect([...titles.slice(0, 3), titles.at(-1)]).toEqual(['签署合同', '扫码付款', '短信', '登录'])
  // Collects the id in the hidden field of each expire form. The pattern expects that field
  // directly after the form's opening tag, so moving it breaks the match.
  const people = [...page.matchAll(/action="\/practice\/expire">\s*<input type="hidden" name="id" value="(\d+)"/g)].map(([, id]) => id!)
  // Two logins, yet one form: the page lists people here, not sessions.
  expect(people.filter((id) => id === String(mainAgent))).toHaveLength(1)
  const reply = await server.app.request('http://x/practice/expire', {
    method: 'POST',
    body: new URLSearchParams({ id: String(mainAgent) }),
  })
  // 303 sends the browser on to another page after the POST.
  expect(reply.status).toBe(303)
  for (const { headers } of phones)
    expect((await server.app.request('http://x/api/system/parameter/getAllParameter', { headers })).status).toBe(401)
})

test('places around a point lie within reach, nearest first, and are of the kind asked for', async () => {
  const at = `${centre.longitude},${centre.latitude}`
  const ask = async (query: string) => (await get(`/api/map/v3/place/around?location=${at}&${query}`)).json()
  const { pois } = await ask('types=150000&offset=1000&keywords=地铁')
  // Distances arrive as strings; sorted as text, "1000" would come before "200", hence the
  // numbers.
  const distances = pois.map((one: { distance: string }) => Number(one.distance))
  expect(pois.length).toBeGreaterThan(3)
  // Sorts a copy, because sorting in place would compare the list with itself and always pass.
  expect(distances).toEqual([...distances].sort((a, b) => a - b))
  expect(pois.every((one: { name: string }) => one.name.includes('地铁'))).toBe(true)
  const [longitude, latitude] = pois[0].location.split(',').map(Number)
  // Measuring again from the returned location must give exactly the stated distance, so both have
  // to be rounded alike.
  expect(metres(centre, { longitude, latitude })).toBe(distances[0])
  expect((await ask('types=160100&offset=3')).pois).toHaveLength(3)
})

test('a way on foot leads from one point to the other', async () => {
  const { route } = await (await get('/api/map/v3/direction/walking?origin=104.06,30.65&destination=104.07,30.66')).json()
  // Each step holds its points as "longitude,latitude" joined by semicolons; joined together, the
  // steps must start and end at the very strings that were asked for.
  const points = route.paths[0].steps.flatMap((one: { polyline: string }) => one.polyline.split(';'))
  expect([points[0], points.at(-1)]).toEqual(['104.06,30.65', '104.07,30.66'])
  // 0.01 degrees north is about 1,110 m and 0.01 degrees east about 960 m at this latitude, so the
  // straight line is near 1,470 m and no way can be much shorter.
  expect(Number(route.paths[0].distance)).toBeGreaterThan(1400)
})
