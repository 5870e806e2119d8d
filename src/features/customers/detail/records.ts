import type { Component } from 'vue'
import IconPlan from '~icons/lucide/calendar-clock'
import { api } from '@/api'
import type { PageQuery, PageReply } from '@/controls/lists/load'
import { showContract } from '@/features/rental-contracts'
import { open } from '@/runtime/navigation/stack'
import { joined } from '@/runtime/text/values'

/** One thing that was done with a customer, as its row shows it. */
export interface Entry {
  title: string | null
  /** Stands at the right of the title. */
  side?: string | null
  lines: (string | null)[]
  /** Who did it; null when there is no picture of him. */
  portrait?: string | null
  icon?: Component
  /** Whether a plan was carried out; a mark says so. */
  isDone?: boolean
  /** One in a line of steps. */
  step?: boolean
  /** Id of a contract that can still be voided. */
  voidable?: number | string
  open?: () => void
}

interface CustomerFollow {
  url: string | null
  employeeName: string | null
  followTime: string | null
  followType: string | null
  content?: string | null
}

interface CustomerFollowPlan {
  id: number
  followType: string | null
  followTime: string | null
  employeeName: string | null
  /** 1 to do, 2 done */
  flag: number | null
}

interface TakeLook {
  estateName: string | null
  ridgepoleInfo: string | null
  employeeName: string | null
  submitTime: string | null
}

interface NewHouseReport {
  newHouseName: string | null
  submitTime: string | null
  status: number | null
}

interface CustomerOperationRecord {
  distributeTime: string | null
  employeeName: string | null
  record: string | null
  /** 20: a phone call */
  status: number | null
}

interface CustomerContract {
  contractId: number | string
  /** 0 or 1 to be signed, 2 filed, 3 voided */
  contractType: number | null
  docTitle: string | null
  viewpdfUrl: string | null
}

const reportStates: Record<number, string> = {
  10: '待响应',
  20: '待确认',
  30: '报备成功',
  35: '报备无效',
  40: '已到访',
  45: '未到访',
  50: '已认购',
  56: '客户无意向',
}

const contractStates = ['待签署', '待签署', '已归档']

/** One kind of record: where its rows come from, and what they show. */
export interface RecordKind<T = object> {
  title: string
  load: (customerId: string, page: PageQuery) => Promise<PageReply<T>>
  entry(row: T): Entry
}

type Listed =
  | 'getCustomerFollowByCustomerId'
  | 'getCustomerFollowPlanByCustomerId'
  | 'getTakeLookByCustomerId'
  | 'getReportByCustomerId'
  | 'getCustomerDistributeRecord'

const paged = <T extends object>(title: string, operation: Listed, entry: RecordKind<T>['entry']): RecordKind<T> => ({
  title,
  entry,
  load: async (customerId, page) => (await api[operation]<PageReply<T>>({ ...page, customerId, needCityId: true })).data,
})

const contracts: RecordKind<CustomerContract> = {
  title: '单边代理合同',
  load: async (customerId) => ({
    list: (await api.getCustomerContractList<CustomerContract[] | null>({ customerId })).data,
    hasNextPage: false,
  }),
  entry: (contract) => ({
    title: contract.docTitle,
    lines: [contract.contractType === null ? '' : (contractStates[contract.contractType] ?? '已作废')],
    voidable: contract.contractType === 2 || contract.contractType === 3 ? undefined : contract.contractId,
    open: () => showContract(contract.viewpdfUrl),
  }),
}

export const recordKinds: RecordKind[] = [
  paged<CustomerFollow>('跟进记录', 'getCustomerFollowByCustomerId', (follow) => ({
    title: follow.employeeName,
    side: follow.followType,
    lines: [follow.followTime, follow.content ?? ''],
    portrait: follow.url,
    open: () => open('followRecords'),
  })),
  paged<CustomerFollowPlan>('跟进计划', 'getCustomerFollowPlanByCustomerId', (plan) => ({
    title: plan.followType,
    lines: [`计划时间： ${plan.followTime ?? ''}`, `跟进人： ${plan.employeeName ?? ''}`],
    icon: IconPlan,
    isDone: [undefined, false, true][plan.flag ?? 0],
    open: () => open('planDetails', { id: plan.id }),
  })),
  paged<TakeLook>('二手带看', 'getTakeLookByCustomerId', (look) => ({
    title: look.estateName,
    side: look.submitTime,
    lines: [`房间号：${look.ridgepoleInfo ?? ''}`, `带看人：${look.employeeName ?? ''}`],
  })),
  paged<NewHouseReport>('新房作业', 'getReportByCustomerId', (report) => ({
    title: report.newHouseName,
    side: report.status === null ? '' : (reportStates[report.status] ?? '已签约'),
    lines: [`作业时间：${report.submitTime ?? ''}`],
  })),
  paged<CustomerOperationRecord>('操作记录', 'getCustomerDistributeRecord', (done) => ({
    title: joined([done.distributeTime, done.employeeName], '  '),
    lines: [done.record, done.status === 20 ? '已更新维护时间' : ''],
    step: true,
  })),
  contracts,
]
