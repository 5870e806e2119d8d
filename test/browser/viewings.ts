import type { Customer } from './customers'
import type { Person } from './person'

/**
 * Books it for the whole of today, so that it has begun and can't pass on the way.
 * Gives the number of the first listing in whose row `words` stand.
 */
export async function bookViewing(
  agent: Person,
  { name, trade }: Customer,
  search: string,
  words: string | RegExp = search,
): Promise<string> {
  await agent.openMenu(trade === '求租' ? '租房' : '二手房', '带看')
  await agent.tap('新增')
  await agent.tapField('房源1')
  await agent.search('请输入小区名/房源编号/维护人', search)
  await agent.tapFirst('.house-choice', words)
  const propertyNo = await agent.reads(/【(CD\d+)】/)
  await agent.tapField('带看日期')
  await agent.turnTo()
  await agent.tapField('带看开始时间')
  await agent.turnTo('00:00', '24:00')
  await agent.tap(trade)
  await agent.tap('关联客户')
  await agent.search('请输入关键字搜索', name)
  await agent.tapBeside(name, '选择')
  await agent.tap('提交')
  await agent.sees('带看记录')
  return propertyNo
}

/** From the list of viewings; he stays on the finished one. */
export async function finishViewing(agent: Person, { name }: Customer): Promise<void> {
  await agent.search('请输入客户电话/客户姓名/带看ID进行搜索', name)
  await agent.tap(name)
  await agent.tap('完成带看')
  await agent.givePhoto(() => agent.tap('选择图片'))
  await agent.tap('提交')
  await agent.sees('带看详情', '已完成')
}

/** From a viewing of one listing to the form of its lease, or of its sign application. */
export async function beginSigning(agent: Person): Promise<void> {
  await agent.tap('发起签约')
  await agent.sees('选择签约房源')
  await agent.tapOn('.choice-list button')
  await agent.tap('确定')
}
