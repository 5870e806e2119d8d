/*
 * Drives the report list and the evidence tab of a report on a simulated phone. A test picks a
 * seeded report, acts on the screen, and then compares the server's own record with the requests
 * that were sent. The `report` objects are the server's live records, so their status and evidence
 * can be read again after each action.
 */
import { expect, test } from 'vitest'
import { evidenceTypes, reportStates } from '@/api/codes/new-houses'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { reports, type Report } from '../../../../server/features/new-houses/new-houses'
import { startPhone } from '../../../../test/phone'

const photo = () => new File(['x'], 'photo.png', { type: 'image/png' })
/**
 * Takes the first report of the main agent that fits. The tests change these records, so each
 * needs a seed that is in the right state.
 */
const mine = (test: (report: Report) => boolean) => reports.find((one) => one.employeeId === mainAgent && test(one))!

/**
 * Waits for a label of the evidence tab, so that no picture is picked before the tab is there.
 */
async function atEvidence(test: (report: Report) => boolean) {
  const phone = await startPhone({ as: '1005' })
  const report = mine(test)
  phone.open('reportDetail', { reportId: report.id, type: 7, currentTab: 1 })
  await phone.sees('水印照片')
  return { phone, report }
}

test('a search holds for every tab, and a completed number moves its report', async () => {
  const phone = await startPhone({ as: '1005' })
  const [customer] = mine((one) => one.feedbackRemark.includes('补全号码')).customers
  phone.open('reportList')
  await phone.tap('搜索')
  await phone.type('手机号,客户,经纪人', customer!.phone)
  await phone.tap('搜索')
  await phone.tap('报备无效')
  await phone.tap('补全号码', 0)
  await phone.type('请输入', customer!.phone)
  await phone.tap('去补全')
  await phone.sees('操作成功')
  await phone.tap('待确认')
  await phone.sees('已补全')
  // The search text still goes along after two changes of tab.
  expect(phone.requests('getReportList').at(-1)!.data).toMatchObject({ status: '20', searchText: customer!.phone })
  // The number is completed from the list alone, without loading the report's detail.
  expect(phone.requests('getReportDetailById')).toEqual([])

  const before = phone.requests('getReportList').length
  phone.back()
  await phone.idle()
  // Going back drops the search but keeps the tab, and costs exactly one request.
  expect(
    phone
      .requests('getReportList')
      .slice(before)
      .map(({ data }) => [data.status, data.searchText]),
  ).toEqual([['20', '']])
})

test('of several visit sheets the first confirms the visit and the others are linked, on the tab that stays open', async () => {
  const { phone, report } = await atEvidence((one) => one.status === reportStates.valid)
  await phone.pick('选择图片', [photo(), photo(), photo()], 0)
  await phone.tap('确定')
  await phone.idle()
  // Three sheets are linked under kind 5, but the step to 40 is taken once, not once per sheet.
  expect([report.status, report.evidence[5]?.length, phone.requests('changeReportStatus').length]).toEqual([40, 3, 1])
  await phone.sees('客户无意向')
  await phone.sees('水印照片')
})

test('a visit sheet of a signed report is only linked, and one that is removed is unlinked alone', async () => {
  const { phone, report } = await atEvidence((one) => one.status === reportStates.signed)
  const [first] = report.evidence[5]!
  await phone.pick('选择图片', [photo()], 0)
  await phone.sees('上传成功')
  await phone.idle()
  const [, added] = report.evidence[5]!
  // The status stays at 60: a late sheet must not take a signed report back to visited.
  expect([report.status, report.evidence[5]![0]]).toEqual([60, first])
  await phone.tap('删除', 0)
  await phone.tap('确定')
  await phone.sees('已删除')
  expect(report.evidence[5]).toEqual([added])
})

test('a picture that could not be linked does not pass for evidence', async () => {
  const { phone } = await atEvidence((one) => one.status === reportStates.valid)
  phone.refuse('uploadPurchasePicture', '系统繁忙')
  await phone.pick('选择图片', [photo()])
  await phone.sees('上传失败：系统繁忙')
  // The picture has to leave its tile, or the agent would believe that it was handed in.
  await phone.until(() => !phone.shows('.upload-tile .picture'), 'the picture is gone')
})

test('a kind that was turned down starts empty, and what is handed in replaces it', async () => {
  const { phone, report } = await atEvidence((one) => one.rejectType === evidenceTypes.posSlip)
  const [old] = report.evidence[2]!
  await phone.pick('选择图片', [photo()], -3)
  await phone.misses('已驳回，请重新上传')
  // One entry that isn't the old one shows that the new picture replaces it instead of joining it.
  expect(report.evidence[2]).toHaveLength(1)
  expect(report.evidence[2]).not.toContainEqual(old)
})
