import { yesOrNo } from '@/runtime/questions'
import { grouped, isGiven, joined, type Value } from '@/runtime/text/values'
import type { Merging } from './merge'
import { isRecord, isSame, type FieldRecord } from './same'
import type { Tracked } from './track'

const quoted = (text: string) => `“${text}”`

/** What people call a row: a furniture's name, a certificate's number, the person of a share. */
function titleOf(row: FieldRecord): string {
  const parts = [row, ...Object.values(row).filter(isRecord)].flatMap((part) => Object.entries(part))
  const title = parts.find(([field, value]) => /(name|title|number|type)$/i.test(field) && value && typeof value === 'string')
  return title ? quoted(String(title[1])) : '其中一项'
}

/** How a field shows what it holds. */
function shownIn(field: HTMLElement): string {
  const input = field.querySelector<HTMLInputElement>('input:not([type=checkbox]), textarea')
  const chosen = [...field.querySelectorAll('[aria-checked=true], [aria-pressed=true]')].map((one) => one.textContent.trim())
  return input ? input.value.replaceAll(',', '') : chosen.join('、')
}

/**
 * The page's field of that name, which it bears as `data-field`, in a row with its number: how it is called, be it by the title of its
 * card, and how it shows what it holds.
 */
function fieldOf(name: string, mine: unknown) {
  const all = [...document.querySelectorAll<HTMLElement>('.host:not(.under) [data-field]')]
  const fields = all.filter(({ dataset }) => dataset.field!.replace(/\d+$/, '') === name)
  const field = fields.find((one) => shownIn(one) && isSame(shownIn(one), mine)) ?? fields[0]
  const title = field?.querySelector('.van-field__label, .van-cell__title, h2') ?? field?.closest('.form-card')?.querySelector('h2')
  const text = title?.textContent ?? field?.querySelector('input')?.getAttribute('aria-label')
  const label = text?.trim().replace(/[:：*]$/, '')
  return label ? { label: quoted(label), shown: shownIn(field!), isAmount: field!.matches('.amount-field') } : undefined
}

/** What somebody has made of a field: its new value is told where the page shows such values as they are. */
function changeOf(name: string, mine: unknown, theirs: unknown, row = ''): string {
  const field = fieldOf(name, mine)
  if (!field) return row
  const isPlain = typeof theirs !== 'object' && isSame(field.shown, mine)
  const text = isSame(theirs, '') ? '（已清空）' : isPlain ? (field.isAmount ? grouped(theirs as Value) : String(theirs)) : ''
  return joined([joined([row, field.label], '的'), text], '：')
}

/** What a colleague has removed, added and changed of what the user has changed, too. */
function newsOf<T extends object>(form: Tracked<T>, clashes: (keyof T)[]): string[] {
  const [removed, added, changed]: [string[], string[], string[]] = [[], [], []]
  for (const field of clashes) {
    const [mine, theirs] = [form.settled(field, 'mine'), form.settled(field, 'theirs')] as [FieldRecord[], FieldRecord[]]
    if (![mine, theirs].every((list) => Array.isArray(list) && list.every(isRecord))) {
      changed.push(changeOf(String(field), mine, theirs))
      continue
    }
    const nameOf = (row: FieldRecord) => form.rowName(field, row)
    const named = (rows: FieldRecord[], row: FieldRecord) => rows.find((one) => isGiven(nameOf(one)) && nameOf(one) === nameOf(row))
    // One without a name, such as a new one, is known by its title. That it has got a name since is no change.
    const find = (rows: FieldRecord[], row: FieldRecord) =>
      named(rows, row) ?? rows.find((one) => !(isGiven(nameOf(one)) && isGiven(nameOf(row))) && titleOf(one) === titleOf(row))
    const except = (rows: FieldRecord[], others: FieldRecord[]) => rows.filter((row) => !others.some((one) => isSame(one, row)))
    const given = [form.givenOf(field)].flat().filter(isRecord)
    // What the colleague has left as it was is no news, where the list is one value.
    const [ours, gone, news] = [except(mine, theirs), except(given, theirs), except(theirs, [...mine, ...given])]
    removed.push(...gone.filter((row) => find(ours, row) && !find(news, row) && !named(theirs, row)).map(titleOf))
    for (const row of news) {
      const [own, before] = [find(ours, row), find(gone, row)]
      if (!own) added.push(titleOf(row))
      const isNews = (name: string) => !isSame(row[name], own![name]) && !(before && isSame(row[name], before[name]))
      const fields = own ? Object.keys(row).filter((name) => row[name] !== nameOf(row) && isNews(name)) : []
      changed.push(...fields.map((name) => changeOf(name, own![name], row[name], titleOf(row))))
    }
  }
  const known = changed.filter(Boolean)
  // What the page doesn't call by a name would be overwritten, too.
  const others = changed.length - known.length
  if (others && [removed, added, known].some(({ length }) => length)) known.push(`另外${others}项`)
  const told = (verb: string, texts: string[], between = '、') => (texts.length ? [verb + texts.join(between)] : [])
  return [...told('删除了', removed), ...told('新增了', added), ...told(`修改了${known.length > 1 ? '：\n' : ''}`, known, '\n')]
}

/** Both the user and a colleague have changed these fields: asks what stays. Nothing, where the question was put aside. */
export async function askWhichStays<T extends object>(form: Tracked<T>, clashes: (keyof T)[]): Promise<Merging['wins'] | undefined> {
  const text = `您填写期间，同事${newsOf(form, clashes).join('，') || '也修改了您填写的内容'}`
  const takesNews = await yesOrNo({ text, ok: '换成新内容', cancel: '保存我填的' })
  return takesNews === undefined ? undefined : takesNews ? 'theirs' : 'mine'
}
