/*
 * Plays whole visits to the personal pages on a simulated phone and checks what the screen shows
 * and which requests left it. Each test logs in under a seeded account and starts a phone of its
 * own. Some tests hold, refuse or lose an answer to see what the forms do meanwhile, so it matters
 * whether that is set up before the page opens or before the tap.
 */
import { expect, test } from 'vitest'
import { applications } from '../../../server/common/approvals/applications'
import { smsCode, textMessages } from '../../../server/common/outside/messages'
import { employeeWith } from '../../../server/common/people/people'
import { startPhone } from '../../../test/phone'

/**
 * Builds the parameters with which `processSteps` opens for a change of role.
 */
const change = (beforType: number, loginTypeName: string, nowType: number, roleName: string) => ({
  beforType,
  loginTypeName,
  nowType,
  roleName,
  type: 2,
})

test('the eye shows the balance without opening the wallet, and a free agent has no attendance', async () => {
  const phone = await startPhone({ as: '1006' })
  phone.answerWith('getAmount', { banlance: 12.5 })
  phone.open('personCenter')
  await phone.tap('显示余额')
  await phone.sees('12.50')
  // The balance has been seen by now, so the page is drawn and the missing entry is no matter of
  // timing.
  await phone.misses('每日打卡')
  expect(phone.screen).toBe('/pages/index/mine')
})

test('whoever has no password yet sets one by a code to his own number', async () => {
  const phone = await startPhone({ as: '1005' })
  // The seeded record is emptied directly, which is what makes the page offer 去设置.
  employeeWith('13800001005')!.password = ''
  phone.open('/pages/index/pages/information')
  await phone.tap('去设置')
  await phone.tap('获取验证码')
  await phone.sees('s后重新获取')
  expect(textMessages.all().at(-1)).toMatchObject({ phoneNumber: '13800001005' })
  await phone.type('验证码', smsCode)
  await phone.type('新密码', 'secret')
  await phone.type('确认密码', 'secret')
  // With the reply lost, the form can't know whether the password was saved, and has to say so
  // without claiming failure. After the mend, the same entries must go through.
  phone.lose('request.changePassword')
  await phone.tap('保存')
  await phone.sees('没有收到回复，可能已经成功，请查看后再试')
  phone.mend('request.changePassword')
  await phone.tap('保存')
  await phone.sees('已设置')
  expect(employeeWith('13800001005')!.password).toBe('secret')
})

test('a refused nickname stays, and 取消选择 empties a chosen field', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.refuse('updateEmployee', '花名已存在')
  phone.open('infoDetail', { type: 'nickName', nickName: '' })
  await phone.type('花名', '青竹')
  await phone.tap('保存')
  await phone.sees('花名已存在')
  // The typed name must survive the refusal, so that it can be corrected and not typed anew.
  await phone.sees('青竹')

  phone.open('infoDetail', { type: 'size', size: 'XL' })
  await phone.tapOn('.pick-field')
  await phone.tap('取消选择')
  await phone.tap('保存')
  // The field opened with XL; the complaint proves that 取消选择 really emptied it and that an empty
  // size isn't saved.
  await phone.sees('请填写穿衣尺码')
})

test('a deputy chooses from the top down, and another store drops what hung on the first', async () => {
  const phone = await startPhone({ as: '1002' })
  // Rows count from 0: store, team, franchise store.
  const choose = async (row: number, name: string) => {
    await phone.tapOn('.pick-field', row)
    await phone.tap(name)
  }
  phone.open('processSteps', change(1, '副总', 4, '独立经纪人'))
  // The lowest row is tried first and must point up to the missing store.
  await phone.tapOn('.pick-field', 2)
  await phone.sees('请选择门店')
  await choose(0, '武侯店')
  await choose(1, '武侯一队')
  await choose(2, '玉林加盟店')
  // Team and franchise store were chosen under 武侯店. After the switch, submitting asks for the team
  // again, so neither may have stayed behind.
  await choose(0, '青羊店')
  await phone.tap('提交申请')
  await phone.sees('请选择团队')
  await choose(1, '青羊一队')
  await choose(2, '金沙加盟店')
  await phone.tap('提交申请')
  await phone.sees('提交成功')
  // The text before the dash is the deputy's present department, the one after it the franchise
  // store chosen last.
  expect(phone.requests('joinTermination')).toMatchObject([{ data: { deptDirection: '锦江店-金沙加盟店' } }])
})

test('a director who applies for a franchise store is asked for its recruiter, who is kept', async () => {
  const phone = await startPhone({ as: '1003' })
  phone.open('processSteps', change(2, '总监', 3, '加盟店东'))
  await phone.type('请输入招募人姓名或工号', '李思琪')
  await phone.tap('李思琪')
  await phone.tap('团队')
  await phone.tap('武侯一队')
  await phone.tap('提交申请')
  await phone.sees('提交成功')
  // Looks into the server's own records, since the point is that the recruiter is kept and not
  // merely sent.
  expect(applications.all().at(-1)!.about).toMatchObject({ recruiterId: employeeWith('13800001005')!.id })
})

test('a tap while the steps are on their way sends their reviewers, also where the server refuses to name a process', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.refuse('getProcessByType', '系统维护中')
  // Held before the page opens, so the steps are still on their way when the tap comes. Releasing
  // the answer only after the tap shows that the form waits for it.
  const release = phone.hold('getLevel1ProcessId')
  phone.open('processSteps', change(4, '独立经纪人', 2, '总监'))
  await phone.type('团队名称', '高新一队')
  await phone.type('加盟店名称', '天府加盟店')
  await phone.tap('提交申请')
  release()
  await phone.until(() => phone.requests('savePromotedApprove').length > 0, 'the application is sent')
  // The reviewers arrive as text joined by commas, in the order of their steps.
  expect(phone.requests('savePromotedApprove')).toMatchObject([{ data: { processId: '1324', approveList: '2005,2004' } }])
})

test('no change of department goes out before its reviewers are known and chosen', async () => {
  const phone = await startPhone({ as: '1005' })
  // The step has no approver of its own, so one must be chosen before sending.
  const step = { stepName: '上级审批', approveType: 2, approveEmployeeId: '', approveEmployeeName: '' }
  const released = phone.hold('getProcessByType')
  phone.refuse('request.getProcessStepByTypeToApply', '系统维护中')
  phone.open('processSteps', { role: 1 })
  await phone.tapOn('.pick-field')
  await phone.tapOn('.search-picker .found')
  // Choosing a department must not ask for steps while the process is still unknown.
  expect(phone.requests('request.getProcessStepByTypeToApply')).toEqual([])
  released()
  await phone.sees('系统维护中')
  // From here the steps can be loaded. The next tap on 提交申请 fetches them in place of sending, and
  // the one after it complains about the reviewer.
  phone.answerWith('request.getProcessStepByTypeToApply', [step])
  await phone.tap('提交申请')
  await phone.sees('上级审批')
  await phone.tap('提交申请')
  await phone.until(() => document.querySelector('.toast')?.textContent === '请选择审批人', 'the reviewer is asked for')
  expect(phone.requests('savePromotedApprove')).toEqual([])
})

test('one tap waits for the certificate answer and goes on with it', async () => {
  const phone = await startPhone({ as: '1004' })
  const release = phone.hold('needCertificate')
  phone.open('agencyTransaction', { id: 2006, name: '李思琪', type: 4, deptId: 604 })
  // Stars count from 0, so index 2 is the third and goes out as '3'.
  await phone.tapOn('.van-rate__item', 2)
  await phone.tap('提交')
  // The tap has happened but the certificate answer is held, so nothing may be filed yet. After
  // the release no second tap follows.
  expect(phone.requests('changeAgent')).toEqual([])
  release()
  await phone.sees('操作成功')
  expect(phone.requests('changeAgent')).toMatchObject([{ data: { star: '3', nowType: '5' } }])
})

test('a free agent without the certificate files nothing and is offered the training', async () => {
  const phone = await startPhone({ as: '1006' })
  phone.open('processSteps', change(5, '自由经纪人', 4, '独立经纪人'))
  await phone.tap('提交申请')
  await phone.tap('去报名')
  await phone.until(() => phone.screen === '/pages/qualificationCertificate/index', 'the sign-up is open')
  // Being led to the sign-up must not leave an application behind.
  expect(phone.requests('savePromotedApprove')).toEqual([])
})

test('取消 keeps the members that were chosen, and a store is not offered to itself', async () => {
  const phone = await startPhone({ as: '1003' })
  phone.open('franchiseStoreDetail', { deptId: 605 })
  await phone.tapOn('.ended-members .icon-tile')
  await phone.tapOn('.tree-multi-select .item', 1)
  await phone.tap('确认')
  await phone.tapOn('.ended-members .icon-tile')
  // Selecting everybody and then cancelling must fall back to the one member confirmed before; the
  // single id at the end proves it.
  await phone.tap('全选')
  await phone.tap('取消')
  await phone.tapOn('.pick-field')
  await phone.sees('春熙加盟店')
  // Checked only once another store is visible, as an unloaded list would lack the name as well.
  expect(phone.text).not.toContain('合江亭加盟店')
  await phone.tap('春熙加盟店')
  await phone.tap('提交申请')
  await phone.tap('确定')
  await phone.sees('提交成功')
  // The ids travel as JSON text inside one field and have to be parsed before counting.
  expect(JSON.parse(String(phone.requests('generateApprovalForm')[0]!.data.employeeIds))).toHaveLength(1)
})
