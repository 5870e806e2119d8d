/*
 * Feeds `importFaults` small made-up import maps, each from a file to the files it imports, so no
 * real source is read. The first table gives it one import at a time and counts the complaints.
 * The other tests give it rings of files or of features and compare the whole message.
 */
import { expect, test } from 'vitest'
import { importFaults } from '../scripts/import-rules.mjs'

test.each([
  ['src/features/wallet/Wallet.vue', 'src/controls/frame/Screen.vue', true],
  ['src/features/wallet/Wallet.vue', 'src/features/chat/index.ts', true],
  ['src/features/wallet/openings.ts', 'server/features/deals/payout.ts', true],
  ['src/features/wallet/Wallet.vue', 'src/features/chat/senders.ts', false],
  ['src/features/wallet/Wallet.vue', 'src/features/wallet/openings.ts', false],
  ['src/features/wallet/Wallet.vue', 'server/features/deals/payout.ts', false],
  ['src/controls/frame/Screen.vue', 'src/features/chat/index.ts', false],
  ['src/runtime/report.ts', 'src/store/fields.ts', false],
  ['server/core/calls.ts', 'server/common/people/people.ts', false],
  ['server/features/deals/payout.ts', 'server/common/people/people.ts', true],
  ['server/common/people/people.ts', 'server/features/deals/payout.ts', false],
  ['server/common/people/people.test.ts', 'server/features/deals/payout.ts', true],
])('%s may import %s: %s', (from, file, allowed) => {
  // One importer with one import gives exactly one complaint when the pair is forbidden. An
  // imported file needs no entry of its own in the map.
  expect(importFaults(new Map([[from, [{ file }]]]))).toHaveLength(allowed ? 0 : 1)
})

test('a circle is named, unless one of its imports is lazy', () => {
  // The flag sits on c → a alone. With it set, a → b → c is left, which never gets back to a.
  const ring = (lazy: boolean) => new Map(Object.entries({ a: [{ file: 'b' }], b: [{ file: 'c' }], c: [{ file: 'a', lazy }] }))
  expect(importFaults(ring(false))).toEqual(['A circle of imports: a → b → c → a'])
  expect(importFaults(ring(true))).toEqual([])
})

// Being lazy excuses nothing here, unlike in a circle of files: the `screens.ts` row is lazy and
// still refused. An import from a test file or from `openings.ts` closes no circle.
test.each([
  ['server', 'booking.ts', false, true],
  ['src', 'Wallet.vue', false, true],
  ['src', 'screens.ts', true, true],
  ['server', 'booking.test.ts', false, false],
  ['src', 'openings.ts', false, false],
])('in %s, %s (lazy: %s) closes a circle of features whose files have none: %s', (top, closing, lazy, refused) => {
  const [wallet, deals, chat] = ['wallet', 'deals', 'chat'].map((name) => `${top}/features/${name}`)
  // No file reaches itself: payout.ts leads to chat's index.ts, which has no entry, while the
  // import of the wallet starts in cards/card.ts. The ring closes only when files are taken
  // together by feature.
  const imports = new Map([
    [`${deals}/payout.ts`, [{ file: `${deals}/shares.ts` }, { file: `${chat}/index.ts` }]],
    [`${deals}/shares.ts`, []],
    [`${chat}/cards/card.ts`, [{ file: `${wallet}/index.ts` }]],
    [`${wallet}/${closing}`, [{ file: `${deals}/index.ts`, lazy }]],
  ])
  expect(importFaults(imports)).toEqual(refused ? [`A circle of imports: ${deals} → ${chat} → ${wallet} → ${deals}`] : [])
})
