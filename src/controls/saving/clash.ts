import { nextTick } from 'vue'
import { yesOrNo } from '@/runtime/questions'
import { isGiven } from '@/runtime/text/values'
import type { Merging } from './merge'
import { nameOf, type FieldRecord } from './same'
import type { Tracked } from './track'

interface Read {
  field: Element
  label: string
  text: string
}

/** How the fields on the screens read. */
function readFields(): Read[] {
  const textsOf = (field: Element, css: string) => [...field.querySelectorAll(css)].map((one) => one.textContent.trim())
  function textOf(field: Element): string {
    const typed = [...field.querySelectorAll<HTMLInputElement>('input:not([type=checkbox]), textarea')]
    const choices = [...field.querySelectorAll('[aria-checked], [aria-pressed]')]
    const chosen = choices.filter((one) => one.matches('[aria-checked=true], [aria-pressed=true]')).map((one) => one.textContent.trim())
    const texts = typed.length
      ? typed.map(({ value }) => value)
      : choices.length
        ? chosen
        : textsOf(field, '.van-field__value, .van-cell__value')
    return texts.filter(Boolean).join('、')
  }
  const labelOf = (field: Element) => textsOf(field, '.van-field__label, .van-cell__title')[0]?.replace(/[:：*]$/, '') ?? ''
  return [...document.querySelectorAll('.van-cell')].map((field) => ({ field, label: labelOf(field), text: textOf(field) }))
}

/** Without the rows that a colleague has removed: those of both lists stand in the same places then. */
const stillIn = (theirs: unknown, mine: unknown) =>
  (mine as FieldRecord[]).filter((row) =>
    (theirs as FieldRecord[]).some((other) => other === row || (isGiven(nameOf(row)) && nameOf(other) === nameOf(row))),
  )

/** What the screen would say of the colleague's values: they stand in the form for a moment that nobody sees. */
async function newsOf<T extends object>({ form, settled, isShortened }: Tracked<T>, clashes: (keyof T)[]): Promise<string[]> {
  const mine = { ...form() }
  const theirs = Object.fromEntries(clashes.map((field) => [field, settled(field, 'theirs')])) as Partial<T>
  const own = clashes.map((field) => {
    const value = settled(field, 'mine')
    return [field, isShortened(field) ? stillIn(theirs[field], value) : value]
  })
  const readings: Read[][] = []
  for (const values of [Object.fromEntries(own), theirs]) {
    Object.assign(form(), values)
    await nextTick()
    readings.push(readFields())
  }
  // What follows such a field by itself comes back, too.
  for (let round = 0; round < 2; round++) {
    Object.assign(form(), mine)
    await nextTick()
  }
  const [before, now] = readings as [Read[], Read[]]
  return now.flatMap(({ field, label, text }) => {
    const isLike = (one: Read) => one.label === label
    // The fields of a list's rows are others now: the second of a name stands for the second.
    const place = now.filter(isLike).findIndex((one) => one.field === field)
    const old = before.find((one) => one.field === field) ?? before.filter(isLike)[place]
    return label && (old?.text ?? '') !== text ? `“${label}”：${text || '（已清空）'}` : []
  })
}

/** Both the user and a colleague have changed these fields: asks what stays. Nothing, where the question was put aside. */
export async function askWhichStays<T extends object>(form: Tracked<T>, clashes: (keyof T)[]): Promise<Merging['wins'] | undefined> {
  const news = await newsOf(form, clashes)
  const removed = clashes.some(form.isShortened) && '删除了其中一项'
  const changed = news.length > 0 && `修改了${news.length > 1 ? '：\n' : ''}${news.join('\n')}`
  const text = `您填写期间，同事${[removed, changed].filter(Boolean).join('，') || '也修改了您填写的内容'}`
  const takesNews = await yesOrNo({ text, ok: '换成新内容', cancel: '保存我填的' })
  return takesNews === undefined ? undefined : takesNews ? 'theirs' : 'mine'
}
