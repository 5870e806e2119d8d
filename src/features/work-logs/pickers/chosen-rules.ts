import { shallowRef } from 'vue'
import { distinctRules, ruleKey, type Rule } from '../participants'

export type ChosenRules = ReturnType<typeof chosenRules>

/** The rules that are ticked, each once and in the order in which they were chosen. */
export function chosenRules(first: Rule[]) {
  const rules = shallowRef(first)
  const drop = (unwanted: (rule: Rule) => boolean) => (rules.value = rules.value.filter((rule) => !unwanted(rule)))
  return {
    all: () => rules.value,
    has: (rule: Rule) => rules.value.some((one) => ruleKey(one) === ruleKey(rule)),
    drop,
    tick(on: boolean, ...some: Rule[]) {
      const keys = new Set(some.map(ruleKey))
      if (on) rules.value = distinctRules([...rules.value, ...some])
      else drop((rule) => keys.has(ruleKey(rule)))
    },
  }
}
