import { markRaw, type Component } from 'vue'
import { coverWith } from '@/runtime/navigation/back'
import { notices } from './notices'

let lastKey = 0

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
