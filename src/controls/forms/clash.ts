import { nextTick } from 'vue'
import { yesOrNo } from '@/runtime/questions'
import type { Merging } from './merge'
import type { Tracked } from './track'

/** How the fields on the screens read, by their labels. */
function readFields(): Map<Element, [label: string, text: string]> {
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
  return new Map([...document.querySelectorAll('.van-cell')].map((field) => [field, [labelOf(field), textOf(field)]]))
}

/** What the screen would say of the colleague's values: they stand in the form for a moment that nobody sees. */
async function newsOf<T extends object>({ form, answered }: Tracked<T>, clashes: (keyof T)[]): Promise<string[]> {
  const mine = { ...form() }
  await nextTick()
  const before = readFields()
  for (const field of clashes) form()[field] = answered[field]!
  await nextTick()
  const now = readFields()
  // What follows such a field by itself comes back, too.
  for (let round = 0; round < 2; round++) {
    Object.assign(form(), mine)
    await nextTick()
  }
  return [...now].flatMap(([field, [label, text]]) =>
    label && before.has(field) && before.get(field)![1] !== text ? `“${label}”：${text || '（已清空）'}` : [],
  )
}

/** Both the user and a colleague have changed these fields: asks what stays. Nothing, where the question was put aside. */
export async function askWhichStays<T extends object>(form: Tracked<T>, clashes: (keyof T)[]): Promise<Merging['wins'] | undefined> {
  const news = await newsOf(form, clashes)
  const text = news.length
    ? `您填写期间，同事修改了${news.length > 1 ? '：\n' : ''}${news.join('\n')}`
    : '您填写期间，同事也修改了您填写的内容'
  const takesNews = await yesOrNo({ text, ok: '换成新内容', cancel: '保存我填的' })
  return takesNews === undefined ? undefined : takesNews ? 'theirs' : 'mine'
}
