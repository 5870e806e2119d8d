/*
 * Drives the leave, make-up and attendance-place screens on a simulated phone, from the taps to
 * the records of the test server. Each test signs in as one employee, fills in a form, and then
 * checks the last request sent or the server's own collections, which are imported here directly.
 * Wheels and maps are not drawn: `answer` replies to the pending question instead. Refused, lost
 * and altered replies are set on the phone before the step that they should hit, and mended
 * afterwards.
 */
import dayjs from 'dayjs'
import { expect, onTestFinished, test, vi } from 'vitest'
import { applicationStates, reviewerChoices } from '@/api/codes/approvals'
import { changed } from '@/runtime/changes'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { notices } from '@/runtime/questions/notices'
import { applications } from '../../../server/common/approvals/applications'
import { employees } from '../../../server/common/people/people'
import { attendanceGroups, groupOf } from '../../../server/features/attendance/groups'
import { leaves } from '../../../server/features/attendance/leave/leaves'
import { startPhone, type Phone } from '../../../test/phone'

/**
 * Counted from today, so that the tests don't age along with their dates.
 */
const day = (add: number) => dayjs().add(add, 'day').format('YYYY-MM-DD')
/**
 * Throws where nothing was sent, so wait for a message or a request before calling it.
 */
const lastSent = (phone: Phone, operation: Parameters<Phone['requests']>[0]) => phone.requests(operation).at(-1)!.data
/**
 * Finds a seeded leave by its remarks, which therefore have to stay unique and unchanged in the
 * server's data.
 */
const leaveFor = (remarks: string) => leaves.find((one) => one.remarks === remarks)!

/** Answers the wheel or the map that comes up. */
async function answer(phone: Phone, value: unknown) {
  // The question may come up a moment after the tap. The newest one is answered, since older ones
  // can still be in the list.
  await phone.until(() => notices.questions.length > 0, 'something is asked')
  notices.questions.at(-1)!.answer(value)
  await phone.settle()
}

async function pickDays(phone: Phone, first: string, last: string) {
  await phone.tap('开始时间')
  await answer(phone, first)
  await phone.tap('结束时间')
  await answer(phone, last)
}

// Each row holds the number of days, the reviewers expected and how the second step chooses its
// reviewer. That step has no employee, and its empty id is what leaves the comma at the end: 2005
// and nothing give "2005,". From three days on, the deputy 2003 takes the place of 2005.
test.each([
  [2, '2005,', reviewerChoices.fixed],
  [3, '2003,', reviewerChoices.free],
])('a leave of %i days goes to %s with its picture, though a step has nobody', async (days, approveIdList, approveType) => {
  const phone = await startPhone({ as: '1005' })
  phone.answerWith('request.getProcessStepByTypeToApply', [
    { approveType: reviewerChoices.fixed, approveEmployeeId: 2005 },
    { approveType, approveEmployeeId: '' },
  ])
  phone.open('askforleave')
  await phone.tap('提交')
  await phone.sees('请选择请假类型')
  await phone.tap('请假类型')
  await phone.tap('事假')
  // Five days first bring up the deputy's review. Picking the real length afterwards shows that
  // the reviewers follow the days: with two days the list has to go back to 2005.
  await pickDays(phone, day(1), day(5))
  await phone.sees('副总审批')
  await pickDays(phone, day(1), day(days))
  await phone.pick('选择图片', [new File(['x'], 'note.png', { type: 'image/png' })])
  await phone.sees('图片上传成功')
  await phone.tap('提交')
  await phone.sees('提交成功')
  expect(lastSent(phone, 'askForLeave')).toMatchObject({ approveIdList, days: String(days), leaveType: '1', processId: '1276' })
  expect(leaves.all().at(-1)!.files).toHaveLength(1)
})

test('a leave, and its change, that arrived without an answer are not asked for again', async () => {
  const phone = await startPhone({ as: '1005' })
  async function submitTwice() {
    // The request arrives and is carried out, but its reply is lost, so the form can't know
    // whether it succeeded.
    phone.lose('askForLeave')
    await phone.tap('提交')
    await phone.sees('没有收到回复，可能已经成功')
    phone.mend('askForLeave')
    // This second tap finds that the leave is already there and reports success without sending it
    // again.
    await phone.tap('提交')
    await phone.sees('提交成功')
    await phone.until(() => phone.screen !== '/pages/index/components/apply/askforleave', 'the form is closed')
  }
  phone.open('askforleave')
  await phone.tap('请假类型')
  await phone.tap('事假')
  await pickDays(phone, day(1), day(1))
  await submitTwice()
  phone.open('askforleave', { page: 4, id: leaveFor('带孩子出游').applicationIds[0] })
  // The change form loads the approved leave first; submitting before its end date is shown would
  // send an unfilled form.
  await phone.sees(day(25))
  await submitTwice()
  // Four taps on submit, but one request for the new leave and one for the change.
  expect(phone.requests('askForLeave')).toHaveLength(2)
})

test('a change whose start was emptied is sent with the approved start, its count and the deputy', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('askforleave', { page: 4, id: leaveFor('带孩子出游').applicationIds[0] })
  await phone.until(() => phone.text.includes(day(25)), 'the leave is there')
  await phone.tap('开始时间')
  // Day 24 is before the leave's end on day 25 and is accepted, so the start now differs from the
  // approved one.
  await answer(phone, day(24))
  await phone.tap('开始时间')
  // Day 30 is after the end, so the choice is rejected and the start is left empty.
  await answer(phone, day(30))
  await phone.sees('开始时间必须小于结束')
  await phone.tap('提交')
  await phone.sees('提交成功')
  // The empty start falls back to the approved day 21, not to the day 24 picked in between. Days
  // 21 to 25, both counted, make 5, which is long enough for the deputy 2003.
  expect(lastSent(phone, 'askForLeave')).toMatchObject({
    startTime: day(21),
    endTime: day(25),
    days: '5',
    processId: '1371',
    approveIdList: '2003',
  })
})

test('a long leave goes to its steps where the server refuses to name the deputy', async () => {
  const phone = await startPhone({ as: '1005' })
  // Three days would normally go to the deputy. When that query is refused, the message is shown
  // and the leave keeps the reviewer of its own steps, 2005.
  phone.refuse('findEmpType', '暂时无法查询')
  phone.open('askforleave')
  await phone.tap('请假类型')
  await phone.tap('事假')
  await pickDays(phone, day(1), day(3))
  await phone.sees('暂时无法查询')
  await phone.sees('上级审批')
  await phone.tap('提交')
  await phone.sees('提交成功')
  expect(lastSent(phone, 'askForLeave')).toMatchObject({ days: '3', approveIdList: '2005' })
})

test('a change keeps pictures that came without an address, and goes to its steps where nobody is deputy', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.answerWith('findEmpType', { type: 10, deputyGeneralManager: null })
  // Lets the real server answer and changes only the pictures in its reply, so the rest of the
  // leave stays as it is stored.
  phone.answer('getReimbursementDetail', async (request) => {
    const reply = await (await phone.server.fetch(request)).json()
    // Two ids but only one address: the first picture can't be shown, yet its id must not get lost
    // when the form is sent.
    Object.assign(reply.data.detailList, { files: '11,12', viewList: [null, '/files/12'] })
    return Response.json(reply)
  })
  phone.open('askforleave', { page: 4, id: leaveFor('带孩子出游').applicationIds[0] })
  await phone.sees(day(25))
  await phone.sees('上级审批')
  await phone.tap('提交')
  await phone.until(() => phone.requests('askForLeave').length > 0, 'it is sent')
  expect(lastSent(phone, 'askForLeave')).toMatchObject({ files: '11,12', approveIdList: '2005' })
})

// The same button calls a different operation for each kind of application: `treat` 1 is a leave,
// 3 its revocation and 5 its change.
test.each([
  [1, 'approvalLeave'],
  [3, 'approvalRevokeLeave'],
  [5, 'modifyingLeaveApproval'],
] as const)('同意 with treat %i is sent by %s', async (treat, operation) => {
  const phone = await startPhone({ as: '1004' })
  // This is the server's own object, so its status can be read again after the approval.
  const waiting = applications.find(
    (one) => one.applyEmployeeId === 2006 && one.treat === treat && one.status === applicationStates.waiting,
  )!
  phone.open('askforleave', { id: waiting.id, type: '休假', status: 1, treat })
  await phone.tap('同意')
  await phone.sees('提交成功')
  expect(lastSent(phone, operation)).toMatchObject({ attachment: '[1，2]', type: '休假', status: '1' })
  expect(waiting.status).toBe(2)
})

test('a long leave is revoked with a reason that outlives a refusal, a short one without a process', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('askforleaveRecord')
  await phone.idle()
  await phone.tap('全部类型')
  await phone.tap('事假')
  await phone.idle()
  // The filter has to arrive as the code of the chosen type, not as its name.
  expect(lastSent(phone, 'findLeaveRecordList').leaveType).toBe('1')
  phone.refuse('revokeLeave', '稍后再试')
  await phone.tap('撤销')
  await phone.type('请输入撤销理由', '不去了')
  await phone.tap('确定')
  await phone.sees('稍后再试')
  phone.mend('revokeLeave')
  // No reason is typed this time: the one from the refused attempt must still be in the box, as
  // the request below shows.
  await phone.tap('撤销')
  await phone.tap('确定')
  await phone.sees('撤销审批中')
  expect(lastSent(phone, 'revokeLeave')).toMatchObject({ type: 1, processId: 1370, remarks: '不去了', approveIdList: [2005] })

  phone.open('applyFix', { vacationId: leaveFor('体检').id })
  await phone.sees('病假2天')
  await phone.tap('撤销')
  await phone.tap('确定')
  await phone.sees('已撤销')
  // A two-day leave is revoked at once, so the key has to be absent, not merely empty.
  expect(lastSent(phone, 'revokeLeave')).not.toHaveProperty('processId')
  expect(phone.shows('.bar-word')).toBe(false)
})

test('the older form needs both days and a reason, and swaps days that are in the wrong order', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('leaveManagement', { name: '事假', id: 1, processId: 1276 })
  await phone.tap('提交')
  await phone.sees('信息不完整')
  // Picked the wrong way round on purpose. The request has day 1 as its start and day 4 as its
  // end, which makes 4 days with both ends counted.
  await pickDays(phone, day(4), day(1))
  await phone.type('请假理由', '家中有事')
  await phone.tap('提交')
  await phone.sees('提交成功')
  expect(lastSent(phone, 'askForLeave')).toMatchObject({ startTime: day(1), endTime: day(4), days: '4' })
})

test('a make-up needs a reason in words, waits while its reviewer is chosen, and sends its picture’s id and address', async () => {
  const phone = await startPhone({ as: '1005', now: new Date('2026-05-20T10:00:00') })
  phone.open('MakeUpCard', { makeupTime: '2026-05-18 09:00:00', abnormalType: 4 })
  // Blanks alone count as no reason.
  await phone.type('请输入', '  ')
  await phone.tap('提交')
  await phone.sees('理由不能为空')
  await phone.type('请输入', '手机没电')
  await phone.pick('凭证', [new File(['x'], 'proof.png', { type: 'image/png' })])
  await phone.idle()
  await phone.tap('刘建国')
  await phone.tap('春熙加盟店-刘建国')
  // Choosing a reviewer must not submit the form by itself.
  expect(phone.requests('makeUpCard')).toHaveLength(0)
  await phone.tap('提交')
  await phone.sees('提交成功')
  // The names are crossed: `img` carries the numeric id and `imgId` the address. Swapping them to
  // suit their names would break the request.
  expect(lastSent(phone, 'makeUpCard')).toMatchObject({ img: expect.stringMatching(/^\d+$/), imgId: expect.stringContaining('/files/') })
})

test('a viewing that is chosen makes up a punch near its place, in the half of the day that it was listed for', async () => {
  // Noon is fixed because the records listed depend on the half of the day. Only `Date` is faked,
  // so waiting still works.
  vi.useFakeTimers({ toFake: ['Date'], now: dayjs().hour(12).toDate(), shouldAdvanceTime: true })
  // Registered at once, so the real clock comes back even if an assertion below fails.
  onTestFinished(() => void vi.useRealTimers())
  const phone = await startPhone({ as: '1005' })
  phone.open('takeLookAprove', { type: 4 })
  await phone.tap('提交')
  await phone.sees('请选择二手带看记录')
  // Counts from the end of the list: 1 is the last card, which lies too far away, and 2 is the one
  // before it, which is near enough.
  const choose = async (fromEnd: number) => {
    await phone.tap('二手带看记录')
    await phone.sees('客户电话')
    await phone.tapOn(`.look-records .card:nth-last-child(${fromEnd})`)
  }
  await choose(1)
  await phone.tap('提交')
  await phone.sees('您的当前位置与该楼盘位置不符')
  await choose(2)
  // An hour passes and the screen is rebuilt from its saved state. The chosen record has to
  // survive this together with the half of the day it was listed for.
  vi.setSystemTime(dayjs().hour(13).toDate())
  restoreStack(saveStack())
  await phone.sees('客户电话')
  await phone.tap('提交')
  await phone.until(() => applications.all().at(-1)!.type === '综合补卡', 'it is filed')
  // A single entry also proves that the two rejected submits sent nothing. The flag is still the
  // one from noon, and `evidenceId` is left out where there is no picture.
  expect(phone.requests('commonMakeCardApproval').map(({ data }) => ['evidenceId' in data, data.flag])).toEqual([[false, '1']])
})

test('after-sales work needs a photo only for a loan', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('takeLookAprove', { type: 5 })
  await phone.tap('售后服务记录')
  await phone.sees('客户电话')
  await phone.tapOn('.look-records .card')
  await phone.tap('提交')
  await phone.sees('请上传图片')
  await phone.tap('过户')
  // Switching to the other kind of work lifts the demand for a photo, so the same form can now be
  // sent.
  await phone.misses('请上传图片')
  await phone.tap('提交')
  await phone.until(() => applications.all().at(-1)!.showData.补卡类型 === '过户补卡', 'it is filed')
})

test('a new place whose date is not chosen is dropped; one with a date is saved with 500 metres', async () => {
  const phone = await startPhone({ as: '1003' })
  const { id } = groupOf(employees.the(2006))!
  phone.open('locationManagements', { id })
  // An undefined last day stands for a date wheel that was closed without a choice.
  for (const [address, lastDay] of [
    ['没有日期', undefined],
    ['房交会', day(2)],
  ]) {
    await phone.tap('添加地点')
    await answer(phone, { address, longitude: 104.1, latitude: 30.6 })
    await answer(phone, lastDay)
  }
  await phone.sees('操作成功')
  // The group starts with two places, so the slice leaves those added here. Only the dated one is
  // there, with the default range of 500.
  expect(attendanceGroups.the(id).address.slice(2)).toMatchObject([{ site: '房交会', range: 500, addressType: 1, overdueTime: day(2) }])

  const group = attendanceGroups.the(id)
  // A colleague's place is put on the server behind the open screen, which doesn't know of it yet.
  group.address = [...group.address, { ...group.address[2]!, site: '同事的展台' }]
  await phone.tap('房交会')
  await answer(phone, '考勤距离')
  // Makes the screen load the group again while the question about the range is still open. The
  // answer must then reach the place that was tapped, and the save must not drop the colleague's.
  changed('city')
  await phone.sees('同事的展台')
  await answer(phone, 1000)
  await phone.until(() => group.address.some(({ range }) => range === 1000), 'the new range is saved')
  await phone.idle()
  expect(group.address.slice(2)).toMatchObject([
    { site: '房交会', range: 1000 },
    { site: '同事的展台', range: 500 },
  ])

  // The new place is stored, but the screen hears nothing back.
  phone.lose('saveAddATemporaryAttendanceLocation')
  await phone.tap('添加地点')
  await answer(phone, { address: '看房节', longitude: 104.1, latitude: 30.6 })
  await answer(phone, day(2))
  await phone.sees('没有收到回复')
  phone.mend('saveAddATemporaryAttendanceLocation')
  await phone.tap('看房节')
  await answer(phone, '考勤距离')
  await answer(phone, 300)
  await phone.until(() => group.address.some(({ range }) => range === 300), 'what has arrived without an answer is changed')
  // Changing the range must edit the place that had arrived, not add it a second time.
  expect(group.address.filter(({ site }) => site === '看房节')).toHaveLength(1)

  await phone.idle()
  // With no group to be found in the fresh list, the save has to work from what the screen shows.
  phone.answerWith('findWorkAttendance', { list: null })
  await phone.tap('房交会')
  await answer(phone, '考勤距离')
  await answer(phone, 2000)
  await phone.until(() => group.address.some(({ range }) => range === 2000), 'a group that isn’t found again is saved as it is shown')
})
