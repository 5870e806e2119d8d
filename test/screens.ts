/*
 * Registers the tests for the screens of one feature. Each opening is tried under every condition,
 * and then once more to see whether input survives a restart. Console errors, Vue warnings and
 * unhandled rejections gather in one list, which each opening under a condition empties and
 * expects to be empty. Those openings share a phone per account and condition, so each begins by
 * clearing notices and screens; the restart tests start a phone of their own.
 */
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest'
import { assumed } from '@/api/assumed'
import { catalogue } from '@/api/catalogue'
import { functions } from '@/api/functions'
import { readOperation } from '@/api/operation'
import type { Declaration } from '@/runtime/navigation/declared'
import { closeAll, openLink, restoreStack, saveStack, topScreen } from '@/runtime/navigation/stack'
import { clearNotices, notices } from '@/runtime/questions/notices'
import { store } from '@/store/fields'
import { click, fillIn, shownBy } from './filling'
import { openingsOf } from './openings'
import { Phone, startPhone } from './phone'

const declarations = import.meta.glob<Record<string, Declaration>>('../src/features/*/{first-,}screens.ts', {
  eager: true,
  import: 'default',
})

const conditions = ['as it is', 'without parameters', 'with gaps', 'refused', 'offline', 'empty'] as const
/** What a reply leaves out reaches props that know it as null, and does no harm there. */
const leftOut = /^\[Vue warn\]: Invalid prop: type check failed .* got Undefined/
/**
 * Takes in the whole line around the word, so that a failure shows where on the screen it stands.
 */
const nonsense = /.*(undefined|null|NaN|\[object Object\]|Invalid Date).*/g

/** Whether something that was filled in would outlive the app. */
const isFilledIn = () => [...topScreen.value!.forms.read.values()].some((tell) => tell() !== undefined)

const writes = Object.values({ ...functions, ...catalogue, ...assumed })
  .map(readOperation)
  .filter((operation) => operation.writes)

/** What the button of a form sends. It is refused. */
async function whatGoesOut(phone: Phone) {
  // Refused before the click, so that the practice server's records stay as they are and a second
  // sending meets the same ones.
  for (const { path } of writes) phone.refuse(path as `/${string}`, '系统维护中')
  // `sent` also holds what was asked for while the screen loaded. Only what comes after this mark
  // belongs to the click.
  const before = phone.sent.length
  click(phone.visible('.bottom-bar .van-button--primary')[0])
  await phone.idle()
  // A form may ask for confirmation before it sends. Each question is answered with yes, and the
  // second wait covers the requests that follow.
  for (const { answer } of notices.questions) answer(true)
  await phone.idle()
  for (const { path } of writes) phone.mend(path as `/${string}`)
  return phone.sent.slice(before).flatMap(({ path, data }) => (writes.some((one) => one.path === path) ? { path, data } : []))
}

/** Opens every screen of a feature as its `openings.ts` says, on a server in good and in bad conditions. */
export async function testScreens(feature: string): Promise<void> {
  const faults: string[] = []
  // Keeps the first three lines of a stack. What has none, such as the text of a warning, is kept
  // as a string.
  const note = (error: unknown) => faults.push((error as Error | undefined)?.stack?.split('\n', 3).join('\n') ?? String(error))
  vi.spyOn(console, 'error').mockImplementation(note)
  vi.spyOn(console, 'warn').mockImplementation((text) => String(text).startsWith('[Vue warn]') && !leftOut.test(text) && note(text))
  process.on('unhandledRejection', note)
  afterAll(() => void process.off('unhandledRejection', note))

  // The records are there once a phone has its server.
  new Phone({})
  // The functions run once, while the tests are collected, since they look into the records. All
  // conditions get the same values, so under 'empty' these may name records that are not there.
  const openings = (await openingsOf(feature)).map((one) => ({ ...one, params: one.params?.(), fields: one.store?.() }))

  test('every screen has an opening', () => {
    const declared = Object.entries(declarations).flatMap(([file, list]) =>
      file.includes(`/features/${feature}/`) ? Object.keys(list) : [],
    )
    expect(new Set(openings.map(({ address }) => address))).toEqual(new Set(declared))
  })

  for (const condition of conditions)
    describe.each([...new Set(openings.map(({ as }) => as))])(`${condition}, as %j`, (account) => {
      let phone: Phone
      beforeAll(async () => {
        phone = new Phone({ empty: condition === 'empty', gaps: condition === 'with gaps' })
        await phone.start(account)
        await phone.idle()
        // Broken only after the login and the first loads, because `start` waits for a session
        // that is ready.
        if (condition === 'refused' || condition === 'offline') phone.breakAll(condition)
      })
      afterAll(() => phone.stop())

      for (const { address, params, fields } of openings.filter(({ as }) => as === account))
        test(`${address} opens`, async () => {
          clearNotices()
          closeAll()
          if (condition !== 'without parameters') Object.assign(store, fields)
          openLink(address, condition === 'without parameters' ? {} : params)
          await phone.idle()
          // Taken out before the first expectation, so that an opening that fails does not leave
          // its paths to the next one.
          const unanswered = phone.unanswered.splice(0)
          expect(faults.splice(0)).toEqual([])
          // `text` does not reach into a frame, so the frame itself is enough.
          expect(phone.text !== '' || phone.shows('iframe'), 'something is shown').toBe(true)
          expect(phone.text.match(nonsense)).toBeNull()
          // The rest holds only in good conditions: loads that are refused or offline are expected
          // to fail.
          if (condition !== 'as it is') return
          expect({ unanswered, failed: phone.failedLoads }).toEqual({ unanswered: [], failed: [] })
          phone.back()
          await phone.settle()
          expect(phone.text, 'nobody is asked about input that is not his').not.toContain('尚未保存')
        })
    })

  describe('after a restart of the app', () => {
    test.each(openings)('$address, as $as, shows what was filled in, and sends it', async ({ address, as, params, fields }) => {
      const phone = await startPhone({ as })
      Object.assign(store, fields)
      openLink(address, params)
      await phone.idle()
      const screen = topScreen.value
      await fillIn(phone)
      // Nothing to compare when filling in led to another screen or left no value in a form.
      if (topScreen.value !== screen || !isFilledIn()) return
      // Saved before the button is pressed, as sending may change the screen. Restoring this state
      // stands for the restart, while the app itself keeps running.
      const saved = saveStack()
      const shown = await shownBy(phone)
      const out = await whatGoesOut(phone)
      restoreStack(saved)
      await phone.idle()
      expect(await shownBy(phone)).toBe(shown)
      // The restored form must send the same paths with the same data, in the same order. Equal
      // looks alone would not show a value that was lost behind them.
      expect(await whatGoesOut(phone)).toEqual(out)
    })
  })
}
