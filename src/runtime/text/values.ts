import { agencyNow } from './agency-time'

/** How values of a reply are written. What is missing gives "", never a bare unit: `areaText(square) || '—'`. */

/** A value as the server answers it: numbers come as texts too, and what nobody filled in as null or "". */
export type Value = string | number | null | undefined

/** A record of a reply, of which anything may be missing. */
export type Gaps<T> = { [Field in keyof T]?: T[Field] | null }

export const isGiven = (value: Value): value is string | number => value !== null && value !== undefined && value !== ''

/** Given, and more than blanks. */
export const isFilled = (value: Value): boolean => isGiven(value) && String(value).trim() !== ''

/** The fields of a record as texts; "" for those that it lacks. */
export const textsOf = <Name extends string>(record: Partial<Record<NoInfer<Name>, Value>>, names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, String(record[name] ?? '')])) as Record<Name, string>

/** "1,170,000.50": an amount in groups of three, with its fen as they came. Whatever is no number stays as it is. */
export const grouped = (amount: Value): string =>
  String(amount ?? '').replace(/^[-+]?\d{4,}(?=(\.\d*)?$)/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','))

/** "2,680", "1,086.50": the same, where it is yuan. Its fen have both digits, or there are none. */
export const moneyText = (amount: Value): string => grouped(String(amount ?? '').replace(/^[-+]?[\d,]+\.\d$/, '$&0'))

/** "￥2,680" */
export const yuanText = (amount: Value): string => (isGiven(amount) ? `￥${moneyText(amount)}` : '')

/** "268万"; "2,680元"; "1,250㎡" */
export function withUnit(value: Value, unit: string | null | undefined): string {
  if (!isGiven(value)) return ''
  const kind = unit?.trimStart()[0]
  return `${kind === '元' ? moneyText(value) : kind === '㎡' ? grouped(value) : value}${unit ?? ''}`
}

/** "128㎡" */
export const areaText = (square: Value, unit = '㎡'): string => withUnit(square, unit)

const isNumber = (value: Value) => isGiven(value) && Number.isFinite(Number(value))

/** Making one takes far longer than using it, which a list does for every row. */
let inGroups: Intl.NumberFormat | undefined

/** "21,300元/㎡": in groups of three, with two decimals at most. */
export function amountText(amount: Value, unit = ''): string {
  if (!isNumber(amount)) return ''
  inGroups ??= new Intl.NumberFormat('en-US', { maximumFractionDigits: 2 })
  return withUnit(inGroups.format(Number(amount)), unit)
}

/** "1,086.50元": always with so many decimals. */
export const fixedText = (value: Value, digits: number, unit = ''): string =>
  isNumber(value) ? grouped(Number(value).toFixed(digits)) + unit : ''

/** "3室2厅1卫" of rooms, halls, baths and balconies, without what the house doesn't have. */
export const layoutText = (...counts: Value[]): string =>
  counts.map((count, index) => (Number(count) ? `${count}${'室厅卫阳'[index]}` : '')).join('')

/** "12/16"; the floor alone where the building's height is unknown. */
export const floorText = (floor: Value, total: Value): string => (isGiven(floor) ? joined([floor, total], '/') : '')

const written = /^(\d{4})[-/](\d\d?)[-/](\d\d?)(?:[ T](\d\d?):(\d\d)(?::(\d\d))?)?/
const marks = ['YYYY', 'MM', 'DD', 'HH', 'mm', 'ss']

function partsOf(moment: Value | Date): (string | number | undefined)[] | undefined {
  if (typeof moment === 'string' && !/Z$|[+-]\d\d:?\d\d$/.test(moment)) return written.exec(moment)?.slice(1)
  const date = new Date(moment ?? NaN)
  if (Number.isNaN(date.getTime())) return undefined
  return [date.getFullYear(), date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds()]
}

/** A day or moment of the server, a date or milliseconds, by a pattern of YYYY, MM, DD, HH, mm and ss. */
export function dateText(moment: Value | Date, pattern = 'YYYY-MM-DD'): string {
  const parts = partsOf(moment)
  return parts ? pattern.replace(/YYYY|MM|DD|HH|mm|ss/g, (mark) => String(parts[marks.indexOf(mark)] ?? 0).padStart(2, '0')) : ''
}

/** "2026-05-01 09:30" */
export const momentText = (moment: Value | Date): string => dateText(moment, 'YYYY-MM-DD HH:mm')

/** As lists write a moment, or a day: "05-01 09:30", and with its year when that is over. */
export function whenText(moment: Value | Date, now = agencyNow()): string {
  const text = typeof moment === 'string' && moment.length <= 10 ? dateText(moment) : momentText(moment)
  return text.startsWith(`${now.getFullYear()}-`) ? text.slice(5) : text
}

/** "2026/05/01" and "09:00-11:00", as some fields keep and send them, as people read them: "2026-05-01", "09:00 至 11:00" */
export const withPlainTimes = (text: string): string =>
  text.replace(/\b(\d{4})\/(\d\d)\/(\d\d)\b/g, '$1-$2-$3').replace(/\b(\d\d:\d\d)-(\d\d:\d\d)\b/g, '$1 至 $2')

/** A text with moments in it, which nobody needs to the second: "2026-05-01 09:30:15" ends with its minute. */
export const withoutSeconds = (text: string): string => text.replace(/(\d{4}-\d\d-\d\d \d\d:\d\d):\d\d\b/g, '$1')

/** The same with the moments of this year as `whenText` writes them: "05-01 09:30" */
export const withShortMoments = (text: string, now = agencyNow()): string =>
  withoutSeconds(text).replace(new RegExp(`${now.getFullYear()}-(\\d\\d-\\d\\d \\d\\d:\\d\\d)`, 'g'), '$1')

/** "128㎡ | 3室2厅": those of the facts that there are. */
export const joined = (facts: (Value | false)[], between = ' | '): string =>
  facts.filter((fact) => fact !== false && isGiven(fact)).join(between)

/** For what never has any, such as a number or an e-mail address: keyboards put one behind each word that they offer. */
export const withoutBlanks = (text: string): string => text.replace(/\s/g, '')
