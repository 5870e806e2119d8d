import { computed, shallowRef } from 'vue'
import { distinctRules, ruleKey, type Rule } from '../participants'

export type ChosenRules = ReturnType<typeof chosenRules>

/** The rules that are ticked, each once and in the order in which they were chosen. */
export function chosenRules(first: Rule[]) {
  const rules = shallowRef(first)
  /** Hundreds of rows look here whether they are ticked. */
  const keys = computed(() => new Set(rules.value.map(ruleKey)))
  const drop = (unwanted: (rule: Rule) => boolean) => (rules.value = rules.value.filter((rule) => !unwanted(rule)))
  return {
    all: () => rules.value,
    has: (rule: Rule) => keys.value.has(ruleKey(rule)),
    drop,
    tick(on: boolean, ...some: Rule[]) {
      const meant = new Set(some.map(ruleKey))
      if (on) rules.value = distinctRules([...rules.value, ...some])
      else drop((rule) => meant.has(ruleKey(rule)))
    },
  }
}
