// @vitest-environment node
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { browserApp } from './app'
import { collectPayment, signInApp, signOutside } from './contracts'
import { enterCustomer, type Customer } from './customers'
import type { Person } from './person'
import { beginSigning, bookViewing, finishViewing } from './viewings'

const app = browserApp()

const customer: Customer = { name: '闻知夏', phone: '13912340002', trade: '求租' }
/**
 * The amounts are strings because they are typed and looked for as written; as a number, 3500.50
 * would lose its last zero. The fee is half of the rent, 1750.25.
 */
const [rent, deposit, fee] = ['3500.50', '7001.10', '1750.25']
const [start, end] = [dayjs(), dayjs().add(1, 'year')]

test('a lease goes from the viewing to the receipt and its report', async () => {
  const agent = await app.person('1005')
  const outsider = await app.outsider()

  await enterCustomer(agent, customer)
  // The number of the house is found out here, and the later steps use it to find their contract,
  // card and task.
  const propertyNo = await bookViewing(agent, customer, '李思琪', /出租\s*有效/)
  await finishViewing(agent, customer)

  await beginSigning(agent)
  await readMeters(agent)
  await addCertificate(agent, propertyNo)
  const { landlord, tenant } = await addIdCards(agent)
  await agreeTerms(agent)
  await agent.seesIn('.card', propertyNo, `甲方：${landlord}`, `乙方：${tenant}`, `成交价：${rent}`, '待签约')

  await signInApp(agent, propertyNo, landlord, tenant, rent, deposit, fee, end.format('YYYY年MM月DD日'))
  // The agent has signed before this, so these two signatures are the last and the contract is
  // archived. The payment below needs it in that state.
  await signOutside(outsider, propertyNo, `甲方${landlord}`, `乙方${tenant}`)
  await readArchivedLease(agent, propertyNo)

  await collectPayment(agent, outsider, propertyNo, { amount: fee, kind: '客户佣金', payer: tenant })
  await agent.tap('查看收条')
  // The receipt gives the fee of 1750.25 with a thousands separator and again in Chinese capital
  // numerals, down to 2 jiao and 5 fen.
  await agent.seesOnPage('￥1,750.25', '壹仟柒佰伍拾元贰角伍分', `付款人 ${tenant}`, '款项 客户佣金', propertyNo)

  await fileReport(agent, propertyNo)
  await agent.openMenu('租房', '成交报告')
  await agent.search('客户/成交经纪人姓名,楼盘名字', tenant)
  await agent.tapFirst('.card', tenant)
  // The whole fee was paid, so what is due and what was received are both 1750.25.
  await agent.sees(`应收/实收 ${fee} / ${fee}`)
}, 600_000)

async function readMeters(agent: Person) {
  await agent.type('水表显示', '101.25')
  await agent.type('电表显示', '0')
  await agent.type('气表显示', '33')
  await agent.tap('下一步')
}

async function addCertificate(agent: Person, propertyNo: string) {
  await agent.sees(`房源编号 ${propertyNo}`)
  // `text` is a single look at the screen, so it waits until the page is at rest. Looking too
  // early could miss the request for the certificate.
  await agent.idle()
  // A listing may bring its certificate along.
  if ((await agent.text()).includes('上传产权证')) await agent.givePaper('上传产权证')
  await agent.sees('不动产权第')
  await agent.tap('下一步')
}

/** The names of the lease are those on the cards. */
async function addIdCards(agent: Person) {
  for (const party of ['landlord', 'tenant']) {
    await agent.givePaper('上传人像页', `${party}.png`)
    await agent.givePaper('上传国徽面', `${party}-back.png`)
  }
  // The name is the line between its label and that of the ID number. The heading in front tells
  // the landlord's from the tenant's.
  const landlord = await agent.reads(/业主信息\n姓名\n(.+)\n身份证号/)
  const tenant = await agent.reads(/客户信息\n姓名\n(.+)\n身份证号/)
  // The tenant's card must bear the name the customer was entered with, while the landlord's is
  // taken as it is read.
  expect(tenant).toBe(customer.name)
  await agent.sees(`电话 ${customer.phone}`)
  await agent.tap('下一步')
  return { landlord, tenant }
}

async function agreeTerms(agent: Person) {
  await agent.tapField('开始时间')
  await agent.turnToDay(start)
  await agent.tapField('结束时间')
  await agent.turnToDay(end)
  // Rent by the quarter is what the archived contract later shows as three months.
  await agent.tap('季')
  await agent.type('月租金', rent)
  await agent.type('到期交租日', '5')
  await agent.type('押金', deposit)
  await agent.type('中介费', fee)
  await agent.tap('去签约')
  await agent.sees('带看记录')
}

/** The house is the agent's own, so both sides are his. */
async function fileReport(agent: Person, propertyNo: string) {
  await agent.goToTab('待办')
  await agent.tap(`提交租赁成交报告${propertyNo}`)
  await agent.sees(`当前总佣金 ${fee}元`)
  await agent.tapField('客源方1')
  await agent.tapFirst('.search-picker .found', '李思琪')
  await agent.tap('提交')
  // The form going away is the sign that the report was accepted.
  await agent.misses('新增成交报告')
}

async function readArchivedLease(agent: Person, propertyNo: string) {
  await agent.openMenu('租房', '带看')
  await agent.tap('租赁合同')
  // The pattern wants the number and, after it, the archived state on the same card, so another
  // contract or an earlier state does not match.
  await agent.tapFirst('.card', new RegExp(`${propertyNo}.*已归档`))
  await agent.sees('租赁合同详情', '水表显示 101.25', '三个月', `${rent}元 月租金`, `押金 ${deposit}`, `中介费 ${fee}`)
}
