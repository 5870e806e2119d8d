/*
 * Enters a customer through the form on the agent's phone, with fixed price and area ranges and
 * grade A, then looks for the name on a customer card.
 */
import type { Person } from './person'

export interface Customer {
  name: string
  phone: string
  trade: '求购' | '求租'
}

export async function enterCustomer(agent: Person, { name, phone, trade }: Customer): Promise<void> {
  await agent.goToTab('客户')
  await agent.tap('新增客户')
  await agent.type('姓名', name)
  await agent.type('联系电话', phone)
  await agent.type('最小意向价格', '100')
  await agent.type('最大意向价格', '200')
  await agent.type('最小意向面积', '40')
  await agent.type('最大意向面积', '120')
  await agent.tap(trade)
  await agent.tapField('客户等级')
  await agent.tap('A')
  await agent.tap('提交')
  await agent.seesIn('.customer-card', name)
}
