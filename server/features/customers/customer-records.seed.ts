/*
 * Fills the tables of follow-ups, plans, history and marked listings with sample data for the
 * customers that exist already. Each seeding function returns records without ids, taking chance
 * and the present time from the seeding it is given. The main agent's customers get more plans and
 * marks than those of other agents. Customers, listings and new houses must be there when the
 * functions run, since the records point to their ids.
 */
import { customerRecordKinds, customerTrades, intentionStates, planStates } from '../../../src/api/codes/customers'
import { mainCity } from '../../../src/api/codes/places'
import { nameOf } from '../../common/people/people'
import {
  customerFollows,
  customerRecords,
  followPlans,
  intentions,
  customers,
  type CustomerFollow,
  type CustomerHistory,
  type FollowPlan,
  type Intention,
} from '../../common/records/customers'
import { listings } from '../../common/records/listings'
import { mainAgent, otherAgents } from '../../common/seeding/accounts'
import { later, spread } from '../../common/seeding/moments'
import { addDays, dayText, newest, timeText, type Seeding } from '../../core'
import { newHouses } from '../new-houses/new-houses'

/**
 * The keys are the kinds picked below, so the text of a follow-up suits its kind.
 */
const followWords = {
  电话: ['电话沟通了预算和首付，约周末看房', '客户还在比较两个小区，下周再联系', '客户希望价格再谈五万'],
  微信: ['发了三套房源，客户对第二套有兴趣', '把小区周边学校的资料发给客户了'],
  面谈: ['到店面谈，明确了要三室和电梯', '和客户家人见面，确认了付款方式'],
  看房: ['陪同看了两套，满意户型，担心噪音', '复看后准备和家人商量'],
} as const

/**
 * A function rather than a constant, so the customers are read while seeding and not when the
 * module loads. Those in a pool have keeper 0 and are left out.
 */
const kept = () => customers.where((one) => one.employeeId > 0)

function seedCustomerFollows({ random, now }: Seeding): Omit<CustomerFollow, 'id'>[] {
  // Counts on across all customers, who are taken in the order they were entered, so each
  // follow-up hands `spread` a number of its own.
  let count = 0
  return kept()
    .sort(newest('enterTime'))
    .reverse()
    .flatMap(({ id, employeeId, enterTime }) =>
      Array.from({ length: random.between(1, 5) }, () => {
        // Picked before the content, which is drawn from the texts of this kind.
        const followType = random.pick(['电话', '微信', '面谈', '看房'] as const)
        return {
          customerId: id,
          employeeId,
          followType,
          content: random.pick(followWords[followType]),
          followTime: spread(count++, now, random, enterTime),
        }
      }),
    )
}

/** Every customer of the main agent has a plan for today, one for later and one for a past day; the others have one. */
function seedFollowPlans({ random, now }: Seeding): Omit<FollowPlan, 'id'>[] {
  // The numbers are days from today: 0, a positive and a negative one for the main agent, and a
  // single one on either side of today for the others.
  return kept().flatMap(({ id, employeeId, name }) =>
    (employeeId === mainAgent ? [0, random.between(1, 14), -random.between(1, 20)] : [random.between(-10, 10)]).map((days) => {
      // The plan is moved to its day and then set to a quarter hour of the working day. Below,
      // only plans of a past day can be done, about seven in ten; the rest of the past ones stay
      // overdue.
      const moment = addDays(now, days)
      moment.setHours(random.between(9, 20), random.pick([0, 15, 30, 45]), 0, 0)
      return {
        customerId: id,
        employeeId,
        followType: random.pick(['电话回访', '约看房', '送资料', '谈价格']),
        followPlan: `和${name}确认看房时间，带上最新的房源清单。`,
        followTime: timeText(moment),
        flag: days < 0 && random.chance(0.7) ? planStates.done : planStates.toDo,
      }
    }),
  )
}

function seedCustomerRecords({ random, now }: Seeding): Omit<CustomerHistory, 'id'>[] {
  return customers.all().flatMap(({ id, employeeId, importEmployeeId, enterTime, source }) => {
    // A customer in a pool has keeper 0, so his entry is booked to whoever put him there.
    const by = employeeId || importEmployeeId
    const record = (kind: keyof typeof customerRecordKinds, distributeTime: string, text: string) => ({
      customerId: id,
      employeeId: by,
      record: text,
      status: customerRecordKinds[kind],
      distributeTime,
    })
    // A customer whose source is the pool (公客池) and who has a keeper begins his history with a
    // claim, all others with an entry.
    const entry =
      source === '公客池' && employeeId
        ? record('claim', enterTime, `${nameOf(by)}从公客池领取了客户`)
        : record('entry', enterTime, `${nameOf(by)}录入了客户`)
    // Somebody without a keeper has had no call, so his history ends with the entry.
    return employeeId ? [entry, record('call', later(enterTime, now, random), '已进行打电话跟进')] : [entry]
  })
}

/** Every customer of the main agent has marked a few listings and a project. */
function seedIntentions({ random }: Seeding): Omit<Intention, 'id'>[] {
  const offered = (tradeType: string) =>
    listings.where((one) => one.cityId === mainCity && one.tradeStatus === '有效' && one.tradeType === tradeType)
  // Keyed by the customer's trade, so whoever wants to rent is matched with listings to let and
  // whoever wants to buy with those for sale. Both lists are made once, before the loop over the
  // customers.
  const fitting = { [customerTrades.rent]: offered('出租'), [customerTrades.buy]: offered('出售') }
  const projects = newHouses.where((one) => one.status === '在售')
  return kept().flatMap(({ id, employeeId, trade }) => {
    const wished = random
      .some(fitting[trade], employeeId === mainAgent ? 12 : 1)
      .map((one) => ({ houseId: one.id, kind: 'second' as const }))
    const project = random.some(projects, employeeId === mainAgent ? 11 : 0).map((one) => ({ houseId: one.id, kind: 'new' as const }))
    // The index runs on from the listings into the projects, and every third mark, beginning with
    // the first, counts as shown. If a customer of the main agent gets the full 12 and 11, the
    // indices 0, 3 and so on up to 21 make 8 shown out of 23.
    return [...wished, ...project].map((one, index) => ({
      ...one,
      customerId: id,
      status: index % 3 ? intentionStates.open : intentionStates.shown,
    }))
  })
}

customerFollows.seed(seedCustomerFollows)
followPlans.seed(seedFollowPlans)
// Gives the last kept customer of each other agent a plan for today, whatever day chance chose
// above. An agent without customers yields an empty array, which `flatMap` drops.
followPlans.seedMore('other agents', ({ now }) =>
  otherAgents
    .flatMap((agent) => kept().findLast((one) => one.employeeId === agent) ?? [])
    .map(({ id, employeeId, name }) => ({
      customerId: id,
      employeeId,
      followType: '电话回访',
      followPlan: `问问${name}最近是否还在看房。`,
      followTime: `${dayText(now)} 17:30:00`,
      flag: planStates.toDo,
    })),
)
customerRecords.seed(seedCustomerRecords)
intentions.seed(seedIntentions)
