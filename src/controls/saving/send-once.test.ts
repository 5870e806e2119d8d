/*
 * Tests sendOnce and sendNamed without a screen, against arrays that play the server. A first try
 * fails, something changes in between, and a second try follows on the same form, whose `tried`
 * links the two. The second try may wait for a question, so the tests start it, let the question
 * come up, answer it and only then await the result. What counts is which question was asked and
 * which rows are left.
 */
import { expect, test } from 'vitest'
import { reactive } from 'vue'
import { Refusal } from '@/api'
import { notices } from '@/runtime/questions/notices'
import { Withdrawn } from './endings'
import { sendNamed, sendOnce } from './send-once'

interface Note {
  id: number
  by: string
  text: string
}
/**
 * Status 0 stands for a request without an answer. sendTried keeps the try in the form only after
 * such an error; any other one settles it.
 */
const noAnswer = new Refusal('', 0)

/** A list of notes that several people write, and what becomes of each request. */
type Amend = (row: Note, body: { text: string }) => Promise<void> | undefined
/**
 * The notebook starts with one row of the user's own, so there is something from before to tell
 * new rows from; texts() leaves it out.
 */
function notebook(amend?: Amend) {
  const rows: Note[] = [{ id: 1, by: 'me', text: '无人接听' }]
  let isCutOff = false
  let [network, fate] = [true, 'answered' as 'answered' | 'lost' | 'dropped' | 'refused']
  const add = (text: string, by = 'me') => rows.push({ id: rows.length + 1, by, text })
  // As one of several that a screen keeps.
  const form = reactive<{ tried?: unknown }>({})
  const send = sendOnce(
    (text: string) => ({ text }),
    async ({ text }) => {
      // Dropped and refused requests end before the row is added, a lost one after it. To the
      // sender, dropped and lost look the same.
      if (fate === 'dropped') throw noAnswer
      if (fate === 'refused') throw new Refusal('已存在', 500, { responseCode: 500, responseMessage: '已存在', data: null })
      add(text)
      if (fate === 'lost') throw noAnswer
    },
    {
      form,
      async list() {
        // sendOnce reads the list before it sends. Where that fails, nothing has gone out and no
        // try is remembered, so the next one asks nothing.
        if (!network) throw noAnswer
        // `some` admits that rows may be missing: even if no new one is seen, sendOnce then has to
        // ask.
        return isCutOff ? { some: rows } : { all: rows }
      },
      by: ({ by }) => (by === 'me' ? '' : 'somebody'),
      is: (row, { text }) => row.text === text,
      amend,
    },
  )
  // Network and fate go back to normal unless they are given, while isCutOff stays as it was. So
  // set({}) mends the connection but leaves a cut-off list cut off.
  const set = (change: { network?: boolean; fate?: typeof fate; isCutOff?: boolean }) => {
    isCutOff = change.isCutOff ?? isCutOff
    network = change.network ?? true
    fate = change.fate ?? 'answered'
  }
  return { rows, add, form, send, set, texts: () => rows.map(({ text }) => text).slice(1) }
}

const arrived = '上次提交已经成功，但内容与现在的不同。要把现在的内容再提交一条吗？'
const maybe = '上次提交没有收到回复，可能已经成功。再提交可能会重复，确定要再提交吗？'
type Book = ReturnType<typeof notebook>

/** What happens at the first try, what is sent at the second, what the user is asked, his answer, and what stands there then. */
test.each<
  [string, first: (book: Book) => void, second: string, between: (book: Book) => void, asked: string, answer: boolean, left: string[]]
>([
  ['the same that has arrived', (book) => book.set({ fate: 'lost' }), '在售', () => {}, '', true, ['在售']],
  ['the same that has not', (book) => book.set({ fate: 'dropped' }), '在售', () => {}, '', true, ['在售']],
  [
    'the same without a network, as in a lift',
    (book) => book.set({ network: false }),
    '不售',
    (book) => book.add('在售'),
    '',
    true,
    ['在售', '不售'],
  ],
  ['another text, a yes', (book) => book.set({ fate: 'lost' }), '不售', () => {}, arrived, true, ['在售', '不售']],
  ['another text, a no', (book) => book.set({ fate: 'lost' }), '不售', () => {}, arrived, false, ['在售']],
  ['the same, where not all can be seen', (book) => book.set({ fate: 'dropped', isCutOff: true }), '在售', () => {}, maybe, true, ['在售']],
  [
    'the same, where a row has no name',
    (book) => {
      // A row without an id has no name, so readOwn gives nothing and the try is kept without
      // `before`. What is new since can't be told then.
      Reflect.deleteProperty(book.rows[0]!, 'id')
      book.set({ fate: 'lost' })
    },
    '在售',
    () => {},
    maybe,
    false,
    ['在售'],
  ],
  ['a colleague’s like it', (book) => book.set({ fate: 'dropped' }), '在售', (book) => book.add('在售', 'she'), '', true, ['在售', '在售']],
  [
    'something else of one’s own',
    (book) => book.set({ fate: 'dropped' }),
    '在售',
    (book) => book.add('面谈'),
    maybe,
    true,
    ['面谈', '在售'],
  ],
])('%s', async (_, first, second, between, asked, answer, left) => {
  const book = notebook()
  first(book)
  await expect(book.send('在售')).rejects.toThrow(Refusal)
  between(book)
  book.set({})
  // The caught error becomes the result, so a withdrawal can be compared below and is no unhandled
  // rejection meanwhile.
  const sending = book.send(second).catch((error: unknown) => error)
  await new Promise((resolve) => setTimeout(resolve))
  expect(notices.questions.map(({ props }) => (props as { text: string }).text)).toEqual(asked ? [asked] : [])
  notices.questions[0]?.answer(answer)
  expect((await sending) instanceof Withdrawn).toBe(!answer)
  expect(book.texts()).toEqual(left)
})

const change: Amend = async (row, { text }) => void (row.text = text)

// Amending needs exactly one row that fits and the very try that sendOnce remembers. With a second
// 在售 there are two, so neither is changed and a yes adds 不售 as a third. The copy made through JSON
// says the same but is another object, so the user is asked.
test.each<[string, between: (book: Book) => void, amend: Amend, asked: string[], left: string[], second?: string]>([
  ['is changed', () => {}, change, [], ['不售']],
  ['stays, where nothing was changed since', () => {}, async (row) => void (row.text = '不售'), [], ['在售'], '在售'],
  ['stays, where it can’t be told from another', (book) => book.add('在售'), change, [maybe], ['在售', '在售', '不售']],
  ['stays, where the form may say another record by now', () => {}, () => undefined, [arrived], ['在售', '不售']],
  [
    'stays, where a draft brings the try back, for it may have been changed since',
    ({ form }) => (form.tried = JSON.parse(JSON.stringify(form.tried))),
    change,
    [arrived],
    ['在售', '不售'],
  ],
])('what has arrived and can be amended %s', async (_, between, amend, asked, left, second = '不售') => {
  const book = notebook(amend)
  book.set({ fate: 'lost' })
  await expect(book.send('在售')).rejects.toThrow(Refusal)
  between(book)
  book.set({})
  const sending = book.send(second)
  await new Promise((resolve) => setTimeout(resolve))
  expect(notices.questions.map(({ props }) => (props as { text: string }).text)).toEqual(asked)
  notices.questions[0]?.answer(true)
  await sending
  expect(book.texts()).toEqual(left)
})

test('a change whose answer got lost, too, is followed by a change of the same record', async () => {
  let isLost = true
  // The row is changed first and the answer lost after, so the row says 不售 while the remembered
  // try still says 在售. Only the row kept in `found` leads the third text to it.
  const book = notebook(async (row, body) => {
    await change(row, body)
    if (isLost) throw noAnswer
  })
  book.set({ fate: 'lost' })
  for (const text of ['在售', '不售']) await expect(book.send(text)).rejects.toThrow(Refusal)
  isLost = false
  await book.send('暂缓')
  expect(book.texts()).toEqual(['暂缓'])
})

test.each<[string, names: string[], asked: number]>([
  ['the same name', ['301'], 0],
  ['another name', ['302'], 1],
  ['another name, after the first was refused as one that is there', ['301', '302'], 1],
])('what the server knows by its name is sent again after no answer under %s', async (_, names, asked) => {
  const made: string[] = []
  const send = sendNamed(
    async (name: string) => {
      if (made.includes(name)) throw new Refusal('已存在', 500)
      made.push(name)
      // Only the very first name loses its answer, and it is made all the same. A second 301 is
      // therefore refused, which leaves the first try open, so 302 still brings the question.
      if (made.length === 1) throw noAnswer
    },
    { form: {}, name: (name) => [name] },
  )
  await expect(send('301')).rejects.toThrow(Refusal)
  for (const name of names) {
    const sending = send(name).catch((error: unknown) => error)
    await new Promise((resolve) => setTimeout(resolve))
    // While the question is open, the other name must not have gone out.
    if (notices.questions.length) expect(made).toEqual(['301'])
    if (name === names.at(-1)) expect(notices.questions).toHaveLength(asked)
    notices.questions[0]?.answer(false)
    await sending
  }
})
