import { reportStates } from '../../../../src/api/codes/new-houses'
import { notify } from '../../../common/chat/chat'
import { nameOf } from '../../../common/people/people'
import { on, timeText } from '../../../core'
import { newHouses, reports, type ReportStatus } from '../new-houses'

const { filed, received, valid, visited } = reportStates
const underWay: ReportStatus[] = [filed, received, valid, visited]

/** What a customer was reported to goes with him to his new keeper. Once he has bought, the deal is the agent's who led him there. */
on('customer.moved', ({ customer, from, by, now }) => {
  const keeper = customer.employeeId
  const open = reports.where(
    (one) =>
      one.employeeId === from &&
      !one.hidden &&
      underWay.includes(one.status) &&
      one.customers.some(({ phone }) => phone === customer.phoneNumber),
  )
  for (const report of keeper ? open : []) {
    report.employeeId = keeper
    const text = `${nameOf(by)}将客户${customer.name}转给了您，${newHouses.the(report.newHouseId).name}的报备由您跟进。`
    notify(keeper, { title: '报备提醒', text, open: `reportDetail?reportId=${report.id}` }, timeText(now))
  }
})
