import type { Fact } from '@/controls/records/facts'
import { donationKindOf, shownRecord, type DeductionDetailRecord } from '@/features/deals'
import { fixedText } from '@/runtime/text/values'

/** A change of the franchise deposit: what a deal put in, what a donation took out, or what came back of one. */
export function shownQualityRecord(record: DeductionDetailRecord): { title: string; facts: Fact[] } {
  const amount = Number(record.amount) || 0
  const fromDeal = Boolean(Number(record.dealType))
  const gained = fromDeal || amount <= 0
  const { title, facts } = gained && !fromDeal ? givenBack(record) : shownRecord(record)
  const figure: Fact[1] = (gained ? '+' : '-') + fixedText(Math.abs(amount), 2)
  return {
    title,
    facts: facts.map(([label, value, options]) =>
      options?.head === 'amount' ? [label, figure, { ...options, look: gained ? 'gained' : undefined }] : [label, value, options],
    ),
  }
}

const givenBack = ({ commissionDistributionId, creatTime }: DeductionDetailRecord): { title: string; facts: Fact[] } => ({
  title: `乐捐(${donationKindOf(commissionDistributionId)})`,
  facts: [
    ['补卡退款', '', { head: 'amount' }],
    ['乐捐时间：', creatTime],
  ],
})
