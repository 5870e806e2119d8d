import { expect } from 'vitest'
import type { Person } from '../person'
import { agentName, commission, fen, house } from './terms'

export async function seesSold(agent: Person, propertyNo: string): Promise<void> {
  await agent.openMenu('二手房', '我的房源')
  for (const text of ['有效', '我售', propertyNo]) await agent.tap(text)
  await agent.sees(`${house.estate} 我售`, '房源已成交')
}

/** What a store has earned this year, in fen, and its number of sales. */
export async function readYear(head: Person) {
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

export async function seesDealCounted(head: Person, before: Awaited<ReturnType<typeof readYear>>): Promise<void> {
  const earned = fen(commission.whole)
  expect(await readYear(head)).toEqual({
    all: before.all + earned,
    fromSales: before.fromSales + earned,
    byAgent: before.byAgent + earned,
    sales: before.sales + 1,
  })
}
