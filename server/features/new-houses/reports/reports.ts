/*
 * Serves the requests that file, list, open, complete and delete reports. A submitted entry passes
 * through wishOf, which makes a checked wish of loose input, and then goes to fileReport; later
 * requests fetch their report through askedReport with the role they need. Deleting only hides a
 * report, so the list has to leave hidden ones out itself, while askedReport refuses them.
 */
import { projectRoles, reportStates } from '../../../../src/api/codes/new-houses'
import { answer, newest, pageOf, refuse, type Call } from '../../../core'
import { maskedPhone, reportRow } from '../new-house.view'
import { newHouses, regionProject, reportOfficerOf, reports, type NewHouse, type Report } from '../new-houses'
import { fileReport, rollBack } from '../report-work'
import { askedReport, hasBought, plays, seesNumbers } from './access'
import { dealsOf, listedReport, reportDetail } from './reports.view'

/**
 * Eleven digits beginning with 1 and nothing else: a country code, a space or a dash makes it
 * fail.
 */
export const isPhone = (text: string): boolean => /^1\d{10}$/.test(text)

type Entry = Partial<Record<string, string | number | null>>

/** Whether somebody answers reports in the district of a project. */
const answersNear = ({ areaId }: NewHouse, id: number): boolean =>
  newHouses
    .where((one) => one.areaId === areaId)
    .some(({ mangerList }) => mangerList.some(({ employeeId, type }) => employeeId === id && type === projectRoles.officer))

function wishOf(entry: Entry) {
  // Missing and null both become '', so one test catches absent and blank fields alike.
  const text = (name: string) => String(entry[name] ?? '').trim()
  const project = newHouses.get(entry.newHouseId) ?? refuse('该楼盘不存在')
  const [name, sex, phone] = [text('customerName'), text('customerSex'), text('customerPhoneAll')]
  if (!project.enable) refuse(`${project.name}暂不接受报备`)
  const given = Number(entry.spoterInitialId)
  // The project's own officer goes before whoever the client names. The client's choice counts
  // only where there is none, and only if he is an officer of some project in the same area. A
  // missing id becomes NaN, which equals nobody's.
  const spoterInitialId = reportOfficerOf(project) ?? (answersNear(project, given) ? given : refuse(`${project.name}还未设置报备负责人`))
  if (!name || (sex !== '男' && sex !== '女') || !isPhone(phone)) refuse('客户的姓名、性别或号码不正确')
  // The masked number sent along must be exactly what the project's rule makes of the whole one,
  // so client and server have to mask alike.
  if (text('customerPhone') !== maskedPhone(phone, project.reportPhoneRule)) refuse(`号码不符合${project.name}的报备规则`)
  if (project.id === regionProject && !text('agentArea')) refuse('请输入所属大区')
  return {
    newHouseId: project.id,
    customers: [{ name, sex, phone } as const],
    visitTime: text('visitTime') || refuse('请选择到场时间'),
    agentRemark: text('agentRemark'),
    agentArea: text('agentArea'),
    propertyConsultant: text('propertyConsultant'),
    spoterInitialId,
  }
}

/** Nobody finds a report by digits that he may not see. */
function matches(report: Report, call: Call): boolean {
  const [words, project] = [call.text('searchText'), call.text('searchText1')]
  if (!words && !project) return true
  const { newHouseName, customerName, customerPhone, agentName } = reportRow(report)
  const numbers = seesNumbers(report, call.me) ? report.customers.map(({ phone }) => phone) : []
  // Both fields must match. One left empty matches everything, since each text includes ''.
  return newHouseName.includes(project) && [customerName, customerPhone, agentName, ...numbers].some((text) => text.includes(words))
}

answer({
  /** All entries or none. */
  submitReportNew(call) {
    // Every entry is checked before the first is filed. Were wishOf called in the loop below, a
    // bad third entry would leave two reports behind.
    const wishes = call.listIn<Entry>('reportList').map(wishOf)
    if (!wishes.length) refuse('请选择报备楼盘')
    for (const wish of wishes) fileReport(wish, { by: call.me.id, now: call.now })
  },

  getReportList(call) {
    // States numbered above signed are counted as signed, so they share its tab.
    const inTab = (one: Report) => Math.min(one.status, reportStates.signed) === call.number('status')
    const mine = reports.where((one) => !one.hidden && inTab(one) && plays('party', one, call.me) && matches(one, call))
    // Sorting is stable, so the reversal settles ties: of two reports with the same time, the one
    // later in the store comes first.
    return pageOf(mine.reverse().sort(newest('submitTime')), call.data, (one) => listedReport(one, call.now))
  },

  getReportDetailById: (call) => reportDetail(askedReport(call, 'id', 'reader'), call),

  getTransactionReportByReportId: (call) =>
    dealsOf(askedReport(call, 'reportId', 'reader')).map(({ id, transactionNo, costStatus, totalCommission, submitTime }) => ({
      id,
      transactionNo,
      costStatus,
      totalCommission,
      submitTime,
    })),

  /** The staff get the whole number, and the report waits for their answer again. */
  completionPhone(call) {
    const report = askedReport(call, 'reportId', 'agent')
    const phone = call.text('phone')
    // That the staff want the whole number is known only from the words 补全号码 in their remark.
    // Feedback worded otherwise closes this way to the agent.
    if (report.status !== reportStates.invalid || !report.feedbackRemark.includes('补全号码')) refuse('该报备无需补全号码')
    if (!isPhone(phone)) refuse('请输入11位手机号码')
    // The number is compared and not stored: the report has held it whole since it was filed.
    if (!report.customers.some((one) => one.phone === phone)) refuse('号码与报备的客户不一致')
    report.completed = true
    rollBack(report, reportStates.received, { by: call.me.id, now: call.now })
  },

  delReport(call) {
    const report = askedReport(call, 'reportId', 'agent')
    // A customer who lost interest does not count as having bought, so such a report can be
    // deleted.
    if (hasBought(report)) refuse('已认购的报备不能删除')
    report.hidden = true
  },
})
