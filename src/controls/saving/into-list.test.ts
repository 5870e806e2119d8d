import { expect, test } from 'vitest'
import { Refusal } from '@/api'
import { notices } from '@/runtime/questions/notices'
import { intoList } from './into-list'

const noAnswer = new Refusal('', 408)
const question = (more: number) => `上次有1张图片没有收到回复，之后列表里多了${more}张。这次的还要上传吗？`

/** What becomes of a photo at the first try, what else comes into the list, what the user is asked at the second, and what is there then. */
test.each<[string, arrives: boolean, others: string[], asked: string, again: boolean, left: string[]]>([
  ['one that has arrived', true, [], question(1), false, ['a']],
  ['one that has not', false, [], '', true, ['a']],
  ['one that has not, beside a colleague’s', false, ['his'], question(1), true, ['his', 'a']],
])('%s', async (_, arrives, others, asked, again, left) => {
  const list: string[] = ['old']
  const into = intoList<string>(async () => [...list])
  const fails = async (photo: string) => {
    if (arrives) list.push(photo)
    throw noAnswer
  }
  expect(await into(['a'], fails)).toMatchObject([{ item: 'a' }])
  list.push(...others)
  const second = into(['a'], async (photo) => list.push(photo))
  await new Promise((resolve) => setTimeout(resolve))
  expect(notices.questions.map(({ props }) => (props as { text: string }).text)).toEqual(asked ? [asked] : [])
  notices.questions[0]?.answer(again)
  expect(await second).toEqual([])
  expect(list).toEqual(['old', ...left])
})

test('where the question is put aside, nothing goes out, and it is asked again', async () => {
  const list: string[] = []
  const into = intoList<string>(async () => [...list])
  const send = async (photo: string) => {
    list.push(photo)
    throw noAnswer
  }
  await into(['a'], send)
  for (let time = 0; time < 2; time++) {
    const next = into(['a'], send)
    await new Promise((resolve) => setTimeout(resolve))
    notices.questions[0]!.answer(undefined)
    expect((await next).map(({ error }) => (error as Error).message)).toEqual(['图片尚未上传'])
  }
  expect(list).toEqual(['a'])
})

test('without a network nothing goes out, and that is said of each', async () => {
  const into = intoList<string>(async () => {
    throw noAnswer
  })
  const failed = await into(['a', 'b'], async () => {
    throw new Error('it was sent')
  })
  expect(failed.map(({ error }) => (error as Error).message)).toEqual(['没有网络，尚未提交', '没有网络，尚未提交'])
})
