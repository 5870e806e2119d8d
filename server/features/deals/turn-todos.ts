/*
 * Works out two kinds of to-do from the current records: shares an employee has yet to confirm,
 * and invoices that the manager of a franchise store has yet to submit. Both give today as the
 * time limit. For shares, the path runs from open distributions to their deals and keeps those
 * that await their sharers. For invoices, it runs from the stores managed to their open months,
 * where a month such as 2024-05 is also turned into the number 202405 to identify the to-do.
 */
import { dealTypes } from '../../../src/api/codes/deals'
import { departmentTypes } from '../../../src/api/codes/people'
import { duty } from '../../common/approvals/duties'
import { todoKinds } from '../../common/approvals/todos'
import { departments } from '../../common/departments/organisation'
import { distributions, transactionReports, type TransactionReport } from '../../common/records/deals'
import { dayText } from '../../core'
import { awaitsSharers } from './hold-ups'
import { openMonthsOf } from './invoices/invoices'

const folder = '/pages/transactionReport/newHouseList'
/**
 * Second-hand and finance deals share one detail page, all other types use the new-house one. A
 * missing cost status becomes an empty parameter instead of the word undefined.
 */
const detailOf = ({ id, dealType, costStatus }: TransactionReport) =>
  `${folder}/${dealType === dealTypes.secondHand || dealType === dealTypes.finance ? 'secondReportDetail/secondReportDetail' : 'newReportDtail'}?id=${id}&costStatus=${costStatus || ''}`

/** Nobody is paid before all sharers have agreed. */
duty(todoKinds.confirmShare, ({ id: employeeId }, now) => {
  // A set, because an employee with two open shares in one deal should get one to-do for it.
  const open = new Set(
    distributions.where((one) => one.employeeId === employeeId && !one.confirmFlag).map((one) => one.transactionReportId),
  )
  return [...open]
    .map((id) => transactionReports.the(id))
    .filter(awaitsSharers)
    .map((deal) => ({
      content: `确认分成：${deal.estateName}${deal.transactionNo}`,
      pagePath: detailOf(deal),
      importance: 'B',
      timeLimitDate: dayText(now),
      about: deal.id,
    }))
})

/** A store that owes an invoice of a month that is over holds up the next payouts of all. */
duty(todoKinds.monthInvoice, ({ id: employeeId }, now) =>
  departments
    .where((one) => one.deptType === departmentTypes.franchiseStore && one.managerId === employeeId)
    .flatMap(({ id: deptId }) =>
      openMonthsOf(deptId, dayText(now).slice(0, 7)).map((month) => ({
        content: `提交${month}业绩分成发票`,
        pagePath: `/pages/tax/taxList?startDate=${month}&deptId=${deptId}`,
        importance: 'B' as const,
        timeLimitDate: dayText(now),
        about: Number(month.replace('-', '')),
      })),
    ),
)
