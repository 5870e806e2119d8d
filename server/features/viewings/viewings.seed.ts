/*
 * Seeds the viewings of the main city in two steps. A fixed list of cases says which states there
 * are and whose they are; each case then gets an agent, a customer, a day and hour that suit its
 * state, and listings that suit its trade. Trade and companion hang on the position in the list,
 * so a case put in between shifts them for all that follow. Customers, listings and estates have
 * to be there already.
 */
import { verifications } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import { viewingOutcomes, viewingStates, viewingTrades } from '../../../src/api/codes/viewings'
import { colleagues, isFieldStaff } from '../../common/people/people'
import { centre } from '../../common/places/city-plan'
import { metres } from '../../common/places/surroundings'
import { customers } from '../../common/records/customers'
import { forRent, forSale, listings } from '../../common/records/listings'
import { takeLooks, type TakeLook } from '../../common/records/viewings'
import { mainAgent, otherAgents } from '../../common/seeding/accounts'
import { inTurn } from '../../common/seeding/cases'
import { inThisMonth, spread } from '../../common/seeding/moments'
import { addDays, dayText, groupBy, picture, timeText, toDate, type Seeding } from '../../core'
import { estates } from '../estates/estates'

type State = Pick<TakeLook, 'STATUS' | 'businessType'>

const done: State[] = [
  { STATUS: viewingStates.done, businessType: viewingOutcomes.unrated },
  { STATUS: viewingStates.done, businessType: viewingOutcomes.rated },
]
const missed: State[] = [viewingOutcomes.cancelledByAgent, viewingOutcomes.cancelledByCustomer, viewingOutcomes.timedOut].map(
  (businessType) => ({ STATUS: viewingStates.notDone, businessType }),
)
const planned: State = { STATUS: viewingStates.toDo, businessType: '' }
const unconfirmed: State = { STATUS: viewingStates.unconfirmed, businessType: '' }

/**
 * What a case leaves out is drawn later: without `mine` or `agent` a colleague, without `dueIn` a
 * day and hour that fit the state.
 */
interface Case extends State {
  /** The main agent's. */
  mine?: boolean
  /** Of another account. */
  agent?: number
  /** Due today, in so many hours; 0 is under way for some hours more. */
  dueIn?: number
  /** It begins where a browser without location stands. */
  nextDoor?: boolean
}

/** Of the main agent more than a page in every list; the rest belongs to his colleagues. */
const casesOf = (scale: number): Case[] => [
  ...[
    { ...planned, dueIn: 0, nextDoor: true },
    { ...planned, dueIn: 2 },
    { ...planned, dueIn: 3 },
    ...inTurn(22 * scale - 3, [planned]),
    ...inTurn(4 * scale, [unconfirmed]),
    ...inTurn(22 * scale, missed),
    ...inTurn(44 * scale, done),
  ].map((one) => ({ ...one, mine: true })),
  ...inTurn(68 * scale, [planned, ...inTurn(8, [done[1]!, done[0]!]), planned, ...inTurn(8, done)]),
  ...otherAgents.map((agent) => ({ ...planned, agent })),
]

/**
 * The end stops at midnight: four hours from 22 give 22:00:00 to 24:00:00 on the same date, which
 * as text still comes after the start.
 */
export function hourOfViewing(day: Date, hour: number, hours = 1): Pick<TakeLook, 'lookDate' | 'startTime' | 'endTime'> {
  const at = (full: number) => `${dayText(day)} ${String(full).padStart(2, '0')}:00:00`
  return { lookDate: dayText(day), startTime: at(hour), endTime: at(Math.min(24, hour + hours)) }
}

function seedTakeLooks({ random, now, scale }: Seeding): Omit<TakeLook, 'id'>[] {
  // Shuffled once, and the order is used below: the first agent gets special treatment, and the
  // second goes along with him.
  const agents = random.shuffled(colleagues(mainCity).filter((one) => isFieldStaff(one) && one.id !== mainAgent))
  const open = listings.where((one) => one.cityId === mainCity && one.tradeStatus === '有效' && one.checkReal === verifications.done)
  const offers = { [viewingTrades.buy]: open.filter(forSale), [viewingTrades.rent]: open.filter(forRent) }
  if (open.length === 0) return []
  // At most one listing, less than 100 metres from the centre. If there is none, the case next
  // door makes do with random ones.
  const estateNextDoor = offers[viewingTrades.buy].filter((one) => metres(estates.the(one.estateId), centre) < 100).slice(0, 1)

  const kept = groupBy(
    customers.where((one) => one.employeeId > 0),
    (one) => one.employeeId,
  )
  // Finished viewings are counted for each trade apart, so that spread gets 0, 1, 2 and so on
  // without the gaps that the index would have.
  const finished = { [viewingTrades.buy]: 0, [viewingTrades.rent]: 0 }

  return casesOf(scale).map(({ mine, agent, dueIn, nextDoor, ...state }, index) => {
    const employeeId = mine ? mainAgent : (agent ?? random.lean(agents).id)
    // Positions 2, 5, 8 and so on are rentals, the others purchases.
    const trade = index % 3 === 2 ? viewingTrades.rent : viewingTrades.buy
    const isDone = state.STATUS === viewingStates.done
    const theirs = kept.get(employeeId)?.filter((one) => one.trade !== trade) ?? []
    // Where the agent has nobody left after the filter, a customer of the main agent steps in, so
    // the main agent must keep at least one.
    const customer = random.pick(theirs.length ? theirs : kept.get(mainAgent)!)
    const leads = employeeId === agents[0]!.id
    const sometime = isDone ? spread(finished[trade]++, now, random) : ''
    // The first of the shuffled agents has all his finished viewings in this month.
    const finishTime = sometime && leads ? inThisMonth(index, now) : sometime
    // A finished viewing took place on the day it was finished, one that failed 1 to 60 days ago;
    // the others are today if `dueIn` is set, or else 1 to 12 days ahead.
    const day = isDone
      ? toDate(finishTime)
      : state.STATUS === viewingStates.notDone
        ? addDays(now, -random.between(1, 60))
        : addDays(now, dueIn !== undefined ? 0 : random.between(1, 12))
    // `dueIn` is compared with undefined because 0 is a real value. At 21 o'clock, three hours
    // ahead would be 24 and is held at 23.
    const hour = isDone ? day.getHours() : dueIn !== undefined ? Math.min(23, now.getHours() + dueIn) : random.between(9, 18)
    // The listing next door goes in first, so it leads the viewing and survives the cut to five
    // when five random ones join it. The set keeps it from appearing twice.
    const shown = new Set([...(nextDoor ? estateNextDoor : []), ...random.some(offers[trade], random.between(1, 5))])
    const houseIds = [...shown].slice(0, 5).map((one) => one.id)
    // Every second position, if finished, has a companion: at 8 it is the main agent, unless the
    // viewing is his own, at 10 a random colleague. 0 is nobody.
    const companion = isDone && index % 2 === 0 ? (index % 8 === 0 && !mine ? mainAgent : random.lean(agents).id) : 0
    // Entered a day ahead, but never later than now: a viewing twelve days off would otherwise be
    // submitted eleven days from today.
    return {
      customerId: customer.id,
      trade,
      cityId: mainCity,
      employeeId,
      ...hourOfViewing(day, hour, dueIn === 0 ? 4 : 1),
      houseIds,
      accompanyId: companion && leads ? agents[1]!.id : companion,
      remark: isDone
        ? random.pick([
            '客户对户型满意，担心临街噪音，想周末带家人再看一次。',
            '客户觉得价格偏高，愿意再谈。',
            '看了两套，更喜欢楼层高的那套。',
          ])
        : '',
      phones: isDone ? [picture('room', `t${index}`)] : [],
      follows: [],
      prewarning: '',
      submitTime: timeText(new Date(Math.min(addDays(day, -1).getTime(), now.getTime()))),
      finishTime,
      ...state,
    }
  })
}

takeLooks.seed(seedTakeLooks)
