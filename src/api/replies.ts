/**
 * What an operation answers: the `data` of its reply. Each area says it once, in its `replies.ts`, and both sides are held
 * to it: `api.getAmount()` gives this type, and the practice server's `answer({ getAmount })` must return it. An operation
 * whose reply hangs on a parameter isn't named here; its callers say what they get: `api.findIt<Found>()`.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface Replies {}

/** A page of a list. */
export interface Page<Row> {
  list: Row[] | null
  total: number | null
  hasNextPage: boolean | null
}
