import { expect, test } from 'vitest'
import { importFaults } from '../scripts/import-rules.mjs'

test.each([
  ['src/features/wallet/Wallet.vue', 'src/controls/frame/Screen.vue', true],
  ['src/features/wallet/Wallet.vue', 'src/features/chat/index.ts', true],
  ['src/features/wallet/openings.ts', 'server/features/deals/deals.ts', true],
  ['src/features/wallet/Wallet.vue', 'src/features/chat/senders.ts', false],
  ['src/features/wallet/Wallet.vue', 'src/features/wallet/openings.ts', false],
  ['src/features/wallet/Wallet.vue', 'server/features/deals/deals.ts', false],
  ['src/controls/frame/Screen.vue', 'src/features/chat/index.ts', false],
  ['src/runtime/report.ts', 'src/store/fields.ts', false],
  ['server/core/calls.ts', 'server/common/people/people.ts', false],
])('%s may import %s: %s', (from, file, allowed) => {
  expect(importFaults(new Map([[from, [{ file }]]]))).toHaveLength(allowed ? 0 : 1)
})

test('a circle is named, unless one of its imports is lazy', () => {
  const ring = (lazy: boolean) => new Map(Object.entries({ a: [{ file: 'b' }], b: [{ file: 'c' }], c: [{ file: 'a', lazy }] }))
  expect(importFaults(ring(false))).toEqual(['A circle of imports: a → b → c → a'])
  expect(importFaults(ring(true))).toEqual([])
})
