import { expect } from 'vitest'
import type { Outsider } from './outsider'
import type { Person } from './person'

/** An employee signs the contract that has `title` in its own, after he has read `terms` in it. */
export async function signInApp(employee: Person, title: string, ...terms: string[]): Promise<void> {
  await employee.openMenu('租房', '我的合同')
  await employee.tapBeside(title, '签约')
  await employee.seesOnPage(title, ...terms)
  await employee.tapOnPage('确认签署')
  await employee.seesOnPage('已签署')
  // The app notices by itself, and shows the signed contract in place of the signing page.
  const shown = () => employee.page.locator('.host iframe').getAttribute('src')
  await employee.until(async () => (await shown())?.includes('/sign/') === false, 'see the signed contract')
}

/** Owners and customers sign, each named as the contract does: "甲方张三". They are the last, so it is archived. */
export async function signOutside(outsider: Outsider, title: string, ...parties: string[]): Promise<void> {
  for (const party of parties) await outsider.tap('签署合同', [title], `${party}签署`)
  expect(await outsider.text()).toContain('合同已归档')
}

interface Payment {
  amount: string
  kind: '业主佣金' | '客户佣金' | '代收定金'
  payer: string
}

/** The agent holds out the code of an archived contract and the payer pays. The agent stays on the contract. */
export async function collectPayment(
  agent: Person,
  outsider: Outsider,
  propertyNo: string,
  { amount, kind, payer }: Payment,
): Promise<void> {
  await agent.openMenu('租房', '我的合同')
  await agent.tap('和我相关')
  await agent.tap(`房源编号:${propertyNo}`, 0)
  await agent.sees('签署完毕')
  await agent.tap('收款')
  await agent.tap('支付宝支付')
  await agent.type('收款金额', amount)
  await agent.tapField('款项')
  await agent.tap(kind)
  await agent.tapField('付款人')
  await agent.tap(payer)
  await agent.tap('确定')
  await agent.tap('收款')
  await agent.sees('向我付款', `￥${amount}`)

  expect(await outsider.tap('扫码付款', [amount], `${payer}付款`)).toContain(`${payer}已支付${amount}元`)
  await agent.sees('收款成功')
  await agent.tap('完成')
  await agent.seesIn('.payment-records article', `${amount}元`, kind, '支付成功')
}
