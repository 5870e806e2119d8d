import { departmentTypes } from '../../../src/api/codes/people'
import { departments } from '../../common/departments/organisation'
import { accounts } from '../../common/seeding/accounts'
import { dayText, type Random, type Range } from '../../core'
import { daysOfQuarter, monthsOfQuarter, quarterOf } from './periods'
import { achievedBy } from './progress'
import { cityTargets, monthTargets, type Aim } from './targets'

const { deputy, director: teamLeader } = accounts
const quarters = [1, 2, 3, 4]
const slogans = ['开门红，人人有单', '多带看一次，多成交一套', '深耕商圈，守住口碑', '冲刺全年，不留遗憾']

/** A little less than the department did in those days, or more. */
function aimFor(deptId: number, days: Range, isReached: boolean, random: Random): Aim {
  const { people, commission } = achievedBy(deptId, days)
  return isReached && commission >= 1
    ? { people, commission: Math.floor(commission) }
    : { people: people + random.between(1, 3), commission: Math.ceil(commission) + random.between(2, 10) }
}

/** One quarter is still to be set: the next one, or at the end of the year the first. */
cityTargets.seed(({ now, random, empty }) => {
  const year = now.getFullYear()
  const open = (quarterOf(now) % 4) + 1
  return departments
    .where(({ deptType }) => !empty && deptType === departmentTypes.city)
    .flatMap(({ id: deptId }) =>
      quarters
        .filter((quarter) => quarter !== open)
        .map((quarter) => ({
          deptId,
          year,
          quarter,
          slogan: slogans[quarter - 1]!,
          ...aimFor(deptId, daysOfQuarter(year, quarter), quarter !== quarterOf(now), random),
        })),
    )
})

/** Stores have their quarters and teams their months up to now; the heads with an account have the running one still to set. */
monthTargets.seed(({ now, random, empty }) => {
  const today = dayText(now)
  const begun = quarters.slice(0, quarterOf(now)).map((quarter) => monthsOfQuarter(now.getFullYear(), quarter))
  const months = begun.flat().flatMap((month) => (month.from <= today ? [[month]] : []))
  return departments
    .where(({ deptType }) => !empty && (deptType === departmentTypes.store || deptType === departmentTypes.team))
    .flatMap(({ id: deptId, deptType, managerId }, index) =>
      (deptType === departmentTypes.store ? begun : months)
        .slice(0, managerId === deputy || managerId === teamLeader ? -1 : undefined)
        .flatMap((period, place) =>
          period.map((month) => ({ deptId, month: month.label, ...aimFor(deptId, month, (index + place) % 2 === 0, random) })),
        ),
    )
})
