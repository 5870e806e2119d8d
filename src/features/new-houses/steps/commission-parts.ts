import { commissionTypes } from '@/api/codes/new-houses'
import { totalPercent, type Share } from '@/controls/money/shares'
import { difference, percentOf, rounded, twoDecimals } from '@/runtime/text/money'
import type { Value } from '@/runtime/text/values'

type Person = 'city' | 'recruitment' | 'store' | 'master' | 'employee'

/** A report's commission and who has a claim on it: `city` is the city partner, `store` the store owner, `employee` the agent. */
export interface CommissionTerms extends Partial<Record<`${Person}Uuid`, Value> & Record<`${Person}Name` | 'deptName', string | null>> {
  newHouseId?: number
  type?: number | null
  total_price?: Value
  commissionRatio?: Value
  commissionAmount?: Value
  /** JSON text of `Divided` rows. */
  commissionDistribution?: string | null
}

interface CommissionPart {
  name: string
  percent: number
  amount: string
}

/** What the project pays in all. */
export function totalOf({
  type,
  total_price,
  commissionRatio,
  commissionAmount,
}: Pick<CommissionTerms, 'type' | 'total_price' | 'commissionRatio' | 'commissionAmount'>): number {
  if (type === commissionTypes.percent) return percentOf(total_price, commissionRatio)
  return type === commissionTypes.fixed ? Number(commissionAmount) || 0 : 0
}

/**
 * Ten percent go to the platform and its two partners. The store gets its percents of all the rest, its owner of what the agent
 * and others of the store have of that, and the recruiter of what the agent has.
 */
export function partsOf(terms: CommissionTerms, shares: DividedShare[]): { title: string; parts: CommissionPart[] }[] {
  const { ofAgent, ofStore } = percentsIn(shares, terms)
  const total = totalOf(terms)
  const fee = rounded(percentOf(total, 10))
  const rest = rounded(difference(total, fee))
  const claim = (who: Person, role: string, percent: number) =>
    terms[`${who}Uuid`] ? { name: `${terms[`${who}Name`] || '—'}（${role}）`, percent } : { name: `—（${role}）`, percent: 0 }
  const ofFee = (part: Omit<CommissionPart, 'amount'>) => ({ ...part, amount: twoDecimals(percentOf(fee, part.percent * 10)) })
  const ofRest = ({ name, percent: whole }: Omit<CommissionPart, 'amount'>, shared: number) => {
    const percent = percentOf(whole, shared)
    return { name, percent: rounded(percent), amount: twoDecimals(percentOf(rest, percent)) }
  }
  const [city, team] = [claim('city', '城市合伙人', 1), claim('recruitment', '团队招募人', 2)]
  return [
    { title: '总佣金', parts: [{ name: '', percent: 100, amount: String(total) }] },
    { title: '平台费', parts: [city, team, { name: '平台收取', percent: 10 - city.percent - team.percent }].map(ofFee) },
    { title: '店面', parts: [ofRest({ name: '', percent: 5 }, 100)] },
    { title: '店东', parts: [ofRest(claim('store', '店东', 5), ofStore)] },
    { title: '招募人', parts: [ofRest(claim('master', '招募人', 5), ofAgent)] },
  ]
}

/** A row of the stored split. */
interface Divided {
  employeeSelected: { employeeUuid?: Value; name?: string | null; deptName?: string | null } | null
  /** Percent. */
  divided: Value
}

type DividedShare = Share & { person?: { employeeUuid?: Value } }

/** The stored split, else all of it for the agent. Throws when the stored one can't be read. */
export function sharesOf({ commissionDistribution, employeeUuid, employeeName: name, deptName }: CommissionTerms): DividedShare[] {
  const rows = commissionDistribution
    ? (JSON.parse(commissionDistribution) as Divided[])
    : [{ employeeSelected: { employeeUuid, name, deptName }, divided: 100 }]
  return rows.map(({ employeeSelected: one, divided }) => ({
    person: one?.employeeUuid ? { ...one, id: Number(one.employeeUuid), name: one.name ?? '' } : undefined,
    percent: divided,
  }))
}

const idOf = ({ person }: DividedShare): Value => person?.employeeUuid ?? person?.id

/** What the reporting agent himself has of the split, and what he has together with the others of his store. */
function percentsIn(shares: DividedShare[], { employeeUuid, deptName }: CommissionTerms): { ofAgent: number; ofStore: number } {
  if (!employeeUuid) return { ofAgent: 100, ofStore: 100 }
  const isAgent = (one: DividedShare) => Number(idOf(one)) === Number(employeeUuid)
  const isOfStore = (one: DividedShare) => isAgent(one) || Boolean(deptName && one.person?.deptName === deptName)
  return { ofAgent: totalPercent(shares.filter(isAgent)), ofStore: totalPercent(shares.filter(isOfStore)) }
}

export const dividedOf = (shares: DividedShare[]): Divided[] =>
  shares.map((share) => ({
    employeeSelected: { deptName: share.person?.deptName, name: share.person?.name, employeeUuid: idOf(share) },
    divided: share.percent,
  }))
