/*
 * Checks an agent's commission in the wallet and takes chosen payments out of it. Amounts are
 * whole fen throughout: `fen` turns what the screen says into them, and `yuan` turns them back
 * into the text that is looked for. `withdraw` reads the account before and after, and compares
 * the two.
 */
import { expect } from 'vitest'
import type { Person } from '../person'
import { fen, house } from './terms'

const remark = `${house.estate} 经纪人分成`
const yuan = (amount: number) => (amount / 100).toLocaleString('en-US', { minimumFractionDigits: 2 })
/**
 * Without a starting value `reduce` throws on an empty list, so there must be at least one
 * payment.
 */
const total = (amounts: number[]) => amounts.reduce((one, other) => one + other)

export async function seesPayments(agent: Person, payments: number[]): Promise<void> {
  await agent.openMenu('个人中心', '钱包')
  for (const amount of payments) await agent.sees(`佣金入账 +${yuan(amount)} ${remark}`)
}

/** Takes just these payments out of the wallet, which holds others too. */
export async function withdraw(agent: Person, payments: number[]): Promise<void> {
  const { balance, earned, withdrawn } = await readAccount(agent)
  const amount = total(payments)
  await agent.tap('去提现')
  await agent.type('钱包密码', '135790')
  for (const one of payments) await agent.tapFirst('.tick-row', `+${yuan(one)}${remark}`)
  await agent.sees(`已选 ${payments.length} 条 合计： ￥${yuan(amount)} 确认`)
  await agent.tap('确认')
  // What leaves the balance must turn up as withdrawn, while the total earned stays. It is polled,
  // as the figures may change a moment after the tap.
  await expect.poll(() => readAccount(agent)).toEqual({ balance: balance - amount, earned, withdrawn: withdrawn + amount })
  for (const one of payments)
    await expect
      .poll(() =>
        agent
          .find('.tick-row')
          .filter({ hasText: `+${yuan(one)}${remark}` })
          .count(),
      )
      .toBe(0)
}

async function readAccount(agent: Person) {
  const read = async (pattern: RegExp) => fen(await agent.reads(pattern))
  return {
    balance: await read(/\n余额\n([\d.]+)\n/),
    earned: await read(/￥([\d.]+)\n累计佣金/),
    withdrawn: await read(/￥([\d.]+)\n已提现/),
  }
}
