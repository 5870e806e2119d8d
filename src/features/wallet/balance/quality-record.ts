import { donationKindOf, shownRecord, type DeductionDetailRecord } from '@/features/deals'

/** A change of the franchise deposit reads as among the deductions, but for a donation that was given back. */
export function shownQualityRecord(record: DeductionDetailRecord): ReturnType<typeof shownRecord> {
  if (Number(record.dealType) || Number(record.amount) > 0) return shownRecord(record)
  return {
    title: `乐捐(${donationKindOf(record.commissionDistributionId)})`,
    facts: [
      ['补卡退款', `+${Math.abs(Number(record.amount) || 0)}`, { head: 'amount' }],
      ['乐捐时间：', record.creatTime],
    ],
  }
}
