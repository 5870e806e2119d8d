// @vitest-environment node
import { expect, test } from 'vitest'
import { practiceServer } from './practice'

const app = practiceServer({ listening: true, size: { empty: true } })
const local = 'http://127.0.0.1:8000'

// The whole host name is compared, so one that merely begins with "localhost" is refused.
test.each([
  [local, 200],
  ['http://localhost:8000', 200],
  ['http://localhost.evil.test:8000', 403],
])('asked as %s it answers %d', async (host, status) => {
  expect((await app.request(`${host}/practice`)).status).toBe(status)
})

// Browsers send the word "null" for an origin they keep to themselves; it counts as foreign. The
// 404 shows that `constructor`, a name that objects inherit, is not taken for an action.
test.each([
  [local, 404],
  ['https://evil.test', 403],
  ['null', 403],
])('a form from %s for an action that isn’t there gets %d', async (origin, status) => {
  expect((await app.request(`${local}/practice/constructor`, { method: 'POST', headers: { origin } })).status).toBe(status)
})

test.each([
  `pictures/constructor/${encodeURIComponent('<svg onload="steal()"/>')}`,
  'pictures/icon/constructor',
  'files/static/msg/valueOf',
])('%s is a drawing of the server’s own, and can run nothing', async (path) => {
  const reply = await app.request(`${local}/api/${path}`)
  expect(reply.headers.get('content-security-policy')).toContain('sandbox')
  // Neither the markup from the path nor a failed lookup may show in the drawing.
  expect(await reply.text()).toMatch(/^<svg xmlns(?!.*(steal|undefined))/)
})
