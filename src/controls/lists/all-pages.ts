import { markOf } from '../saving/same-call'
import { isLast, type PageQuery } from './load'

type Lists = Record<string, unknown[]>

/** A reply is a list, or has some. */
const listsIn = (reply: unknown): Lists =>
  Array.isArray(reply) ? { rows: reply } : Object.fromEntries(Object.entries(reply ?? {}).filter(([, field]) => Array.isArray(field)))

/**
 * A reply with the rows of all its pages, for what is added up or drawn as a whole. Many replies don't say whether there are
 * more: a full page may have a next one. A server that knows no pages gives the same rows again; they count once.
 */
export async function allPages<T>(load: (page: PageQuery) => Promise<T>, pageSize: number): Promise<T> {
  const whole = await load({ index: 1, pageSize })
  const lists = listsIn(whole)
  const known = new Set(Object.values(lists).flat().map(markOf))
  for (let page = whole, index = 2; !isLast(Object(page), longest(page), pageSize); index++) {
    page = await load({ index, pageSize })
    const before = known.size
    for (const [name, rows] of Object.entries(listsIn(page))) {
      lists[name]?.push(...rows.filter((row) => !known.has(markOf(row))))
      for (const row of rows) known.add(markOf(row))
    }
    if (known.size === before) break
  }
  return whole
}

const longest = (reply: unknown) => Math.max(0, ...Object.values(listsIn(reply)).map(({ length }) => length))
