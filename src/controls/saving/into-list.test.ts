/*
 * Checks that a second try doesn't blindly add photos again that got no answer at the first. A
 * plain array plays the record's list, and a transfer can push a name and still throw, so that
 * arriving and being answered come apart. The first `sendAll` leaves its marks and the ids from
 * before in `lost`; the next one weighs them against the list. Where it asks, its promise stays
 * open until the test answers through `notices`.
 */
import { describe, expect, test } from 'vitest'
import { Refusal } from '@/api'
import { notices } from '@/runtime/questions/notices'
import { intoList, noneLost } from './into-list'

/**
 * Has to count as unanswered: only then does `send` keep a mark, without which no later try would
 * ask.
 */
const noAnswer = new Refusal('', 408)
const question = (more: number, ours = 1) => `上次有${ours}张图片没有收到回复，之后列表里多了${more}张。这次的还要上传吗？`

const photo = (name: string, lastModified = 1) => new File(['…'], name, { lastModified })

/** What is picked at the first try, which of it arrives, what else comes into the list, what is picked at the second, the question, and the list then. */
describe.each([false, true])('a second try, after a restart of the app: %s', (restarts) => {
  test.each<[string, first: File[], arrives: string[], others: string[], again: File[], asked: string, goes: boolean, left: string[]]>([
    ['one that has arrived', [photo('a')], ['a'], [], [photo('a')], question(1), false, ['a']],
    ['one that has not', [photo('a')], [], [], [photo('a')], '', true, ['a']],
    ['one that has not, beside a colleague’s', [photo('a')], [], ['his'], [photo('a')], question(1), true, ['his', 'a']],
    ['two that have arrived', [photo('a'), photo('b')], ['a', 'b'], [], [photo('a'), photo('b')], question(2, 2), false, ['a', 'b']],
    ['two of which one has arrived', [photo('a'), photo('b')], ['a'], [], [photo('a'), photo('b')], '', true, ['a', 'a', 'b']],
    ['another photo', [photo('a')], ['a'], [], [photo('a', 2)], '', true, ['a', 'a']],
  ])('%s', async (_, first, arrives, others, again, asked, goes, left) => {
    const list: string[] = ['old']
    // The index keeps two photos of one name apart. It is stable because the list only grows at
    // its end, so "old 0" is never taken for a new row.
    const ids = async () => [...list].map((name, index) => `${name} ${index}`)
    const lost = noneLost()
    const into = intoList<File>(ids, lost)
    const failed = await into.sendAll(first, async ({ name }) => {
      if (arrives.includes(name)) list.push(name)
      throw noAnswer
    })
    expect(failed).toHaveLength(first.length)
    list.push(...others)
    // A restart leaves only what JSON can hold, so the marks must still match after the round
    // trip.
    const then = restarts ? intoList<File>(ids, JSON.parse(JSON.stringify(lost))) : into
    const second = then.sendAll(again, async ({ name }) => list.push(name))
    // `sendAll` reads the list before it asks; this lets those promises run, so that a question is
    // there to be looked at.
    await new Promise((resolve) => setTimeout(resolve))
    expect(notices.questions.map(({ props }) => (props as { text: string }).text)).toEqual(asked ? [asked] : [])
    // With two marks and one new row, 1 < 2: nothing is asked, and both go out.
    notices.questions[0]?.answer(goes)
    expect(await second).toEqual([])
    expect(list).toEqual(['old', ...left])
  })
})

test('where the question is put aside, nothing goes out, and it is asked again', async () => {
  const list: string[] = []
  const into = intoList<string>(async () => [...list])
  const send = async (photo: string) => {
    list.push(photo)
    throw noAnswer
  }
  await into.sendAll(['a'], send)
  for (let time = 0; time < 2; time++) {
    const next = into.sendAll(['a'], send)
    await new Promise((resolve) => setTimeout(resolve))
    // Putting it aside throws before the marks are cleared, which is why the second round finds
    // the same question.
    notices.questions[0]!.answer(undefined)
    expect((await next).map(({ error }) => (error as Error).message)).toEqual(['图片尚未上传'])
  }
  expect(list).toEqual(['a'])
})

test('without a network nothing goes out, and that is said of each', async () => {
  const into = intoList<string>(async () => {
    throw noAnswer
  })
  const failed = await into.sendAll(['a', 'b'], async () => {
    // Would turn up as the message below if a transfer were begun although the list couldn't be
    // read.
    throw new Error('it was sent')
  })
  expect(failed.map(({ error }) => (error as Error).message)).toEqual(['没有网络，尚未提交', '没有网络，尚未提交'])
})
