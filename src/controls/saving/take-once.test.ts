/*
 * Plays out a step whose answer is lost, and counts how often it is sent and how often the record
 * is read. In each test a call is rejected with noAnswer; the one after it either finds the step
 * taken and ends there, or sends it.
 */
import { expect, test } from 'vitest'
import { Refusal } from '@/api'
import { takeOnce } from './take-once'

const noAnswer = new Refusal('', 0)

/** What became of the first try, who has the customer before the second one, which of them is claimed then, and how that ends. */
test.each<[string, arrives: boolean, holder: string, then: number[], ends: string, sent: number]>([
  ['a step that has arrived isn’t taken again', true, 'me', [7], 'done', 1],
  ['one that has not is', false, '', [7], 'done', 2],
  ['a colleague was first', false, 'she', [7], '已被领取', 2],
  ['another customer is claimed without a look', true, 'me', [8], 'done', 2],
])('%s', async (_, arrives, holder, then, ends, sent) => {
  const holders: Record<number, string> = {}
  let [tries, looks] = [0, 0]
  const claim = takeOnce(
    async (ids: number[]) => {
      tries++
      // Thrown before holders is written, so the customer stays free; the throw after the loop
      // comes once he is claimed. The caller gets the same error for both.
      if (tries === 1 && !arrives) throw noAnswer
      for (const id of ids) {
        if (holders[id]) throw new Refusal('已被领取', 500)
        holders[id] = 'me'
      }
      if (tries === 1) throw noAnswer
    },
    async ([id]) => {
      looks++
      return holders[id!] === 'me'
    },
  )
  await expect(claim([7])).rejects.toBe(noAnswer)
  holders[7] = holder
  const end = await claim(then).then(
    () => 'done',
    (error: Error) => error.message,
  )
  // Only a repeated call reads the record: [7] makes looks 1, while [8] matches nothing tried and
  // goes out with looks at 0.
  expect([end, tries, looks]).toEqual([ends, sent, Number(then[0] === 7)])
})

test('a step that has arrived isn’t taken again after a restart of the app, either', async () => {
  let tries = 0
  const sign = (form: object) =>
    takeOnce(
      async (_house: number) => {
        tries++
        throw noAnswer
      },
      async () => true,
      form,
    )
  const form = {}
  await expect(sign(form)(7)).rejects.toBe(noAnswer)
  // takeOnce is made anew here, so the form alone can tell that 7 was tried.
  await sign(JSON.parse(JSON.stringify(form)))(7)
  expect(tries).toBe(1)
})

test('a step that has arrived isn’t taken again, though another one was answered while it was on its way', async () => {
  const sent: number[] = []
  let answer = () => {}
  const claim = takeOnce(
    async (customer: number) => {
      sent.push(customer)
      // This hangs until 8 is on its way; 8 then fails after 7 has ended. The end of 7 must not
      // wipe the try of 8, or the last claim would send it again.
      if (customer === 7) return new Promise<void>((done) => (answer = done))
      answer()
      await first
      throw noAnswer
    },
    async () => true,
  )
  const first = claim(7)
  await expect(claim(8)).rejects.toBe(noAnswer)
  await claim(8)
  expect(sent).toEqual([7, 8])
})
