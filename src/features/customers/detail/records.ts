/*
 * Describes the kinds of records listed for one customer, each with a title, a loader and a
 * function that turns a row into an `Entry`. `paged` builds the kinds that ask in the same way,
 * while `contracts` loads for itself because its answer is a bare list. `recordKinds` joins them
 * in one order, and codes in the rows become words on the way.
 */
import { api, type Data, type Reply } from '@/api'
import { contractStates } from '@/api/codes/contracts'
import { customerRecordKinds } from '@/api/codes/customers'
import { reportStates } from '@/api/codes/new-houses'
import { viewingOutcomes, viewingStates } from '@/api/codes/viewings'
import type { Replies } from '@/api/replies'
import type { PageQuery, PageReply } from '@/controls/lists/load'
import { showContract } from '@/features/rental-contracts'
import { open } from '@/runtime/navigation/stack'
import { isGiven, joined } from '@/runtime/text/values'
import { planEntry } from '../plans/plan'
import type { Entry } from '../RecordRow.vue'

export interface TakeLook {
  estateName: string | null
  ridgepoleInfo: string | null
  employeeName: string | null
  submitTime: string | null
  STATUS: number | null
  businessType: number | '' | null
}

export interface NewHouseReport {
  newHouseName: string | null
  submitTime: string | null
  status: number | null
}

export interface CustomerOperationRecord {
  distributeTime: string | null
  employeeName: string | null
  record: string | null
  status: number | null
}

export interface CustomerContract {
  contractId: number | string
  /** One of `contractStates`, or 1 to be signed as well. */
  contractType: number | null
  docTitle: string | null
  viewpdfUrl: string | null
}

/**
 * A given state that is missing here reads 已签约 in the entry of 新房作业, so a new state needs its own
 * line unless it means that.
 */
const reportStateNames: Record<number, string> = {
  [reportStates.filed]: '待响应',
  [reportStates.received]: '待确认',
  [reportStates.valid]: '报备成功',
  [reportStates.invalid]: '报备无效',
  [reportStates.visited]: '已到访',
  [reportStates.notVisited]: '未到访',
  [reportStates.subscribed]: '已认购',
  [reportStates.notInterested]: '客户无意向',
}

/** One that took place needs no word. */
function lookBadge({ STATUS, businessType }: TakeLook): string {
  if (STATUS === viewingStates.toDo || STATUS === viewingStates.unconfirmed) return '待进行'
  if (STATUS !== viewingStates.notDone) return ''
  // Whatever isn't `timedOut` reads as cancelled, null and "" too.
  return businessType === viewingOutcomes.timedOut ? '已超时' : '已取消'
}

/**
 * Indexed by `contractType`: 0 and 1 are still to be signed, 2 is archived, and a number beyond
 * the list falls to 已作废 in `entry`.
 */
const stateNames = ['待签署', '待签署', '已归档']

/** One kind of record: where its rows come from, and what they show. */
interface RecordKind<T = object> {
  title: string
  load: (customerId: string, page: PageQuery) => Promise<PageReply<T>>
  /**
   * Written as a method because TypeScript compares the parameters of methods loosely: so a kind
   * with its own row type fits into `RecordKind[]`, whose rows are plain objects.
   */
  entry(row: T): Entry
}

type Listed =
  | 'getCustomerFollowByCustomerId'
  | 'getCustomerFollowPlanByCustomerId'
  | 'getTakeLookByCustomerId'
  | 'getReportByCustomerId'
  | 'getCustomerDistributeRecord'

/**
 * Takes the row type from the operation's reply, so that every `entry` given to `paged` is checked
 * against its own rows.
 */
type RowOf<Operation extends Listed> = Replies[Operation] extends PageReply<infer Row> ? Row : never

const paged = <Operation extends Listed>(
  title: string,
  operation: Operation,
  entry: RecordKind<RowOf<Operation>>['entry'],
): RecordKind<RowOf<Operation>> => ({
  title,
  entry,
  async load(customerId, page) {
    // The type of `api[operation]` hangs on a generic key; the cast gives it one signature to
    // call. Nothing checks that at run time.
    const ask = api[operation] as (query: Data) => Promise<Reply<PageReply<RowOf<Operation>>>>
    return (await ask({ ...page, customerId, needCityId: true })).data
  },
})

const contracts: RecordKind<CustomerContract> = {
  title: '单边代理合同',
  // The answer is the whole list, so the page is ignored and no further one is announced.
  load: async (customerId) => ({
    list: (await api.getCustomerContractList({ customerId })).data,
    hasNextPage: false,
  }),
  // Only a contract that is neither archived nor voided passes its id as `voidable`.
  entry: (contract) => ({
    title: contract.docTitle,
    lines: [isGiven(contract.contractType) ? (stateNames[contract.contractType] ?? '已作废') : ''],
    voidable:
      contract.contractType === contractStates.archived || contract.contractType === contractStates.voided
        ? undefined
        : contract.contractId,
    open: () => showContract(contract.viewpdfUrl),
  }),
}

export const recordKinds: RecordKind[] = [
  paged('跟进记录', 'getCustomerFollowByCustomerId', (follow) => ({
    title: follow.employeeName,
    badge: follow.followType,
    lines: [follow.followTime],
    text: follow.content,
    portrait: follow.url,
    open: () => open('followRecords'),
  })),
  paged('跟进计划', 'getCustomerFollowPlanByCustomerId', (plan) => planEntry(plan, `跟进人： ${plan.employeeName ?? ''}`)),
  paged('二手带看', 'getTakeLookByCustomerId', (look) => ({
    title: look.estateName,
    badge: lookBadge(look),
    side: look.submitTime,
    lines: [`房间号：${look.ridgepoleInfo ?? ''}`, `带看人：${look.employeeName ?? ''}`],
  })),
  paged('新房作业', 'getReportByCustomerId', (report) => ({
    title: report.newHouseName,
    side: isGiven(report.status) ? (reportStateNames[report.status] ?? '已签约') : '',
    lines: [`作业时间：${report.submitTime ?? ''}`],
  })),
  paged('操作记录', 'getCustomerDistributeRecord', (done) => ({
    title: joined([done.distributeTime, done.employeeName], '  '),
    lines: [done.record, done.status === customerRecordKinds.call ? '已更新维护时间' : ''],
    step: true,
  })),
  contracts,
]
