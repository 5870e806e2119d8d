import type { Code } from '../../../src/api/codes/code'
import {
  customerStates,
  type customerRecordKinds,
  type CustomerState,
  type CustomerTrade,
  type intentionStates,
  type planStates,
  type ShareState,
} from '../../../src/api/codes/customers'
import type { agencies } from '../../../src/api/codes/listings'
import { measure, newest, table, type Row } from '../../core'
import type { Gender } from '../seeding/names'

export const customerStatuses = Object.values(customerStates)

/** What the customer form holds, as it was typed or chosen. */
export interface CustomerForm {
  name: string
  phoneNumber: string
  gender: Gender
  /** 万元; a tenant's rent for a month too. */
  intentionPriceMin: string
  intentionPriceMax: string
  intentionAreaMin: string
  intentionAreaMax: string
  trade: CustomerTrade
  grade: 'A' | 'B' | 'C' | 'D'
  status: CustomerState
  permanentResidence: string
  age: string
  houseOwnNumber: string
  payIntention: string
  usage: string
  source: string
  /** The wished-for district. */
  intentionCityAreaId: number | ''
  intention: string
  intentionIsNearSchool: string
  decorationSituation: string
  customerBedRoomNu: string
  hasParkPos: string
  isMarried: string
  remark: string
  hasElevator: string
  intentionBlock: string
}

export interface CustomerRecord extends Row, CustomerForm {
  cityId: number
  /** Who keeps him; 0: he lies in the public pool of `deptId`. */
  employeeId: number
  deptId: number
  /** Who put him into a pool, and when; 0 for a customer who never was in one. */
  importEmployeeId: number
  importDate: string
  isShare: ShareState
  /** The one colleague he is shared with; 0 when everybody in the keeper's store sees him. */
  sharedEmployeeId: number
  unilateralFlag: Code<typeof agencies>
  enterTime: string
  maintainTime: string
}

export interface CustomerFollow extends Row {
  customerId: number
  employeeId: number
  followType: '电话' | '微信' | '面谈' | '看房'
  content: string
  followTime: string
}

export interface FollowPlan extends Row {
  customerId: number
  employeeId: number
  /** The subject. */
  followType: string
  followPlan: string
  followTime: string
  flag: Code<typeof planStates>
  hidden?: boolean
}

export interface CustomerHistory extends Row {
  customerId: number
  employeeId: number
  record: string
  status: Code<typeof customerRecordKinds>
  distributeTime: string
}

/** A house that the customer is interested in. */
export interface Intention extends Row {
  customerId: number
  /** A listing or a new-house project. */
  houseId: number
  kind: 'second' | 'new'
  status: Code<typeof intentionStates>
}

export const customers = table<CustomerRecord>('customers', { from: 500_001 })
export const customerFollows = table<CustomerFollow>('customerFollows', { from: 510_001 })
export const followPlans = table<FollowPlan>('followPlans', { from: 530_001 })
export const customerRecords = table<CustomerHistory>('customerRecords', { from: 540_001 })
export const intentions = table<Intention>('intentions', { from: 1_480_001 })

export const followsOfCustomer = customerFollows.by((one) => one.customerId)
export const plansOfCustomer = followPlans.by((one) => one.customerId)
export const historyOfCustomer = customerRecords.by((one) => one.customerId)
export const intentionsOf = intentions.by((one) => one.customerId)

/** Newest first, also among those of one second. */
export const latestFollows = (customerId: number) => followsOfCustomer(customerId).toReversed().sort(newest('followTime'))

export const intentionOf = (customerId: number, kind: Intention['kind'], houseId: number) =>
  intentionsOf(customerId).find((one) => one.kind === kind && one.houseId === houseId)

measure('customerIn', { of: customers, at: (one) => one.enterTime, who: (one) => one.employeeId })
measure('partTimeCustomer', {
  of: customers,
  at: (one) => one.enterTime,
  who: (one) => one.employeeId,
  when: (one) => one.source === '兼职推客',
})
measure('customerFollow', { of: customerFollows, at: (one) => one.followTime, who: (one) => one.employeeId })
