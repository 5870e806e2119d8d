/*
 * Drives whole screens on a simulated phone and checks what becomes of input when a form is saved,
 * left or opened again. Many tests open a form, type into it, change the same record behind its
 * back and then save. That change goes either straight into the imported server records or through
 * a colleague's request. It has to come after the form has loaded, or the form would simply show
 * it and there would be nothing to ask about. The outcome is read from the texts on the screen,
 * the requests that went out and the records that are left.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { groupStates } from '@/api/codes/estates'
import { pieceKinds } from '@/api/codes/inspection'
import { keyChecks, keyForms, keyStates } from '@/api/codes/keys'
import { houseKeys } from '../../../server/common/records/keys'
import { landlords, landlordsOf } from '../../../server/common/records/listings'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { shops } from '../../../server/features/commercial/commercial'
import { ridgepolePlates } from '../../../server/features/estates/estates'
import { findingsOf, furnitureOf } from '../../../server/features/inspection/inspections'
import { certificatesOf } from '../../../server/features/listing/listing-certificates'
import { volumes } from '../../../server/features/new-houses/new-houses'
import { colleague } from '../../../test/ask'
import { atStep } from '../../../test/inspection-samples'
import { ownListing } from '../../../test/listing-samples'
import { startPhone, type Phone } from '../../../test/phone'

/**
 * Takes the first field whose text contains the label, and gives undefined where there is none. It
 * reads the input's own value, which is no part of an element's text.
 */
const valueOf = (label: string) =>
  [...document.querySelectorAll<HTMLInputElement>('.van-field input')].find((one) => one.closest('.van-field')!.textContent.includes(label))
    ?.value

/** Types into some of the fields that a selector finds: the texts stand by their places. */
async function typeInto(phone: Phone, selector: string, texts: string[] | Record<number, string>) {
  // A list and a record give the same pairs here: ['7', '8'] fills places 0 and 1, while { 1:
  // '我的二' } fills place 1 and leaves 0 as it is.
  for (const [place, text] of Object.entries(texts)) {
    // The fields are looked up again for each text, since the input before may have rendered them
    // anew.
    const field = document.querySelectorAll<HTMLInputElement>(selector)[Number(place)]!
    field.value = text
    // Setting the value from code fires no event, so without this one the form wouldn't hear of
    // the text.
    field.dispatchEvent(new Event('input'))
    await phone.settle()
  }
}

/**
 * Leaves the form with a new owner whose save got no answer. The message has to be seen before the
 * request is mended, so that it is this try that fails and the caller's next one that gets
 * through.
 */
async function addOwnerUnanswered(phone: Phone) {
  await phone.tap('增加业主')
  await phone.type('业主姓名', '林慧')
  await phone.type('业主电话', '13980124468')
  phone.lose('saveHouseResource')
  await phone.tap('保存')
  await phone.sees('没有收到回复')
  phone.mend('saveHouseResource')
}

test('a save leaves what a colleague has written while the form was open', async () => {
  const phone = await startPhone({ as: '1005' })
  const key = houseKeys.find(
    (one) =>
      one.employeeUuid === mainAgent && one.status === keyStates.inStore && one.checkTrue === keyChecks.done && one.type === '机械锁',
  )!
  // isSame takes "3.1" and "3.10" for the same, because textOf reads decimals as numbers. As key
  // numbers they differ, so the typed 3.10 has to reach the record all the same.
  key.keyNo = '3.1'
  phone.open('keyEdit', { keyName: keyForms.change, id: key.id, mold: key.mold })
  await phone.type('钥匙编号', '3.10')
  const other = await colleague(phone.server, '1004')
  const taker = { lenderName: '张三', lenderPhone: '13900001111', lenderStore: '装修队' }
  expect(await other.ask('lendKey', { keyId: key.id, ...taker })).toMatchObject({ responseCode: 200 })
  await phone.tap('保存')
  await phone.sees('操作成功')
  // The number comes from the form and the status from the colleague. As they changed different
  // fields, the save goes through without an answer from the user.
  expect(key).toMatchObject({ keyNo: '3.10', status: keyStates.lent })
})

test('where both have changed the same, nothing is sent before the user has said what stays', async () => {
  const phone = await startPhone({ as: '1005' })
  const key = houseKeys.find((one) => one.employeeUuid === mainAgent && one.checkTrue === keyChecks.done && one.type === '机械锁')!
  phone.open('keyEdit', { keyName: keyForms.change, id: key.id, mold: key.mold })
  await phone.type('钥匙编号', 'A-7')
  key.keyNo = 'B-9'
  await phone.tap('保存')
  await phone.sees('您填写期间，同事修改了“钥匙编号”：B-9')
  // submit renews the forms before it sends, so the question stands there while no request has
  // gone out yet.
  expect(phone.requests('saveKey')).toEqual([])
  await phone.tap('换成新内容')
  await phone.idle()
  // Taking the colleague's text ends this save: still no request, and the field now says B-9.
  expect([phone.requests('saveKey').length, valueOf('钥匙编号')]).toEqual([0, 'B-9'])

  // The second round starts from B-9. C-1 is news again, so the question returns, and this time
  // the user's own text wins.
  await phone.type('钥匙编号', 'A-7')
  key.keyNo = 'C-1'
  await phone.tap('保存')
  await phone.tap('保存我填的')
  await phone.sees('操作成功')
  expect(key.keyNo).toBe('A-7')
})

test('of a list, the question names what a colleague has removed, and the fields of the rows that are left', async () => {
  const phone = await startPhone({ as: '1005' })
  const house = atStep(10).id
  const [changed, removed] = furnitureOf(house).filter(({ type }) => type === pieceKinds.furniture)
  phone.open('houseInspection', { houseId: house, current: 3 })
  await phone.sees(removed!.name)
  await typeInto(phone, '.piece input[inputmode=numeric]', ['7', '8'])
  // The count collides with the 7 that was typed. The brand doesn't, so the question leaves it out
  // and it stays after the save.
  Object.assign(changed!, { count: 9, brand: '美的' })
  removed!.gone = true
  await phone.tap('下一步')
  await phone.sees(`您填写期间，同事删除了“${removed!.name}”，修改了“${changed!.name}”的“数量”：9`)
  await phone.tap('保存我填的')
  await phone.sees('保存成功')
  expect(changed).toMatchObject({ count: 7, brand: '美的' })
  // Keeping one's own input brings the removed row back with the 8 typed into it. An array in
  // toMatchObject has to match in length, too, so a second row of that name would fail.
  expect(furnitureOf(house).filter(({ name }) => name === removed!.name)).toMatchObject([{ count: 8 }])
})

test('a new row that got no answer stands there once, beside a colleague’s', async () => {
  const phone = await startPhone({ as: '1005' })
  const { id, houseId } = ownListing('出售', (one) => landlordsOf(one.houseId).length === 1)
  phone.open('inputHouseByCode', { id })
  await addOwnerUnanswered(phone)
  landlords.add({ ...landlordsOf(houseId)[0]!, id: undefined, landlordName: '吴越', phone: '13980124477', describe: '' })
  await phone.tap('保存')
  await phone.sees('修改房源信息成功')
  // 林慧 stands before 吴越, who was added after the lost answer: the first try did arrive, and the
  // second save made no other row of it.
  expect(landlordsOf(houseId).map(({ landlordName }) => landlordName)).toEqual([expect.any(String), '林慧', '吴越'])
})

test('rows of one name are told apart, and the number that a new one has got is no change', async () => {
  const phone = await startPhone({ as: '1005' })
  const { id, houseId } = ownListing('出售', (one) => landlordsOf(one.houseId).length === 1)
  // Both new rows are called 王二 and differ in their phone numbers, so a name alone can't tell
  // which one is removed later.
  const add = (phone: string) => landlords.add({ ...landlordsOf(houseId)[0]!, id: undefined, landlordName: '王二', phone, describe: '' })
  const [removed] = [add('13980124471'), add('13980124472')]
  phone.open('inputHouseByCode', { id })
  await phone.sees('增加业主')
  await typeInto(phone, '.owner-card [placeholder=请填写备注]', { 1: '我的二', 2: '我的三' })
  landlords.remove(removed.id)
  await phone.tap('保存')
  // With the m flag, ^ and $ hold the whole line: it may name the removed row, but add nothing
  // about the other 王二.
  await phone.sees(/^您填写期间，同事删除了“王二”$/m)
  await phone.tap('换成新内容')
  await addOwnerUnanswered(phone)
  // The colleague changes only the remark of the row that arrived. The id it has got on the
  // server, which the form never heard of, must not be named beside it.
  landlordsOf(houseId).find(({ landlordName }) => landlordName === '林慧')!.describe = '同事的'
  await phone.tap('保存')
  await phone.sees(/^您填写期间，同事修改了“林慧”的“备注”$/m)
})

test('what only the user has changed is never called a colleague’s, where the rows of a list have no names', async () => {
  const phone = await startPhone({ as: '1005' })
  const houseId = ownListing('出售', ({ id, mortgage }) => mortgage && certificatesOf(id).length).id
  const other = await colleague(phone.server, '1005')
  // Saves the whole list again with one more row: a copy of the first with an empty id and another
  // number. Null becomes '' in the rows that are sent back.
  const addOne = async (certificateNumber: string) => {
    const stored = (await other.ask('propertyCertificateInfo', { houseId })).data as object[]
    const rows = stored.map((row) => Object.fromEntries(Object.entries(row).map(([name, value]) => [name, value ?? ''])))
    const propertyCertificateModels = [...rows, { ...rows[0], propertyCertificateId: '', certificateNumber }]
    expect(await other.ask('savePropertyCertificateInfo', { propertyCertificateModels })).toHaveProperty('responseMessage', '操作成功')
  }
  // 2222 is stored before the form opens and so belongs to what it loaded. Only 3333, added later,
  // may be called new, and the user's own change of the first row may not be named.
  await addOne('2222')
  phone.open('houseInspection', { houseId })
  await phone.sees('2222')
  await typeInto(phone, '[data-field=obligee] textarea', ['林慧'])
  await addOne('3333')
  await phone.tap('下一步')
  await phone.sees(/^您填写期间，同事新增了“3333”$/m)
})

test('a row without a name that both have changed is never called a new one', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = ownListing('出售', (one) => one.mortgage && findingsOf(one).titles?.[0]?.facts?.certificateNumber)
  phone.open('houseInspection', { houseId: listing.id })
  await phone.sees('权利人')
  await typeInto(phone, '[data-field=obligee] textarea', ['林慧'])
  // Both change the same row, but in different fields: the user its 权利人, the colleague its 用途. The
  // row has to be recognised despite that, and only the second field is news.
  findingsOf(listing).titles![0]!.facts!.usage = '商业'
  await phone.tap('下一步')
  await phone.sees(/^您填写期间，同事修改了“.+”的“用途”：商业$/m)
})

test('a text without a label is called by the title of its card', async () => {
  const phone = await startPhone({ as: '1005' })
  const { id } = shops.find((one) => one.maintainUuid === mainAgent)!
  phone.open('houseEvaluate', { id, type: 1 })
  await phone.type('请输入房源标题', '我写的标题')
  // The title has 21 characters, which fits the 20 to 35 that the card's title asks for.
  const review = { id, type: 1, employeeTitle: '临街旺铺，人流稳定，业主诚心出售，看房方便', employeeComment: '评'.repeat(20) }
  expect(await (await colleague(phone.server, '1005')).ask('writingRoomReview', review)).toMatchObject({ responseCode: 200 })
  await phone.tap('提交')
  await phone.sees(`同事修改了“1.房源标题（20~35字）”：${review.employeeTitle}`)
})

test('each row tells its own new value', async () => {
  const phone = await startPhone({ as: '1001' })
  const { newHouseId } = volumes.all()[0]!
  const other = await colleague(phone.server, '1001')
  const day = { date: '2026-05-20', newHouseId }
  // Writes count + index into the rows: enter(1) gives 1, 2 and so on, enter(11) gives 11, 12. Two
  // rows that showed the same value would thus be noticed.
  const enter = async (count: number, asked = {}) => {
    const rows = (await other.ask('getNewHousePlatFormDataByDay', { cityId: 35, needCityId: true, ...asked })).data as object[]
    const param = rows.map((row, index) => ({ ...row, ...day, visitCount: count + index, dealCount: 0 }))
    expect(await other.ask('saveNewHousePlatFormData', { param: JSON.stringify(param) })).toMatchObject({ responseCode: 200 })
  }
  await enter(1)
  phone.open('fillingData', { newHouseId })
  await phone.sees('保存修改')
  await typeInto(phone, '[data-field=visitCount] input', ['77', '78'])
  await enter(11, day)
  await phone.tap('保存修改')
  await phone.sees(/的“带访量”：11\n.*的“带访量”：12$/m)
})

test('what is on its way can’t be changed, and isn’t left without a question', async () => {
  const phone = await startPhone({ as: '1005' })
  const key = houseKeys.find((one) => one.employeeUuid === mainAgent && one.checkTrue === keyChecks.done && one.type === '机械锁')!
  phone.open('keyEdit', { keyName: keyForms.change, id: key.id, mold: key.mold })
  await phone.type('钥匙编号', 'A-7')
  const answer = phone.hold('saveKey')
  await phone.tap('保存')
  // Going back has to happen while the request is under way, so the test waits until it is out;
  // its answer is held until answer() is called.
  await phone.until(() => phone.requests('saveKey').length > 0, 'it is sent')
  phone.back()
  await phone.misses('不再等待')
  // The first step back doesn't unlock the fields: submit keeps them locked until the answer is
  // there. The second one brings the question.
  expect(phone.shows('[inert] input')).toBe(true)
  phone.back()
  await phone.tap('继续填写')
  answer()
  await phone.sees('操作成功')
  expect(key.keyNo).toBe('A-7')
})

test('a number that was refused is refused again when a draft brings it back', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('addCustomer')
  await phone.type('姓名', '林慧')
  await phone.type('年龄', '40-50')
  phone.back()
  await phone.misses('客户备注')
  phone.open('addCustomer')
  await phone.tap('继续填写')
  // Nothing is typed after the draft came back, so the refusal has to come from the restored text.
  await phone.tap('提交')
  await phone.sees('请填写整数')
})

test('sending one form of a screen keeps the input of the other', async () => {
  const phone = await startPhone({ as: '1001' })
  phone.open('fillingData', { newHouseId: volumes.all()[0]!.newHouseId })
  await phone.type('带访量', '7')
  await phone.tap('货量货值')
  await phone.type('在售套数', '77')
  await phone.tap('每日数据')
  // This sends the daily figures only. The 77 on the other tab is still unsaved, hence the
  // question.
  await phone.tap('提交数据')
  await phone.sees('填写的内容尚未保存，确定离开吗？')
  await phone.tap('继续填写')
  await phone.tap('货量货值')
  expect(phone.text).toContain('77')
})

test('a button that leaves a form asks as the back key does', async () => {
  const phone = await startPhone({ as: '1002' })
  phone.open('addYearTarget', { deptId: 1 })
  await phone.tapOn('.van-stepper__plus')
  await phone.tap('取消')
  await phone.sees('填写的内容尚未保存，确定离开吗？')
})

test('without a network nothing goes out, and that is certain', async () => {
  const phone = await startPhone({ as: '1000' })
  phone.open('manualDonation')
  await phone.tap('删除', 0)
  // Cut off only after the screen has loaded and the deletion was tapped. submit looks at onLine
  // after its own question, so 确定 comes first.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  // Runs after a failed expectation, too; otherwise the tests that follow would be without a
  // network.
  onTestFinished(() => online.mockRestore())
  await phone.tap('确定')
  await phone.sees('没有网络，尚未提交')
  expect(phone.requests('delDonateVoluntarily')).toEqual([])
})

test('a refusal after a lost answer says that the first try may have arrived', async () => {
  const phone = await startPhone({ as: '1004' })
  const { id, name } = ridgepolePlates.find(({ status }) => status === groupStates.incomplete)!
  phone.open('specifyRealEstateApply', { id, ridgepoleArea: name })
  await phone.sees('陈志强')
  phone.lose('maintainPlateApply')
  await phone.tap('立即申请')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('maintainPlateApply')
  await phone.tap('立即申请')
  // The first line is the refusal. submit adds the second because the server refuses a call whose
  // earlier try got no answer.
  await phone.sees('请刷新后查看\n上次提交可能已经成功，请查看')
})
