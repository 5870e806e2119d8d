import type { PickerColumn, PickerOption } from 'vant'
import { ask, lateView } from './ask'
import ChooseSheet from './ChooseSheet.vue'
import ConfirmBox, { type Confirmation } from './ConfirmBox.vue'
import type { Reach } from './dates'
import type { DatePart } from './DateSheet.vue'

const PickerSheet = lateView(() => import('./PickerSheet.vue'))
const DateSheet = lateView(() => import('./DateSheet.vue'))
const PictureView = lateView(() => import('./PictureView.vue'))
const CropView = lateView(() => import('./CropView.vue'))
const RangeSheet = lateView(() => import('./RangeSheet.vue'))

const worded = (question: string | Confirmation) => (typeof question === 'string' ? { text: question } : question)

/** Asks for a yes. Going back, or tapping beside the box, is a no. */
export async function confirm(question: string | Confirmation): Promise<boolean> {
  return (await ask<boolean>(ConfirmBox, worded(question))) ?? false
}

/** Where a no does something, too: going back, or tapping beside the box, answers nothing. */
export function yesOrNo(question: string | Confirmation): Promise<boolean | undefined> {
  return ask<boolean>(ConfirmBox, { ok: '是', cancel: '否', ...worded(question) })
}

/** Tells something that has to be acknowledged: it can only be confirmed. */
export async function tell(notice: string | Omit<Confirmation, 'cancel'>): Promise<void> {
  await ask(ConfirmBox, { ...worded(notice), cancel: '' }, { must: true })
}

export type Choice<T> = { text: string; value: T; note?: string; danger?: boolean }

/** One of a few choices, from a sheet at the bottom; undefined when the user takes none. */
export function choose<T>(choices: (Choice<T> | (T & string))[], title?: string): Promise<T | undefined> {
  const full = choices.map((choice) => (typeof choice === 'string' ? { text: choice, value: choice as T } : choice))
  return ask<T>(ChooseSheet, { choices: full, title })
}

/** The entries on which the wheels stand: one for each column, or for each level of a tree. */
export function pick(
  columns: PickerColumn | PickerColumn[],
  options: { title?: string; value?: (string | number)[] } = {},
): Promise<PickerOption[] | undefined> {
  return ask<PickerOption[]>(PickerSheet, { columns, ...options })
}

/** One of some words, from a wheel that stands on `value`. */
export async function pickWord(words: string[], { title, value }: { title?: string; value: string }): Promise<string | undefined> {
  const column = words.map((text) => ({ text, value: text }))
  const [chosen] = (await pick(column, { title, value: [value] })) ?? []
  return chosen && String(chosen.value)
}

/**
 * Shows pictures over everything, beginning with the one at `startPosition`. They can be swiped and made larger; a long
 * press offers the actions: `{ 保存图片: saveToAlbum }`.
 */
export async function showPictures(images: string[], startPosition = 0, actions?: PictureActions): Promise<void> {
  await ask(PictureView, { images, startPosition, actions })
}

/** What a long press on a picture offers. */
export type PictureActions = Record<string, (address: string, index: number) => unknown>

/** The square that the user cuts from a photo, as a JPEG of `size` by `size` pixels. */
export const cropSquare = (photo: File, size = 400) => ask<File>(CropView, { photo, size })

interface DateQuestion {
  title?: string
  /** A stored text ("2026-05-31 08:00", "2026/05/31"), or a date; now when missing. */
  value?: string | Date
  /** A day or a year (1950); ten years either way when missing. */
  from?: Reach
  to?: Reach
  /** A line under the wheels. */
  tip?: string
  /** Offers "清空", which answers "". */
  clearable?: boolean
}

const askDate = (parts: DatePart[], question: DateQuestion) => ask<string>(DateSheet, { parts, ...question })

/** "2026-05-31"; with `forever` also "永久". */
export const pickDate = (question: DateQuestion & { forever?: boolean } = {}) => askDate(['year', 'month', 'day'], question)
/** "1998", from 1950 on. */
export const pickYear = ({ from = 1950, ...question }: DateQuestion = {}) => askDate(['year'], { from, ...question })
/** "2026-05" */
export const pickMonth = (question: DateQuestion = {}) => askDate(['year', 'month'], question)
/** "2026-05-31 08:30", or with `seconds` "2026-05-31 08:30:15" */
export const pickMoment = ({ seconds, ...question }: DateQuestion & { seconds?: boolean } = {}) =>
  askDate(['year', 'month', 'day', 'hour', 'minute', ...(seconds ? (['second'] as const) : [])], question)

interface RangeQuestion {
  title?: string
  value?: [string, string]
  from?: Date
  to?: Date
  /** Offers "清空", which answers ["", ""]. */
  clearable?: boolean
}

/** The first and the last day of a span: ["2026-05-01", "2026-05-31"] */
export const pickRange = ({ title = '选择日期', ...question }: RangeQuestion = {}) =>
  ask<[string, string]>(RangeSheet, { title, ...question })
