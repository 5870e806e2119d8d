import type { Code } from '../../../src/api/codes/code'
import { chartSteps } from '../../../src/api/codes/dashboards'
import { marketSteps, marketTrades } from '../../../src/api/codes/market'
import { periods } from '../../common/figures/figures'
import { addDays, answer, dayText, Random, toDate } from '../../core'

const { newHouse, secondHand } = marketTrades
type Trade = Code<typeof marketTrades>

interface Deals {
  suit: number
  residenceArea: number
}

/** What an average home of each kind measures, and how many are sold on a usual day. */
const usual = { [newHouse]: { square: 118, central: 90, suburb: 210 }, [secondHand]: { square: 92, central: 260, suburb: 190 } }

/**
 * The city's market figures come from outside. Here they follow from the day alone, so that any day has some and always
 * the same; on weekends more is sold.
 */
function soldOn(day: string, trade: Trade, part: 'central' | 'suburb'): Deals {
  const random = new Random(`${day} ${trade} ${part}`)
  const weekend = [0, 6].includes(toDate(day).getDay()) ? 1.4 : 1
  const { square, [part]: many } = usual[trade]
  const suit = Math.round(many * weekend * (0.75 + random.next() * 0.5))
  return { suit, residenceArea: Math.round(suit * square * (0.94 + random.next() * 0.12)) }
}

const areas = { 全市: ['central', 'suburb'], 中心城区: ['central'], 郊区新城: ['suburb'] } as const
type AreaName = keyof typeof areas

/** Sales of whole days: those still to come have none. */
function sold(from: string, to: string, trade: Trade, area: AreaName): Deals {
  const total = { suit: 0, residenceArea: 0 }
  for (let day = from; day <= to; day = dayText(addDays(toDate(day), 1)))
    for (const part of areas[area]) {
      const one = soldOn(day, trade, part)
      total.suit += one.suit
      total.residenceArea += one.residenceArea
    }
  return total
}

const average = ({ suit, residenceArea }: Deals) => (suit ? Number((residenceArea / suit).toFixed(1)) : 0)

answer({
  getHouseTradeDataOfDay(call) {
    const day = call.day('startTime') || call.today
    if (day > call.today) return []
    return [newHouse, secondHand].flatMap((tradeType) =>
      (Object.keys(areas) as AreaName[]).map((area) => {
        const deals = sold(day, day, tradeType, area)
        return { tradeType, area, ...deals, avgSuit: average(deals) }
      }),
    )
  },

  /** Areas of the chart are in 10,000 square metres. */
  getHouseTradeChart(call) {
    const asked = call.text('area')
    const area = Object.hasOwn(areas, asked) ? (asked as AreaName) : '全市'
    const shown = periods(call.number('timeType') === marketSteps.month ? chartSteps.month : chartSteps.week, call.now)
    const [fresh, used] = [newHouse, secondHand].map((trade) =>
      shown.map(({ from, to }) => sold(from, to < call.today ? to : call.today, trade, area)),
    ) as [Deals[], Deals[]]
    const tenThousand = ({ residenceArea }: Deals) => Number((residenceArea / 10_000).toFixed(2))
    return {
      dateStr: shown.map((one) => one.label),
      suitList: fresh.map((one) => one.suit),
      residenceAreaList: fresh.map(tenThousand),
      avgAreaList: fresh.map(average),
      suitList2: used.map((one) => one.suit),
      residenceAreaList2: used.map(tenThousand),
      avgAreaList2: used.map(average),
    }
  },
})
