/*
 * Works the inspection wizard, and in the last test the furniture inventory, on a simulated phone,
 * and checks what is sent, what is kept and what lands in the server's records, which are imported
 * directly. The wizard opens at a numbered page: 0 certificates, 1 owner, 2 physical facts, 3
 * furniture, 4 appliances, 5 decoration. The tests tap and type by visible text, and make single
 * calls fail, get lost or be refused to see that input survives. Order matters there: a call is
 * broken before the tap that sends it and mended before the retry.
 */
import { expect, test } from 'vitest'
import { pieceFates, pieceKinds } from '@/api/codes/inspection'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { persons } from '../../../../server/common/people/persons'
import { landlords, landlordsOf } from '../../../../server/common/records/listings'
import { houseModelsOf, rooms } from '../../../../server/features/estates/estates'
import { findingsOf, furnitureOf } from '../../../../server/features/inspection/inspections'
import { atStep, photo } from '../../../../test/inspection-samples'
import { startPhone, type Phone } from '../../../../test/phone'

/**
 * `current` is the page that opens, while `step` goes to the sample listing, so the two can
 * differ: inspecting(2, 0) opens the third page of a listing at step 0. Waiting for idle lets the
 * page load before the first tap.
 */
async function inspecting(current: number, step = 10, hasHouseType = true) {
  const phone = await startPhone({ as: '1005' })
  const listing = atStep(step, hasHouseType)
  phone.open('houseInspection', { houseId: listing.id, current })
  await phone.idle()
  return { phone, listing }
}

async function photograph(phone: Phone, box: string, name: string) {
  await phone.tap(box)
  await phone.pick('相册', [photo(name)])
}
const isGrey = (phone: Phone) => phone.shows('.step-buttons .main.dimmed')

test('certificates: one read anew, one completed by hand over a restart of the app, each saved with the same title facts', async () => {
  const { phone } = await inspecting(0, 0)
  await photograph(phone, '重新上传', 'new.png')
  await phone.sees('成都市不动产权')
  await phone.tap('产权人数')
  await phone.tap('3')
  await phone.tap('添加产权证')
  // This second tap must add nothing, as the second certificate has no picture yet; otherwise
  // three would be sent below.
  await phone.tap('添加产权证')
  await phone.sees('请上传第2产权证')
  await photograph(phone, '产权证明', 'blurred.png')
  await phone.tap('手动补全')
  await phone.type('请输入产权证号', '手填001')
  phone.lose('updateRecognizeEstateCertification')
  await phone.tap('确认')
  await phone.sees('没有收到回复')
  phone.mend('updateRecognizeEstateCertification')
  // Plays the restart: the screens are rebuilt from the saved stack, and the half-finished
  // certificate has to come back with them.
  restoreStack(saveStack())
  await phone.idle()
  await phone.tap('补全产权信息')
  await phone.tap('确认')
  await phone.idle()
  expect(phone.requests('updateRecognizeEstateCertification')).toHaveLength(1)
  for (const text of ['证件状态', '查封', '抵押情况', '二次抵押', '下一步']) await phone.tap(text)
  await phone.sees('身份证信息')

  const facts = {
    certificateStatus: '查封',
    mortgage: '二次抵押',
    loan: 2,
    propertyCertificateUrl: expect.stringMatching(/^"http.*\/files\/.*"$/),
  }
  // Matching an array also compares its length, so exactly two certificates go out, each with the
  // same facts and with its address as quoted JSON text.
  const sent = phone.requests('savePropertyCertificateInfo')[0]!.data.propertyCertificateModels
  expect(sent).toMatchObject([facts, { ...facts, certificateNumber: '手填001' }])
  await phone.tap('产权核验')
  await phone.sees('手填001')
  expect(phone.text).not.toContain('继续填写')
})

test('an owner whose card can’t be read is finished by his ID number', async () => {
  const { phone, listing } = await inspecting(0, 0)
  persons.load([])
  await phone.tap('业主信息')
  await phone.sees('请重新上传身份证正面')
  await phone.type('身份证号', '51010419850312001X')
  await phone.tap('下一步')
  // A typed number without any picture isn't enough, so nothing has been sent.
  expect(phone.requests('saveHouseOwnerInfo')).toEqual([])

  await photograph(phone, '上传人像页', 'blurred.png')
  await phone.sees('身份证未能识别')
  await phone.tap('下一步')
  await phone.sees('嫌恶设施')
  // Nothing was read from the blurred picture, so the birthday can only come from the typed ID
  // number: its digits 7 to 14, 19850312, give 1985-03-12.
  expect(findingsOf(listing).owner).toMatchObject({ birthday: '1985-03-12' })
})

test('the owner keeps the name that the listing gives him, until somebody says that the one on the card is right', async () => {
  const { phone, listing } = await inspecting(0, 0)
  persons.load([])
  await phone.tap('业主信息')
  const known = landlordsOf(listing.houseId).at(-1)!.landlordName
  await photograph(phone, '上传人像页', 'card.png')
  await phone.sees(`房源业主是“${known}”`)
  await phone.tap('重新上传')
  await phone.sees('请重新上传身份证正面')
  await photograph(phone, '上传人像页', 'card.png')
  await phone.sees('身份证上是')
  const [, read] = /身份证上是“(.+?)”/.exec(phone.text)!
  await phone.tap('修改业主')
  await phone.tap('下一步')
  await phone.sees('嫌恶设施')
  // Without this the last check would prove nothing, for equal names would pass with no renaming.
  expect(read).not.toBe(known)
  expect(landlordsOf(listing.houseId).map(({ landlordName }) => landlordName)).toContain(read)
})

test('a card that is on file renames the owner of a listing only when somebody has said so', async () => {
  const { phone, listing } = await inspecting(0, 0)
  const owner = landlordsOf(listing.houseId).at(-1)!
  const card = { phone: owner.phone, name: '司马新', identityNumber: '510104199003070018', address: '' }
  persons.load([{ ...card, id: 1, urls: ['/front.png', '/back.png'] }])
  const names = () => landlordsOf(listing.houseId).map(({ landlordName }) => landlordName)
  // `map` makes a new array of texts, so a later renaming can't change this copy.
  const before = names()
  await phone.tap('业主信息')
  await phone.sees('身份证信息')
  await phone.tap('下一步')
  await phone.sees(`房源业主是“${owner.landlordName}”`)
  await phone.tap('保留原姓名')
  await phone.sees('嫌恶设施')
  expect(names()).toEqual(before)

  // Loads a fresh copy of the card, so that the second pass doesn't depend on what the first one
  // did to the record.
  persons.load([{ ...card, id: 1, urls: ['/front.png', '/back.png'] }])
  await phone.tap('业主信息')
  await phone.sees('身份证信息')
  await phone.tap('下一步')
  await phone.tap('修改业主')
  await phone.sees('嫌恶设施')
  expect(names()).toContain('司马新')
})

test('a step that could not be loaded can’t be saved, whatever the step before it was', async () => {
  const { phone } = await inspecting(3)
  expect(isGrey(phone)).toBe(false)
  // The owner's page loads its record when it appears, so the refusal has to be set before the
  // tap. The button was active on the page before, and must not stay so.
  phone.refuse('houseOwnerInfo', '系统维护中')
  await phone.tap('业主信息')
  await phone.sees('系统维护中')
  expect(isGrey(phone)).toBe(true)
})

test('what was typed into a step is there again after a look at another, and offered in the next visit', async () => {
  const { phone, listing } = await inspecting(1)
  await phone.type('职业', '钢琴调律师')
  await phone.tap('家电')
  await phone.tap('业主信息')
  await phone.sees('钢琴调律师')
  // Leaves the wizard altogether. In the new visit the text is offered as unfinished work and
  // brought back by 继续填写.
  phone.back()
  phone.open('houseInspection', { houseId: listing.id, current: 1 })
  await phone.tap('继续填写')
  await phone.sees('钢琴调律师')
})

test('a colleague who adds another owner meanwhile takes nothing of the one who is open', async () => {
  const { phone, listing } = await inspecting(1)
  const first = landlordsOf(listing.houseId).at(-1)!
  await phone.type('职业', '医生')
  // The added owner is a copy of the first without his id and with another phone. The listing now
  // has one owner more, so the save must go by the owner who is open on the page and not by a
  // place in the list.
  const added = landlords.add({ ...first, id: undefined as never, landlordName: '司马新', phone: '13900000000' })
  persons.add({ phone: added.phone, name: '司马新', identityNumber: '510104199003070018', address: '', urls: ['', ''] })
  await phone.tap('下一步')
  await phone.sees('嫌恶设施')
  expect(phone.requests('saveHouseOwnerInfo').at(-1)!.data.houseLandlords).toMatchObject([{ phone: first.phone, career: '医生' }])
  expect(persons.find((one) => one.phone === added.phone)).toMatchObject({ name: '司马新', identityNumber: '510104199003070018' })
})

test('a photo that never arrived is still there after a look at another step, to be tried again', async () => {
  const { phone } = await inspecting(3)
  phone.fail('/system/file/uploadFile')
  await phone.pick('上传', [photo()], 0)
  await phone.sees('重试')
  await phone.tap('业主信息')
  await phone.sees('身份证信息')
  await phone.tap('家具')
  await phone.sees('重试')
  phone.mend('/system/file/uploadFile')
  await phone.tap('重试')
  await phone.until(() => !phone.text.includes('重试'), 'it has arrived')
  expect(phone.requests('/system/file/uploadFile').length).toBeGreaterThan(1)
})

test('physical facts are saved only from the second tab', async () => {
  const { phone } = await inspecting(2)
  await phone.tap('下一步')
  await phone.type('楼层', '7.5')
  // An invalid floor holds the user on this tab even when he goes back. 7.5 is refused and -1 is
  // accepted, so a floor below ground is valid.
  await phone.tap('上一步')
  await phone.sees('请填写正确的楼层')
  await phone.type('楼层', '-1')
  expect(phone.requests('savePhysicsInfo')).toEqual([])
  await phone.tap('上一步')
  await phone.sees('嫌恶设施')
  await phone.tap('下一步')
  await phone.tap('下一步')
  await phone.sees('购入时间')
  expect(phone.requests('savePhysicsInfo')[0]!.data).toMatchObject({ floorHeight: -1, developers: [expect.any(Number)] })
})

test('取消 keeps the property company, and developers ticked in different searches', async () => {
  const { phone } = await inspecting(2)
  await phone.tap('开发商')
  for (const name of ['岷江开发', '青城置地']) {
    // Searches by the first two characters, 岷江 and then 青城. The first developer doesn't match the
    // second search, and his tick has to outlast it.
    await phone.type('请输入关键字搜索', name.slice(0, 2))
    await phone.tap(name)
  }
  await phone.tap('取消')
  await phone.sees('岷江开发,青城置地')
  await phone.tap('物业公司')
  await phone.tap('取消', 0)
  await phone.misses('选择物业公司')
  expect(isGrey(phone)).toBe(false)
})

test('back from linking a house type, it is looked up again and what was typed stays', async () => {
  const { phone, listing } = await inspecting(2, 0, false)
  await phone.type('物业费', '7.77')
  await phone.tap('去关联')
  await phone.sees('户型管理')
  // The house type is linked in the server's records and not through the screen that 去关联 opened;
  // what is tested is the return.
  rooms.the(listing.houseId).houseModelId = houseModelsOf(listing.estateId)[0]!.id
  phone.back()
  await phone.sees('7.77')
  await phone.misses('关联户型')
  expect(phone.text).toContain('7.77')
})

test('deleting a piece or a refused save keeps the edits of the other rows', async () => {
  const { phone, listing } = await inspecting(4)
  await phone.type('请输入家电名称', '洗碗机')
  await phone.tap('删除家电', 0)
  await phone.tap('确定')
  phone.refuse('addFurniture', '稍后再试')
  await phone.idle()
  await phone.tap('下一步')
  await phone.sees('稍后再试')

  phone.mend('addFurniture')
  await phone.tap('增加家电')
  await phone.type('请输入家电名称', '烤箱')
  await phone.tap('下一步')
  await phone.sees('请填写烤箱的数量')
  await phone.type('数量', '2')
  phone.lose('addFurniture')
  await phone.tap('下一步')
  await phone.idle()
  phone.mend('addFurniture')
  await phone.tap('下一步')
  await phone.sees('装修情况')
  const appliances = furnitureOf(listing.id).filter(({ type }) => type === pieceKinds.appliance)
  // Exactly three rows may be stored: the save whose answer was lost is sent again, and the repeat
  // must not add a piece twice. The empty object matches whatever the first row holds.
  expect(appliances).toMatchObject([{}, { name: '洗碗机', photos: [{}] }, { name: '烤箱', count: 2 }])
})

test('the report is made from the tab of problems, and its stored link holds no login', async () => {
  const { phone, listing } = await inspecting(5, 0)
  expect(phone.text).not.toContain('生成验房报告')
  await phone.tap('装修问题')
  await phone.tap('生成验房报告')
  await phone.until(() => phone.screen!.endsWith('/webView'), 'the report is open')
  expect(decodeURIComponent(listing.houseInspectionReportUrl!)).toContain('"path":"/houseInspection"')
  expect(listing.houseInspectionReportUrl).not.toMatch(/token|deviceUuid/i)
})

test('the inventory asks for a listing, hides what is taken away, and shows an edit on return', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = atStep(10)
  const taken = furnitureOf(listing.id).find(({ isRetention }) => isRetention === pieceFates.takenAway)!
  // Opened without a houseId, so the screen has to ask for a listing first.
  phone.open('furnitureAndHouseholdAppliances')
  await phone.type('搜索楼盘', listing.propertyNo)
  await phone.idle()
  await phone.tapOn('.search-picker .found')
  await phone.sees('录入时间')
  expect(phone.text).not.toContain(taken.name)
  await phone.tapOn('.van-switch')
  await phone.sees(taken.name)

  await phone.tap('编辑')
  await phone.type('请输入家具名称', '罗汉床')
  await phone.tap('下一步')
  await phone.sees('保存成功')
  phone.back()
  await phone.sees('罗汉床')
})
