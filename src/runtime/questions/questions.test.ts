/*
 * Asks questions on a started phone, replies as a user would and checks what the promise resolves
 * to. The table covers plain answers; the tests after it cover a view that fails to load and where
 * the focus goes.
 */
import { expect, test, vi } from 'vitest'
import { startPhone, type Phone } from '../../../test/phone'
import { ask, lateView } from './ask'
import { pickDate, pickMoment, pickRange, pickYear, yesOrNo } from './index'
import { notices } from './notices'

const confirmed = (phone: Phone) => phone.tapOn('.van-picker__confirm')

// Each question is a function, so that nothing is asked before the phone has started. A no is
// `false`, while a tap beside the box is `undefined`.
test.each<[string, () => Promise<unknown>, (phone: Phone) => Promise<void>, unknown]>([
  ['a no', () => yesOrNo('删除？'), (phone) => phone.tap('否'), false],
  ['a tap beside a yes-or-no', () => yesOrNo('删除？'), (phone) => phone.tapOn('.question-cover'), undefined],
  ['a year', () => pickYear({ value: '1956' }), confirmed, '1956'],
  ['a moment to the second', () => pickMoment({ value: '2061-02-03 04:05:06', seconds: true }), confirmed, '2061-02-03 04:05:06'],
  ['a term without end', () => pickDate({ forever: true }), (phone) => phone.tap('永久'), '永久'],
  ['a cleared day', () => pickDate({ value: '2026-05-31', clearable: true }), (phone) => phone.tap('清空'), ''],
  [
    'a range in the next year, where the last one ended',
    () => pickRange({ value: ['2026-12-28', '2027-01-03'] }),
    async (phone) => {
      // The days tapped are those of January 2027, the month in which the given range ends.
      for (const text of ['5', '8', '确认']) await phone.tap(text)
    },
    ['2027-01-05', '2027-01-08'],
  ],
  ['a cleared range', () => pickRange({ value: ['', ''], clearable: true }), (phone) => phone.tap('清空'), ['', '']],
])('%s', async (_, ask, reply, expected) => {
  const phone = await startPhone({ as: '1005' })
  const answer = ask()
  await reply(phone)
  expect(await answer).toEqual(expected)
})

test('a question whose code can’t be loaded goes with a word, leaves the screen free, and can be asked again', async () => {
  const phone = await startPhone({ as: '1005' })
  // Only the first load fails; the next one runs the real import.
  const load = vi.fn(() => import('./ConfirmBox.vue')).mockRejectedValueOnce(new Error('offline'))
  const view = lateView(load)
  vi.spyOn(console, 'error').mockReturnValueOnce()
  // With `must` the back key can't answer, so the answer here comes from the component that stands
  // in for the failed view.
  expect(await ask(view, { text: '继续？' }, { must: true })).toBeUndefined()
  await phone.sees('加载失败，请检查网络后重试')
  expect(notices.questions).toEqual([])
  const again = ask(view, { text: '继续？' })
  await phone.tap('确定')
  expect(await again).toBe(true)
})

test('the focus goes back to who asked, also when his screen had lost it before the question could be seen', async () => {
  const phone = await startPhone({ as: '1005' })
  const asker = document.querySelector('button')!
  asker.focus()
  const answer = ask(
    lateView(() => import('./ConfirmBox.vue')),
    { text: '继续？' },
  )
  // `ask` has noted the focused element by now, as a promise runs its function at once, so this
  // blur doesn't lose the asker.
  asker.blur()
  await phone.tap('确定')
  await answer
  await phone.until(() => document.activeElement === asker, 'the asker has the focus again')
})
