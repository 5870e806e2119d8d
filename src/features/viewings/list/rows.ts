/*
 * Describes the rows for viewings, signing applications and leases, and derives the tags that an
 * application shows. The tags hang on `contractType` first and on `respondStatus` only after that.
 */
import { contractStates, signStages, type SignStage } from '@/api/codes/contracts'
import type { Gaps, Value } from '@/runtime/text/values'
import type { Tag, TakeLookStatus } from '../state'

export interface ViewingRow extends TakeLookStatus {
  id: number
  takeLookId: number
  customerName: string | null
  trade: number | null
  /** Which viewing of this customer it is. */
  lookCount: number | null
  estateName1: string | null
  propertyCount: number | null
  lookDate: string | null
  employeeDept: string | null
  employeeName: string | null
}

export interface SignApplication extends Gaps<
  Record<
    | 'applyEmployeeName'
    | 'customerName'
    | 'estateName'
    | 'ridgepole'
    | 'unitName'
    | 'roomNumber'
    | 'createTime'
    | 'finishTime'
    | 'viewpdfUrl',
    string
  >
> {
  applyContractId: number
  contractId?: Value
  respondStatus?: SignStage | null
  /** Set once the house side has filled its part in. */
  expandInfo?: string | null
  contractType?: number | null
}

export interface Lease {
  contractId: number
  houseInfo: string | null
  firstName: string | null
  secondName: string | null
  makePrice: string | number | null
  saleDate: string | null
  contractType: number | null
  viewpdfUrl: string | null
}

/**
 * Looked up by `respondStatus`; a stage without an entry shows no tag.
 */
const stages: Record<number, Tag[]> = {
  [signStages.responded]: [['待完善', 'gold']],
  [signStages.beingSigned]: [['待签署', 'blue']],
  [signStages.closed]: [['已完成', 'green']],
}

/**
 * A voided contract hides its stage: even at `signStages.closed` it reads 已撤销, not 已完成. A missing
 * `respondStatus` is looked up as 0, and a number that isn't listed gives an empty list, never
 * undefined.
 */
export const applicationTags = ({ contractType, respondStatus }: SignApplication): Tag[] =>
  contractType === contractStates.voided ? [['已撤销']] : (stages[respondStatus ?? 0] ?? [])
