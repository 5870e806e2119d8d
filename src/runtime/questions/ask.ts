import { defineAsyncComponent, defineComponent, markRaw, onMounted, type Component } from 'vue'
import { coverWith } from '@/runtime/navigation/back'
import { notices, toast } from './notices'

const Missing = defineComponent({
  inheritAttrs: false,
  emits: ['answer'],
  setup(_, { emit }) {
    onMounted(() => {
      emit('answer')
      toast('加载失败，请检查网络后重试')
    })
    return () => null
  },
})

/** The view of a question, whose code loads when it is first asked. One that can't be loaded is answered with nothing. */
export const lateView = (load: () => Promise<{ default: Component }>): Component =>
  defineAsyncComponent({ loader: load, errorComponent: Missing })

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
    notices.questions = [...notices.questions, { key, view: markRaw(view), props, focused: document.activeElement, answer }]
  })
}
