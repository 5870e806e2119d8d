/*
 * Shows a recruiter the people he has brought and how far the reward for each has come. The state
 * is not stored: it is worked out at every call from the claims for the recruit, his status and
 * the days he has clocked.
 */
import { applicationStates } from '../../../src/api/codes/approvals'
import { rewardStates } from '../../../src/api/codes/joining'
import { recruited } from '../../../src/api/codes/type-groups'
import { employees, type Employee } from '../../common/people/people'
import { answer, newest } from '../../core'
import { limits } from '../../limits'
import { clockedDays, rewardApplications } from '../approvals/recruit-rewards'

/** Agents whom somebody has brought, newest first. */
export const recruitsOf = (recruiterId: number) =>
  employees.where(({ masterId, type }) => masterId === recruiterId && recruited.includes(type)).sort(newest('joinDate'))

/**
 * The order of the checks decides. A paid reward stays paid even if the recruit leaves later, and
 * a new claim that is waiting hides an older refusal. Without a paid or waiting claim, leaving
 * voids the reward, even after a refusal.
 */
function stateOf(recruit: Employee, days: number): number {
  const claims = rewardApplications(recruit.id).map(({ status }) => status)
  if (claims.includes(applicationStates.passed)) return rewardStates.paid
  if (claims.includes(applicationStates.waiting)) return rewardStates.claimed
  if (recruit.status === '离职') return rewardStates.voided
  if (claims.includes(applicationStates.refused)) return rewardStates.refused
  // Exactly `recruitDays` days are enough for a claim.
  return days < limits.recruitDays ? rewardStates.tooFewDays : rewardStates.toClaim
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
