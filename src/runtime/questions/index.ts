import type { PickerColumn, PickerOption } from 'vant'
import { defineAsyncComponent } from 'vue'
import { ask } from './ask'
import ChooseSheet from './ChooseSheet.vue'
import ConfirmBox, { type Confirmation } from './ConfirmBox.vue'
import type { DatePart } from './DateSheet.vue'

const PickerSheet = defineAsyncComponent(() => import('./PickerSheet.vue'))
const DateSheet = defineAsyncComponent(() => import('./DateSheet.vue'))
const PictureView = defineAsyncComponent(() => import('./PictureView.vue'))
const RangeSheet = defineAsyncComponent(() => import('./RangeSheet.vue'))

/** Asks for a yes. Going back, or tapping beside the box, is a no. */
export async function confirm(question: string | Confirmation): Promise<boolean> {
  return (await ask<boolean>(ConfirmBox, typeof question === 'string' ? { text: question } : question)) ?? false
}

/** Tells something that has to be acknowledged: it can only be confirmed. */
export async function tell(notice: string | Omit<Confirmation, 'cancel'>): Promise<void> {
  await ask(ConfirmBox, { ...(typeof notice === 'string' ? { text: notice } : notice), cancel: '' }, { must: true })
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

/**
 * Shows pictures over everything, beginning with the one at `startPosition`. They can be swiped and made larger; a long
 * press offers the actions: `{ 保存图片: saveToAlbum }`.
 */
export async function showPictures(images: string[], startPosition = 0, actions?: PictureActions): Promise<void> {
  await ask(PictureView, { images, startPosition, actions })
}

/** What a long press on a picture offers. */
export type PictureActions = Record<string, (address: string, index: number) => unknown>

interface DateQuestion {
  title?: string
  /** A stored text ("2026-05-31 08:00"), or a date; now when missing. */
  value?: string | Date
  from?: Date
  to?: Date
}

const years = (count: number) => new Date(new Date().getFullYear() + count, count < 0 ? 0 : 11, 31)

function askDate(parts: DatePart[], { title, value, from = years(-10), to = years(10) }: DateQuestion) {
  const start = value
    ? new Date(typeof value === 'string' ? value.replace(/^(\d+:\d+)/, '2000-01-01 $1').replace(' ', 'T') : value)
    : new Date()
  return ask<string>(DateSheet, { parts, title, from, to, value: Number.isNaN(start.getTime()) ? new Date() : start })
}

/** "2026-05-31" */
export const pickDate = (question: DateQuestion = {}) => askDate(['year', 'month', 'day'], question)
/** "2026-05" */
export const pickMonth = (question: DateQuestion = {}) => askDate(['year', 'month'], question)
/** "08:30" */
export const pickTime = (question: DateQuestion = {}) => askDate(['hour', 'minute'], question)
/** "2026-05-31 08:30" */
export const pickMoment = (question: DateQuestion = {}) => askDate(['year', 'month', 'day', 'hour', 'minute'], question)

/** The first and the last day of a span: ["2026-05-01", "2026-05-31"] */
export const pickRange = ({ title = '选择日期', ...question }: Omit<DateQuestion, 'value'> & { value?: [string, string] } = {}) =>
  ask<[string, string]>(RangeSheet, { title, ...question })
