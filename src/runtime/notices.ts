import { markRaw, shallowReactive, type Component } from 'vue'
import { coverWith } from './back'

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
let lastKey = 0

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

/**
 * Shows a component over everything until it emits `answer`. The back key answers with nothing, unless the question is
 * one that has to be answered.
 */
export function ask<T>(view: Component, props: object = {}, { must = false } = {}): Promise<T | undefined> {
  return new Promise((resolve) => {
    const key = ++lastKey
    const uncover = coverWith(() => !must && answer())
    const answer = (value?: unknown) => {
      uncover()
      notices.questions = notices.questions.filter((question) => question.key !== key)
      resolve(value as T | undefined)
    }
    notices.questions = [...notices.questions, { key, view: markRaw(view), props, answer }]
  })
}

/** Ends everything that is asked, shown or waited for. */
export function clearNotices(): void {
  for (const question of notices.questions) question.answer()
  notices.masks = []
}
