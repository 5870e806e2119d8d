import { answer, refuse, table, type Call, type Row } from '../../../core'
import { askedCounter } from '../opinions'

/** One of the company's rules, or without `info` a group of them. */
export interface Rule extends Row {
  /** 0 at the top. */
  parentId: number
  title: string
  info?: string
  readNum: number
  haveHelp: number
  noHelp: number
}

export const rules = table<Rule>('rules', { from: 29_100_001 })

const childrenOf = rules.by((rule) => rule.parentId)

const holds = (rule: Rule, words: string): boolean =>
  `${rule.title}\n${rule.info ?? ''}`.includes(words) || childrenOf(rule.id).some((child) => holds(child, words))

const isNamed = (group: Rule | undefined, words: string): boolean =>
  group !== undefined && (group.title.includes(words) || isNamed(rules.get(group.parentId), words))

function askedRule(call: Call): Rule {
  const rule = rules.get(call.need('id'))
  return rule?.info === undefined ? refuse('没有这条规则') : rule
}

answer({
  /** A search keeps the groups that lead to a find; a group that is found by its name keeps all that is in it. */
  getRuleList(call) {
    const [groupId, words] = [call.number('id'), call.text('searchName')]
    return childrenOf(groupId)
      .filter((rule) => holds(rule, words) || isNamed(rules.get(groupId), words))
      .map(({ id, title, info }) => ({ id, title, isList: info === undefined }))
  },

  getRuleInfo(call) {
    const rule = askedRule(call)
    rule.readNum++
    return rule
  },

  updateRuleInfoHelp(call) {
    const counter = askedCounter(call, 'type')
    askedRule(call)[counter]++
  },
})
