import { flags } from '@/api/codes/flags'
import { arrivals } from '@/api/codes/work-logs'
import { rateText } from '@/runtime/text/rates'
import { getRoleName, type Member, type StoreHead } from '../participants'

const signedIn = (member: Member) => member.signState === flags.yes

/** Who signed in although he is on leave stands on two tabs. */
export const attendanceTabs: { name: string; lists: (member: Member) => boolean }[] = [
  { name: '正常打卡', lists: (member) => signedIn(member) && member.isLate === arrivals.onTime },
  { name: '迟到打卡', lists: (member) => signedIn(member) && member.isLate === arrivals.late },
  { name: '已请假', lists: (member) => member.isVocation === flags.yes },
  { name: '旷会', lists: (member) => !signedIn(member) && member.isVocation !== flags.yes },
]

export const signNum = (members: Member[]) => members.filter(signedIn).length
export const signRate = (members: Member[]) => rateText(signNum(members), members.length - signNum(members))

/** Those who meet in the store of a head; without one, all. */
export const membersUnder = (head: StoreHead | undefined, members: Member[]): Member[] =>
  head ? members.filter((member) => member.employeeTodoLogParticipant?.id === head.employeeTodoLogParticipant?.id) : members

/** "李思琪【锦江店】": with what brought the member in. */
export function memberName({ name, employeeTodoLogParticipant: rule }: Member): string {
  const why = rule && (rule.storeDeptName || (rule.customOrHousing && getRoleName(rule.customOrHousing)) || rule.deptName || rule.joinDate)
  return `${name ?? ''}${why ? `【${why}】` : ''}`
}
