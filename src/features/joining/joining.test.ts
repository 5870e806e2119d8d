/*
 * Drives the joining screens through a simulated phone and checks what is shown, what is sent and
 * what is remembered. The helpers fill in the steps that several forms share. Tests replace a
 * server answer before the step that asks for it, or hold a request and release it later to fix
 * the order in which replies arrive. Saving the stack and restoring it stands for a restart of the
 * app. Absence is mostly checked after something else has appeared, so that an unfinished screen
 * doesn't pass.
 */
import { expect, test } from 'vitest'
import { decrypt, encrypt } from '@/api'
import { employeeTypes } from '@/api/codes/people'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { employees } from '../../../server/common/people/people'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { applicantOf, joinings } from '../../../server/features/joining/applying/applicants'
import { startPhone, type Phone } from '../../../test/phone'
import { appliedPhone } from './applied-phone'
import { branches } from './applying/centre/centre'

/**
 * Gives a function and not a finished reply, because the body of a Response can be read just once
 * and the same request may come again.
 */
const accepted = (data: unknown) => () => Promise.resolve(Response.json({ responseCode: 200, responseMessage: '操作成功!', data }))

/**
 * The file name decides the outcome: the tests use blurred.png for a picture that can't be read.
 * Returns when the phone is idle, so the reading is over by then.
 */
async function photograph(phone: Phone, box: string, name = `${box}.png`, number = -1) {
  await phone.tap(box, number)
  await phone.pick('相册', [new File(['picture'], name, { type: 'image/png' })])
  await phone.idle()
}

/**
 * Fields count from 0 in their order on the screen, so in the agent's form 0 is the recruiter and
 * 1 the department.
 */
async function choose(phone: Phone, field: number, row: string) {
  await phone.tapOn('.pick-field', field)
  await phone.tap(row)
  await phone.idle()
}

/**
 * Leaves out the nickname, which the test for 独立经纪人 types itself. There, the card's front also
 * brings up the offer of training, which has to be declined before going on.
 */
async function fillAsAgent(phone: Phone) {
  await choose(phone, 0, '春熙加盟店——李思琪——13800001005')
  await phone.type('联系电话', '13900000001')
  await photograph(phone, '国徽面')
  await photograph(phone, '头像面')
}

test('a free agent’s refused application is sent again, encrypted once, and its state shows on every row', async () => {
  const phone = await startPhone()
  await phone.tap('自由经纪人')
  await fillAsAgent(phone)
  // A second, unreadable photo of the front brings a message, yet the form still goes on to the
  // code afterwards.
  await photograph(phone, '头像面', 'blurred.png')
  await phone.sees('身份正面识别失败')
  await phone.tap('提交')
  await phone.tap('确定')
  await phone.sees('请先获取验证码')
  await phone.tap('获取验证码')
  await phone.type('验证码：', '111111')
  await phone.tap('确定')
  await phone.sees('验证码错误')
  // The number is remembered for the status rows once an application is accepted, so a wrong code
  // must leave it empty.
  expect(appliedPhone.get()).toBe('')
  await phone.type('验证码：', '246810')
  await phone.tap('确定')
  await phone.sees('欢迎使用')
  // Both attempts are counted, the refused one and the accepted one. If the first had left its
  // encrypted number in the form, the second would encrypt it again, and decrypting once would not
  // give the typed digits.
  expect(phone.requests('saveEmployeesApproval').map(({ data }) => decrypt(data.phoneNumber))).toEqual(['13900000001', '13900000001'])
  expect(phone.requests('needCertificate')).toEqual([])

  // Another row than the one applied through shows the same state, with the reviewer's name and
  // number after it.
  await phone.tap('渠道经纪人')
  await phone.sees(/审核中[^]*刘建国[^]*13800001004/)
  await phone.tap('重新填写')
  // Filling in again opens the form of the tapped row and not that of the application that was
  // sent.
  await phone.until(() => phone.screen === '/pages/entryApply/generalPeole', 'the tapped row’s form is open')
})

test('once an application is sent, nothing that was begun for another kind is offered', async () => {
  const phone = await startPhone({ as: '1006' })
  // Begins a draft for one kind of work and leaves it, so that there is something to offer again
  // before the other application goes out.
  phone.open('generalPeole', { type: 1 })
  await phone.type('姓名', '顾小满')
  phone.back()
  phone.open('entryApply', { type: 5 })
  await fillAsAgent(phone)
  await phone.tap('提交')
  await phone.tap('确定')
  await phone.tap('获取验证码')
  await phone.type('验证码：', '246810')
  await phone.tap('确定')
  await phone.sees('欢迎使用')
  phone.open('generalPeole', { type: 1 })
  // The button shows that the form is open. Without this wait, the missing offer to continue could
  // just mean that nothing had been drawn yet.
  await phone.sees('提交验证')
  await phone.misses('继续填写')
})

test('a refused applicant reads that he was refused', async () => {
  const phone = await startPhone()
  // The row asks for a state on behalf of the remembered number, which is kept encrypted, so the
  // test stores it in that form.
  appliedPhone.set(encrypt('13900000001'))
  // An approval_status of 1 reads as refused, the same value that a reviewer's refusal sends as
  // approvalStatus.
  phone.answer(
    'getApprovalStatus',
    accepted({ type: '自由经纪人', approvalName: '刘建国', phoneNumber: '13800001004', approval_status: 1 }),
  )
  await phone.tap('自由经纪人')
  await phone.sees('未通过')
})

test('提交 waits for the certificate answer, and goes on with it', async () => {
  const phone = await startPhone()
  await phone.tap('独立经纪人')
  await fillAsAgent(phone)
  // Declines the offer that the card brought up. Submitting offers the training a second time,
  // which is why the same button is tapped again below.
  await phone.tap('不用了')
  await phone.type('花名', '小满')
  await phone.tap('提交')
  await phone.sees('请先获得资格证书')
  await phone.tap('不用了')
  // From here on the answer is 0, which lets the application pass. The next tap on 提交 has to ask
  // again and not rely on the earlier answer.
  phone.answer('needCertificate', accepted(0))
  await phone.tap('提交')
  await phone.sees(/独立经纪人合作协议[^]*春熙加盟店/)
  await phone.tap('同意协议并提交')
  await phone.tap('获取验证码')
  await phone.type('验证码：', '246810')
  await phone.tap('确定')
  await phone.until(() => phone.requests('saveEmployeesApproval').length === 1, 'the application went out')
  // It has travelled through the agreement's parameters, which are texts.
  expect(phone.requests('saveEmployeesApproval')[0]!.data).toMatchObject({
    type: '4',
    nickName: '小满',
    deptName: '春熙加盟店',
    roleList: '',
  })
})

test('a known number locks the recruiter until it changes; the training’s recruiter is filled in although no list has him', async () => {
  const phone = await startPhone()
  await phone.tap('独立经纪人')
  const isLocked = () => phone.shows('.list-picker.van-field--disabled')
  // The number of somebody who has left is known to the server, and that is enough to lock the
  // recruiter.
  await phone.type('联系电话', employees.find((one) => one.status === '离职')!.phoneNumber)
  await phone.until(isLocked, 'the recruiter is locked')
  // Typing replaces the whole number. The lock must be gone at once, so this is checked without
  // waiting.
  await phone.type('联系电话', '139')
  expect(isLocked()).toBe(false)

  // The list of recruiters has nobody with this id, so the name can reach the field from this
  // answer alone.
  phone.answer('selectCertificateMaster', accepted({ id: 9, name: '远方的人' }))
  await photograph(phone, '头像面')
  await phone.sees('远方的人')
  expect(isLocked()).toBe(true)
  // Both the name and the lock have to come back from what was saved, not just the name.
  restoreStack(saveStack())
  await phone.idle()
  await phone.sees('远方的人')
  expect(isLocked(), 'it stays so after a restart of the app').toBe(true)
})

test('a sign-up for the training waits for the city of its department', async () => {
  const phone = await startPhone()
  // With the city held back, the tap on the button must not send a sign-up that lacks it.
  const release = phone.hold('selectCityIdByDeptId')
  phone.open('qualificationCertificate', {
    name: '周晓',
    telPhone: '13900000001',
    idCard: '510104199508120021',
    deptId: employees.the(mainAgent).employeeDept,
  })
  await phone.tap('提 交')
  await phone.settle()
  expect(phone.requests('saveCertificateSignUp')).toEqual([])
  release()
  await phone.sees('报名成功')
  // The id of the city arrives as text, like other numbers in the sent data.
  expect(phone.requests('saveCertificateSignUp')[0]!.data.cityId).toBe('35')
})

test('a franchisee’s recruiter brings team and party A, which goes with the team', async () => {
  const phone = await startPhone()
  await phone.tap('加盟商认证')
  await choose(phone, 0, '锦江一队——赵雅婷——13800001003')
  await phone.sees(/锦江一队[^]*成都锦江安居房产经纪有限公司/)
  // Clearing the team runs teamChanged without one: party A is emptied at once and no lookup is
  // made that could fill it again.
  await choose(phone, 1, '取消选择')
  await phone.misses('成都锦江安居房产经纪有限公司')
})

test('a recruiter without a team leaves the party A of the chosen one on its way', async () => {
  const phone = await startPhone()
  // Without a department in the reply, recruiterChosen finds no team and leaves teamChanges alone.
  // Choosing the team made it 1, it is still 1 when the held reply arrives, and so that reply may
  // set party A.
  phone.answerWith('getTeamAndRecruitAgent', null)
  const release = phone.hold('getRecruitAgentByTeam')
  await phone.tap('加盟商认证')
  // Tapped step by step, since choose ends by waiting for an idle phone, while a reply is being
  // held here.
  await phone.tapOn('.pick-field', 1)
  await phone.tap('锦江一队')
  await phone.tapOn('.pick-field')
  await phone.tap('锦江一队——赵雅婷——13800001003')
  // Makes sure that the recruiter's lookup has started before the team's reply is released, as the
  // test is about these two overlapping.
  await phone.until(() => phone.requests('getTeamAndRecruitAgent').length > 0, 'his team is asked for')
  release()
  await phone.sees('成都锦江安居房产经纪有限公司')
})

test('a team that was chosen in place of the recruiter’s stays when the card names the same recruiter', async () => {
  const phone = await startPhone()
  const { id, name } = employees.the(mainAgent)
  // The training names the very person who is chosen below. cardRead then sees the same id and
  // skips recruiterChosen, which would put his own team back.
  phone.answerWith('selectCertificateMaster', { id, name })
  await phone.tap('加盟商认证')
  await choose(phone, 0, '春熙加盟店——李思琪——13800001005')
  await phone.sees('成都锦江安居房产经纪有限公司')
  // Replaces the team that came with the recruiter, and party A follows the new one.
  await choose(phone, 1, '武侯一队')
  await phone.sees('成都武侯安居房产经纪有限公司')
  await photograph(phone, '头像面')
  // The certificate needs an ID number, so it can't have been asked for before the card was read.
  // This request therefore proves that the recruiter's part of cardRead is done.
  await phone.until(() => phone.requests('needCertificate').length > 0, 'the card is read')
  await phone.idle()
  await phone.sees('成都武侯安居房产经纪有限公司')
})

test('a department that was chosen while the training’s recruiter is looked up stays', async () => {
  const phone = await startPhone()
  const { id, name } = employees.the(mainAgent)
  phone.answerWith('selectCertificateMaster', { id, name })
  await phone.tap('独立经纪人')
  await phone.idle()
  // Holds the lookup of the recruiter whom the training names, so that a department can be chosen
  // before the reply is there.
  const release = phone.hold('getEmployee')
  await phone.tap('头像面')
  await phone.pick('相册', [new File(['picture'], 'front.png', { type: 'image/png' })])
  await phone.until(() => phone.requests('getEmployee').length > 0, 'he is looked up')
  await phone.tapOn('.pick-field', 1)
  await phone.tap('锦江二队')
  release()
  await phone.idle()
  // The value stands on the line below its label, so this checks the department field itself and
  // not just any mention of the name.
  expect(phone.text).toMatch(/所属部门\n锦江二队/)
})

test('a free agent is passed only with a star, and refused without', async () => {
  const phone = await startPhone({ as: '1004' })
  const filed = joinings().find((one) => applicantOf(one).type === employeeTypes.freeAgent)!
  // The form opens for a reviewer by the application's id together with the applicant's.
  const keys = { id: filed.id, employeeId: filed.about.applicantId }
  phone.open('entryApply', keys)
  await phone.tap('通过')
  await phone.sees('请设置星级')
  await phone.tap('驳回')
  await phone.tap('取消')
  // Neither passing without a star nor calling off the refusal may send a decision.
  expect(phone.requests('approvalAdmin2')).toEqual([])
  await phone.tap('驳回')
  await phone.tap('确定')
  await phone.sees('操作成功')
  // Comparing the whole list also shows that one decision went out in total. A refusal carries no
  // star.
  expect(phone.requests('approvalAdmin2').map(({ data }) => [data.status, data.approvalStatus, data.star])).toEqual([['2', '1', undefined]])

  phone.open('entryApply', keys)
  await phone.idle()
  await phone.sees('星级设置')
  // A decided application no longer offers the button. The star row is awaited first, so the form
  // is known to be drawn.
  expect(phone.text).not.toContain('驳回')
})

test('a channel agent’s company goes with its city, which travels', async () => {
  const phone = await startPhone()
  await phone.tap('渠道经纪人')
  // Shaped as pickPartnerCity reads it: a list of nodes, of which the first child becomes the
  // city.
  const cities = (label: string, value: number) => accepted([{ children: [{ label, value }] }])
  phone.answer('getSecondLevelCity', cities('成都', 35))
  await choose(phone, 0, '确定')
  await choose(phone, 1, '东大渠道店')
  // Answering with a different city makes the second 确定 a real change, and the company chosen for
  // the first one has to go.
  phone.answer('getSecondLevelCity', cities('西昌', 1))
  await choose(phone, 0, '确定')
  await phone.misses('东大渠道店')
  await phone.tapOn('.pick-field', 1)
  await phone.sees('暂未找到')
  // The last search must carry the new city. An empty list alone would not prove that.
  expect(phone.requests('channelFranchisee').at(-1)!.data.cityId).toBe('1')
})

test('a channel agent’s form outlives the app, but not its screen, and his login says that his application is under review', async () => {
  const phone = await startPhone()
  phone.open('generalPeole', { type: 1 })
  await phone.type('姓名', '陈晓东')
  phone.back()
  // Leaving on purpose throws the draft away: the reopened form has neither the name nor an offer
  // to continue.
  await phone.tap('离开')
  phone.open('generalPeole', { type: 1 })
  await phone.idle()
  expect(phone.text).not.toMatch(/陈晓东|继续填写/)
  await choose(phone, 0, '确定')
  await choose(phone, 1, '东大渠道店')
  await phone.type('姓名', '顾小满')
  // A restart, unlike leaving, keeps both the picked company and the typed name.
  restoreStack(saveStack())
  await phone.sees(/东大渠道店[^]*顾小满/)
  // Fits isTypedIdNumber: region 51, then 0104, the date 1990, 01, 01, and four more digits, 18 in
  // all.
  await phone.type('身份证', '510104199001011234')
  await phone.type('手机号', '13900000009')
  await phone.tap('提交验证')
  await phone.tap('获取验证码')
  await phone.type('验证码：', '246810')
  await phone.tap('确定')
  // Sending leads to the login, where asking for a code with the same number tells how the
  // application stands.
  await phone.type('输入手机号', '13900000009')
  await phone.tap('获取验证码')
  await phone.sees('您的渠道经纪人入职申请正在审核中')
  phone.back()
  await phone.tap('渠道经纪人')
  await phone.sees('审核状态')
})

test('a new centre in another city isn’t offered the estates that were searched before', async () => {
  const phone = await startPhone()
  // Opened as a centre that isn't certified yet, which is the case where estates are searched for.
  phone.open('leaseSale', { type: 2, deptNameshow: branches.new })
  await phone.tap('小区名字')
  await phone.type('请输入小区名字', '东大')
  await choose(phone, 2, '锦江区—东大明珠')
  // The search text may be the same, but results found for the former city must not be offered for
  // this one.
  phone.answer('getSecondLevelCity', accepted([{ children: [{ label: '西昌', value: 1 }] }]))
  await choose(phone, 0, '确定')
  await phone.tap('小区名字')
  await phone.misses('东大明珠')
})

test('a manager applies without a file; 取消 keeps his code, a refusal doesn’t', async () => {
  const phone = await startPhone()
  phone.open('generalManager', { type: 1 })
  await choose(phone, 0, '确定')
  await phone.type('公司简称', '安家')
  await photograph(phone, '身份证正面')
  await photograph(phone, '国徽面')
  await phone.type('手机号', '13900000001')
  await phone.tap('提交申请')
  await phone.type('验证码：', '111111')
  await phone.tap('取消')
  // The code isn't typed again here. That 确定 is answered with a wrong code shows that 取消 kept it.
  await phone.tap('提交申请')
  await phone.tap('确定')
  await phone.sees('验证码错误')
  await phone.misses('111111')
  await phone.type('验证码：', '246810')
  await phone.tap('确定')
  await phone.sees('提交成功')
  const { data } = phone.requests('/user/department/channelDeptAdd').at(-1)!
  // Without a licence there is no file, and the typed short name serves as the company's name. The
  // remembered number stays empty, so this kind of application doesn't show up as a state on the
  // rows.
  expect([data.filePath, data.companyName, data.internalCompanyId, appliedPhone.get()]).toEqual([undefined, '安家', '', ''])
  expect(phone.requests('franchiseeApplySendMessage')).toEqual([])
})

test('a free agent turns channel partner with her own number, a licence that could be read, and the legal person whom it lacks', async () => {
  const phone = await startPhone({ as: '1006' })
  phone.open('channelManger', { type: 2, ph: 1 })
  await phone.sees(/自由经纪人转渠道[^]*13800001006/)
  await choose(phone, 0, '确定')
  await phone.type('公司简称', '安家')
  await photograph(phone, '身份证正面')
  await photograph(phone, '国徽面')
  await photograph(phone, '上传营业执照')
  // The second photo can't be read, so take forgets the licence, including the first photo's
  // facts. That is why submitting asks for one again.
  await photograph(phone, '上传营业执照', 'blurred.png')
  await phone.tap('提交申请')
  await phone.sees('重新上传营业执照')
  // A null legal person stays null in the facts, which is how the form knows that it has to ask
  // for the name.
  phone.answerWith('/user/employee/businessLicenseVerification', { creditCode: '91510100MA6', companyName: '安家房产', legal: null })
  await photograph(phone, '上传营业执照')
  await phone.tap('提交申请')
  await phone.sees('请填写法人')
  await phone.type('法人', '王芳')
  // After the restart the photo has to be fetched back from the kept files, or the application
  // below would go out without its File.
  restoreStack(saveStack())
  await phone.idle()
  await phone.tap('提交申请')
  await phone.tap('获取验证码')
  await phone.type('验证码：', '246810')
  await phone.tap('确定')
  await phone.until(() => phone.screen === '/pages/login/login', 'the login is open')
  phone.back()
  expect(phone.screen, 'the application that was sent is closed').toBe('/pages/toDo/index')
  // Comparing encrypted texts works because the same number encrypts to the same text.
  expect(phone.requests('franchiseeApplySendMessage')[0]!.data.phoneNumber).toBe(encrypt('13800001006'))
  expect(phone.requests('/user/department/channelDeptAdd')[0]!.data).toMatchObject({
    filePath: expect.any(File),
    companyName: '安家房产',
    legal: '王芳',
  })
})

test('the questionnaire sends an unread card by its address, and another hobby clears the strong point', async () => {
  const phone = await startPhone({ as: '1006' })
  phone.open('questionnaire')
  await photograph(phone, '上传人像页', 'blurred.png')
  // 吉他 belongs to 音乐, so moving on to 运动 has to empty the strong point. XL is sent as 4.
  for (const choice of ['音乐', '吉他', '运动', 'XL', '提交']) await phone.tap(choice)
  await phone.sees('请上传身份证国徽面')
  // The request is there although the message complains of a missing side, so the form did send
  // the incomplete card.
  const sent = phone.requests('questionnaireStorage')[0]!.data.questionEmpInfoDto
  expect(sent).toMatchObject({ idCardFront: expect.stringContaining('/files/'), hobby: 1, strong_point: '', shirtSize: '4' })
})

test('a questionnaire that was left goes on with its answers and its card', async () => {
  const phone = await startPhone({ as: '1006' })
  phone.open('questionnaire')
  await photograph(phone, '上传人像页')
  for (const choice of ['音乐', '吉他']) await phone.tap(choice)
  phone.back()
  phone.open('questionnaire')
  await phone.tap('继续填写')
  await phone.tap('提交')
  await phone.sees('请上传身份证国徽面')
  const { idCardFront, ...sent } = phone.requests('questionnaireStorage')[0]!.data.questionEmpInfoDto as Record<string, unknown>
  expect(idCardFront).toBeTruthy()
  // Both must be numbers: a strong point lost on the way back would be sent as empty text.
  expect(sent).toMatchObject({ hobby: expect.any(Number), strong_point: expect.any(Number) })
})

test('the supplement shows the card’s rows once both sides are there, and sends the loaded ID number as the age', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('info')
  await photograph(phone, '身份证正面')
  await phone.tap('确定')
  await phone.sees('请上传身份证背面')
  await photograph(phone, '国徽面')
  // The loaded ID number is what the request carries as age, while idCard carries the one typed
  // below.
  const { idCard: age } = employees.the(2006)
  const typed = { 籍贯: '成都', 身份证号码: '510104199508120021', 民族: '汉族', 学历: '本科', 邮箱: 'a', 穿衣尺码: 'M', 座右铭: '用心' }
  for (const [field, text] of Object.entries(typed)) await phone.type(field, text)
  // One digit too many, 19 against the 18 allowed.
  await phone.type('身份证号码', '5101041995081200210')
  await phone.tap('确定')
  await phone.sees('身份证号最多18位')
  // Spaces don't count towards the length and are taken out before sending: the 18 digits arrive
  // joined.
  await phone.type('身份证号码', ' 510104 19950812 0021 ')
  const asked = phone.requests('findEmployeeMessages').length
  // Loading the record again must not overwrite what was typed, which the sent data below
  // confirms.
  await phone.pullDown()
  await phone.until(() => phone.requests('findEmployeeMessages').length > asked, 'what is on record is asked for again')
  await phone.idle()
  await phone.tap('确定')
  await phone.sees('提交成功')
  expect(phone.requests('improveInformation').at(-1)!.data).toMatchObject({
    age,
    idCard: typed.身份证号码,
    nativePlace: '成都',
    motto: '用心',
  })
})

test('a card that is photographed before the record has come stays', async () => {
  const phone = await startPhone({ as: '1005' })
  // Does nothing until the request comes in, when the answer below puts the real release in its
  // place.
  let release = () => {}
  phone.answer(
    'findEmployeeMessages',
    () => new Promise((answer) => (release = () => answer(Response.json({ responseCode: 200, data: {} })))),
  )
  phone.open('info')
  await phone.until(() => phone.requests('findEmployeeMessages').length > 0, 'the record is asked for')
  // Restores the usual answer for later requests, while the first one stays open. Doing this
  // before that request was made would leave nothing to hold.
  phone.mend('findEmployeeMessages')
  await phone.tap('身份证正面')
  await phone.pick('相册', [new File(['picture'], 'front.png', { type: 'image/png' })])
  // An address that isn't a blob shows that the picture now comes from the server and no longer
  // from the phone.
  await phone.until(() => phone.shows('.id-card-boxes img:not([src^="blob:"])'), 'the record with the photo is there')
  // The oldest reply arrives last and has no card in it. It must not wipe out the newer record.
  release()
  await phone.idle()
  expect(phone.shows('.id-card-boxes img')).toBe(true)
})

test('a store’s papers come in their order, and an uploaded licence is shown to be checked, again as it was corrected', async () => {
  const phone = await startPhone({ as: '1004' })
  phone.open('myStore')
  await phone.tap('去完善信息>')
  // The later papers can't be opened before the licence is there.
  await phone.sees('请先上传营业执照')
  await phone.pick('上传营业执照', [new File(['picture'], 'licence.png', { type: 'image/png' })])
  await phone.sees(/写法人[^]*房地产经纪；房屋租赁/)
  await phone.type('公司名称:', '春熙房产')
  // Keeps the store's reload open while the form is entered again, so the corrected name has to
  // show even though the form opened before the reply.
  const release = phone.hold('myFranchiseeMessage')
  await phone.tap('确定')
  await phone.tap('去修改信息>')
  release()
  await phone.sees(/公司名称:\n春熙房产[^]*写法人/)
  phone.back()
  await phone.sees(/我的加盟店[^]*春熙房产/)
  await phone.tap('去实名>')
  await phone.sees('请完成法人信息')
})

test('the legal half shows although it comes first', async () => {
  const phone = await startPhone({ as: '1008' })
  // Holds the store's own record so that the other replies can arrive before it. What they brought
  // must still show once the store is there.
  const release = phone.hold('myFranchiseeMessage')
  phone.open('myStore')
  await phone.until(() => phone.requests('getEmployeeTodoList').length > 0, 'the store has asked')
  await phone.settle()
  release()
  await phone.sees(/已开通自动签[^]*加盟商合同[^]*dongda@example.com[^]*支付宝账户/)
})

test('the notice of expiry leads on to stepping down, and closes when the invoices cannot be asked for', async () => {
  const phone = await startPhone({ as: '1004' })
  // With no invoices open on either side, 解约 leads straight on to the application.
  phone.answerWith('getSettledNotInvoiced', [])
  phone.answerWith('getUnsettledNotInvoiced', [])
  const notice = '/pages/data/terminationAndRenewal'
  phone.open(notice)
  await phone.tap('解约')
  await phone.sees('去申请')

  phone.back()
  phone.refuse('getSettledNotInvoiced', '财务系统繁忙')
  await phone.tap('解约')
  await phone.sees('财务系统繁忙')
  // The notice stays open while the message is shown and closes a little later, so its screen is
  // checked before waiting for the change.
  expect(phone.screen).toBe(notice)
  await phone.until(() => phone.screen !== notice, 'it has closed')
})
