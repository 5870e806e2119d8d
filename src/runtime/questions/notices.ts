import { shallowReactive, type Component } from 'vue'

/** Lies over one screen, or over everything while there is none. */
export interface Mask {
  text: string
  screen?: number
  /** How many questions it lies over. Later ones lie over it. */
  over: number
  end: () => void
}

export interface Question {
  key: number
  view: Component
  props: object
  /** Had the focus as it was asked. Its screen may lose it before the view has loaded. */
  focused: Element | null
  answer: (value?: unknown) => void
}

/** What lies over all screens: one short text, the masks of running requests, and questions. */
export const notices = shallowReactive({
  text: '',
  /** The text says what came of a write: no load that fails covers it. */
  isFirm: false,
  masks: [] as Mask[],
  questions: [] as Question[],
})

let timer: ReturnType<typeof setTimeout> | undefined

/** A short text that goes by itself. */
export function toast(text: string, lasting = 2000, isFirm = false): void {
  clearTimeout(timer)
  Object.assign(notices, { text, isFirm })
  timer = setTimeout(() => Object.assign(notices, { text: '', isFirm: false }), lasting)
}

/** Ends everything that is asked, shown or waited for. */
export function clearNotices(): void {
  for (const question of notices.questions) question.answer()
  for (const { end } of notices.masks) end()
}
