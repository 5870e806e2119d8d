import { inject, nextTick, reactive, shallowReactive, watch, type Ref, type WatchSource } from 'vue'
import { isServerRefusal, messageOf } from '@/api'
import { identity } from '@/api/identity'
import type { Topic } from '@/runtime/changes'
import { onChanged, screenKey } from '@/runtime/navigation/screen'
import { topScreen } from '@/runtime/navigation/stack'
import { notices, toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { markOf } from '../saving/same-call'

export interface Loaded<T> {
  /** The last answer that counted; a refresh that fails leaves it as it was. */
  data: T | undefined
  loading: boolean
  /** Why the last load failed. */
  error: unknown
  reload: () => Promise<void>
}

interface Options {
  /** What is asked for: a change of one of these asks anew. */
  watch?: WatchSource | WatchSource[]
  /** What was written elsewhere and is shown here. */
  changed?: Topic | Topic[]
  /** False waits until `reload` is called or something watched changes. */
  now?: boolean
}

interface LoadOptions extends Options {
  /** What is watched is what the answer belongs to: a change takes it away at once, so that no figure of one period stands under another. */
  clears?: boolean
  /** Asks again whenever the screen comes up. */
  fresh?: boolean
  /** A change of one of these asks anew, too, but the last answer stays where that fails. */
  after?: WatchSource | WatchSource[]
  /** Whoever has had to give the record away no longer sees it, but the server's refusal. */
  entrusted?: boolean
}

/** Watchers look after the page was drawn: those of a screen that closes with the change are gone by then, and load nothing more. */
const flush = 'post'

/** Colleagues write, too: an answer older than this is asked for anew when its screen comes up. */
const lasting = 30 * 60_000

/** Calls `refresh` for an old answer, unless it is on its way by then. Every answer is to be noted with what it returns. */
function whenOld(state: { loading: boolean }, refresh: () => unknown): () => void {
  let answered = Infinity
  const look = async () => {
    await nextTick()
    if (!state.loading && Date.now() - answered > lasting) void refresh()
  }
  onChanged([], look, true)
  return () => (answered = Date.now())
}

/**
 * Loads something and keeps it up to date: `const ranks = useLoad(async () => (await api.…()).data)`. Only the
 * answer to the newest request counts. Whatever is shown belongs to the city that the user works in, so another city
 * loads again. When that or another `watch`ed query fails, the answer to the last one goes. `LoadState` shows the rest.
 */
export function useLoad<T>(
  load: () => Promise<T>,
  { watch: sources = [], clears = false, after = [], changed = [], now = true, fresh = false, entrusted = false }: LoadOptions = {},
): Loaded<T> {
  let newest = 0
  /** The data answer the query before this one. */
  let stale = false
  let city = identity.cityId
  const state = shallowReactive<Loaded<T>>({ data: undefined, loading: false, error: undefined, reload })
  // What nothing else loads anew may be under somebody's hands, as in a form.
  const noteAnswer = [sources, after, changed].flat().length ? whenOld(state, reload) : () => {}

  async function reload() {
    const mine = ++newest
    state.loading = true
    try {
      const data = await load()
      if (mine !== newest) return
      Object.assign(state, { data, error: undefined })
      stale = false
      city = identity.cityId
      noteAnswer()
    } catch (error) {
      report(error)
      if (mine !== newest) return
      state.error = error
      if (stale || city !== identity.cityId || (entrusted && isServerRefusal(error))) state.data = undefined
    } finally {
      if (mine === newest) state.loading = false
    }
  }

  function restart() {
    stale = true
    void reload()
  }

  if (clears) watch(sources, () => Object.assign(state, { data: undefined, error: undefined }))
  watch(sources, restart, { flush })
  watch(after, reload, { flush })
  onChanged(['city', ...[changed].flat()], reload, fresh)
  onChanged('failed', () => state.error && reload())
  if (now) void reload()
  return state
}

/** The words for a failure, or how they are found. */
export type Failure = string | ((error: unknown) => string)

/** The server's reason, and `otherwise` where it gave none. */
export const reasonOr = (otherwise: string) => (error: unknown) => messageOf(error, otherwise)

export const sayFailure = (failed: Failure, error: unknown) => toast(typeof failed === 'string' ? failed : failed(error))

/** Says why a load failed, and fails with it: for what stays on show as it was. Whoever has left the screen hears nothing. */
export async function told<T>(loading: Promise<T>, failed: Failure = messageOf): Promise<T> {
  const asking = topScreen.value
  return loading.catch((error) => {
    if (!notices.isFirm && topScreen.value === asking) sayFailure(failed, error)
    throw error
  })
}

/**
 * The same for every failure of a `useLoad` or `usePages`. A request that a newer one has overtaken says nothing, nor does one
 * whose screen was left, and a refresh after a failed write doesn't cover why that failed.
 */
export function tellFailure(of: { error: unknown }, failed: Failure = messageOf): void {
  const screen = inject(screenKey, undefined)
  watch(
    () => of.error,
    (error) => error && screen?.onTop.value !== false && !notices.text && sayFailure(failed, error),
  )
}

export type PageQuery = { index: number; pageSize: number }

/** What a list operation answers: a page with its marks, or the bare rows. */
export type PageReply<T> =
  | { list?: T[] | null; total?: number | null; hasNextPage?: boolean | null; isLastPage?: boolean | null }
  | T[]
  | null

export interface Pages<T> {
  rows: T[]
  total: number
  loading: boolean
  /** The rows still belong to the query before this one. */
  stale: boolean
  /** There are no further pages, or none was asked for yet. */
  ended: boolean
  error: unknown
  /** What the rows were searched for. */
  words: string
  /** Loads the next page, unless one is on its way or there is none; after a failure, what failed. */
  more: () => Promise<void>
  /** Starts again at page 1; the old rows stay until the new ones are there. */
  reload: () => Promise<void>
  /** Asks for the same rows as they are by now, so that nobody loses his place. */
  refresh: () => Promise<void>
}

interface PageOptions<T> extends Options {
  pageSize?: number
  /**
   * The text of the search box over the list; submitting or clearing it calls `reload`. Whatever loads the first page
   * takes the words that stand there by then, and all its further pages go on with them.
   */
  search?: Ref<string>
  /** Rows that are known already: they are shown until the first page is there. */
  known?: T[]
}

/** Whether a page says that it is the last. One that says nothing is when it is short. */
export const isLast = <T>({ hasNextPage, isLastPage }: Exclude<PageReply<T>, T[] | null>, rows: number, pageSize: number) =>
  !rows || (!hasNextPage && (hasNextPage === false || isLastPage === true || rows < pageSize))

const idOf = (row: object) => (row as { id?: unknown }).id
const isOneRecord = (row: object, other: object) => idOf(row) !== undefined && idOf(row) === idOf(other) && markOf(row) === markOf(other)

/** What a page adds: it begins with the last rows of the one before when somebody has added records meanwhile. */
function newRows<T extends object>(page: T[], rows: T[]): T[] {
  const last = rows.slice(-page.length)
  const added = page.filter((row) => !last.some((one) => isOneRecord(one, row)))
  return added.length ? added : page
}

/**
 * The pages of a query, for `PagedList`. Once the query changes, answers to the old one are dropped. The list ends with a
 * page that says so, or with a short one. When something was written elsewhere, its pages are asked for again, `quiet`ly:
 * nobody loses his place, or is told of it.
 */
export function usePages<T extends object>(
  load: (page: PageQuery, quiet: boolean, words: string) => Promise<PageReply<T>>,
  { pageSize = 20, watch: sources = [], changed = [], now = true, search, known = [] }: PageOptions<T> = {},
): Pages<T> {
  let query = 0
  let next = 1
  const state = reactive({
    rows: known,
    total: 0,
    loading: false,
    stale: false,
    ended: !now,
    error: undefined,
    words: '',
    more,
    reload,
    refresh,
  }) as unknown as Pages<T>
  const noteAnswer = whenOld(state, refresh)
  /** Asks again for what has failed. */
  let retry: typeof more

  /** The pages from one to another, which take the place of all rows when they begin with the first. */
  async function fetch(from = next, to = from, quiet = false) {
    const mine = query
    let rows = from === 1 ? [] : state.rows
    let [index, total, ended] = [from, 0, false]
    state.loading = true
    try {
      for (; index <= to && !ended; index++) {
        const asked = { index, pageSize }
        const reply = await load(asked, quiet, state.words)
        if (mine !== query) return
        const page = Array.isArray(reply) ? { list: reply } : (reply ?? {})
        const list = page.list ?? []
        rows = [...rows, ...newRows(list, rows)]
        total = page.total ?? rows.length
        // `asked.pageSize` is what really went out: a caller may have set another one.
        ended = isLast(page, list.length, asked.pageSize)
      }
      Object.assign(state, { rows, total, ended, error: undefined, stale: false })
      next = index
      noteAnswer()
    } catch (error) {
      report(error)
      if (mine !== query) return
      state.error = error
      retry = () => fetch(from, to, quiet)
    } finally {
      if (mine === query) state.loading = false
    }
  }

  async function more() {
    if (state.loading) return
    if (state.error) await retry()
    else if (!state.ended) await fetch()
  }

  async function reload() {
    query++
    next = 1
    state.ended = false
    const words = search?.value.trim() ?? ''
    if (words !== state.words) Object.assign(state, { words, stale: true })
    await fetch()
    // The rows in sight look like the new ones.
    if (state.error && state.rows.length && !state.stale && !notices.isFirm) toast(messageOf(state.error))
  }

  async function refresh() {
    query++
    await fetch(1, Math.max(1, next - 1), true)
  }

  function restart() {
    state.stale = true
    void reload()
  }

  watch(sources, restart, { deep: true, flush })
  onChanged('city', restart)
  onChanged(changed, refresh)
  onChanged('failed', () => state.error && more())
  if (now) void reload()
  return state
}
