import { yesOrNo } from '@/runtime/questions'
import { grouped, isGiven, joined, type Value } from '@/runtime/text/values'
import type { Merging } from './merge'
import { isRecord, isSame, type FieldRecord } from './same'
import type { Tracked } from './track'

const quoted = (text: string) => `“${text}”`

/** What people call a row: a furniture's name, a certificate's number. */
function titleOf(row: FieldRecord): string {
  const title = Object.entries(row).find(([field, value]) => /(name|title|number|type)$/i.test(field) && value && typeof value === 'string')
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
  const label = title?.textContent.trim().replace(/[:：*]$/, '')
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

/** One that went out as it is has got its number since. */
const isLike = (one: FieldRecord, row: FieldRecord) =>
  Object.keys(one).every((name) => isSame(one[name], '') || isSame(one[name], row[name]))

/** What a colleague has removed, added and changed of what the user has changed, too. */
function newsOf<T extends object>(form: Tracked<T>, clashes: (keyof T)[]): string[] {
  const [removed, added, changed] = [[] as FieldRecord[], [] as FieldRecord[], [] as string[]]
  for (const field of clashes) {
    const [mine, theirs] = [form.settled(field, 'mine'), form.settled(field, 'theirs')] as [FieldRecord[], FieldRecord[]]
    if (![mine, theirs].every((list) => Array.isArray(list) && list.every(isRecord))) {
      changed.push(changeOf(String(field), mine, theirs))
      continue
    }
    const isOne = (one: FieldRecord, row: FieldRecord) => {
      const name = form.rowName(field, one)
      return isGiven(name) ? name === form.rowName(field, row) : isLike(one, row)
    }
    /** Where no row has a name, one that both have changed is still known by its title. */
    const isChanged = (one: FieldRecord, row: FieldRecord) =>
      ![one, row].some((each) => isGiven(form.rowName(field, each))) &&
      titleOf(one) === titleOf(row) &&
      !theirs.some((other) => isOne(one, other))
    // What only the user has added or changed is no news, where the list is one value.
    const given = [form.givenOf(field)].flat().filter(isRecord)
    const isIn = (list: FieldRecord[], one: FieldRecord) =>
      list.some((row) => isOne(one, row) || (!isGiven(form.rowName(field, one)) && titleOf(one) === titleOf(row)))
    removed.push(...mine.filter((one) => isIn(given, one) && !isIn(theirs, one)))
    for (const row of theirs) {
      const [own, before] = [mine, given].map((list) => list.find((one) => isOne(one, row)) ?? list.find((one) => isChanged(one, row)))
      const isNews = (name: string) => !isSame(row[name], own![name]) && !(before && isSame(row[name], before[name]))
      const fields = own ? Object.keys(row).filter(isNews) : []
      if (!own) added.push(row)
      changed.push(...fields.map((name) => changeOf(name, own![name], row[name], titleOf(row))))
    }
  }
  const named = (verb: string, rows: FieldRecord[]) => rows.length > 0 && verb + rows.map(titleOf).join('、')
  const known = changed.filter(Boolean)
  // What the page doesn't call by a name would be overwritten, too.
  const others = changed.length - known.length
  const lines = known.length && others ? [...known, `另有${others}项`] : known
  const changes = lines.length > 0 && `修改了${lines.length > 1 ? '：\n' : ''}${lines.join('\n')}`
  return [named('删除了', removed), named('新增了', added), changes].filter((part) => part !== false)
}

/** Both the user and a colleague have changed these fields: asks what stays. Nothing, where the question was put aside. */
export async function askWhichStays<T extends object>(form: Tracked<T>, clashes: (keyof T)[]): Promise<Merging['wins'] | undefined> {
  const text = `您填写期间，同事${newsOf(form, clashes).join('，') || '也修改了您填写的内容'}`
  const takesNews = await yesOrNo({ text, ok: '换成新内容', cancel: '保存我填的' })
  return takesNews === undefined ? undefined : takesNews ? 'theirs' : 'mine'
}
