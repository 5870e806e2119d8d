/*
 * Holds the filter of a customer list with its starting values, the options of its panels and the
 * headings of the filter bar. `panels` and `chosen` use the same Chinese names as keys, so a
 * renamed filter has to change in both. From the words that `chosen` finds, `filters` derives the
 * heading and whether a filter counts as set.
 */
import { customerOrders, customerStates } from '@/api/codes/customers'
import type { Filter } from '@/controls/filters/FilterBar.vue'
import { gradeName } from '@/controls/pickers/customers/customers'
import { statusChoices, words } from '../customer'

/** What narrows and sorts a list of customers; "" stands for no limit. */
export interface CustomerFilter {
  status: number | ''
  /** Trade, usage and source travel as the words that people read. */
  trade: string
  usage: string
  grade: string
  source: string
  /** Order of the rows. */
  follow: number | ''
  partTimeJob: number
}

export const customerFilter = (): CustomerFilter => ({
  status: customerStates.valid,
  trade: '',
  usage: '',
  grade: '',
  source: '',
  follow: '',
  partTimeJob: 0,
})

type Key = 'status' | 'trade' | 'usage' | 'grade' | 'source'

/** A part of a panel: one value of the filter. */
export interface Choices {
  key: Key
  title: string
  options: { label: string; value: string | number }[]
}

/**
 * Puts 不限 before the given options; its "" lifts the limit.
 */
const choices = (key: Key, title: string, options: Choices['options']): Choices => ({
  key,
  title,
  options: [{ label: '不限', value: '' }, ...options],
})

/** The panels by the names of their filters. */
export const panels: Record<string, Choices[]> = {
  状态: [choices('status', '客户状态', statusChoices)],
  需求: [choices('trade', '交易类型', words('求购 求租')), choices('usage', '用途', words('住宅 商铺 写字楼 别墅 公寓'))],
  等级: [choices('grade', '客户等级', words('A B C'))],
  来源: [choices('source', '客户来源', words('公客池 兼职推客 亲戚朋友 转介绍 门店 名单 抖音 扫街 58安居客 其他'))],
}

export const orders: { label: string; value: number | '' }[] = [
  { label: '默认排序', value: '' },
  { label: '按最近维护时间', value: customerOrders.maintainedLast },
  { label: '按最远维护时间', value: customerOrders.maintainedFirst },
  { label: '按最新录入时间', value: customerOrders.enteredLast },
  { label: '按最远录入时间', value: customerOrders.enteredFirst },
]

const chosen: Record<string, (filter: CustomerFilter) => string> = {
  状态: ({ status }) => statusChoices.find(({ value }) => value === status)?.label ?? '',
  // Both parts give 求购/商铺, one alone stands without a slash, and none gives "".
  需求: ({ trade, usage }) => [trade, usage].filter(Boolean).join('/'),
  等级: ({ grade }) => gradeName(grade),
  来源: ({ source }) => source,
}

export const filters: Filter<CustomerFilter>[] = [
  ...Object.entries(chosen).map(([name, titleOf]) => ({
    name,
    title: (filter: CustomerFilter) => titleOf(filter) || name,
    // The starting words don't count as set: 有效 leaves 状态 unmarked, and so does a lifted status,
    // which reads "".
    on: (filter: CustomerFilter) => !['', titleOf(customerFilter())].includes(titleOf(filter)),
  })),
  { name: '排序', title: () => '排序', on: ({ follow }) => follow !== '' },
]
