/*
 * Generates the customers a server starts with: first those kept by agents, then those lying in
 * department pools, where employeeId 0 means that nobody keeps them. Remainders of the running
 * index decide keeper, sharing, status and trade, so that each combination turns up in known
 * proportions, while random fills in the details. The numbers grow with scale. The last few kept
 * customers are rewritten at the end for the other accounts.
 */
import { customerStates, customerTrades, shareStates, type CustomerState } from '../../../src/api/codes/customers'
import { agencies } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import { areas, departments, hierarchyOf } from '../../common/departments/organisation'
import { colleagues, employees, isFieldStaff } from '../../common/people/people'
import { customers, type CustomerForm, type CustomerRecord } from '../../common/records/customers'
import { mainAgent, otherAgents } from '../../common/seeding/accounts'
import { inThisMonth, later, spread } from '../../common/seeding/moments'
import { mobileNumber, person } from '../../common/seeding/names'
import { addDays, timeText, type Random, type Seeding } from '../../core'

const keptCustomers = 180
const keptByMain = 45
const poolCustomers = 72
const sources = ['转介绍', '亲戚朋友', '58同城', '安居客', '抖音', '扫街', '门店', '名单', '公客池', '兼职推客', '其他']

/** Two of three are "有效"; the rest go through the other states. */
const statusOf = (index: number): CustomerState =>
  index % 3 < 2 ? customerStates.valid : (((Math.floor(index / 3) % 8) + customerStates.reserved) as CustomerState)

function seedCustomers({ random, now, scale, empty }: Seeding): Omit<CustomerRecord, 'id'>[] {
  if (empty) return []
  // The main agent is left out here, so that he keeps just the customers that mine gives him
  // below.
  const agents = colleagues(mainCity).filter((one) => isFieldStaff(one) && one.id !== mainAgent)
  const kept = Array.from({ length: keptCustomers * scale }, (_, index) => {
    // Every fourth customer is his: with a scale of 1 these are 0, 4, 8 and so on to 176, which
    // makes 45.
    const mine = index % 4 === 0 && index < keptByMain * 4 * scale
    // Indexes 6, 22, 38 and so on, none of them a multiple of 4, so they never collide with mine.
    // They all go to the last of the agents and take their time from inThisMonth.
    const leads = index % 16 === 6
    const keeper = mine ? employees.the(mainAgent) : agents.at(leads ? -1 : index % agents.length)!
    // His customers are renumbered 0, 1, 2 and so on. With the raw index, a multiple of 4, the
    // remainders used in wishes would reach only some of their cases.
    const nth = mine ? index / 4 : index
    const sometime = spread(nth, now, random)
    const enterTime = leads ? inThisMonth(index, now) : sometime
    // Gives 25 customers, 1 to 97 in steps of four, whatever the scale. A remainder of 1 keeps
    // them apart from his own, so nobody shares a customer with himself.
    const sharedWithMain = index % 4 === 1 && index < 100
    const sharedEmployeeId = sharedWithMain ? mainAgent : mine && index % 16 === 0 ? random.pick(agents).id : 0
    return {
      cityId: mainCity,
      employeeId: keeper.id,
      deptId: keeper.employeeDept,
      importEmployeeId: 0,
      importDate: '',
      isShare: sharedEmployeeId || index % 9 === 4 ? shareStates.shared : shareStates.own,
      sharedEmployeeId,
      unilateralFlag: index % 11 === 0 ? agencies.sole : agencies.open,
      enterTime,
      maintainTime: later(enterTime, now, random),
      ...wishes(random, nth),
    }
  })
  // Must run after kept is complete: filter hands on the same objects, so assigning to them
  // changes the entries of kept and overrides what was generated.
  const last = kept.filter((one) => one.employeeId !== mainAgent).slice(-otherAgents.length)
  for (const [place, customer] of last.entries()) Object.assign(customer, ofOtherAgent(place, now))
  return [...kept, ...inPools(random, now, scale)]
}

/** One customer who stands in all lists of another account: brought by a part-timer, shared, and long due for a call. */
function ofOtherAgent(place: number, now: Date): Partial<CustomerRecord> {
  // The place serves as index into otherAgents, which is why the caller takes exactly as many
  // customers as there are accounts.
  const { id, employeeDept } = employees.the(otherAgents[place])
  const enterTime = timeText(addDays(now, -120))
  // Each account shares with the one before it, and at(-1) closes the ring: place 0 shares with
  // the last.
  const shared = { isShare: shareStates.shared, sharedEmployeeId: otherAgents.at(place - 1)! }
  return {
    employeeId: id,
    deptId: employeeDept,
    status: customerStates.valid,
    grade: 'A',
    source: '兼职推客',
    enterTime,
    maintainTime: enterTime,
    ...shared,
  }
}

/** Most lie in the pools above the main agent: half entered by him, half for him to claim. */
function inPools(random: Random, now: Date, scale: number): Omit<CustomerRecord, 'id'>[] {
  // The departments of the main agent's own hierarchy; a pool outside it is not his to claim from.
  const above = hierarchyOf(employees.get(mainAgent)?.employeeDept)
  const elsewhere = departments.where((dept) => !above.includes(dept))
  const others = colleagues(mainCity).filter((one) => one.id !== mainAgent)
  return Array.from({ length: poolCustomers * scale }, (_, index) => {
    const enterTime = spread(index, now, random)
    // Of each 72 customers the indexes 68 to 71 go to a department outside his hierarchy; the
    // other 68 take the departments above him in turn. Odd indexes are entered by him, even ones
    // by a colleague.
    const pool = index % poolCustomers > 67 ? random.pick(elsewhere) : above[index % above.length]!
    return {
      cityId: pool.cityId,
      employeeId: 0,
      deptId: pool.id,
      importEmployeeId: index % 2 ? mainAgent : random.pick(others).id,
      importDate: enterTime,
      isShare: shareStates.own,
      sharedEmployeeId: 0,
      unilateralFlag: agencies.open,
      enterTime,
      maintainTime: '',
      ...wishes(random, index * 3),
    }
  })
}

/**
 * Makes up the form part of a record. The index steers trade, grade, status and source; pools pass
 * multiples of 3, for which statusOf gives valid, so no pool customer starts in another state.
 */
export function wishes(random: Random, index: number): CustomerForm {
  // Of twelve indexes 3, 4, 7 and 11 are rentals, a third in all.
  const trade = index % 4 === 3 || index % 12 === 4 ? customerTrades.rent : customerTrades.buy
  const rooms = random.between(1, 5)
  // Three rooms and a draw of 6 make 90. A purchase then runs from 144 to 187, a rental from 0.27
  // to 0.38, both in 万, as customerRow expects.
  const smallest = rooms * 28 + random.between(0, 12)
  const price = trade === customerTrades.buy ? Math.round(smallest * 1.6) : Number((smallest * 0.003).toFixed(2))
  return {
    phoneNumber: mobileNumber(random),
    intentionPriceMin: String(price),
    intentionPriceMax: trade === customerTrades.buy ? String(Math.round(price * 1.3)) : (price * 1.4).toFixed(2),
    intentionAreaMin: String(smallest),
    intentionAreaMax: String(smallest + 30),
    trade,
    grade: (['A', 'B', 'C', 'B', 'D'] as const)[index % 5]!,
    status: statusOf(index),
    permanentResidence: random.pick(['成都', '绵阳', '德阳', '重庆', '乐山']),
    age: String(random.between(23, 62)),
    houseOwnNumber: String(random.between(0, 2)),
    payIntention: trade === customerTrades.buy ? random.pick(['1', '2', '3', '4']) : '',
    usage: random.pick(['住宅', '住宅', '住宅', '公寓', '别墅', '商铺', '写字楼']),
    source: sources[index % sources.length]!,
    intentionCityAreaId: random.pick(areas.where((area) => area.cityId === mainCity)).id,
    intention: random.pick(['刚需', '急迫', '改善', '投资', '其他']),
    intentionIsNearSchool: random.pick(['1', '0']),
    decorationSituation: random.pick(['毛坯房', '清水房', '简装', '精装']),
    customerBedRoomNu: String(rooms),
    hasParkPos: random.pick(['1', '0']),
    isMarried: random.pick(['1', '0']),
    remark: random.pick(['', '周末看房方便', '希望离地铁近一些', '家里有老人，要电梯', '预算可以再谈']),
    hasElevator: random.pick(['1', '0', '']),
    intentionBlock: '',
    ...person(random),
  }
}

customers.seed(seedCustomers)
