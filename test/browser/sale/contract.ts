/*
 * Carries a sale from the viewing to a contract that is ready to sign. The buyer's side applies
 * first, the listing's maintainer then adds the seller, and after that the signer responds,
 * completes the form and reads the preview. The names read from the ID cards go back to the
 * caller, who passes them on to check the preview.
 */
import type { Person } from '../person'
import { beginSigning } from '../viewings'
import { commission, house, price } from './terms'

/** From the finished viewing. Gives the buyer's name, which is the one on his card. */
export async function applyForSigning(agent: Person): Promise<string> {
  await beginSigning(agent)
  await agent.sees(house.name, `房屋价格 ${house.asking}万元`)
  await agent.tap('女')
  await agent.turnField('预计签约时间')
  for (const text of ['售后人员', '林晓燕', '房款交付方式', '一次性付款']) await agent.tap(text)
  return sendWithIdCard(agent, 'buyer')
}

/** The listing's maintainer is asked by a to-do. Gives the seller's name. */
export async function addHouseSide(maintainer: Person, propertyNo: string): Promise<string> {
  await maintainer.goToTab('待办')
  await maintainer.tap(`完善签约房源信息${propertyNo}`)
  return sendWithIdCard(maintainer, 'seller')
}

/**
 * The party goes into the file names, so buyer and seller hand in different papers. The name is
 * read before sending, because the form is gone afterwards: the lines 姓名, 张三, 身份证号 give 张三.
 */
async function sendWithIdCard(agent: Person, party: string): Promise<string> {
  await agent.givePaper('上传人像页', `${party}.png`)
  await agent.givePaper('上传国徽面', `${party}-back.png`)
  await agent.misses('上传国徽面')
  const name = await agent.reads(/\n姓名\n(.+)\n身份证号/)
  await agent.tap('提交')
  await agent.misses('身份证号')
  return name
}

export async function respond(signer: Person, propertyNo: string): Promise<void> {
  await signer.goToTab('待办')
  await signer.sees('待办统计')
  // The tap matches an element's whole text, so the number picks out this property's to-do.
  await signer.tap(`响应签约申请${propertyNo}`)
  await signer.sees(house.name, `房屋价格 ${house.asking}万元`, '补充信息')
  await signer.tap('立即响应')
  await signer.sees('合同列表')
}

/** From the signer's list, and back to it. House and parties come from the application. */
export async function completeContract(signer: Person): Promise<void> {
  await signer.tapFirst('.row-card', house.name)
  await signer.tap('立即完善')
  await signer.sees(`建筑面积：${house.area}㎡`, '不动产权第')
  await signer.tapBeside('是否有居住权', '否')
  await signer.tap('下一步')
  await signer.sees('卖方信息')
  await signer.tap('下一步')
  await agreePrice(signer)
  await signer.tap('下一步')
  await agreeCommission(signer)
  await signer.tap('提交')
  await signer.sees('合同列表')
}

async function agreePrice(signer: Person) {
  await signer.fillIn({ 成交价: price.whole, 预留金额: price.heldBack })
  // Index 0 asks for the first 金额 field, where `type` would otherwise take the last.
  await signer.type('金额', price.deposit, 0)
  // Without entries, each wheel is confirmed at the date it already shows.
  for (const field of ['截止时间', '办理时间', '交付时间']) await signer.turnField(field)
  await signer.tapBeside('个人所得税', '选择')
  await signer.tap('卖方')
  await signer.tap('1.由法律、法规和政策规定的缴纳方缴纳。')
  // The capitals read 1234567.89 and 50000.05. The rest is typed nowhere, so the app has to work
  // it out.
  await signer.sees('壹佰贰拾叁万肆仟伍佰陆拾柒元捌角玖分', '伍万元零伍分', `金额 ${price.rest} 元`)
}

async function agreeCommission(signer: Person) {
  await signer.sees('佣金合计')
  await signer.type('金额', commission.ofSeller, 0)
  await signer.type('金额', commission.ofBuyer, 1)
  for (const field of ['甲方(卖方)支付', '乙方(买方)支付']) await signer.type(field, '0', 0)
  await signer.tap('任何一方均可向成都仲裁委员会提起仲裁')
  // Only the two parts were typed; the app must add them up to 23456.79 and write that in
  // capitals.
  await signer.sees(`佣金合计 金额 ${commission.whole} 元 贰万叁仟肆佰伍拾陆元柒角玖分`)
}

/** The paper that the parties will sign. */
export async function readContract(signer: Person, seller: string, buyer: string): Promise<void> {
  await signer.tapBeside(house.name, '合同预览')
  await signer.seesOnPage(
    `出卖人（甲方） 姓名 ${seller}`,
    `买受人（乙方） 姓名 ${buyer}`,
    `成交价 ${price.whole}元`,
    `签订时定金 ${price.deposit}元`,
    `物业保证金 ${price.heldBack}元`,
    `一次性付款 ${price.rest}元`,
    `卖方佣金 ${commission.ofSeller}元`,
    `买方佣金 ${commission.ofBuyer}元`,
    `佣金合计 ${commission.whole}元`,
  )
}
