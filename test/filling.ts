import { vi } from 'vitest'
import * as choosing from '@/runtime/media/choose'
import { covered, pressBack } from '@/runtime/navigation/back'
import { topScreen } from '@/runtime/navigation/stack'
import * as asking from '@/runtime/questions/ask'
import { clearNotices, toast } from '@/runtime/questions/notices'
import type { Phone } from './phone'

/** What somebody answers to a question: the first choice, the last entry of each wheel, some day. */
function answerTo(props: Record<string, unknown>): unknown {
  // The kind of question shows in which of these it brings. With choices the last one is taken; a
  // question with only a text is agreed to.
  const { choices, columns, parts, text } = props as {
    choices?: { value: unknown }[]
    columns?: unknown
    parts?: string[]
    text?: string
  }
  if (choices) return choices.at(-1)?.value
  if (columns) return lastOf(columns)
  if (parts) return dateOf(parts)
  return text === undefined ? undefined : true
}

interface Entry {
  text?: string
  value?: unknown
  children?: Entry[]
}
function lastOf(columns: unknown): Entry[] {
  // Columns come in two shapes: a list of separate wheels, each giving its last entry, or a tree,
  // in which the way leads down through the last child of each level.
  const [first, ...others] = columns as (Entry | Entry[])[]
  if (Array.isArray(first)) return [first, ...(others as Entry[][])].map((column) => column.at(-1)!)
  const chosen: Entry[] = []
  for (let entry = (columns as Entry[]).at(-1); entry; entry = entry.children?.at(-1)) chosen.push(entry)
  return chosen
}
/**
 * The finest part decides where the text is cut: up to `day` it is 2026-05-19, up to `minute`
 * 2026-05-19 09:30.
 */
const dateOf = (parts: string[]) =>
  '2026-05-19 09:30:15'.slice(0, { year: 4, month: 7, day: 10, hour: 13, minute: 16, second: 19 }[parts.at(-1)!])

/** What a phone never stores begins anew. */
const secrets = ['开门密码', '客户身份证']
const isSecret = (field: Element) => secrets.includes(field.closest('.van-field')?.querySelector('label')?.textContent ?? '')

export const click = (element?: Element) => (element as HTMLElement | undefined)?.click()

/** What most fields take. */
function textFor({ placeholder, value }: HTMLInputElement, label = ''): string {
  // Papers are asked for first, since a label such as 证件号码 would also pass for a phone number.
  if (/身份证|证件/.test(label + placeholder)) return '510104199508120021'
  if (/电话|手机|号码|全号/.test(label + placeholder)) return '13912345678'
  // A number other than zero stays. An empty field becomes 50, and words get 50 added, so that a
  // text changes visibly.
  return Number(value) ? value : `${value}50`
}

function type(field: HTMLInputElement) {
  field.value = textFor(field, field.closest('.van-field')?.querySelector('label')?.textContent)
  // Setting `value` from code fires no events, so they are sent by hand for the app to notice.
  for (const event of ['input', 'change', 'blur']) field.dispatchEvent(new Event(event, { bubbles: true }))
}

/** Takes something from a sheet that a field has opened, and closes it. */
async function takeFromSheet(phone: Phone): Promise<void> {
  await phone.idle(1000)
  // Folded groups are opened first, as their entries could otherwise not be picked.
  for (const fold of phone.visible('.sheet .collapse > [aria-expanded=false]')) click(fold)
  await phone.settle()
  click(phone.visible('.sheet :is(.found, [role=checkbox][aria-checked=false])').at(-1))
  await phone.settle()
  click(phone.visible('.sheet :is(.van-picker__confirm, .confirm, .van-button--primary)')[0])
  await phone.idle(1000)
  // Some sheets stay open after a choice. Going back ends when nothing covers the screen or there
  // is nothing left to close.
  while (covered.value && pressBack()) await phone.settle()
}

const photo = () => new File(['photo'], 'photo.png', { type: 'image/png' })

/** Fills in all that a screen asks for, as far as one can without knowing it. */
export async function fillIn(phone: Phone): Promise<void> {
  const asked = vi.spyOn(asking, 'ask').mockImplementation(async (_, props = {}) => answerTo(props as Record<string, unknown>) as never)
  const chosen = vi.spyOn(choosing, 'choosePhotos').mockImplementation(async () => [photo()])
  const screen = topScreen.value
  const done = new Set<Element>()
  // Looks anew after each step, because an answer can bring up further fields. `done` keeps a
  // field from being taken twice.
  const next = () =>
    phone
      .visible('[role=radiogroup], [role=checkbox], .upload-tile.add, input:not([type=file], [type=password], :disabled), textarea')
      .find((field) => !done.has(field) && !isSecret(field))
  // Ends as well when a tap has led to another screen, whose fields aren't meant.
  for (let field = next(); field && topScreen.value === screen; field = next()) {
    done.add(field)
    // Takes the last option not yet chosen, so the answer differs from what was set before. With
    // none left, `click` does nothing.
    if (field.matches('[role=radiogroup]')) click([...field.querySelectorAll('[role=radio][aria-checked=false]')].at(-1))
    else if (field.matches('[role=checkbox], .upload-tile, [readonly]')) click(field)
    else type(field as HTMLInputElement)
    await phone.settle()
    if (covered.value) await takeFromSheet(phone)
  }
  await phone.idle()
  asked.mockRestore()
  chosen.mockRestore()
}

/** What can be read and seen on a screen, aside from what its fields lack. */
export async function shownBy(phone: Phone): Promise<string> {
  await phone.idle()
  clearNotices()
  toast('')
  await phone.until(() => !phone.shows('.toast'), 'what was said last is gone')
  const complaints = phone
    .visible('.van-field__error-message, [data-complaint]')
    .map((one) => one.getAttribute('data-complaint') ?? one.textContent)
  // Ticks and pictures have no words of their own in the text, so they are added in brackets.
  const chosen = phone.visible('[aria-checked=true], [aria-pressed=true]').map((one) => `[${one.textContent.trim()}]`)
  const pictures = phone.visible('.upload-tile:not(.add)').map(() => '[picture]')
  return [...phone.text.split('\n').filter((line) => !complaints.includes(line)), ...chosen, ...pictures].join('\n')
}
