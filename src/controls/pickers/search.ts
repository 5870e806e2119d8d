import type { PageQuery, PageReply } from '@/controls/lists/load'

/** How something is searched for and chosen. */
export interface SearchOptions<T> {
  /** Bound with `v-model:several`, several can be chosen. */
  several?: T[]
  /** Every tick counts as it is made: "取消" and "确定" only close. */
  atOnce?: boolean
  /**
   * Looks the words up; only the answer to the newest ones counts. Bare rows are all there is, after a page (`{ list }`) the
   * next one is asked for.
   */
  find: (words: string, page: PageQuery) => Promise<PageReply<T>>
  pageSize?: number
  /** What the field shows of a choice, and a row that has no slot. */
  name: (choice: T) => string | null | undefined
  /** Whether a tapped row may be chosen. It tells the reason itself, or asks. */
  accept?: (row: T, ticked: T[]) => boolean | Promise<boolean>
  /** Stands in the empty search box. */
  hint?: string
  /** Stands there when nothing was found. */
  empty?: string
  /** Is said when a page can't be loaded. */
  failed?: string
  /** The rows are counted: "1.", "2." */
  numbered?: boolean
  /** Offers "取消选择". */
  clearable?: boolean
  /** Above the list, with "取消" beside it; a tap outside then closes nothing. */
  title?: string
  /** A tap outside closes it in spite of its title. */
  loose?: boolean
  /** It can be pulled down and shut by its title. */
  draggable?: boolean
  /** What a row is listed under; it is written where it changes. */
  heading?: (row: T) => string | undefined
  height?: string
  /** False leaves the search box out: what is found without words is all there is. */
  search?: boolean
  /** Lists nothing before something was searched. */
  searchFirst?: boolean
  /** The search starts from the name of what is chosen. */
  searchChosen?: boolean
  /** Searches on the search key and the button, not while one types. */
  searchOnRequest?: boolean
  /** Text of a mask while a search runs. */
  busy?: string
  /** Loads the list before it is opened. */
  early?: boolean
}
