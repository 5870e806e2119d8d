/*
 * Files a seeded application for each report marked as changing its split, in the agent's name and
 * dated when the report was submitted. The same sharers go into the data and into the text shown,
 * so the two agree.
 */
import { changingSplit, dealSides } from '../../../src/api/codes/deals'
import { applications, draftOf } from '../../common/approvals/applications'
import { employees, leaderOf } from '../../common/people/people'
import { transactionReports, type Sharer } from '../../common/records/deals'
import { sharersText } from './split-actions'

/** A report whose split is being changed has the application that changes it. */
applications.seedMore('deals', () =>
  transactionReports
    .where((one) => one.auditStatus === changingSplit)
    .map(({ id, employeeId, employeeName, transactionNo, submitTime }) => {
      const agent = employees.the(employeeId)
      // Both stand on the customer's side, and 0.8 and 0.2 make the whole. The agent must have a
      // leader, or reading the id fails.
      const sharers: Sharer[] = [
        { tenant: dealSides.customer, employeeId, ratio: 0.8 },
        { tenant: dealSides.customer, employeeId: leaderOf(agent)!.id, ratio: 0.2 },
      ]
      const showData = { 成交编号: transactionNo, 成交人: employeeName, 变更说明: sharersText(sharers) }
      return draftOf('分成人比例变更审批', agent, { about: { reportId: id, sharers }, showData }, submitTime)
    }),
)
