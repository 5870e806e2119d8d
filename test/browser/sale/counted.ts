import { expect } from 'vitest'
import type { Person } from '../person'
import { agentName, commission, fen, house, performance, split, yuan } from './terms'

export async function seesSold(agent: Person, propertyNo: string): Promise<void> {
  await agent.openMenu('二手房', '我的房源')
  for (const text of ['有效', '我售', propertyNo]) await agent.tap(text)
  await agent.sees(`${house.estate} 我售`, '房源已成交')
}

/** What a store has earned this year, in fen, and its number of sales. */
async function readYear(head: Person) {
  await head.openMenu('数据', '业绩排行')
  await head.tap('本年')
  await head.sees('-01-01 至')
  return {
    all: fen(await head.reads(/总业绩\n([\d.]+)/)),
    fromSales: fen(await head.reads(/二手房（.*\n([\d.]+)/)),
    byAgent: fen(await head.reads(new RegExp(`${agentName}\n.*\n([\\d.]+)`))),
    sales: Number(await head.reads(/二手房（.*\n.*\n(\d+)\(单\)/)),
  }
}

/** The sales of the store and the city this month, and of the team this week. */
async function readSales(head: Person) {
  await head.openMenu('数据', '经营数据')
  // A chart tells its figures to those who can't see it; this month's is the last of its series.
  const chart = await head.find('[role=img][aria-label^=二手房]').first().getAttribute('aria-label')

  await head.openMenu('数据', '团队分')
  await head.tap('本周')
  await head.tapBeside('锦江一队', '查看详情')
  const team = await head.reads(/(\d+)单 x 3/)

  await head.back()
  await head.back()
  await head.scrollUp()
  await head.tap('总览')
  const city = await head.reads(/二手\n\d+\n房增\n\d+\n带看\n(\d+)\n成交/)
  await head.tap('走势')
  return { store: Number(/(\d+)；/.exec(chart!)![1]), team: Number(team), city: Number(city) }
}

/** His own shares of this month's sales, in fen. */
async function readOwnShares(head: Person): Promise<number> {
  await head.openMenu('数据', '我的数据')
  return fen(await head.reads(/([\d.]+)\n二手\n/))
}

/** What the team has reached of this month's target, in 万. */
async function readTarget(head: Person): Promise<number> {
  await head.openMenu('数据', '管理看板')
  for (const text of ['目标数据', '团队月度目标']) await head.tap(text)
  return Number(await head.reads(/([\d.]+)万\//))
}

export const readDashboards = async (head: Person) => ({
  year: await readYear(head),
  sales: await readSales(head),
  ownShares: await readOwnShares(head),
  target: await readTarget(head),
})

/** The store's owner has also recruited the agent. */
const ownShareOf = ({ rows }: typeof split.houseSide) => fen(rows.店东) + fen(rows.个人招募人)

export async function seesDealCounted(head: Person, before: Awaited<ReturnType<typeof readDashboards>>): Promise<void> {
  const { year, sales } = before
  const earned = fen(performance)
  const { target, ...exact } = await readDashboards(head)
  expect(exact).toEqual({
    year: { all: year.all + earned, fromSales: year.fromSales + earned, byAgent: year.byAgent + earned, sales: year.sales + 1 },
    sales: { store: sales.store + 1, team: sales.team + 1, city: sales.city + 1 },
    ownShares: before.ownShares + ownShareOf(split.houseSide) + ownShareOf(split.customerSide),
  })
  // Both figures are rounded to a hundred yuan.
  expect(Math.abs((target - before.target) * 10_000 - Number(performance))).toBeLessThan(100)
}

/** The company's books keep the tax, and with it the fee for paying, apart from the commission. */
export async function seesInBooks(shareholder: Person): Promise<void> {
  await shareholder.openMenu('个人中心', '股东数据')
  for (const text of ['成都锦江安居房产经纪有限公司', '实收利润', '二手实收佣金']) await shareholder.tap(text)
  const { 税费, 支付宝手续费 } = split.costs.rows
  await shareholder.sees(`金额 ${yuan(fen(commission.whole) - fen(税费) - fen(支付宝手续费))}元 成交楼盘 ${house.estate}`)
}
