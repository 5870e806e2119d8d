/*
 * Checks what a tracked form holds after a load that comes upon the user's own edits, and whether
 * the field is named as a clash. formWith mounts a small Vue app around track, and the tests then
 * act out editing, sending and loading. The lost-answer cases are checked on two forms, the one
 * edited and one restored from its draft.
 */
import { expect, onTestFinished, test } from 'vitest'
import { createApp, reactive } from 'vue'
import type { Value } from '@/runtime/text/values'
import { copyOf } from './same'
import { track, type Stored } from './track'

interface Row {
  id?: Value
  count: string
}

/** A form with one field that matters, as the server has it when its edits begin. */
function formWith(given: unknown) {
  const form = reactive({ field: given, another: '' })
  let tracked!: ReturnType<typeof track<typeof form>>
  // track registers onMounted, so it has to be called within setup; mounting then takes the copy
  // that edits are told from.
  const app = createApp({ setup: () => ((tracked = track(form, {})), () => null) })
  app.mount(document.createElement('div'))
  onTestFinished(() => app.unmount())
  return { ...tracked, form }
}
const row = (id: Value, count: string): Row => ({ id, count })

/**
 * A field goes out without an answer, is perhaps changed, and is loaded again before the next save: what it holds then, and whether the
 * user is asked.
 */
test.each<[string, given: unknown, sent: unknown, mine: unknown, theirs: unknown, left: unknown, asks?: boolean]>([
  ['what has arrived and was corrected since is no news', 'a', 'b', 'c', 'b', 'c'],
  ['what has arrived and was put back is put back there, too', 'a', 'b', 'a', 'b', 'a'],
  ['what has not arrived goes out', 'a', 'b', 'b', 'a', 'b'],
  ['a colleague’s is asked about', 'a', 'b', 'c', 'd', 'c', true],
  [
    'one field of a row was corrected, another is a colleague’s',
    [{ ...row(7, '0'), brand: '' }],
    [{ ...row(7, '1'), brand: '' }],
    [row(7, '2')],
    [{ ...row(7, '1'), brand: '美的' }],
    [{ ...row(7, '2'), brand: '美的' }],
  ],
  ['rows that have arrived know their ids', [], [row('', '1')], [row('', '2')], [row(7, '1')], [row(7, '2')]],
  ['a row that has arrived by another id knows that', [row(3, '3')], [row(3, '4')], [row(3, '5')], [row(7, '4')], [row(7, '5')]],
  [
    'rows that have arrived beside a colleague’s know their ids',
    [row(3, '3')],
    [row(3, '3'), row('', '1')],
    [row(3, '3'), row('', '2')],
    [row(3, '3'), row(7, '1'), row(8, '5')],
    [row(3, '3'), row(7, '2'), row(8, '5')],
  ],
  [
    'rows that can’t be told from a colleague’s are asked about',
    [],
    [row('', '1')],
    [row('', '1')],
    [row(7, '4'), row(8, '5')],
    [row('', '1')],
    true,
  ],
])('after a lost answer %s', (_, given, sent, mine, theirs, left, asks = false) => {
  const { form, ...tracked } = formWith(given)
  form.field = copyOf(sent)
  // Taken before the correction below, so that the two can differ: with row('', '1') sent and '2'
  // typed since, a loaded row(7, '1') matches what went out, gives its id 7 to the form's row and
  // leaves the '2'.
  tracked.sent()
  // Written into the rows rather than put in their place, since withNames reaches the form's row
  // through the copy that went out.
  if (Array.isArray(mine)) mine.forEach((one: Row, index) => Object.assign((form.field as Row[])[index]!, one))
  else form.field = mine

  // A draft brings it back to a form that was opened anew.
  const draft = JSON.stringify(tracked.toStore())
  const anew = formWith(given)
  anew.restore(JSON.parse(draft) as Stored<typeof form>)

  for (const one of [{ ...tracked, form }, anew]) {
    expect(one.fill({ field: copyOf(theirs) }).clashes).toEqual(asks ? ['field'] : [])
    expect(one.form.field).toEqual(left)
  }
})

test('a load that is answered while a save runs, with what was there before, leaves what was saved', () => {
  const { form, ...tracked } = formWith('')
  form.field = '1000'
  tracked.sent()
  tracked.fill({ field: '' })
  // The load has left '' as what edits are told from. Saving takes a new copy, so '1000' is
  // compared with itself and no longer counts as touched.
  tracked.saved()
  expect([form.field, tracked.isTouched()]).toEqual(['1000', false])
})

test('rows that the server has under new ids take these over, however often the form was loaded', () => {
  const { form, fill } = formWith([])
  // On the second load inPlace keeps the row objects of the first and writes the new values into
  // them.
  for (const _ of [1, 2]) fill({ field: [row(3, '3'), row(4, '4')] })
  ;(form.field as Row[])[1]!.count = '9'
  // No save went out, so withNames leaves 3 and 4 alone, and it is up to merge to bring the '9' to
  // the row that is now 8.
  expect(fill({ field: [row(7, '3'), row(8, '4')] }).clashes).toEqual([])
  expect(form.field).toEqual([row(7, '3'), row(8, '9')])
})

test('what was typed into a row that has no name stays where the server has nothing', () => {
  // Made anew by each call, or typing into the form's row would change what the server answers,
  // too.
  const stored = () => ({ field: [{ url: null, brand: null as string | null }] })
  const { form, fill } = formWith(stored().field)
  Object.assign((form.field as object[])[0]!, { brand: '美的' })
  expect(fill(stored()).clashes).toEqual([])
  expect(form.field).toEqual([{ url: null, brand: '美的' }])
})
