/*
 * Handles goods that an employee borrows or receives without paying, and the collection of
 * whatever waits for him. A request takes the stock at once and files an application; passing it
 * adds a record to collect, and refusing it gives the goods back. Bought goods join the same table
 * once they are paid for at the counter. Collecting ends the matter, except for a loan, which then
 * waits for its return.
 */
import type { Code } from '../../../../src/api/codes/code'
import { supplyWays, outboundKinds, outboundStates } from '../../../../src/api/codes/services'
import { application, type ApplicationKind } from '../../../common/approvals/application-kinds'
import { file, type Filing } from '../../../common/approvals/applications'
import { nameOf } from '../../../common/people/people'
import { answer, dayText, pageOf, refuse, table, toDate, type Call, type Row } from '../../../core'
import { padded } from '../../../core/time'
import { askedGoods, giveBack, goodsView, takeStock, type Goods } from './supplies'

/** Goods that leave the store, or have come back to it. */
interface OutboundRecord extends Row, Goods {
  employeeId: number
  outboundType: Code<typeof outboundKinds>
  status: Code<typeof outboundStates>
  /** Of what is borrowed: when it is due, and later when it came back. */
  returnDate?: string
  /**
   * Set on collection, so it is absent while the goods still wait.
   */
  outBoundDate?: string
}

export const outboundRecords = table<OutboundRecord>('outboundRecords', { from: 29_330_001 })

/** The goods are put aside from the day they are asked for. */
type Asked = Goods & { returnDate?: string; note?: string }

export function filingOf(about: Asked): Filing<Asked> {
  const { suppliesName, propertyValue, num, suppliesUnit } = goodsView(about)
  // Without a date this is undefined, and spreading that adds no line to what the approver sees.
  const due = about.returnDate && { 归还时间: about.returnDate }
  return { about, showData: { 物资: suppliesName, 规格: propertyValue, 数量: `${num}${suppliesUnit}`, ...due } }
}

/**
 * Both kinds differ only in their steps and in the type their record gets.
 */
const handedOutAs = (outboundType: OutboundRecord['outboundType']): Omit<ApplicationKind<Asked>, 'steps'> => ({
  detail: ({ applyEmployeeId, about }) => ({
    detailList: { data: { ...goodsView(about), name: nameOf(applyEmployeeId), note: about.note } },
  }),
  passed({ applyEmployeeId: employeeId, about: { optionId, num, returnDate } }) {
    // No stock is taken here, as that happened when the request was made.
    outboundRecords.add({ employeeId, optionId, num, returnDate, outboundType, status: outboundStates.toCollect })
  },
  refused: ({ about }) => giveBack([about]),
})

application('物资借用', { steps: ['head'], ...handedOutAs(outboundKinds.borrowed) })
application('物资出库', { steps: ['head', 'staff'], ...handedOutAs(outboundKinds.received) })

/** It comes as year/month/day. */
function askedReturnDate(call: Call): string {
  // Turns 2026/5/20 into 2026-05-20, the form that the checks below compare.
  const day = padded(call.need('returnDate', '请选择归还时间').replaceAll('/', '-'))
  // A day that doesn't exist, such as 2026-06-31, doesn't come back as the same text.
  if (dayText(toDate(day)) !== day) refuse('归还时间格式错误')
  // With padded parts, comparing the text compares the days. Today itself is allowed.
  return day < call.today ? refuse('归还时间不能早于今天') : day
}

answer({
  suppliesOutboundRecord(call) {
    const kind = call.number('type')
    const borrowing = kind === outboundKinds.borrowed
    if (!borrowing && kind !== outboundKinds.received) refuse('不支持的操作')
    const goods = askedGoods(call, 'properties', borrowing ? supplyWays.borrow : supplyWays.receive)
    // The date has to be checked before the stock is taken, or a refused date would leave the
    // goods put aside with no application to release them.
    const returnDate = borrowing ? askedReturnDate(call) : undefined
    takeStock([goods])
    file(borrowing ? '物资借用' : '物资出库', call.me, filingOf({ ...goods, returnDate }), call.now)
  },

  getSuppliesOutboundRecord(call) {
    const found = outboundRecords.where(({ employeeId, status }) => employeeId === call.me.id && status === call.number('status'))
    // Reversed so that the record added last comes first.
    return pageOf(found.reverse(), call.data, (record) => {
      // JSON leaves out undefined but keeps null, so both dates are present in the answer.
      const { id, outboundType, returnDate = null, outBoundDate = null } = record
      return { id, outboundType, returnDate, outBoundDate, empName: call.me.name, ...goodsView(record) }
    })
  },

  goodsOutbound(call) {
    const record = outboundRecords.get(call.need('suppliesOutboundRecordId'))
    if (record?.employeeId !== call.me.id) refuse('没有这条领取记录')
    if (record.status !== outboundStates.toCollect) refuse('该物品已领取')
    // A loan still has to come back, and only in this state does the counter offer its return.
    record.status = record.outboundType === outboundKinds.borrowed ? outboundStates.toReturn : outboundStates.collected
    record.outBoundDate = call.moment
  },
})
