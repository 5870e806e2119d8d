/*
 * Turns subsidy records and activities into what the screens show: a label for a month, the share
 * of places left, and the lines of facts about an activity. The functions are pure apart from the
 * clock, which `subsidyTag` reads only when no time is passed in.
 */
import { subsidyStates } from '@/api/codes/wallet'
import type { Fact } from '@/controls/records/facts'
import { own } from '@/runtime/own'
import { agencyNow } from '@/runtime/text/agency-time'
import { dateText, isGiven, joined, yuanText, type Value } from '@/runtime/text/values'

type ActivityFields = 'name' | 'deptName' | 'startTime' | 'endTime' | 'validTime' | 'monthNum' | 'num' | 'balanceNum' | 'amount' | 'status'

/** `num` places, of which `balanceNum` are left. */
export type FranchiseSubsidyActivity = Partial<Record<'id' | ActivityFields, Value>>

/** One month of the user's subsidy. */
export interface FranchiseSubsidyRecord {
  id: number
  date: string | null
  amount: Value
  fileList?: { url: string | null }[] | null
  status: number | null
}

export const isClaimable = ({ status }: FranchiseSubsidyRecord): boolean => status === subsidyStates.toClaim

type Tag = [text: string, look?: string]
/**
 * Object keys are text, so a state has to go through `String` before it is looked up here.
 */
const tags: Record<string, Tag> = {
  [subsidyStates.paid]: ['已发放', 'green'],
  [subsidyStates.toClaim]: ['未申领', 'gold'],
  [subsidyStates.notMet]: ['不满足', 'red'],
  [subsidyStates.toCheck]: ['待核验', 'violet'],
  [subsidyStates.inReview]: ['审批中', 'blue'],
  [subsidyStates.checked]: ['已核验', 'teal'],
}

/**
 * The default is worked out at each call, so a page that stays open past the end of a month gets
 * the new one.
 */
export function subsidyTag({ status, date }: Pick<FranchiseSubsidyRecord, 'status' | 'date'>, now = agencyNow()): Tag | undefined {
  // A record has only its month, so a first day is added to make a date. As "YYYY-MM" texts sort
  // in order of time, "2026-02" > "2026-01" means the month is still to come.
  const isToCome = dateText(`${date}-01`, 'YYYY-MM') > dateText(now, 'YYYY-MM')
  // An unmet condition is final only once the month has begun; before that it reads 待完成. A state
  // without an entry gives undefined and so no label.
  return status === subsidyStates.notMet && isToCome ? ['待完成'] : own(tags, String(status))
}

/** The places that are left, in whole percent. */
export const percentLeft = ({ balanceNum, num }: FranchiseSubsidyActivity): number =>
  Number(num) ? Math.round(((Number(balanceNum) || 0) / Number(num)) * 100) : 0

/**
 * Where no number of months is given, `joined` gets false in its place. With 12 of them the start
 * is followed by （12个月）.
 */
export const activityFacts = (activity: FranchiseSubsidyActivity): Fact[] => [
  ['补贴部门：', activity.deptName],
  ['活动时间：', joined([activity.startTime, activity.endTime], ' 至 ')],
  ['生效时间：', joined([activity.validTime, isGiven(activity.monthNum) && `（${activity.monthNum}个月）`], ' ')],
  ['领取详情：', isGiven(activity.balanceNum) ? `剩余：${activity.balanceNum}` : ''],
  ['补贴金额：', yuanText(activity.amount), { look: 'figure' }],
]
