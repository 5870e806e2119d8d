import { shallowReactive, type Component } from 'vue'

interface Question {
  key: number
  view: Component
  props: object
  answer: (value?: unknown) => void
}

/** What lies over all screens: one short text, the masks of running requests, and questions. */
export const notices = shallowReactive({
  text: '',
  masks: [] as { text: string }[],
  questions: [] as Question[],
})

let timer: ReturnType<typeof setTimeout> | undefined

/** A short text that goes by itself. */
export function toast(text: string, lasting = 2000): void {
  clearTimeout(timer)
  notices.text = text
  timer = setTimeout(() => (notices.text = ''), lasting)
}

/** Covers the app while something runs. The answer takes this mask away, and no other. */
export function mask(text = '加载中'): () => void {
  const mine = { text }
  notices.masks = [...notices.masks, mine]
  return () => {
    notices.masks = notices.masks.filter((one) => one !== mine)
  }
}

/** Ends everything that is asked, shown or waited for. */
export function clearNotices(): void {
  for (const question of notices.questions) question.answer()
  notices.masks = []
}
