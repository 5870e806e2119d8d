import type { Code } from '@/api/codes/code'
import { fileTypes } from '@/api/codes/files'
import { addressesOf } from '@/controls/media/tiles'
import type { Fact } from '@/controls/records/facts'
import { own } from '@/runtime/own'
import { isGiven, type Value } from '@/runtime/text/values'
import { shownFact } from '../applications/applications'
import { pairsOf, type ProcessApplyDetail } from '../frame/application'

type Text = string | null | undefined
export type Pictured = { url: Text; type?: number | null }[] | null | undefined
/** Those of a kind's fields that are single rows or pictures. */
interface ItemData {
  /** The proof of a short-video task; of an empty look its pictures (`type` 1) and videos (3). */
  url?: Text | Pictured
  houseNumber?: Text
  applyEmp?: Text
  description?: Text
  evidences?: Text[] | null
  alipayName?: Text
  evidenceUrl?: Text
  makeCardDetails?: Record<
    'address' | 'estateName' | 'locationName' | 'customerName' | 'waterMarkPhotoPath' | 'visitEvidencePath' | 'url',
    Text
  > | null
}

/** `data` is a list for the kinds that have a card for each of its entries. */
export type ItemDetail = ProcessApplyDetail<{ data?: ItemData | null; openHouseInfo?: { description: Text } | null; fileInfo?: Pictured }>

export const listOf = <Entry>({ detailList }: ItemDetail): Entry[] => (Array.isArray(detailList?.data) ? detailList.data : [])

export function mediaOf({ detailList }: ItemDetail, type: Code<typeof fileTypes>): string[] {
  const media = detailList?.data?.url
  return Array.isArray(media) ? addressesOf(media.filter((one) => one.type === type)) : []
}

/** A row that is left out without its value. */
export const given = (label: string, value: Value | Text[]): Fact | false =>
  (Array.isArray(value) ? value.some(Boolean) : isGiven(value)) && [label, value]

interface Item {
  detail: ItemDetail
  data: ItemData
  /** What the detail says of itself, and what the list said. */
  shown: Record<string, string>
  summary: Record<string, string>
}
type Rows = (item: Item) => (Fact | false)[]

const common: Rows = ({ detail, shown }) => [
  ['审批类型', shown.审批类型],
  ['申请时间', shown.申请时间, { head: 'note' }],
  ['申请人地产', detail.applyEmployeeDeptName, { head: 'note' }],
]
const proof = ({ data: { url } }: Item) => given('抖音(图片)', typeof url === 'string' ? [url] : [])
const summed: Rows = ({ summary }) =>
  Object.entries(summary)
    .filter(([label]) => label !== '记录编号' && label !== 'url')
    .map(shownFact)

const rows: Record<string, Rows> = {
  openHouse带看审批: (item) => [
    ...common(item),
    ['带看评价', item.detail.detailList?.openHouseInfo?.description],
    proof(item),
    given('图片', addressesOf(item.detail.detailList?.fileInfo)),
  ],
  openHouse空看审批: (item) => [
    ...common(item),
    ['金额', item.shown.金额, { head: 'amount' }],
    ['房源', item.data.houseNumber],
    ['发起人', item.data.applyEmp, { head: 'title' }],
    given('空看图片', mediaOf(item.detail, fileTypes.picture)),
  ],
  加盟商待办延期: (item) => [...summed(item), ['描述', item.data.description], ['证据图', item.data.evidences]],
  综合补卡(item) {
    const { makeCardDetails: work, evidenceUrl } = item.data
    return [
      ['姓名', item.detail.applyEmployeeName, { head: 'title' }],
      ['部门', item.detail.applyEmployeeDeptName, { head: 'note' }],
      ...summed(item),
      given('位置信息', work?.address),
      given('小区', work?.estateName || work?.locationName),
      given('客户', work?.customerName),
      ['证据图', [work?.waterMarkPhotoPath, work?.visitEvidencePath, evidenceUrl, work?.url]],
    ]
  },
  品质金退还: (item) => [...summed(item), ['支付宝账户', item.data.alipayName], given('图片', [item.summary.url ?? item.shown.url])],
  Brevan行动补贴审批: summed,
  分成人比例变更审批: summed,
  加盟商解约开票审批: summed,
  成交报告业绩异议审批: summed,
}

/** The rows of a kind. `target` is the summary that the list passed, as JSON text. */
export function itemFacts(type: string, detail: ItemDetail, target?: string): (Fact | false)[] {
  const shown = pairsOf(detail.showData)
  const item = { detail, data: detail.detailList?.data ?? {}, shown, summary: target ? pairsOf(target) : shown }
  const facts = own(rows, type)?.(item) ?? [...common(item), proof(item)]
  // The rows of most kinds don't say who asks.
  const named = facts.some((fact) => fact && ['申请人', '发起人', '姓名'].includes(fact[0]))
  return [!named && ['申请人', detail.applyEmployeeName, { head: 'title' }], ...facts]
}
