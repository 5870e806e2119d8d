export interface Page<T> {
  list: T[]
  total: number
  pageNum: number
  pageSize: number
  endRow: number
  hasNextPage: boolean
  isLastPage: boolean
}

/** The page of `rows` that `query` asks for with `index` or `pageIndex` (from 1) and `pageSize`. */
export function page<T>(rows: T[], query: Record<string, unknown>): Page<T> {
  const pageNum = Math.max(1, Number(query.index ?? query.pageIndex ?? query.pageNum) || 1)
  const pageSize = Math.max(1, Number(query.pageSize) || 20)
  const start = (pageNum - 1) * pageSize
  const list = rows.slice(start, start + pageSize)
  const hasNextPage = start + pageSize < rows.length
  return { list, total: rows.length, pageNum, pageSize, endRow: start + list.length, hasNextPage, isLastPage: !hasNextPage }
}

/** The same page with each row as it is answered; only the rows of the page are made. */
export function pageOf<T, R>(rows: T[], query: Record<string, unknown>, view: (row: T) => R): Page<R> {
  const asked = page(rows, query)
  return { ...asked, list: asked.list.map(view) }
}

/** Newest first by a stored moment. */
export const newest =
  <K extends string>(key: K) =>
  (a: { [P in K]?: string }, b: { [P in K]?: string }) => {
    const [one = '', other = ''] = [a[key], b[key]]
    return one < other ? 1 : one > other ? -1 : 0
  }
