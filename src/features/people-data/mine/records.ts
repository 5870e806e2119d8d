import type { Answering } from '@/api'
import { reportLists } from '@/api/codes/dashboards'
import type { Line, WorkRecord } from '@/controls/figures/RecordCard.vue'
import type { PageReply } from '@/controls/lists/load'
import { moneyText, withUnit, type Value } from '@/runtime/text/values'
import { store } from '@/store/fields'

/** A record's fields as texts; what is missing reads "". */
type Fields = (name: string) => string

export type Row = Record<string, Value>

/**
 * `show` only reads fields and builds a new record, so it may be called again for the same row.
 */
interface RecordTab {
  title: string
  operation: Answering<PageReply<Row>>
  /**
   * Tells apart tabs that share one operation. On the deals screen it is the tab's place plus one:
   * 新房 1, 二手 2, 租房 3, so moving a title there also changes what it asks for.
   */
  flag?: number
  show: (field: Fields) => WorkRecord
}

/**
 * Lets plain texts stand among lines that need more than a text, such as a `call` or a `cut`: "a"
 * becomes `{ text: 'a' }`, and an object passes unchanged.
 */
const lines = (...texts: (string | Line)[]): Line[] => texts.map((text) => (typeof text === 'string' ? { text } : text))
/**
 * Shown where a field that the card leans on came empty.
 */
const hidden = '***'

/** Whose it is, where that isn't the user himself. */
const by = (field: Fields) => (field('employeeName') === store.name ? '' : field('employeeName'))

/**
 * Another agent's deal opens with the name, as in "某某成交了"; one's own has just "成交了". The amount is
 * read twice, once for the share with its unit and once for the brackets after the number.
 */
const deal = (field: Fields): WorkRecord => ({
  did: `${by(field)}成交了`,
  title: field('estateName'),
  time: field('signingTime'),
  lines: lines(
    `分成：${withUnit(field('receiptAmount'), '元')}`,
    `成交编号：${field('transactionNo')}(${moneyText(field('receiptAmount'))})`,
  ),
})

/**
 * Called in two steps: the word is fixed while the table is built, and the field reader comes
 * later, with each row. Keys and survey bookings differ in nothing but that word.
 */
const atHouse =
  (done: string) =>
  (field: Fields): WorkRecord => ({
    did: done,
    title: field('estateName') || hidden,
    time: field('createTime'),
    lines: lines(`房号：${field('ridgepole')}`),
  })

/**
 * The same two steps as `atHouse`, but with the project's name and the time of submission.
 */
const atProject =
  (done: string) =>
  (field: Fields): WorkRecord => ({
    did: done,
    title: field('newHouseName'),
    time: field('submitTime'),
    lines: lines(`客户：${field('customerName')}(${field('phoneNumber')})`),
  })

/**
 * The order is that of the labels on the 二手业务 card, whose figures lead to these tabs; change both
 * together.
 */
const secondHand: RecordTab[] = [
  {
    title: '房源录入',
    operation: 'getHouseOperationDataDetail',
    show: (field) => ({
      did: '录入的',
      title: field('estateName'),
      time: field('createTime'),
      lines: lines(`房源编号：${field('propertyNo')}`),
    }),
  },
  {
    title: '带看',
    operation: 'getTakeLookOperationDataDetail',
    // The customer's name and phone go into `call` instead of the text, so the line itself holds
    // only the label.
    show: (field) => ({
      did: '带看了',
      title: field('estateName'),
      time: field('takeTime'),
      lines: lines(
        `房号：${field('ridgepole')}`,
        { text: '客户：', call: { name: field('customerName'), phone: field('customerPhone') } },
        `带看人：${field('accpmpanyName') || '—'}`,
      ),
    }),
  },
  {
    title: '房源跟进',
    operation: 'getFollowOperationDataDetail',
    show: (field) => ({
      did: `${by(field)}跟进了`,
      title: field('estateName') || hidden,
      time: field('createTime'),
      lines: lines(`房号：${field('ridgepole')}`, `房源编号:${field('propertyNo')}`, {
        text: `跟进内容：${field('content') || hidden}`,
        cut: true,
      }),
    }),
  },
  { title: '钥匙收取', operation: 'getKeyEmployeeOperationDataDetail', show: atHouse('收取了') },
  { title: '实勘预约', operation: 'getTaskOperationDataDetail', show: atHouse('预约了') },
]

/**
 * Here too the order follows the card: 新增, then 客源跟进.
 */
const customers: RecordTab[] = [
  {
    title: '新增',
    operation: 'getCustomerDetailsByEmployee',
    show: (field) => ({
      did: '录入的客户',
      title: field('customerName'),
      time: field('createTime'),
      lines: lines(field('phoneNumber')),
    }),
  },
  {
    title: '客源跟进',
    operation: 'getCustomerFollowDetailsByEmployee',
    // What was written serves as the title, and there are no lines below it.
    show: (field) => ({ did: '新增的客源跟进', title: field('content'), time: field('followTime') }),
  },
]

/** The tabs of each screen that lists an agent's own records, by its address. */
export const recordTabs: Record<string, RecordTab[]> = {
  '/pages/data/achievementDetails': ['新房', '二手', '租房'].map((title, index) => ({
    title,
    operation: 'selectPersonalCommissionDetails',
    flag: index + 1,
    show: deal,
  })),
  '/pages/data/businessDetails': secondHand,
  '/pages/data/customerDetails': customers,
  '/pages/data/newHouseDetails': [
    { title: '有效报备', operation: 'getEmployeeReportNumDetails', flag: reportLists.valid, show: atProject('报备的') },
    { title: '带看', operation: 'getEmployeeReportNumDetails', flag: reportLists.visited, show: atProject('带看的') },
  ],
}
