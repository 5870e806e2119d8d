/*
 * Turns the custom messages of a chat into one common shape, the `Card`, which says what to show
 * and which screen lies behind it without opening anything. `parseCustom` chooses by `data` and
 * `description`, reads the JSON in `extension`, and hands the fields to a table of facts, a
 * sentence card, or the builders for projects and listings. The fields come from a sender and are
 * typed as unknown, so they pass through `text` or a formatter before they are shown. No state is
 * kept between calls.
 */
import type { Payloads } from '@/runtime/chat'
import type { RouteName } from '@/runtime/navigation/names'
import { own } from '@/runtime/own'
import { recordIn } from '@/runtime/text/json'
import { amountText, areaText, joined, withUnit, type Value } from '@/runtime/text/values'

/** What a card shows. A kind fills in what it has. */
export interface Card {
  title?: string
  /** Label and value. */
  rows?: [string, string][]
  text?: string
  picture?: string
  place?: string
  price?: string
  /** A listing or project as the history tells it: its lines, a tag, and what stands below the card. */
  details?: { lines: string[]; tag?: string; commission?: string }
  /** The screen behind the card. */
  opens?: { name: RouteName; params: Record<string, unknown> }
  /** Company and bank details that have to be entered elsewhere. */
  copies?: true
}

type Fields = Record<string, unknown>
/**
 * Keeps "undefined" and "null" off the cards, while 0 stays visible as "0".
 */
const text = (value: unknown) => (value === undefined || value === null ? '' : String(value))

/** Cards that list facts: the title where it is fixed, else the one that came along, and label and field of each row. */
interface FactsCard {
  title?: string
  /**
   * Label to field name, in the order in which the card shows them.
   */
  rows: Record<string, string>
  copies?: true
}

/** Fields in yuan. */
const amounts = ['taxRebateAmount', 'amount', 'totalPrice', 'transactionPrice', 'thisActualIssue']
/**
 * An amount that can't be formatted falls back to the text as sent. "8400.5" in `thisActualIssue`
 * becomes "8,400.50元", but "2500" in `distributionDescribe`, which is not listed, stays as it is.
 */
const written = (fields: Fields, field: string) =>
  (amounts.includes(field) && amountText(fields[field] as Value, '元')) || text(fields[field])

/**
 * Spread into several cards below, where the rows take the place of the spread. `commissionRemind`
 * writes its own, because its phone number has another field name.
 */
const customer = { 客户: 'customerName', 客户电话: 'customerPhone' }
const bank = { 开户行: 'depositBank', 银行账号: 'account' }
/**
 * Keys are compared with the `data` of a message and values with its field names, so both must
 * keep the sender's spelling, which differs by kind: 项目 is `easteName` in one and `newHouseName`
 * in another.
 */
const factCards: Record<string, FactsCard> = {
  invoiceNotice: {
    title: '开票通知',
    copies: true,
    rows: {
      公司名称: 'companyName',
      税号: 'socialCreditCode',
      地址: 'address',
      电话: 'cellPhone',
      ...bank,
      发票类型: 'invoiceType',
      税率: 'taxRate',
    },
  },
  taxRebate: {
    title: '开返税票通知',
    copies: true,
    rows: {
      返税金额: 'taxRebateAmount',
      名称: 'NAME',
      税号: 'socialCreditCode',
      法人: 'legalPerson',
      地址: 'address',
      电话: 'shortNumber',
      银行: 'bank',
      ...bank,
    },
  },
  recommend: {
    title: '推客提醒',
    rows: { ...customer, 推荐人: 'employeeName', 推荐人电话: 'employeePhone', 所属部门: 'employeeDeptName' },
  },
  report: { rows: { 项目: 'easteName', ...customer, 经纪人: 'agentName', 到访时间: 'visitTime' } },
  submitReport: {
    rows: {
      项目: 'newHouseName',
      ...customer,
      经纪人: 'agentName',
      合作人: 'partnerName',
      到访时间: 'visitTime',
      当前进度: 'status',
      下一步: 'nextStatus',
    },
  },
  submitOk: {
    rows: { 项目: 'newHouseName', ...customer, 经纪人: 'agentName', 到访时间: 'visitTime', 当前进度: 'status', 下一步: 'nextStatus' },
  },
  subscription: { rows: { 项目: 'easteName', ...customer, 经纪人: 'agentName', 认购总价: 'totalPrice' } },
  commissionRemind: {
    rows: {
      报告编号: 'transactionNo',
      楼盘: 'estateName',
      客户: 'customerName',
      客户电话: 'customerPhoneNumber',
      经纪人: 'employeeName',
      成交价: 'transactionPrice',
      当前步骤: 'step',
      分配说明: 'distributionDescribe',
      本次实发: 'thisActualIssue',
    },
  },
  confirmTaxRebate: {
    title: '返税通知',
    rows: { 公司名称: 'companyName', 税号: 'socialCreditCode', 返税金额: 'amount', 开始时间: 'startDate' },
  },
}

/** Reads a custom message. Undefined when its fields can't be read. */
export function parseCustom({ data, description, extension }: Payloads['TIMCustomElem']): Card | undefined {
  // Either sign is enough. A project can carry the same description, which is why `newhouse` is
  // tested before this further down.
  const isHouse = data === 'order' || description === 'houseShareCard'
  // Here `extension` is the sentence itself, not JSON, so this has to come before the fields are
  // read.
  if (data === 'group_create' && !isHouse) return { text: extension }
  // A plain lookup would find inherited members for a `data` such as "constructor"; `own` finds
  // none.
  const facts = own(factCards, data)
  const known = data === 'newhouse' || isHouse || facts || own(talkCards, data)
  // Decided before reading the fields, so an unknown kind gets its placeholder even if they are
  // broken.
  if (!known) return { text: '[自定义消息]' }
  const fields = recordIn<Fields>(extension)
  if (!fields) return undefined
  if (data === 'newhouse') return projectCard(fields)
  if (isHouse) return houseCard(fields)
  // The lookup can't miss: `known` was true and the other three reasons for it are ruled out by
  // now.
  if (!facts) return talkCards[data]!(fields, description)
  const rows = Object.entries(facts.rows).map(([label, field]): [string, string] => [label, written(fields, field)])
  // Rows without a value are dropped, but "0" is a text that isn't empty and stays. A fixed title
  // wins over the one that was sent.
  return { title: facts.title ?? text(fields.title), rows: rows.filter(([, value]) => value), copies: facts.copies }
}

/**
 * The second argument is the `description` of the message, which serves as the title.
 */
const viewing = (fields: Fields, title: string): Card => ({
  title,
  text: '点击查看房源',
  opens: { name: 'secondDetailNew', params: { houseId: fields.houseId, chat: true, tradeType: '' } },
})

/** Cards that say something in a sentence. */
const talkCards: Record<string, (fields: Fields, description: string) => Card> = {
  vrTakeLook: viewing,
  vrTakeLookFromEmployee: viewing,
  consultion: (fields) => ({ title: text(fields.title), text: text(fields.description) }),
  evaluation: (fields, description) => ({ title: description, text: text(fields.comment), rows: [['评分', `${text(fields.score)}分`]] }),
}

function projectCard(fields: Fields): Card {
  // The list may be absent, and single entries may be null; those become empty texts.
  const types = Array.isArray(fields.buildTypeList) ? (fields.buildTypeList as (Fields | null)[]).map((one) => text(one?.buildType)) : []
  // 89 and 120 give "89-120", one of them alone gives just that number, and neither gives an empty
  // text, which keeps a lone ㎡ off the card.
  const size = [fields.minSquare, fields.maxSquare].filter(Boolean).join('-')
  return {
    title: text(fields.title),
    picture: text(fields.coverImageUrl),
    text: [size && `${size}㎡`, ...types].filter(Boolean).join(' '),
    place: text(fields.area),
    price: amountText((fields.price ?? 0) as Value, '元/㎡'),
    rows: fields.commissionPoint ? [['佣金', text(fields.commissionPoint)]] : [],
    details: { lines: [`小区：${text(fields.title)}`, `面积：${areaText(size)}`], tag: types[0], commission: text(fields.commissionPoint) },
    opens: { name: 'newDetail', params: { newHouseId: fields.houseId } },
  }
}

function houseCard(fields: Fields): Card | undefined {
  const house = fields.houseInfo as Fields | undefined
  // Undefined tells the caller that the card can't be read, just as with broken JSON.
  if (!house || typeof house !== 'object') return undefined
  // `||` passes over 0 and empty texts as well as missing values. The lines for the history below
  // use `square` and `propertyNo` directly.
  const [area, number] = [house.coveredArea || house.square, house.houseNumber || house.propertyNo]
  // The number may stand in the listing under two names or beside it; the first that is filled
  // wins.
  const houseId = house.id || house.houseId || fields.houseId
  // Unlike the choices above, an empty text in the listing counts as an answer here; just null and
  // undefined give way.
  const tradeType = house.tradeType ?? fields.tradeType
  // Stands in for the city where none is given, and is the last line of the history.
  const kind = joined([house.areaName, house.dealType, house.tradeType].map(text), '-')
  // Price and unit are chosen as a pair, so a rent never gets the unit of a sale. The text "0" is
  // truthy, hence `Number`: a sale price of 0 with a rent of 2200 and 元/月 gives "2,200元/月".
  const [price, unit] =
    Number(house.sellPrice) === 0 || !house.sellPrice ? [house.rentPrice, house.rentPriceUnit] : [house.sellPrice, house.sellPriceUnit]
  return {
    title: text(house.estateName),
    picture: text(house.coverUrl),
    text: [number, area && `${text(area)}㎡`].filter(Boolean).join(' | '),
    place: text(house.cityName) || kind,
    price: withUnit(text(price), text(unit)),
    details: {
      lines: [`小区：${text(house.estateName)}`, `编号：${text(house.propertyNo)}`, `面积：${areaText(text(house.square))}`, kind],
    },
    // Whatever else a sender writes into `path` leads to no other screen. The detail of a rental calls its number `id`.
    opens: { name: house.path === 'rentHouse' ? 'rentHouse' : 'secondDetailNew', params: { houseId, id: houseId, chat: true, tradeType } },
  }
}
