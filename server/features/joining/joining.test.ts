/*
 * Tests joining from the first form to the end of a store: applications and their review, channel
 * partners, managers, certificates, ID cards and licences, extensions, terminations and rewards.
 * Requests go through a test server, as a stranger or as a logged-in employee, while the outcome
 * is often read straight from the server's tables. `applyAsAgent` files a standard application and
 * `pass` takes one through its remaining steps, so a test has to spell out just what is special
 * about it.
 */
import { beforeEach, expect, test } from 'vitest'
import { applicationStates, stepStates, todoStates } from '../../../src/api/codes/approvals'
import { invoiceStates } from '../../../src/api/codes/deals'
import { storeVerified } from '../../../src/api/codes/joining'
import { employeeTypes } from '../../../src/api/codes/people'
import { mainCity } from '../../../src/api/codes/places'
import { decrypt, encrypt } from '../../../src/api/password'
import { freshServer, sendFile } from '../../../test/ask'
import { beginning } from '../../../test/clock'
import { applications, decide } from '../../common/approvals/applications'
import { extendedTodos, todos } from '../../common/approvals/todos'
import { departments } from '../../common/departments/organisation'
import { smsCode } from '../../common/outside/messages'
import { employees, employeeWith } from '../../common/people/people'
import { distributions } from '../../common/records/deals'
import { accounts } from '../../common/seeding/accounts'
import { centreEstates } from '../estates/centre/centre'
import { appoint } from '../me/careers/posts'
import { reorganise } from '../me/careers/reorganising'
import { applicantOf, joinings } from './applying/applicants'
import { signUps } from './sign-ups'

let server: ReturnType<typeof freshServer>
// The tests change the shared tables, so every one of them starts from a fresh server.
beforeEach(() => {
  server = freshServer()
})

/**
 * For uploads, which answer with a raw `Response`; `ask` already gives the parsed reply.
 */
const dataOf = async <T>(reply: Promise<Response>) => (await (await reply).json()) as { data: T; responseMessage: string }
const said = async (reply: Promise<{ responseMessage: string }>) => (await reply).responseMessage
const idCard = '510104199508120021'

/**
 * One uploaded picture serves as both sides of the card, since the forms just need the id of a
 * file that was really sent.
 */
async function person(phoneNumber: string) {
  const { data } = await dataOf<{ idCardBack: number }>(sendFile(server, 'system/idCard/upLoadIdCardBack', 'card.png'))
  return {
    name: '孙小满',
    idCard,
    gender: '女',
    idCardFront: data.idCardBack,
    idCardBack: data.idCardBack,
    phoneNumber,
    verificationCode: smsCode,
  }
}

async function applyAsAgent(phoneNumber: string, own: object = {}) {
  const secrets = { phoneNumber: encrypt(phoneNumber), verificationCode: encrypt(smsCode) }
  // The order of the spreads matters: the encrypted number and code replace the plain ones from
  // `person`, and `own` comes last so that a test can override any field.
  const form = { ...(await person(phoneNumber)), ...secrets, type: 5, masterId: 2006, deptId: 604, nickName: '小满', deviceUuid: 'one' }
  return server.stranger.ask('saveEmployeesApproval', { ...form, ...own })
}

/**
 * Loops because some kinds have more than one step, such as two for a centre agent. Without an
 * argument it takes the application filed last.
 */
function pass(filed = applications.all().at(-1)!) {
  while (filed.status === applicationStates.waiting)
    decide(filed, { approveStatus: stepStates.passed, approveOpinion: '同意', attachment: [] }, new Date('2026-05-20T10:00:00'))
}

// Each row spoils one thing in a form that is otherwise complete, so the message shows which check
// refused it.
test.each<[string, string, object, string]>([
  ['a wrong code', '13900000001', { verificationCode: encrypt('111111') }, '验证码错误'],
  ['an employee’s number', '13800001006', {}, '该手机号已是在职员工，请直接登录'],
  ['full time without a certificate', '13900000001', { type: 4 }, '请先获得资格证书'],
  ['a role that can’t be applied for', '13900000001', { type: -1 }, '请选择申请的角色'],
  ['a picture that was never sent', '13900000001', { idCardFront: 5 }, '请上传身份证'],
])('an application is refused for %s', async (_, phoneNumber, own, message) => {
  expect(await said(applyAsAgent(phoneNumber, own))).toBe(message)
})

test('only the reviewer reads and passes a free agent, who then has a star and no password', async () => {
  await applyAsAgent('13900000001')
  const filed = joinings().at(-1)!
  // 1004 is the reviewer of this application, and 1005 is somebody else who is logged in.
  const [owner, other] = [await server.login('1004'), await server.login('1005')]
  const decision = { processApplyId: filed.id, step: 1, status: 1 }
  // Filing alone makes no employee; the record appears when the application has passed.
  expect(employeeWith('13900000001')).toBeUndefined()
  expect(await said(other.ask('getEmployeesByUuid', { id: filed.about.applicantId }))).toBe('您不能查看这条申请')
  expect(await said(other.ask('approvalAdmin2', { ...decision, star: 5 }))).toBe('您不能查看这条审批')
  // The reviewer may decide, but can't pass an agent without giving him a star.
  expect(await said(owner.ask('approvalAdmin2', decision))).toBe('请设置星级')

  await owner.ask('approvalAdmin2', { ...decision, star: 3 })
  // The birthday comes out of the ID card number: 510104 19950812 0021 gives 1995-08-12.
  expect(employeeWith('13900000001')).toMatchObject({ type: 5, star: 3, masterId: 2006, employeeDept: 604, birthday: '1995-08-12' })
  expect(todos.find((one) => one.about === filed.id)?.complete).toBe(2)
  // The new record's password is empty, yet an empty password must not log him in.
  expect(await said(server.stranger.ask('request.accountLogin', { account: encrypt('13900000001'), password: '' }))).toBe('账号或密码错误')
})

test('a second application takes the place of the first, and a device has three at most', async () => {
  // Two applications come from the number ending in 1 and one from that ending in 2. The first is
  // replaced, which is status 4, and the other two wait with status 1.
  for (const last of [1, 1, 2]) await applyAsAgent(`1390000000${last}`)
  expect(
    joinings()
      .slice(-3)
      .map(({ status }) => status),
  ).toEqual([4, 1, 1])
  // Three were sent from this device, but the replaced one doesn't count, so there is room for one
  // more. The next makes three that stand, and the device is full.
  expect(await server.stranger.ask('getDevice', { deviceUuid: 'one' })).toMatchObject({ responseCode: 200 })
  await applyAsAgent('13900000003')
  expect(await said(server.stranger.ask('getDevice', { deviceUuid: 'one' }))).toContain('已有3条申请')
})

test('who has left is known by his number, and comes back to his own record', async () => {
  const left = employees.find((one) => one.status === '离职' && one.type === employeeTypes.independentAgent)!
  // The form can fill in his former recruiter from the phone number alone.
  expect((await server.stranger.ask('whetherWhole', { phoneNumber: left.phoneNumber })).data).toMatchObject({ masterId: left.masterId })
  const count = employees.all().length
  await applyAsAgent(left.phoneNumber)
  pass()
  // The same number of employees shows that no second record was added, and `left` is the old
  // record itself, changed in place.
  expect([employees.all().length, left.status, left.type]).toEqual([count, '在职', 5])
})

test('every seeded applicant becomes what he applied for, and founders head their departments', () => {
  for (const filed of joinings()) {
    const { phoneNumber, type, founds, estateIds = [] } = applicantOf(filed)
    pass(filed)
    const hired = employeeWith(phoneNumber)!
    expect(hired.type).toBe(type)
    // `hire` creates the department without a manager, so this also proves that `appoint` put the
    // founder at its head.
    if (founds) expect(departments.get(hired.employeeDept)).toMatchObject({ deptName: founds, managerId: hired.id })
    // For a centre agent this counts the estates that list his department. For other types the
    // condition matches nothing, and their `estateIds` are empty, so both sides are 0.
    expect(centreEstates.where(({ deptIds }) => deptIds.includes(hired.employeeDept) && type === employeeTypes.centreAgent)).toHaveLength(
      estateIds.length,
    )
  }
  // `enrol` counts on from the last record, and hiring many in a row must not give a number twice.
  expect(new Set(employees.all().map((one) => one.employeeNo)).size).toBe(employees.all().length)
})

test('a free agent turns channel partner, an independent one can’t, and whoever got no answer has it when he sends the same again', async () => {
  const send = async (form: object) =>
    dataOf(sendFile(server, 'user/department/channelDeptAdd', 'licence.png', {}, { field: 'filePath', form: { ...form } }))
  const company = { companyNames: '安家', creditCode: '9151', cityId: mainCity }
  // 1005 is an independent agent in service, and the form with a licence is open to free agents
  // alone.
  expect(await said(send({ ...(await person('13800001005')), ...company }))).toBe('该手机号已是在职员工，请直接登录')
  const form = { ...(await person('13800001006')), ...company }
  await send(form)
  // Another company name isn't a repetition, so he is refused as somebody who is now in service.
  expect(await said(send({ ...form, companyNames: '乐家' }))).toBe('该手机号已是在职员工，请直接登录')
  // The same form again returns the record that the first answer held, without hiring him twice.
  const { data: employee } = await send(form)
  await server.stranger.ask('ChannelFranchiseeContractSigning', { employee, phoneNumber: '13800001006' })
  const { data } = await (await server.login('1006')).ask('myFranchiseeMessage')
  // The contract's address is there because the signing call before it drew the contract up.
  expect(data).toMatchObject({ deptName: '安家', creditCode: '9151', persionalUrl: expect.stringContaining('/contract/') })
})

test('staff who apply as managers keep their post, and get one contract to sign with the general manager', async () => {
  const phoneNumber = '13800001001'
  const apply = async (company: object) => {
    const form = { ...(await person(phoneNumber)), ...company, cityId: mainCity }
    return dataOf(sendFile(server, 'user/department/channelDeptAdd', 'licence.png', {}, { field: 'filePath', form }))
  }
  const start = (employee: unknown) => server.stranger.ask('ChannelFranchiseeContractSigning', { employee, phoneNumber })
  // A copy, because the live record would be equal to itself at the end whatever had changed in
  // it.
  const before = structuredClone({ ...employeeWith(phoneNumber)! })
  // The record sent is the right one, but he has made no offer yet, so there is nothing to draw
  // up.
  expect(await said(start({ id: before.id, name: before.name, deptId: before.employeeDept }))).toBe('没有这位渠道商')
  // `companyNames` makes this the form with a licence, which office staff can't use.
  expect(await said(apply({ companyNames: '安家', creditCode: '9151' }))).toBe('该手机号已是在职员工，请直接登录')

  await start((await apply({ companyName: '安家' })).data)
  // The first offer's contract is still being signed, so this second offer voids it.
  const { data: employee } = await apply({ companyName: '乐家' })
  await start(employee)
  // Asking twice must not make a second contract; the offer keeps the id of its first one.
  await start(employee)
  expect(employeeWith(phoneNumber)).toEqual(before)
  // Both signers, the applicant and the general manager, must find exactly one: the voided
  // contract is gone from the list, and the repeated call added none.
  for (const account of ['1001', '1000']) {
    const signer = await server.login(account)
    const { data } = await signer.ask<{ list: { docTitle: string }[] }>('getSignatureByEmployeeUuid', { type: 0, index: 1, pageSize: 50 })
    expect(data.list.filter(({ docTitle }) => docTitle === `${before.name}管理合作合同`)).toHaveLength(1)
  }
})

test('sign-ups are the office’s, and an issued one brings certificate and recruiter', async () => {
  const { ask } = server.stranger
  await ask('saveCertificateSignUp', { name: '孙小满', telPhone: '13900000001', idCard, cityId: mainCity, masterId: 2006 })
  const issue = { id: signUps.all().at(-1)!.id, status: 0 }
  const owner = await server.login('1004')
  // 1004 is a store owner, and all three operations on sign-ups are refused to him with the same
  // words.
  for (const operation of ['selectCertificateList', 'sendCertificate', 'delCertificateSignUp'] as const)
    expect(await said(owner.ask(operation, issue))).toBe('您没有管理资格证书的权限')
  // 1 means that he still needs a certificate. Signing up isn't enough; it turns to 0 once the
  // office has issued it.
  expect((await ask('needCertificate', { idCard })).data).toBe(1)
  await (await server.login('1001')).ask('sendCertificate', issue)
  expect((await ask('needCertificate', { idCard })).data).toBe(0)
  // The recruiter is the `masterId` sent with the sign-up, found again by ID card number.
  expect((await ask('selectCertificateMaster', { idCard })).data).toMatchObject({ id: 2006 })
})

test('a legal person saved without new photos keeps name and gender', async () => {
  const partner = await server.login('1008')
  // An empty name or gender means that no new card was read, so the stored ones stay while the
  // email is replaced.
  await partner.ask('uploadLegalMessages', { legalPhone: 13_900_000_001, email: 'new@example.com', idCard, name: '', gender: '' })
  expect((await partner.ask('legalMessage')).data).toMatchObject({ legalName: '何永康', legalGender: '男', email: 'new@example.com' })
})

test('a company is certified only while licence and ID card name one legal person', async () => {
  const partner = await server.login('1008')
  // Asks anew at every call, since the status has to follow each change of the card.
  const certified = async () => (await partner.ask<{ status: number }>('myFranchiseeMessage')).data.status === storeVerified
  const card = (name: string) =>
    partner.ask('uploadLegalMessages', { legalPhone: 13_900_000_001, email: 'new@example.com', idCard, name, gender: '' })
  const certify = () => said(partner.ask('getCompanyVerifyUrl', { internalCompanyId: employees.the(2009).employeeDept }))
  expect(await certified()).toBe(true)
  await card('林小雨')
  // The status falls as soon as the names differ, and the refusal quotes both so that the partner
  // sees which to correct.
  expect([await certified(), await certify()]).toEqual([false, '营业执照的法人是“何永康”，身份证上是“林小雨”，请修改一致后再认证'])
  await card('何永康')
  // `certified` runs before `certify` here, so the matching name alone brings the status back.
  expect([await certified(), await certify()]).toEqual([true, '操作成功'])
})

test('an owner’s card names the same legal person as the licence that he handed in', async () => {
  const owner = await server.login('1004')
  const handIn = (path: string) => dataOf<{ name: string }>(sendFile(server, path, 'a.png', owner.headers))
  // The licence has to be there first: the card is read with the name of the legal person on it,
  // and without a licence there is none to go by.
  await handIn('user/employee/saveBusinessMessage')
  const { data } = await handIn('system/idCard/uploadFrontIdCard')
  expect(decrypt(data.name)).toBe((await owner.ask<{ legal: string }>('myFranchiseeMessage')).data.legal)
})

test('a passed extension moves the to-do that was due', async () => {
  const owner = await server.login('1004')
  // This is the record itself, so its new date can be read from it after the extension has passed.
  const due = todos.find((one) => one.employeeId === 2005 && one.type === 5 && one.timeLimitDate === '2026-05-20')!
  const { data } = await dataOf<{ id: number }>(sendFile(server, 'system/file/uploadFile', 'a.png', owner.headers))
  const ask = () =>
    owner.ask('saveEmployeeTodoApproval', {
      empTodoId: extendedTodos.of(due.id),
      description: '在办',
      empTodoHeaderId: 2004,
      evidenceIds: `[${data.id}]`,
    })
  await ask()
  // While the first request waits, a second one for the same to-do is refused.
  expect(await said(ask())).toBe('该待办的延期申请正在审批中')
  // The extension was filed last, so `pass` finds it without an argument. The date then moves by
  // seven days, from 2026-05-20 to 2026-05-27.
  pass()
  expect(due.timeLimitDate).toBe('2026-05-27')
})

test('open invoices stop every owner; without any a channel partner’s store ends, and its people go to the team', async () => {
  const [owner, partner] = [await server.login('1004'), await server.login('1008')]
  expect((await owner.ask('joinTermination', { deptId: 604 })).data).toHaveProperty('uninvoiced')
  // The partner isn't the owner of 604, so he can't end that store; his own is 606.
  expect(await said(partner.ask('joinTermination', { deptId: 604 }))).toBe('只有店东可以申请解约')
  const giveUp = async () => (await partner.ask('joinTermination', { deptId: 606, changeDept: '' })).data
  expect(await giveUp()).toHaveProperty('uninvoiced')
  const shares = distributions.where((one) => one.deptId === 606)
  // Handing the invoices in isn't enough. The store stays blocked until its shares are marked as
  // rebated too.
  for (const share of shares) share.invoice = { status: invoiceStates.handedIn, pictures: [] }
  expect(await giveUp()).toHaveProperty('uninvoiced')
  for (const share of shares) share.rebated = true
  // The application is filed now, and `pass` below takes it to its end.
  expect(await giveUp()).toBeNull()
  pass()
  // He goes on as type 6 in the team's department 603, and nothing about the ended store is left
  // open.
  expect(employeeWith('13800001008')).toMatchObject({ type: 6, employeeDept: 603 })
  expect(todos.where((one) => one.about === 606 && one.complete === todoStates.open)).toEqual([])
})

test('what a store has to see to goes to its new owner, and waits while it has none', () => {
  // A set, because one holder usually has several to-dos about the store and just the holders
  // matter.
  const holders = () => new Set(todos.where((one) => one.about === 604 && one.complete === todoStates.open).map((one) => one.employeeId))
  const [former, next] = [employees.the(2005), employees.the(2006)]
  // The third argument is the time, which `reorganise` needs as well. Appointing has to run inside
  // it, as it does in `hire`.
  const appointed = (...given: Parameters<typeof appoint>) => reorganise(given[2], () => appoint(...given))
  appointed(former, { type: employeeTypes.independentAgent }, new Date(beginning))
  // Employee 0 stands for nobody: the to-dos stay open without a holder until the next owner is
  // appointed.
  expect(holders()).toEqual(new Set([0]))
  appointed(next, { type: employeeTypes.storeOwner, heads: [departments.the(604)] }, new Date(beginning))
  expect(holders()).toEqual(new Set([next.id]))
})

test('the main agent has rewards in all five states', async () => {
  const { data } = await (await server.login('1005')).ask<{ status: number }[]>('selectRecruitmentIncentiveRecord')
  // Each of the five states must occur at least once; repeated ones and a different order are
  // fine.
  expect(data.map(({ status }) => status)).toEqual(expect.arrayContaining([1, 2, 3, 4, 5]))
})

test('the answered questionnaire of a newcomer leaves his other to-dos open', async () => {
  const openOnes = () => todos.where(({ employeeId, complete }) => employeeId === accounts.office && complete === todoStates.open)
  const before = openOnes()
  await (await server.login('1001')).ask('updateQuestionnaireTodo')
  // Without an open to-do to begin with, the comparison below would hold for two empty lists and
  // prove nothing.
  expect(before.length).toBeGreaterThan(0)
  expect(openOnes()).toEqual(before)
})

test.each([
  [employeeTypes.office, '您的职能入职申请未通过，请联系公司人事'],
  [employeeTypes.freeAgent, '您的经纪人入职申请未通过，请重新提交合作申请'],
])('a refused newcomer of type %i is sent where he can apply again', async (type, message) => {
  // Relies on the seeded data holding an application of each of these types.
  const filed = joinings().find((one) => applicantOf(one).type === type)!
  decide(filed, { approveStatus: stepStates.refused, approveOpinion: '拒绝', attachment: [] }, new Date(beginning))
  const { phoneNumber } = applicantOf(filed)
  // He never became an employee, so asking for a login code is where he learns of the refusal, in
  // words that depend on the type he applied for.
  expect(await said(server.stranger.ask('request.getLoginCode', { phoneNumber: encrypt(phoneNumber) }))).toBe(message)
})
