import dayjs from 'dayjs'
import type { Person } from '../person'
import { agentName, commission, fen, house, partner, payable, price, split, yuan } from './terms'

/** The archived contract brings a to-do. The agent takes the customer side himself. */
export async function fileReport(agent: Person, propertyNo: string): Promise<void> {
  await agent.goToTab('待办')
  await agent.tap(`提交买卖成交报告${propertyNo}`)
  await agent.sees(
    `成交价格 ${price.whole}元`,
    `当前总佣金 ${commission.whole}元`,
    `${commission.ofSeller}元 应收 | 业主佣金`,
    `${commission.ofBuyer}元 应收 | 客户佣金`,
    `房源方1 ${agentName} 分成比例(%) 100 %`,
    `${agentName} 70%、${partner.name} 30%`,
  )
  await agent.tapField('客源方1')
  await agent.tapFirst('.search-picker .found', agentName)
  await agent.tap('提交')
  await agent.misses('新增成交报告')
}

export async function openReport(sharer: Person, buyer: string, state?: '已结佣'): Promise<void> {
  await sharer.openMenu('二手房', '成交报告')
  if (state) for (const text of ['佣金状态', state]) await sharer.tap(text)
  await sharer.search('客户/成交经纪人姓名,楼盘名字', buyer)
  await sharer.tapFirst('.card', new RegExp(`${house.estate}.*${buyer}`))
  await sharer.sees('9栋 - 2单元 - 301')
}

export async function readSplit(agent: Person): Promise<void> {
  await agent.sees(`应收/实收 ${commission.whole} / ${commission.whole}`, `￥${commission.whole} 总计`, '暂未过户')
  await seesGroup(agent, '平台费', split.costs)
  await agent.sees(`房源方公共部分（合计：${split.survey}）`)
  await seesGroup(agent, '房源方分成人1', split.houseSide)
  await seesGroup(agent, '房源方分成人2', split.partner)
  await seesGroup(agent, '客源方分成人1', split.customerSide)
  await agent.tap('查看更多')
  await agent.sees(
    `${price.whole}元 成交价格`,
    `总佣金 ${commission.whole}元 业主佣金 ${commission.ofSeller}元 客户佣金 ${commission.ofBuyer}元`,
  )
}

export async function seesCommissionReceived(agent: Person): Promise<void> {
  await agent.seesIn('[aria-current=step]', '待分成人确认')
  await agent.sees(`应收/实收 ${commission.whole} / ${commission.whole}`, /过户时间:\n\d{4}-\d\d-\d\d/)
}

export async function confirmShare(sharer: Person, role: keyof typeof split.customerSide.rows): Promise<void> {
  await sharer.sees(`￥${commission.whole} 总计`)
  await sharer.tap('确认')
  await sharer.tap('确定')
  await sharer.sees(new RegExp(`已确认\n.*--${role}\n${split.customerSide.rows[role]}\n`))
}

/** Nobody is paid while a store owes an invoice of the months before. */
export async function invoiceLastMonth(owner: Person): Promise<void> {
  await owner.openMenu('个人中心', '退税开票')
  await owner.tap('选择月份')
  await owner.turnTo(...dayjs().startOf('month').subtract(1, 'day').format('YYYY MM').split(' '))
  await owner.idle()
  // Below the companies stands the rebate invoice, which holds nobody up.
  const due = () => owner.find('.company-card footer').filter({ hasText: '条业绩分成' }).count()
  while (await due()) {
    await owner.tapFirst('.company-card footer', '条业绩分成')
    await owner.givePhoto(() => owner.tap('选择图片'))
    await owner.tap('确认开票')
    await owner.misses('确认开票')
    await owner.idle()
  }
}

/** Each share is paid in two parts, 60 % first. Gives the four payments to the agent, in fen. */
export async function readPayout(agent: Person): Promise<number[]> {
  await agent.seesIn('[aria-current=step]', '已结全佣')
  const seesShares = async (kind: string, [houseSide, customerSide]: number[]) => {
    await agent.tap(kind, 0)
    await agent.sees(ownShare('房源方', yuan(houseSide!)), ownShare('客源方', yuan(customerSide!)))
  }
  await seesShares('实付', [fen(payable.houseSide), fen(payable.customerSide)])
  await agent.sees(new RegExp(`房源方分成人2.*\n经纪人\n.*\n已确认\n.*${partner.name}--经纪人\n${payable.partner}\n`))

  // What he owes the office depends on the day, and goes off the first of his shares.
  await agent.tap('扣款', 0)
  await agent.sees(ownShare('房源方', '0'))
  const owed = fen(await agent.reads(ownShare('客源方', '([\\d.]+)')))
  const paid = [fen(payable.houseSide), fen(payable.customerSide) - owed]
  const first = paid.map((amount) => Math.round((amount * 3) / 5))
  const last = paid.map((amount, side) => amount - first[side]!)
  await seesShares('实发', paid)
  await seesShares('已发', paid)
  await seesShares('本次实发', last)
  return [...first, ...last]
}

/** A row ends with its role and its amount; a cost has its rate between them. */
async function seesGroup(reader: Person, title: string, { whole, rows }: { whole: string; rows: Record<string, string> }) {
  const lines = Object.entries(rows).map(([role, amount]) => `${role}\n([\\d.]+%\n)?${amount}\n`)
  await reader.sees(new RegExp(`${title}（合计：${whole}）\n${lines.map((line) => `(.*\n){0,3}.*${line}`).join('')}`))
}

const ownShare = (side: string, amount: string) => new RegExp(`${side}分成人1.*\n经纪人\n.*\n已确认\n.*${agentName}--经纪人\n${amount}\n`)
