/*
 * Tests the entry of customer reports, first through its pure functions and then through whole
 * visits on a simulated phone. The phone tests share the server's `reports`, so they note the
 * count beforehand and compare only what was added. Several of them lose the answer to a
 * submission that did arrive, to prove that trying again files nothing twice.
 */
import { expect, test } from 'vitest'
import { reportStates } from '@/api/codes/new-houses'
import { complaintOf } from '@/controls/forms/check'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { newHouses, reportOfficerOf, reports } from '../../../../server/features/new-houses/new-houses'
import { startPhone } from '../../../../test/phone'
import { customersOf, entriesOf, longestAdvance, reportRules, type CustomerRow, type ReportForm, type ReportProject } from './report-entry'

/**
 * Its single manager, 7, has the role that `officerOf` looks for, so every entry has an officer
 * unless `more` replaces the list.
 */
const project = (id: number, more: Partial<ReportProject> = {}): ReportProject => ({
  id,
  name: '',
  reportPhoneRule: '',
  mangerList: [{ id: 7, type: 1 }],
  ...more,
})
const gu = { name: '顾先生', sex: '男', phone: '13912345678' }
/**
 * Passes all the rules as it stands, so a refusal in a test comes from what `more` changed.
 */
const form = (more: Partial<ReportForm>): ReportForm => ({
  projects: [project(1)],
  customers: [gu],
  visitTime: '2026-05-21 10:00',
  propertyConsultant: '',
  agentArea: '',
  agentRemark: '',
  ...more,
})

// The rule names the digits left visible at the front and the end: 3 and 4 of 11 leave four stars.
// 'constructor' exists on every plain object, so it shows that only the table's own keys count as
// rules; an unknown rule leaves the number whole.
test.each([
  ['前三后四', '139****5678'],
  ['前三后五', '139***45678'],
  ['前三后六', '139**345678'],
  ['前五后二', '13912****78'],
  ['constructor', '13912345678'],
])('under the rule %s a number goes out as %s', (reportPhoneRule, customerPhone) => {
  expect(entriesOf(form({ projects: [project(1, { reportPhoneRule })] }))).toMatchObject([{ customerPhone, customerPhoneAll: gu.phone }])
})

test('every project gets every begun customer, and its last report officer', () => {
  // 7 and 8 hold the officer's role and 9 another one, so 8 is expected as the last officer.
  const mangerList = [
    { id: 7, type: 1 },
    { id: 8, type: 1 },
    { id: 9, type: 2 },
  ]
  // The blank row in the middle has not been begun and must yield no entry.
  const customers = [gu, { name: '', sex: '', phone: '' }, { ...gu, name: '林女士' }]
  const entries = entriesOf(form({ projects: [project(1), project(2, { mangerList })], customers }))
  expect(entries.map((one) => `${one.newHouseId} ${one.customerName} ${one.spoterInitialId}`)).toEqual([
    '1 顾先生 7',
    '1 林女士 7',
    '2 顾先生 8',
    '2 林女士 8',
  ])
})

/**
 * Keeps a valid first customer, so that a complaint can come only from the second row.
 */
const second = (row: Partial<CustomerRow>) => ({ customers: [gu, { name: '', sex: '', phone: '', ...row }] })
// Project 115 is the one that requires a region. `undefined` means that nothing is refused, as for
// a second row left blank. The last number has eleven digits and is still refused, so length alone
// is not enough.
test.each<[Partial<ReportForm>, string | undefined]>([
  [{ projects: [project(1), project(115)] }, '请输入所属大区'],
  [{ customers: [{ ...gu, name: ' ' }] }, '请输入正确客户姓名'],
  [{ customers: [{ ...gu, phone: '139' }] }, '请输入客户的正确号码'],
  [second({}), undefined],
  [second({ phone: gu.phone }), '请先填写姓名2'],
  [second({ name: '林', sex: '女', phone: '139' }), '请输入客户2的正确号码'],
  [second({ name: '林', sex: '女', phone: '12345678901' }), '请输入客户2的正确号码'],
])('%j is refused with %s', (more, message) => {
  expect(complaintOf(reportRules(form(more)))?.text).toBe(message)
})

test('the longest advance counts, of the projects that ask for one', () => {
  const advance = (advanceReportChecked: number, turnReportChecked: number) => project(1, { advanceReportChecked, turnReportChecked })
  // The 120 minutes are switched off by the 0 beside them, which leaves 60 as the longest of 30
  // and 60.
  expect(longestAdvance([advance(30, 1), advance(60, 1), advance(120, 0)])).toBe(60)
})

test('the customers of an earlier report come back row by row', () => {
  // The texts are split at commas and matched by position. Where no numbers are given, the rows
  // remain and their phones are empty.
  expect(customersOf({ newCustomerName: '甲,乙', customerSex: '男,女', newCustomerPhone: '1,2' })).toEqual([
    { name: '甲', sex: '男', phone: '1' },
    { name: '乙', sex: '女', phone: '2' },
  ])
  // Staff sees no numbers.
  expect(customersOf({ customerName: '甲,乙', customerSex: '男,女' })).toEqual([
    { name: '甲', sex: '男', phone: '' },
    { name: '乙', sex: '女', phone: '' },
  ])
})

test('a report without a project says so under the row that asks for one, which has a star', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('addRport')
  await phone.tap('提交')
  await phone.until(() => phone.shows('[data-field="projects"][data-complaint="请选择报备楼盘"]'), 'the row says what it lacks')
  const stars = [...document.querySelectorAll('.host:not(.under) .van-field__label--required')]
  // The exact list also proves that optional rows have no star.
  expect(stars.map(({ textContent }) => textContent)).toEqual(['楼盘1', '到场时间', '客户姓名', '客户性别', '客户全号(仅自己可见)'])
})

test.each([false, true])(
  'customers who are added after lost answers are reported once; after a restart of the app: %s',
  async (restarts) => {
    const phone = await startPhone({ as: '1005' })
    phone.open('addRport', { id: 104, name: '锦宸府', customerInfo: { name: gu.name, gender: gu.sex, phoneNumber: gu.phone } })
    await phone.sees('该项目需提前')
    await phone.tap('预计到场时间')
    await phone.tap('确定')
    // The server's reports outlive a single test, so everything below is measured from this count.
    const filed = reports.all().length
    const later = ['林女士', '周先生']
    for (const [index, name] of later.entries()) {
      // The request still reaches the server and only its answer is lost, so the app can't know
      // that the report was filed.
      phone.lose('submitReportNew')
      await phone.tap('提交')
      // Each round files one more report: `filed + 1` after the first, `filed + 2` after the
      // second. A repeated customer would break the count.
      await phone.until(() => reports.all().length === filed + index + 1, 'it has arrived')
      await phone.idle()
      phone.mend('submitReportNew')
      // Saving the stack and restoring it at once stands for a restart, so what was already
      // submitted has to survive in the saved state.
      if (restarts) restoreStack(saveStack())
      await phone.idle()
      await phone.tap('添加客户')
      await phone.type(`客户姓名${index + 2}`, name)
      // The index is the eleventh digit, which gives each added customer a whole number of his
      // own.
      await phone.type(`客户全号${index + 2}(仅自己可见)`, `1391234568${index}`)
      await phone.tap('女')
    }
    await phone.tap('提交')
    await phone.sees('提交成功')
    const names = reports
      .all()
      .slice(filed)
      .map(({ customers }) => customers.map(({ name }) => name).join())
    // One report per customer, in the order they were added: the last submission sends only the
    // third.
    expect(names).toEqual([gu.name, ...later])
  },
)

test('after a lost answer only the project that was added since is reported', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('addRport', { id: 104, name: '锦宸府', customerInfo: { name: gu.name, gender: gu.sex, phoneNumber: gu.phone } })
  await phone.sees('该项目需提前')
  await phone.tap('预计到场时间')
  await phone.tap('确定')
  const filed = reports.all().length
  phone.lose('submitReportNew')
  await phone.tap('提交')
  await phone.sees('没有收到回复')
  phone.mend('submitReportNew')
  await phone.tap('请选择楼盘')
  await phone.type('搜索楼盘', '云')
  await phone.tap('云栖天境')
  await phone.tap('确定(2)')
  // The time is chosen again because adding a project clears it.
  await phone.tap('预计到场时间')
  await phone.tap('选择时间')
  await phone.tap('59')
  await phone.tap('确定')
  await phone.tap('提交')
  await phone.sees('提交成功')
  // Two projects and one customer make two reports; sending the first project again would make
  // three.
  expect(reports.all()).toHaveLength(filed + 2)
})

test('a project that comes by name alone is looked up, and another project clears the time, one less keeps it', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('addRport', { id: 104, name: '锦宸府', customerInfo: { name: gu.name, gender: gu.sex, phoneNumber: gu.phone } })
  await phone.sees('该项目需提前')
  await phone.tap('预计到场时间')
  await phone.tap('确定')
  await phone.tap('请选择楼盘')
  await phone.type('搜索楼盘', '云')
  await phone.tap('天府云庭')
  // This project is refused when tapped, so the picker counts two afterwards, not three.
  await phone.sees('该楼盘为关联客发，联系客发处理')
  await phone.tap('云栖天境')
  await phone.tap('确定(2)')
  phone.back()
  await phone.tap('继续填写')
  // Submitted without a time on purpose, to show that the added project has cleared it.
  await phone.tap('提交')
  await phone.sees('请选择到场时间')
  await phone.tap('预计到场时间')
  await phone.tap('确定')
  await phone.tap('请选择楼盘')
  await phone.type('搜索楼盘', '南城')
  await phone.tap('南城都汇')
  await phone.tap('确定(3)')
  await phone.tap('预计到场时间')
  await phone.tap('确定')
  // Removing a project keeps the time, so the submission below goes through without choosing it
  // again.
  await phone.tap('删除南城都汇')
  await phone.tap('确定')
  const filed = reports.all().length
  phone.lose('submitReportNew')
  await phone.tap('提交')
  await phone.idle()
  phone.mend('submitReportNew')
  // The officer is quick.
  for (const report of reports.all().slice(filed)) report.status = reportStates.received
  await phone.tap('提交')
  await phone.tap('待确认')
  await phone.sees('顾先生 | 云栖天境')
  // `reportList` travels as JSON text. The two masks differ because each project applies its own
  // phone rule to the same number.
  expect(JSON.parse(phone.requests('submitReportNew')[0]!.data.reportList as string)).toMatchObject([
    { customerPhone: '139****5678', spoterInitialId: 2002 },
    { customerPhone: '139***45678' },
  ])
  // Still two after the second submission, although the officer had changed their status in
  // between.
  expect(reports.all()).toHaveLength(filed + 2)
})

test('a project that was taken out stays out after a restart of the app', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('addRport', { id: 104, name: '锦宸府' })
  await phone.tap('删除锦宸府')
  await phone.tap('确定')
  // The restored screen was opened with project 104, so its saved state has to win over those
  // options.
  restoreStack(saveStack())
  await phone.sees('请选择楼盘')
  // Waits until nothing is pending, as a late lookup could still bring the project back.
  await phone.idle()
  expect(phone.shows('[aria-label=删除锦宸府]')).toBe(false)
})

test('where a project has no report officer, that of its district answers, also when it is reported to again', async () => {
  const phone = await startPhone({ as: '1005' })
  const { id, name, areaId } = newHouses.find((one) => !one.mangerList.length)!
  // Takes the officer of another project in the same area, which is what the entry is opened with.
  const spoterInitialId = reportOfficerOf(newHouses.find((one) => one.areaId === areaId && one.mangerList.length > 0))
  const filed = reports.all().length
  // Used for both the first report and the repeated one; the time has to be confirmed each time.
  const file = async () => {
    for (const text of ['预计到场时间', '确定', '提交']) await phone.tap(text)
    await phone.sees('报备记录')
  }
  phone.open('addRport', { id, name, spoterInitialId, customerInfo: { name: gu.name, gender: gu.sex, phoneNumber: gu.phone } })
  await file()
  phone.open('reportDetail', { reportId: reports.all().at(-1)!.id })
  await phone.sees('报备专员')
  await phone.tap('更多操作')
  await phone.tap('再次提交')
  await file()
  const officers = reports.all().map((one) => one.spoterInitialId)
  // The second report gets the same officer, though the project itself still has none.
  expect(officers.slice(filed)).toEqual([spoterInitialId, spoterInitialId])
})
