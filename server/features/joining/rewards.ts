import { employees, type Employee } from '../../common/people/people'
import { answer, newest } from '../../core'
import { limits } from '../../limits'
import { clockedDays, rewardApplications } from '../approvals/recruit-rewards'

/** Agents whom somebody has brought, newest first. */
export const recruitsOf = (recruiterId: number) =>
  employees.where(({ masterId, type }) => masterId === recruiterId && type >= 4).sort(newest('joinDate'))

/** 1 too few days, 2 to claim, 3 paid, 4 void, 5 refused; 6 while the claim waits. */
function stateOf(recruit: Employee, days: number): number {
  const claims = rewardApplications(recruit.id).map(({ status }) => status)
  if (claims.includes(2)) return 3
  if (claims.includes(1)) return 6
  if (recruit.status === '离职') return 4
  if (claims.includes(3)) return 5
  return days < limits.recruitDays ? 1 : 2
}

answer({
  selectRecruitmentIncentiveRecord: ({ me, now }) =>
    recruitsOf(me.id).map((recruit) => {
      const { id, name, joinDate } = recruit
      const punchInSum = clockedDays(recruit, now).length
      return {
        recruitId: id,
        recruitName: name,
        punchInSum,
        createTimeString: joinDate,
        amountOfReward: limits.recruitReward,
        status: stateOf(recruit, punchInSum),
      }
    }),
})
