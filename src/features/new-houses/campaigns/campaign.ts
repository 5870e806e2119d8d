import { kilometres, pointIn, type Positioned } from '@/runtime/places/points'
import { agencyNow } from '@/runtime/text/agency-time'
import { dateText, type Value } from '@/runtime/text/values'

type Texts =
  | 'name'
  | 'miningDiscAddress'
  | 'startDate'
  | 'endDate'
  | 'date'
  | 'startdiskTime'
  | 'endDiskTime'
  | 'articleTime'
  | 'shortEssayFirst'

/** A campaign: within a window, agents go to a project and check in there. */
export interface MiningDisc extends Positioned, Record<Texts, string | null> {
  id: number
  newHouseId: number
  grade: number | null
  /** Metres. */
  range: Value
  startTime: string | null
  endTime: string | null
  deptInfo: { deptName: string | null }[] | null
}

/** What the detail of one that can still be visited is opened as. */
export const openCampaign = 20

export interface Participation {
  id: number
  deptName: string | null
  /** Percent. */
  joinRate: Value
  /** Begins open. */
  show?: boolean | null
  sunDeptInfo?: Participation[] | null
}

export type Participant = { id?: number } & Record<'url' | 'name' | 'deptName' | 'phoneNumber', string | null>

export interface Member extends Participant {
  /** Those he invited, and his reward for them. */
  totalNumber: Value
  totalAmount: Value
  record: { time: string | null } | null
}

export type Invited = Participant & { createTime: string | null }

/** An employee's free agents, and what he earns by those who came. */
export interface InvitationReward {
  number: Value
  amount: Value
  /** The reward counts. */
  flag: boolean | null
  list: { list: Invited[] | null } | null
}

type Terms = Pick<MiningDisc, 'startTime' | 'endTime' | 'range'>

/** Both ends count. */
export function isRunning({ startTime, endTime }: Terms, now = agencyNow()): boolean {
  const moment = dateText(now, 'YYYY-MM-DD HH:mm:ss')
  return Boolean(startTime && endTime && startTime <= moment && moment <= endTime)
}

export const awayFromSite = '请在正确位置踩盘'

/** Why somebody who stands `here` can't check in; true when he can. The range itself counts. */
export function mayCheckIn(campaign: Terms, site: Positioned, here: Positioned, now = agencyNow()): true | string {
  const [centre, phone] = [pointIn(site), pointIn(here)]
  if (!centre) return '请联系客发添加楼盘定位'
  if (!phone) return '请检查定位是否打开'
  if (kilometres(centre, phone) > Number(campaign.range) / 1000) return awayFromSite
  return isRunning(campaign, now) || '不是踩盘时间哦'
}
