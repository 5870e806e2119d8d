import { toRaw } from 'vue'
import { isUnanswered } from '@/api'
import { confirm } from '@/runtime/questions'
import { isGiven, type Value } from '@/runtime/text/values'
import { store } from '@/store/fields'
import { hidden, type SavedForm } from './edits'
import { unlessRefused, Withdrawn } from './endings'
import type { Found } from './found'
import { copyOf, isSame } from './same'

interface Once<Body, Row, Answer> {
  /** The draft, which outlives the screen; `{}` where there is none. */
  form: Form
  /** Where the record would stand, by what is sent alone: the form may say something else by then. */
  list: (body: Body) => Promise<Found<Row>>
  /** Who has made a row; 'own' where the list has no others. */
  by: 'own' | ((row: Row) => Value)
  /** What a row is known by; its `id` when missing. */
  name?: (row: Row) => Value
  /** Whether a row that is new can be what was sent. */
  is: (row: Row, body: Body) => boolean
  /** Changes what has arrived to what the form says by now. Without it, or where it answers nothing, the user is asked. */
  amend?: (row: Row, body: Body, sent: Body) => Promise<Answer> | undefined
}

interface Tried<Body, Row> {
  body: Body
  /** The names of the user's own rows from before; undefined where the server didn't tell them. */
  before?: string[]
  /** What the first try has come to. After a change that got no answer, either, it may no longer say what was sent. */
  found?: Row
}

const arrivedOther = '上次提交已经成功，但内容与现在的不同。要把现在的内容再提交一条吗？'
const maybeArrived = '上次提交没有收到回复，可能已经成功。再提交可能会重复，确定要再提交吗？'

async function mayRepeat(text: string): Promise<void> {
  if (!(await confirm({ text, ok: '再提交', cancel: '先不提交' }))) throw new Withdrawn()
}

export type Form = Pick<SavedForm, 'tried'>

/** The form remembers the try until it is known what became of it, by an answer or a refusal, and from then on what is still `open`. */
export async function sendTried<T>(form: Form, tried: unknown, send: () => Promise<T>, open?: (refusal?: unknown) => unknown): Promise<T> {
  form.tried = tried
  try {
    const answer = await send()
    form.tried = open?.()
    return answer
  } catch (error) {
    if (!isUnanswered(error)) form.tried = open?.(error)
    throw error
  }
}

/**
 * For what the server knows by a name, such as a room by its number, and doesn't make again. Only under another name it could be there
 * twice after a try without an answer: then the user is asked.
 */
export function sendNamed<Args extends unknown[], Answer>(
  send: (...args: Args) => Promise<Answer>,
  { form, name }: { form: Form; name: (...args: Args) => Value[] },
): (...args: Args) => Promise<Answer> {
  return async (...args) => {
    const now = name(...args)
    const isRepeated = form.tried !== undefined && isSame(form.tried, now)
    if (form.tried && !isRepeated) await mayRepeat(maybeArrived)
    // That it is refused now, perhaps as one that is there already, doesn't tell what became of the first try.
    const open = (refusal?: unknown) => (refusal && isRepeated ? now : undefined)
    return sendTried(form, now, () => send(...args), open)
  }
}

/**
 * For what must not be there twice, such as a follow-up. The user's own records are read before a new one goes out. After a try
 * without an answer they are read again: only one that is new since can be what was sent, and then it counts as the answer.
 */
export function sendOnce<Args extends unknown[], Body, Answer, Row>(
  write: (...args: Args) => Body,
  send: (body: Body) => Promise<Answer>,
  { form, list, by, name = (row: Row) => (row as { id?: Value }).id, is, amend }: Once<Body, Row, Answer>,
): (...args: Args) => Promise<Answer | Row> {
  /** Nothing where the server refuses to show them, or some have no name. Without an answer nothing is sent, either. */
  async function readOwn(body: Body): Promise<{ rows: Row[]; areAll: boolean } | undefined> {
    const found = await list(body).catch(unlessRefused)
    if (!found) return undefined
    const areAll = 'all' in found
    const isOwn = (row: Row) => by === 'own' || [store.name, String(store.employeeId)].includes(String(by(row) ?? ''))
    const rows = (areAll ? found.all : found.some).filter(isOwn)
    return rows.every((row) => isGiven(name(row))) ? { rows, areAll } : undefined
  }
  const nameOf = (row: Row) => String(name(row))

  /** The last try of this visit, restarts included. What a draft remembers of an earlier one may have been changed where it stands since. */
  let latest: unknown = toRaw(form.tried)

  /** What the last try has come to, where that is the end of it. */
  async function outcomeOf(tried: Tried<Body, Row>, body: Body): Promise<{ answer: Answer | Row } | undefined> {
    const { body: sent, before, found } = tried
    const now = found ? { rows: [found], areAll: true } : await readOwn(sent)
    const since = found ? [found] : before && now?.rows.filter((row) => !before.includes(nameOf(row)))
    const [arrived, another] = found ? [found] : (since?.filter((row) => is(row, sent)) ?? [])
    // Of two that could be it, none is changed.
    const isKnown = arrived && !(amend && another)
    if (isKnown && !found && isSame(sent, body)) return { answer: arrived }
    const changing = isKnown && toRaw(tried) === latest && amend?.(arrived, body, sent)
    if (changing) {
      form.tried = latest = { ...tried, found: arrived }
      return { answer: await changing }
    }
    // Whether a password is another one by now can't be told after a restart.
    const isHidden = JSON.stringify(sent).includes(`"${hidden}"`)
    if (isKnown && !isHidden) await mayRepeat(arrivedOther)
    else if (!since || since.length || !now?.areAll) await mayRepeat(maybeArrived)
    return undefined
  }

  return async (...args) => {
    const body = write(...args)
    const tried = form.tried as Tried<Body, Row> | undefined
    const outcome = tried && (await outcomeOf(tried, body))
    if (outcome) {
      form.tried = undefined
      return outcome.answer
    }
    const before = (await readOwn(body))?.rows.map(nameOf)
    latest = { body: copyOf(body), before } satisfies Tried<Body, Row>
    return sendTried(form, latest, () => send(body))
  }
}
