/*
 * Checks how edits made here are merged into places that a colleague may have changed meanwhile.
 */
import { expect, test } from 'vitest'
import { withEdits } from './groups'

const place = (site: string) => ({ site, longitude: 104, latitude: 30, range: 500 })
const [shop, fair, stand] = [place('门店'), place('房交会'), place('展台')]
const far = { ...fair, range: 1000 }
// In the third row `fair` is second in `known` but first in `now`: it is replaced where it is
// found, and the untouched `shop` isn't brought back.
test.each([
  ['both have added one', [shop, stand], [shop], [shop, fair], [shop, stand, fair]],
  ['what was added has arrived already', [shop, fair], [shop], [shop, fair], [shop, fair]],
  ['one that was over is gone', [fair], [shop, fair], [shop, far], [far]],
  ['both have edited the same', [shop, { ...fair, range: 100 }], [shop, fair], [shop, far], [shop, far]],
])('places of attendance: %s', (_, now, known, edited, merged) => {
  expect(withEdits(now, known, edited)).toEqual(merged)
})
