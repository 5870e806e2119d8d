import dayjs from 'dayjs'
import { contractStates } from '@/api/codes/contracts'
import { open } from '@/runtime/navigation/stack'
import { agencyNow } from '@/runtime/text/agency-time'
import type { Value } from '@/runtime/text/values'

/** A contract in any of the lists. */
export interface UnilateralContractRow {
  fddUnilateralRecordId: number
  contractId: Value
  houseId: number | null
  fddContractId: Value
  unilateralType: string | null
  contractType: number | null
  tips: string | null
  /** The last day. */
  endTime: string | null
  /** As in `renewals`; 0 when it hasn't ended. */
  delayFlag: number | null
  noDelayButton: boolean | null
  transactionReportId: Value
  ridgepole: string | null
  estate: string | null
  indoorInfo: string | null
  area: Value
  viewpdfUrl: string | null
  employeeName: string | null
  deptName: string | null
}

export const pageSize = 10

export interface Badge {
  text: string
  /** A ground of the theme. */
  look: '' | 'blue' | 'gold' | 'green'
}

export const signedBadge: Badge = { text: '已签约', look: 'green' }

/** `ending` is what a tip holds when it tells of the contract's end. */
export function tipBadge({ tips: text }: UnilateralContractRow, ending: string): Badge | undefined {
  if (!text) return undefined
  if (text === '确认中') return { text, look: 'blue' }
  return { text, look: text.includes(ending) || text.includes('后自动续期') ? 'gold' : '' }
}

export type Action = '已售' | '不续期' | '生成成交报告' | '作废'

/** The buttons of a to-do, in their order. */
export function actionsOf(
  { contractType, endTime, noDelayButton, transactionReportId }: UnilateralContractRow,
  now = agencyNow(),
): Action[] {
  const signed = contractType === contractStates.archived
  const offered: Record<Action, boolean | null> = {
    已售: signed && dayjs(endTime).endOf('day').isAfter(now),
    不续期: noDelayButton,
    生成成交报告: signed && !transactionReportId,
    作废: !signed && contractType !== contractStates.voided,
  }
  return (Object.keys(offered) as Action[]).filter((action) => offered[action])
}

export const toDetail = ({ fddUnilateralRecordId, contractId, houseId }: UnilateralContractRow): void =>
  open('unilateralContract', { fddUnilateralRecordId, contractId, houseId })
