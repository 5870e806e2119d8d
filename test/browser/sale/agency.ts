/*
 * Takes a listing into a sole agency contract and has the owner sign it. The agent fills in the
 * form in the app, and the outsider then opens the resulting contract, where both shares are
 * checked before the signature.
 */
import dayjs from 'dayjs'
import { signOutside } from '../contracts'
import type { Outsider } from '../outsider'
import type { Person } from '../person'
import { agentName, house, owner, partner } from './terms'

/** From the listing, and back to it: the owner has it sold by the agent alone, who shares his side with a partner. */
export async function signSoleAgency(agent: Person, outsider: Outsider): Promise<void> {
  await agent.tap('签单边')
  await agent.tap('普通代理')
  await agent.sees(owner.phone, `委托价格 ${house.asking}`, '不动产权第')
  await agent.tapField('房屋状态')
  await agent.tap('含装修无家具家电')
  await agent.type('身份证号', owner.idCard)

  // `type` takes the last field of a name, so 70 goes in while the agent's is the only one, and 30
  // lands in the partner's row once that is added.
  await agent.type('分成比例', '70')
  await agent.tap('添加合伙人')
  await agent.tapField('合伙人')
  await agent.search('请输入姓名或工号', partner.name)
  await agent.tapFirst('.search-picker .found', partner.name)
  await agent.type('分成比例', '30')
  await agent.tapField('代理开始时间')
  await agent.turnToDay(dayjs())
  await agent.tapField('代理结束时间')
  await agent.turnToDay(dayjs().add(90, 'day'))
  await agent.tap('签约')
  // The form must be gone before the outsider looks for the contract.
  await agent.misses('代理结束时间')

  const title = `${house.name}单边代理合同`
  await outsider.tap('签署合同', [title], title)
  const paper = await outsider.text()
  if (!paper.includes(`${agentName}（70%）、${partner.name}（30%）`)) throw new Error(`The contract names other shares:\n${paper}`)
  await signOutside(outsider, title, `甲方${owner.name}`)
}
