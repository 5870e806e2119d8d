/*
 * Holds the query with which the list of published logs starts, and the filters that change it.
 * Each filter draws its title from the query and asks for one field, answering with a patch of
 * that field alone.
 */
import type { Code } from '@/api/codes/code'
import { endStates, logTypes } from '@/api/codes/work-logs'
import type { Filter } from '@/controls/filters/FilterBar.vue'
import { choose, pickDate } from '@/runtime/questions'
import { textOf } from '../log-form-options'

interface Query {
  logType: Code<typeof logTypes>
  /** "" for both. */
  endState: Code<typeof endStates> | ''
  /** A day, or "". */
  start: string
}

export const firstQuery = (): Query => ({ logType: logTypes.meeting, endState: endStates.open, start: '' })

const kinds: { text: string; value: Query['logType'] }[] = [
  { text: '会议', value: logTypes.meeting },
  { text: '活动', value: logTypes.activity },
]
const states: { text: string; value: Query['endState'] }[] = [
  { text: '全部状态', value: '' },
  { text: '已结束', value: endStates.over },
  { text: '未结束', value: endStates.open },
]

/**
 * Only undefined means that nothing was chosen. An empty string is an answer: 全部状态 gives {
 * endState: '' }, which a test for falsy values would drop.
 */
const answered = <Field extends keyof Query>(field: Field, value: Query[Field] | undefined) =>
  value === undefined ? undefined : { [field]: value }

export const filters: Filter<Query>[] = [
  { name: 'kind', title: ({ logType }) => textOf(kinds, logType), ask: async () => answered('logType', await choose(kinds)) },
  { name: 'state', title: ({ endState }) => textOf(states, endState), ask: async () => answered('endState', await choose(states)) },
  {
    name: 'day',
    // Without a day the title follows the kind: 会议时间 or 活动时间.
    title: ({ logType, start }) => start || `${textOf(kinds, logType)}时间`,
    on: ({ start }) => start !== '',
    ask: async ({ start }) => answered('start', await pickDate({ title: '选择日志时间', value: start })),
  },
]
