import { allPages } from '@/controls/lists/all-pages'
import type { PageQuery, PageReply } from '@/controls/lists/load'

/**
 * What was found where a record would stand: `all` rows there are, or the newest of them, so that what isn't there has not arrived; or only
 * `some`, where others can move a row on to another list.
 */
export type Found<Row> = { all: Row[] } | { some: Row[] }

/** Reads a list to its end: one that isn't sorted by age may have the newest row on any page. */
export async function everyRow<Row>(load: (page: PageQuery) => Promise<{ data: PageReply<Row> }>): Promise<{ all: Row[] }> {
  const reply = await allPages(async (page) => (await load(page)).data, 100)
  return { all: (Array.isArray(reply) ? reply : reply?.list) ?? [] }
}
