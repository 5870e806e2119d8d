import { collectionWays, confirmations, dealSides, dealTypes, groupPlates, shareRoles } from '../../../src/api/codes/deals'
import { departmentTypes, type DepartmentType } from '../../../src/api/codes/people'
import { starKindOf, starPercents } from '../../../src/api/codes/stars'
import { difference, product, rounded, sum } from '../../../src/runtime/text/money'
import { asOf } from '../../common/departments/history'
import { deptName, levelOf } from '../../common/departments/organisation'
import { employees, headOf, type Employee } from '../../common/people/people'
import type { Distribution, Sharer, TransactionReport } from '../../common/records/deals'
import { commissionCosts, commissionShares, newHouseShares, sideCosts } from '../../limits'

export type Share = Omit<Distribution, 'id' | 'transactionReportId'>

/** What a split is made of; a preview has no more than the commission and the sharers, and goes by today's departments. */
export type Terms = Pick<TransactionReport, 'totalCommission' | 'commissionMessage'> &
  Partial<Pick<TransactionReport, 'dealType' | 'onlineCollection' | 'isGroupPlate' | 'signingTime'>>

/** By how it is collected. */
export const taxRates = { [collectionWays.company]: 0.06, [collectionWays.alipay]: 0.006 }

/** A fraction of the commission, and what for. */
interface Part {
  role: Distribution['performanceType']
  describe: string
  ratio: number
  tenant?: Sharer['tenant']
  person?: Employee
  sharer?: Employee
}

const totalRatio = (parts: { ratio: number }[]) => sum(...parts.map(({ ratio }) => ratio))

/** Who heads the department of this kind above somebody on the day that counts. */
const headAbove = (deptId: number, deptType: DepartmentType, { signingTime }: Terms) =>
  headOf(levelOf(deptId, deptType, signingTime)?.id, signingTime)

/** The city's head and whoever recruited the team's are the platform's partners for the deal agent, who comes first. */
function platformOf(terms: Terms): Part[] {
  const agent = employees.the(terms.commissionMessage[0]?.employeeId)
  const { employeeDept } = whenSigned(agent, terms)
  const partners = [
    {
      role: shareRoles.cityService,
      describe: '城市合伙人',
      ratio: newHouseShares.cityPartner,
      person: headAbove(employeeDept, departmentTypes.city, terms),
    },
    {
      role: shareRoles.teamRecruiter,
      describe: '团队招募人',
      ratio: newHouseShares.teamRecruiter,
      person: employees.get(headAbove(employeeDept, departmentTypes.team, terms)?.masterId),
    },
  ].filter(({ person }) => person)
  return [{ role: shareRoles.platform, describe: '平台费', ratio: difference(newHouseShares.platform, totalRatio(partners)) }, ...partners]
}

function costsOf(terms: Terms): Part[] {
  if (terms.dealType === dealTypes.newHouse) return platformOf(terms)
  const { onlineCollection = collectionWays.company } = terms
  const { platform, shared, alipay } = commissionCosts
  return [
    { role: shareRoles.tax, describe: '税费', ratio: taxRates[onlineCollection] },
    { role: shareRoles.platform, describe: '平台费', ratio: platform },
    { role: shareRoles.shared, describe: '公摊费', ratio: shared },
    ...(onlineCollection === collectionWays.alipay ? [{ role: shareRoles.tax, describe: '支付宝手续费', ratio: alipay }] : []),
  ]
}

function sideCostOf({ dealType, isGroupPlate }: Terms, tenant: Sharer['tenant']): Part | undefined {
  if (dealType !== dealTypes.secondHand) return undefined
  if (tenant === dealSides.house) return { role: shareRoles.survey, describe: '实勘费', ratio: sideCosts.survey }
  return isGroupPlate === groupPlates.yes ? { role: shareRoles.customerCare, describe: '客情费', ratio: sideCosts.customerCare } : undefined
}

const whenSigned = (person: Employee, { signingTime }: Terms) => (signingTime ? asOf(person, signingTime) : person)

/** What an agent earned of his part by the star that he had; nothing for whoever has none. */
function earnedByStar({ type, star }: Employee): number | undefined {
  const percent = starPercents[starKindOf(type)]?.[star - 1]
  return percent && product(percent, 0.01)
}

/** Who gets something of an agent's part. */
function above(agent: Employee, terms: Terms): Part[] {
  const then = whenSigned(agent, terms)
  const { employeeDept, masterId } = then
  const head = (deptType: DepartmentType) => headAbove(employeeDept, deptType, terms)
  const [owner, recruiter] = [head(departmentTypes.franchiseStore), employees.get(masterId)]
  if (terms.dealType === dealTypes.newHouse)
    return [
      { role: shareRoles.store, describe: '店面', ratio: newHouseShares.store },
      ...(owner ? [{ role: shareRoles.storeOwner, describe: '店东', ratio: newHouseShares.storeOwner, person: owner }] : []),
      ...(recruiter ? [{ role: shareRoles.recruiter, describe: '招募人', ratio: newHouseShares.recruiter, person: recruiter }] : []),
    ]
  const isOther = (person: Employee | undefined) => person && person.id !== agent.id
  const others = [
    { role: shareRoles.director, describe: '总监', ratio: commissionShares.director, person: head(departmentTypes.team) },
    { role: shareRoles.deputy, describe: '副总', ratio: commissionShares.deputy, person: head(departmentTypes.store) },
    { role: shareRoles.recruiter, describe: '个人招募人', ratio: commissionShares.recruiter, person: recruiter },
  ].filter(({ person }) => isOther(person))
  const earned = earnedByStar(then)
  const ratio = earned === undefined ? commissionShares.storeOwner : difference(1, earned, totalRatio(others))
  if (isOther(owner)) return [{ role: shareRoles.storeOwner, describe: '店东', ratio, person: owner }, ...others]
  return earned === undefined ? others : [{ role: shareRoles.store, describe: '店面', ratio }, ...others]
}

/** An agent's part, and what those get of it who were above him when the contract was signed. */
function partsOfAgent(agent: Employee, whole: number, terms: Terms): Part[] {
  const others = above(agent, terms)
  const own = { role: shareRoles.agent, describe: '经纪人', ratio: difference(1, totalRatio(others)), person: agent }
  return [own, ...others].map((part) => ({ ...part, ratio: product(whole, part.ratio), sharer: agent }))
}

/** Ratios of more than 1 in all (both sides entered as 100) are weights. What ratios of less leave over goes to nobody. */
function partsOf(terms: Terms): Part[] {
  const costs = costsOf(terms)
  const left = difference(1, totalRatio(costs))
  const entered = totalRatio(terms.commissionMessage)
  const worth = (sharers: Sharer[]) => product(left, totalRatio(sharers) / Math.max(1, entered))
  const sides = [dealSides.customer, dealSides.house].flatMap((tenant) => {
    const sharers = terms.commissionMessage.filter((one) => one.tenant === tenant && one.ratio > 0)
    const cost = sharers.length ? sideCostOf(terms, tenant) : undefined
    const kept = difference(1, cost?.ratio)
    return [
      ...(cost ? [{ ...cost, ratio: product(worth(sharers), cost.ratio) }] : []),
      ...sharers.flatMap((one) => partsOfAgent(employees.the(one.employeeId), product(worth([one]), kept), terms)),
    ].map((part) => ({ ...part, tenant }))
  })
  const unshared = entered < 1 ? [{ role: shareRoles.shared, describe: '未分配业绩', ratio: product(left, difference(1, entered)) }] : []
  return [...costs, ...unshared, ...sides]
}

/** How a commission is split: first the costs, then each sharer with those above him. The rows add up to it, to the fen. */
export function splitOf(terms: Terms): Share[] {
  const rows = partsOf(terms).map(({ role, describe, ratio, tenant, person, sharer }): Share => {
    const deptId = person ? whenSigned(person, terms).employeeDept : 0
    return {
      employeeId: person?.id ?? 0,
      employeeName: person?.name ?? '',
      deptId,
      deptName: deptName(deptId),
      tenant,
      belongingEmployeeId: sharer?.id,
      performanceType: role,
      distributionDescribe: describe,
      commissionSharingRatio: rounded(ratio, 4),
      confirmFlag: person && sharer ? confirmations.awaited : confirmations.given,
      receiptAmount: rounded(product(terms.totalCommission, ratio)),
      paidPerformance: 0,
      deductionAmount: 0,
      paidAmount: 0,
      issuedAmount: 0,
      thisActualIssue: 0,
    }
  })
  const largest = rows.reduce((one, other) => (other.receiptAmount > one.receiptAmount ? other : one))
  largest.receiptAmount = difference(terms.totalCommission, ...rows.filter((one) => one !== largest).map((one) => one.receiptAmount))
  return rows
}
