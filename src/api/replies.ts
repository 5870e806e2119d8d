/**
 * What an operation answers: the `data` of its reply. Each area says it once, in its `replies.ts`, and both sides are held
 * to it: `api.getAmount()` gives this type, and the practice server's `answer({ getAmount })` must return it. Where the reply
 * hangs on a parameter, its type has every field that may come, those of one case only as optional ones.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface Replies {}

/** A page of a list; null where there is nothing to answer. */
export type Page<Row> = {
  list: Row[] | null
  total: number | null
  hasNextPage: boolean | null
} | null
