/*
 * Walks an agent through the estate dictionary and then the sale of one flat, by tapping and
 * filling in what the screens show. The steps build on each other: building 9 must stand before
 * unit 2, and the unit before room 301, since each later form picks what the earlier one saved.
 * The first three stay on one screen, which only `addBuilding` opens. `enterListing` goes to its
 * own form and picks the same building, and `verifyListing` and `addCertificate` go on from the
 * screen they find open.
 */
import type { Outsider } from '../outsider'
import type { Person } from '../person'
import { house, owner } from './terms'

/** He stays on the estate's buildings, units and rooms. */
export async function addBuilding(agent: Person): Promise<void> {
  await agent.openMenu('二手房', '楼盘字典')
  await agent.tap(house.estate)
  await agent.tap('楼栋单元房号')
  await beginAdding(agent, '楼栋')
  for (const field of ['建筑结构', '建造年代', '建筑类型', '交房时间', '用途', '楼层类型']) await agent.turnField(field)
  for (const question of ['是否有燃气', '是否暖气', '是否有中水', '有无电梯']) await agent.tapBeside(question, '否')
  await agent.tapBeside('是否有效', '有效')
  for (const [field, choice] of Object.entries({ 热水类型: '电热水器', 单位: '栋' })) {
    await agent.tapField(field)
    await agent.tap(choice)
  }
  await agent.fillIn({ 产权年限: '70', 热水价格: '5', 栋座名: '9' })
  await agent.tap('提交')
  // Waits for the saved building, which `addUnit` picks by its name next.
  await agent.sees(`${house.estate}(9栋)`)
}

export async function addUnit(agent: Person): Promise<void> {
  await beginAdding(agent, '单元')
  await agent.tapField('栋座')
  await agent.tap('9栋')
  await agent.tap('确定')
  await agent.fillIn({ 单元号: '2', 总层数: '6', 地上层数: '6' })
  await agent.tap('提交')
  await agent.sees('9栋(2单元)')
}

export async function addRoom(agent: Person): Promise<void> {
  await beginAdding(agent, '房号')
  await agent.turnField('单元', '9栋', '2单元')
  await agent.fillIn({ 房屋楼层: '3', 房间号: '301' })
  await agent.tap('提交')
  await agent.misses('新增房号')
}

/**
 * Opens no menu itself, so the agent must already be on the estate's screen with these tabs.
 */
async function beginAdding(agent: Person, tab: string) {
  for (const text of [tab, '更多', '单个新增']) await agent.tap(text)
}

/** Gives the listing's number. */
export async function enterListing(agent: Person): Promise<string> {
  await agent.openMenu('二手房', '录入房源')
  await agent.tapField('小区名称')
  await agent.search('请输入小区名称', house.estate)
  await agent.tap(house.estate)
  await agent.turnField('栋座', '9栋')
  for (const field of ['单元', '楼层', '房号', '交易权属']) await agent.turnField(field)
  await agent.tapOn('.van-stepper__plus')
  await agent.fillIn({
    业主姓名: owner.name,
    业主电话: owner.phone,
    建筑面积: house.area,
    使用面积: '70',
    售价: house.asking,
    售底价: '110',
  })
  await agent.tap('保存')
  return agent.reads(/房源编号：(CD\d+)/)
}

/** The owner tells him the code of a text message. He stays on the listing. */
export async function verifyListing(agent: Person, outsider: Outsider): Promise<void> {
  await agent.tap('立即验真')
  // The price per square metre follows from `house`: 1,234,500 / 89.37 = 13,813.36, shown without
  // its fraction.
  await agent.sees('9栋-2单元-301', `售价 ${house.asking}万`, '单价 13,813元')
  // The lookahead hides the four digits before the last four: 13912340011 becomes 139****0011.
  for (const text of ['去验真', '业主电话', `${owner.name}-${owner.phone.replace(/\d{4}(?=\d{4}$)/, '****')}`, '发送'])
    await agent.tap(text)
  await agent.sees(/\n\d+s\n/)
  const message = await (await outsider.rows('短信', owner.phone)).innerText()
  // The code is taken from the message that was just sent to the owner's number. A message without
  // one ends the test here with an error.
  await agent.type('请输入验真码', /验证码 (\d+)/.exec(message)![1]!)
  await agent.tap('提交')
  await agent.misses('该房源尚未验真')
}

export async function addCertificate(agent: Person): Promise<void> {
  await agent.tapBeside('证件信息', '修改')
  await agent.givePaper('添加不动产证')
  await agent.find('[aria-label=删除图片]').waitFor()
  await agent.tap('保存')
  await agent.sees('房源维护完成度 20分')
}
