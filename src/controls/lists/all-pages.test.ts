/*
 * Runs `allPages` with a page size of 10 against servers that mark the end of a list in different
 * ways, and compares both the merged reply and the number of requests it took.
 */
import { expect, test } from 'vitest'
import { allPages } from './all-pages'
import type { PageQuery } from './load'

const rows = (count: number) => Array.from({ length: count }, (_, id) => ({ id }))
const pageOf = <T>(all: T[], { index, pageSize }: PageQuery) => all.slice((index - 1) * pageSize, index * pageSize)

// The number at the end counts the requests. Twenty rows take three: the second page is full, so
// only an empty third one shows the end.
test.each<[string, (page: PageQuery) => unknown, unknown, number]>([
  ['a last page that is full', (page) => pageOf(rows(20), page), rows(20), 3],
  [
    'a server that gives fewer rows than asked, and says so',
    ({ index }) => ({ list: [{ index }], hasNextPage: index < 3 }),
    { list: [{ index: 1 }, { index: 2 }, { index: 3 }], hasNextPage: true },
    3,
  ],
  ['a server that knows no pages', () => rows(10), rows(10), 2],
  [
    'one that tells the fields in another order each time',
    ({ index }) => rows(10).map(({ id }) => ({ agent: index % 2 ? { id, city: 35 } : { city: 35, id } })),
    rows(10).map(({ id }) => ({ agent: { id, city: 35 } })),
    2,
  ],
  [
    'two lists, of which one goes on',
    (page) => ({ agents: pageOf(rows(12), page), changes: rows(3) }),
    { agents: rows(12), changes: rows(3) },
    2,
  ],
  ['no data', () => null, null, 1],
])('%s', async (_, answer, whole, requests) => {
  const asked: PageQuery[] = []
  // `push` returns the new length, so one less is the place of the page just noted, which then
  // goes to `answer`.
  expect(await allPages(async (page) => answer(asked[asked.push(page) - 1]!), 10)).toEqual(whole)
  expect(asked).toHaveLength(requests)
})
