import { dealTypes } from '../../../../src/api/codes/deals'
import { reportStates } from '../../../../src/api/codes/new-houses'
import { sum } from '../../../../src/runtime/text/money'
import { amountText } from '../../../../src/runtime/text/values'
import { sumOf } from '../../../common/figures/fen'
import { revenuesOf } from '../../../common/records/deals'
import { refuse, type Call, type Doing } from '../../../core'
import type { Report } from '../new-houses'
import { moveReport } from '../report-work'
import { commissionTotal, dealsOf } from './reports.view'

const { partlyPaid, paid } = reportStates

/** What the office has booked in the deal reports. */
const bookedFor = (report: Report): number =>
  sum(
    ...dealsOf(report)
      .filter(({ dealType }) => dealType === dealTypes.newHouse)
      .map(({ id }) => sumOf(revenuesOf(id, '实收'), 'receiptAmount')),
  )

/** The sum so far, as the project's staff know it. They may correct it down to what is booked. */
export function receivePart(report: Report, call: Call): void {
  const amount = call.number('receivedCommission')
  const [booked, total] = [bookedFor(report), commissionTotal(report)]
  if (amount <= 0) refuse('请填写已回佣金')
  if (amount < booked) refuse(`成交报告已入账${amountText(booked, '元')}，已回佣金不能更少`)
  if (amount >= total) refuse(`部分回款须少于总佣金${amountText(total, '元')}`)
  Object.assign(report, { receivedCommission: amount, receivePartKickbacksRemark: call.text('remark') })
}

export function receiveAll(report: Report): void {
  report.receivedCommission = commissionTotal(report)
}

/** Once something has come in, the state follows from what did and from what is owed. */
export function settle(report: Report, doing: Doing): void {
  if (!report.receivedCommission) return
  const status = report.receivedCommission < commissionTotal(report) ? partlyPaid : paid
  if (report.status !== status) moveReport(report, status, '', doing)
}
