// @vitest-environment node
import { test } from 'vitest'
import { browserApp } from './app'
import type { Person } from './person'

// At midnight the practice server's office answers all waiting reports by itself.
const app = browserApp({ hour: 10 })

const project = '锦宸府'
const customer = { name: '顾清和', phone: '13912345678' }
/**
 * An odd price, so that rounding shows. Of the commission of 37200.50, three shares of 1674.0225
 * become 1674.02 each and the agent's 28458.3825 becomes 28458.38, together 33480.44. What is left
 * is 3720.06, one cent more than a plain tenth, and so the costs are expected with that cent.
 */
const price = '1860025'
/** The project pays 2 %. The platform takes 10 % of that; store, store owner and recruiter get 5 % each of the rest, the agent 85 %. */
const [commission, costs, agentsShare] = ['37200.5', '3720.06', '28458.38']

// Each step leaves the report under the tab where the next one looks for it, so the order can't
// change. Agent and officer take turns on one and the same report.
test('a new-house customer goes from the report to the deal report', async () => {
  const agent = await app.person('1005')
  const officer = await app.person('1001')

  await reportCustomer(agent)
  await acceptReport(officer)
  await confirmVisit(agent)
  const room = await subscribe(agent)
  // Needs the report still open on the agent's screen, as `subscribe` leaves it.
  await sign(agent)
  const dealNo = await fileDealReport(officer, room)

  await agent.openMenu('新房', '成交报告')
  await agent.tapBeside(customer.name, project)
  await agent.sees(dealNo, `${customer.name} - ${customer.phone}`, `总应收 ${commission}`, '总实收 0')
  await agent.sees(`平台费（合计：${costs}）`, `春熙加盟店 - 李思琪 ${agentsShare}`)
}, 600_000)

/** From the list of reports, where it must stand under this tab by now. */
async function openReport(person: Person, tab: string) {
  await person.sees('报备记录')
  await person.tap(tab, 0)
  // The other tabs stay in the page as inert ones, so a card has to be sought in the tab that is
  // open.
  await person.tapFirst('.tab-page:not([inert]) .report-card', customer.name)
  await person.sees('报备详情', '相关人员')
}

async function reportCustomer(agent: Person) {
  await agent.goToTab('首页')
  await agent.tap('新房')
  await agent.tapBeside(project, '报备')
  await agent.sees(`楼盘1 ${project}`)
  await agent.tapField('预计到场时间')
  await agent.turnTo()
  await agent.type('客户姓名', customer.name)
  await agent.tap('男')
  await agent.type('请输入客户全号', customer.phone)
  await agent.tap('提交')
  await agent.seesIn('.report-card', customer.name, project, '等待报备专员响应')
}

/**
 * Takes the report through two tabs: receipt moves it from 待响应 to 待确认, and there it is declared
 * valid.
 */
async function acceptReport(officer: Person) {
  await officer.openMenu('新房', '报备处理')
  await openReport(officer, '待响应')
  await officer.sees('139****5678')
  // Before he confirms receipt, the officer may see the number only with its middle masked.
  await officer.misses(customer.phone)
  await officer.tap('确认收到')
  await officer.sees('填写备注')
  // The first tap asked for a note; this one, under the same words, sends it.
  await officer.tap('确认收到')

  await openReport(officer, '待确认')
  await officer.tap('报备有效')
  await officer.tap('确认报备有效')
  // Back at the list, the answer has gone through, and the agent can look for the report under
  // 报备成功.
  await officer.sees('报备记录')
}

async function confirmVisit(agent: Person) {
  await openReport(agent, '报备成功')
  await agent.tap('确认到访')
  await agent.sees('带看评价')
  await agent.givePhoto(() => agent.tapBeside('带看单', '选择图片'))
  await agent.givePhoto(() => agent.tapBeside('水印照片', '选择图片'))
  // The same words as on the button that opened the form; here they send it with both photos.
  await agent.tap('确认到访')
}

/** Gives the room as the report writes it. */
async function subscribe(agent: Person): Promise<string> {
  await openReport(agent, '已到访')
  await agent.tap('客户认购')
  await agent.tapField('小区名称')
  await agent.tapOn('.found')
  // From the building down to the room. Waiting for the title of each picker keeps `turnTo` from
  // turning the one before.
  for (const level of ['栋座', '单元', '楼层', '房号']) {
    await agent.tapField(level)
    await agent.sees(`选择${level}`)
    await agent.turnTo()
  }
  await agent.type('面积', '98')
  await agent.tap('住宅')
  await agent.type('请输入成交总价', price)
  await agent.tap('公积金')
  await agent.type('置业顾问', '郑凯')
  for (const field of ['认购日期', '客户来源']) {
    await agent.tapField(field)
    await agent.turnTo()
  }
  await agent.givePhoto(() => agent.tapBeside('上传认购单', '选择图片'))
  await agent.tap('预览分成')
  await agent.sees(`平台费 总计：￥${costs}`, `春熙加盟店 - 李思琪 ${agentsShare}`)
  await agent.tap('确认')

  // Opened afresh from the list, so that price and room are read from what was saved and not from
  // the form.
  await openReport(agent, '已认购')
  await agent.sees('成交总价 1,860,025元')
  return agent.reads(/房号\n(.+)/)
}

async function sign(agent: Person) {
  await agent.tap('签约')
  await agent.givePhoto(() => agent.tap('选择图片'))
  await agent.tapField('签约时间')
  await agent.turnTo()
  await agent.tap('保存')
  await agent.seesIn('.banner', '已签约')
}

/** Gives its number. The commission is not typed: it follows from the price and the project's terms. */
async function fileDealReport(officer: Person, room: string): Promise<string> {
  await openReport(officer, '已签约')
  await officer.tap('生成成交报告')
  // The room that the agent's page showed must come back here, which ties the deal to this
  // subscription.
  await officer.sees(`关联认购 ${room}`, `总佣金 ${commission} 元`, '春熙加盟店-李思琪 100%')
  await officer.tap('提交')
  await officer.seesIn('.deal', /^CJ/, '37,200.50元')
  // Once filed, the report must not offer to make a second deal report.
  await officer.misses('生成成交报告')
  return officer.reads(/CJ\d+/)
}
