/*
 * Checks the long estate form, first through its pure functions and then by driving the screen on
 * a simulated phone. In the screen tests the estate record is changed directly on the server side,
 * the form is filled in by its visible texts, and the outcome is read from the recorded requests
 * or from the same record. Where a test changes the record matters: before opening it sets what
 * gets loaded, after opening it plays a colleague who saves in the meantime.
 */
import { expect, test } from 'vitest'
import { complaintsOf } from '@/controls/forms/check'
import { estates } from '../../../../server/features/estates/estates'
import { developersOf, propertyCompanies } from '../../../../server/features/estates/facts/companies'
import { startPhone } from '../../../../test/phone'
import { modificationOf, rulesByTab } from './modify'

// The rate 0 and the ratio '0' are blanked and so complained about, while 0 underground spaces is
// an answer. The null count shows that a parking count can still be lacking.
test('of the stored zeros only the parking counts are values', () => {
  const form = modificationOf({ id: 1, afforestRate: 0, cubage: '0', undergroundCarport: 0, floorCarport: null })
  // Index 1 is the tab with the building facts, where both parking counts have their rules.
  const lacking = complaintsOf(rulesByTab(form)[1]!).map(({ field }) => field)
  expect(lacking).toEqual(expect.arrayContaining(['afforestRate', 'cubage', 'floorCarport']))
  expect(lacking).not.toContain('undergroundCarport')
})

test('ticks outlive a search, a new developer becomes the choice, and the body is wrapped without a position', async () => {
  const phone = await startPhone({ as: '1005' })
  const estate = estates.all()[0]!
  const [first, other] = propertyCompanies.all()
  // Four tags are the limit, so adding a fifth is refused until one is deleted.
  Object.assign(estate, { propertyIds: [first!.id], label: ['一', '二', '三', '四'], type: ['厂房', '住宅'] })
  phone.open('estateModifyView', { estateId: estate.id })

  await phone.tap('添加标签')
  await phone.sees('最多能有四个标签')
  await phone.tap('删除标签', 0)

  await phone.tap('房屋类型', 0)
  await phone.tapOn('.chosen-field')
  await phone.tap('loft')
  // The button counts 住宅 and loft but not 厂房, which still goes out in the body below, placed last.
  await phone.tap('确定(2)')

  await phone.tap('物业信息', 0)
  await phone.tap('物业公司')
  await phone.type('搜索', other!.name)
  await phone.tap(other!.name)
  // The count of two proves that the company ticked before the search is still ticked, though the
  // search was for another one.
  await phone.tap('确定(2)')

  await phone.tap('开发商信息', 0)
  await phone.tap('开发商')
  await phone.tap('新增')
  await phone.type('开发商名称', '锦绣置业')
  await phone.tap('保存')
  await phone.sees('请选择开发商经营状态！')
  await phone.tap('经营状态')
  await phone.tap('在业')
  await phone.tap('保存')
  // Exactly one request means that the first attempt, which lacked the status, sent nothing.
  await phone.until(() => phone.requests('saveDeveloper').length === 1, 'it is sent')
  await phone.idle()
  await phone.tap('提交')
  await phone.sees('操作成功')

  const { data } = phone.requests('saveEstate')[0]!
  expect(data).toMatchObject({ propertyId: [first!.id, other!.id], estate: { label: ['二', '三', '四'], type: '["住宅","loft","厂房"]' } })
  // The position serves the map alone, so sending it from here could overwrite what another screen
  // has stored.
  expect(data.estate).not.toHaveProperty('longitude')
  expect(developersOf(estate)).toBe('锦绣置业')
})

test('a form goes on where it was left, and what a colleague has changed meanwhile stays', async () => {
  const phone = await startPhone({ as: '1005' })
  const estate = estates.all()[0]!
  phone.open('estateModifyView', { estateId: estate.id })
  await phone.type('小区描述', '地铁口，配套齐全')
  phone.back()
  await phone.misses('小区描述')
  phone.open('estateModifyView', { estateId: estate.id })
  await phone.tap('继续填写')
  // Both facts change after the form was loaded. The untouched cubage must survive as '2.7', while
  // desc was edited on both sides and so leads to the question.
  Object.assign(estate, { cubage: '2.7', desc: '旧的描述' })
  await phone.tap('提交')
  await phone.sees('同事修改了“小区描述”：旧的描述')
  await phone.tap('保存我填的')
  await phone.sees('操作成功')
  expect(estate).toMatchObject({ cubage: '2.7', desc: '地铁口，配套齐全' })
})

test('while it is saved, nothing can be typed into a tab that wasn’t seen before, either', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('estateModifyView', { estateId: estates.all()[0]!.id })
  await phone.type('小区描述', '地铁口，配套齐全')
  // The reply is held back so that the form stays in its saving state until answer() is called.
  const answer = phone.hold('saveEstate')
  await phone.tap('提交')
  await phone.until(() => phone.requests('saveEstate').length > 0, 'it is sent')
  phone.back()
  await phone.tap('物业信息')
  await phone.sees('物业公司')
  // Inputs inside an inert element can't be reached. The list of the remaining ones has to be
  // empty, also on the tab that is drawn for the first time during the save.
  expect([...document.querySelectorAll('.estate-modify input')].filter((field) => !field.closest('[inert]'))).toEqual([])
  answer()
  await phone.sees('操作成功')
})

test('the landline of a new property company goes out as digits', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('estateModifyView', { estateId: estates.all()[0]!.id })
  for (const text of ['物业信息', '物业公司', '新增']) await phone.tap(text)
  await phone.type('物业名称', '锦城物业')
  await phone.type('位置', '锦江区')
  await phone.type('联系方式', '028-85551234')
  await phone.tap('保存')
  await phone.until(() => phone.requests('saveProperty').length > 0, 'it is sent')
  expect(phone.requests('saveProperty')[0]!.data.phoneNumber).toBe('02885551234')
})
