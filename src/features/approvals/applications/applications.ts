import { api } from '@/api'
import { applicationLists, applicationStates } from '@/api/codes/approvals'
import type { Code } from '@/api/codes/code'
import type { PageQuery } from '@/controls/lists/load'
import type { Fact, HeadPlace } from '@/controls/records/facts'
import type { RouteName } from '@/runtime/navigation/names'
import { open } from '@/runtime/navigation/stack'
import { own } from '@/runtime/own'
import { moneyText } from '@/runtime/text/values'
import { pairsOf } from '../frame/application'

/** An application, as the lists show it. */
export interface ProcessApply {
  id: number
  /** Its kind. */
  type: string
  title: string | null
  status: Code<typeof applicationStates> | null
  statusStr: string | null
  /** What is asked for, of leave and business trips. */
  treat?: number | null
  deptId?: number
  applyEmployeeId?: number
  /** Labels with their texts, in the server's order. */
  showData: Record<string, string>
}

/** An application, as the list is answered. */
export type ApplicationRow = Omit<ProcessApply, 'type' | 'showData'> & { type: string | null; showData: string | null }

export interface ApplicationQuery {
  searchText?: string
  /** "" for those filed by me. */
  status: Code<typeof applicationLists> | ''
  /** One kind; all when empty. */
  type?: string
  isOwner?: '1' | 0 | false
  /** Days. */
  startTime?: string
  endTime?: string
}

export async function loadApplications(query: ApplicationQuery, page: PageQuery): Promise<{ list: ProcessApply[]; total: number }> {
  const { data } = await api.getApproveProcessApplyList({
    searchText: '',
    type: '',
    ...query,
    ...page,
  })
  return {
    total: data?.total ?? 0,
    list: (data?.list ?? []).map((row) => ({ ...row, type: row.type ?? '', showData: pairsOf(row.showData) })),
  }
}

const treats = ['', '休假', '出差申请', '撤销休假申请', '撤销出差申请', '修改请假申请', '修改出差申请']

export const kindOf = ({ type, treat }: Pick<ProcessApply, 'type' | 'treat'>): string => treats[treat ?? 0] || type

/** Data for screens, not for people. */
const hidden = ['employeeId', '薪资单id的集合', 'cancellationData']
/** The ids of what was reported. It counts among the first three facts all the same. */
const isReportedItems = ([label]: [label: string, text: string]) => label === '举报类型'

/** Behind the words of a report stand the ids of its pictures. */
const withoutPictures = ([label, text]: [label: string, text: string]): [label: string, text: string] => [
  label,
  label === '举报原因' ? (text ?? '').split(':')[0]! : text,
]

const entriesOf = ({ showData }: Pick<ProcessApply, 'showData'>) => Object.entries(showData).filter(([label]) => !hidden.includes(label))

export const factsOf = (application: Pick<ProcessApply, 'showData'>): [label: string, text: string][] =>
  entriesOf(application)
    .filter((entry) => !isReportedItems(entry))
    .map(withoutPictures)

const heads: Record<string, HeadPlace> = { 申请人: 'title', 申请时间: 'note' }

/** "23842.5元" as "23,842.50元". */
export const amountIn = (text: string | null): string => (text ?? '').replace(/^\d+(\.\d+)?(?=元$)/, moneyText)

/** How one of them is shown in a record. */
export function shownFact([label, text]: [label: string, text: string]): Fact {
  if (label === '人脸') return [label, [text]]
  if (label === '是否已结清') return [label, '已结清', { look: 'tag green' }]
  if (label.endsWith('金额')) return [label, amountIn(text), { head: 'amount' }]
  return [label, text, { head: own(heads, label) }]
}

const shownWhole = ['付款审批', '收款审批', 'openHouse带看审批']

/** What the card of the to-do tab tells: the first three facts of most kinds. */
export function summaryOf(application: ProcessApply): [label: string, text: string][] {
  const facts = entriesOf(application)
  const summary = shownWhole.includes(application.type) ? facts : facts.slice(0, 3)
  if (application.type !== '虚假房源信息处罚') return summary
  return summary.filter((entry) => !isReportedItems(entry)).map(withoutPictures)
}

/** Colour of a state: gold as long as it waits. */
export const tagOf = (state: string | null): string => own({ 审批通过: 'green', 审批不通过: 'red', 已撤销: '' }, state ?? '') ?? 'gold'

const screens: Record<string, RouteName> = {
  报销: 'submitAccount',
  休假: 'askforleave',
  职位顶替: 'liftDetails',
  个人异动: 'liftDetails',
  加盟商团队变更: 'Relationship',
  招募奖励: 'Relationship',
  升降: 'Relationship',
  渠道经纪人入职: 'Relationship',
  团队门店变更: 'Relationship',
  宝妈申请: 'Mom',
  解约加盟: 'downgradedStore',
  租售中心认证: 'leaseSale',
  经纪人入职: 'entryApply',
  职能入职: 'entryApply',
  加盟商认证: 'franchiseeCertification',
  精选好房审批: 'choicenessApply',
  虚假房源信息处罚: 'houseQualityApply',
  房源经纪人薪酬付款审批: 'salaryForScoreApply',
  组对盘审批: 'specifyRealEstateApplyDetail',
  会议请假: 'logVacationApproving',
  任务审批: 'taskApproval',
  物资出库: 'goodsApprove',
  抖音任务审批: 'tikTokApprove',
  openHouse带看审批: 'tikTokApprove',
  openHouse空看审批: 'tikTokApprove',
  Brevan行动补贴审批: 'tikTokApprove',
  分成人比例变更审批: 'tikTokApprove',
  加盟商待办延期: 'tikTokApprove',
  综合补卡: 'tikTokApprove',
  加盟商解约开票审批: 'tikTokApprove',
  品质金退还: 'tikTokApprove',
  成交报告业绩异议审批: 'tikTokApprove',
}

/** Opens an application on the screen of its kind; kinds without one share a general detail. */
export function openApplication(application: ProcessApply, mine = false): void {
  const { id, type, status, treat, showData } = application
  const screen = own(screens, type)
  const params = { id, type, status, treat, item: application, isOwner: mine ? '1' : false, ...(!mine && { target: showData }) }
  const applicant = screen === 'entryApply' && { employeeId: showData.employeeId }
  open(screen ?? 'applicationDetail', { ...params, ...applicant })
}
