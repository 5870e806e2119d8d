/*
 * Checks the step-by-step editor of an estate, from the rules and bodies of single steps up to
 * whole sessions on a simulated phone. The session tests share one pattern: change the server's
 * record, open the editor, act through the visible texts, then look at the record, the pictures or
 * the recorded requests. Replies can be held back, refused or lost, which is how the tests reach
 * the moments between a tap and its answer. The order around those calls is therefore part of what
 * is tested.
 */
import { expect, test } from 'vitest'
import { complaintOf } from '@/controls/forms/check'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { estates, picturesOf } from '../../../../server/features/estates/estates'
import { startPhone, type Phone } from '../../../../test/phone'
import type { Estate } from '../estate'
import { rangeRules } from '../facts/rows'
import { workingCopy } from '../facts/working-copy'
import { buildingStep, propertyStep } from './steps'

/**
 * Complete except for the parking counts. As carport is 是, those are demanded, and the cases below
 * supply them or switch carport to 否.
 */
const building = {
  id: 1,
  buildDate: 1985,
  close: '是',
  used: '否',
  afforestRate: '30',
  floor: '9',
  architecture: '9',
  cubage: '2',
  carport: '是',
}

// Zero is a valid count, as a number or as text, but null and a blank aren't. With 否 the counts
// are hidden and no longer demanded. The last two cases fail for other reasons: a ratio of '0.0'
// counts as missing, and an estate without an id can't be saved.
test.each<[Partial<Estate>, boolean]>([
  [{ undergroundCarport: 0, floorCarport: '0' }, true],
  [{ undergroundCarport: 5, floorCarport: null }, false],
  [{ undergroundCarport: 5, floorCarport: ' ' }, false],
  [{ carport: '否' }, true],
  [{ carport: '否', cubage: '0.0' }, false],
  [{ carport: '否', id: undefined }, false],
])('building facts with %j are filled in: %s', (facts, filled) => {
  // Compares with true itself, because a broken rule may be false or a complaint, and a complaint
  // would pass a mere truth test.
  expect(buildingStep.rules(workingCopy({ ...building, ...facts })).every((rule) => rule === true)).toBe(filled)
})

test('units are cut off prices, whether they were loaded or typed', () => {
  const copy = workingCopy({ id: 1, propertyPrice: '0.5~1.5元/月/m²', electricPrice: 0.52 })
  // Set after the copy was made, so the unit has to be cut when the body is built.
  copy.waterPrice = '3元/吨'
  // The address was never given and yet goes out as null, since the body names all rows of the
  // step.
  expect(propertyStep.body(copy)).toMatchObject({ propertyPrice: '0.5~1.5', electricPrice: '0.52', waterPrice: '3', propertyAddress: null })
})

// A unit and the full-width ～ are accepted. An empty price passes here because asking for it is
// the task of the step's required rule. The range '5~' fails for want of its upper end.
test.each([
  ['5', undefined],
  ['0.5~1.0元/吨', undefined],
  ['5～10', undefined],
  ['', undefined],
  ['abc', '水费格式不正确'],
  ['5~', '水费格式不正确'],
])('a water price of "%s" gets the complaint %s', (waterPrice, complaint) => {
  expect(complaintOf(rangeRules(propertyStep.rows!, workingCopy({ waterPrice })))?.text).toBe(complaint)
})

/**
 * Gives the server's own record, so assigning to it changes what the next request will find.
 */
const named = (name: string) => estates.find((one) => one.name === name)!

/**
 * Waits for a label of the first step, so that a test doesn't type before the form is there.
 */
async function editing(name: string): Promise<Phone> {
  const phone = await startPhone({ as: '1005' })
  phone.open('estateEdit', { id: named(name).id })
  await phone.sees('小区别名：')
  return phone
}

test('a step saves its own facts only: what a colleague saved and what was typed in another step both stay, also after a restart', async () => {
  const phone = await editing('春熙阁')
  await phone.type('请输入小区别名', '还没保存')
  await phone.tap('物业信息')
  await phone.type('请填写水费(如 5 或 5~10)', '五块')
  await phone.tap('完成')
  await phone.sees('水费格式不正确')
  // The malformed price must be stopped on the phone, before anything is sent.
  expect(phone.requests('saveEstate')).toEqual([])
  await phone.type('请填写水费(如 5 或 5~10)', '5~10')
  // Neither fact is typed on the phone. desc belongs to another step, but electricPrice belongs to
  // the very step being saved and must still keep the colleague's value.
  Object.assign(named('春熙阁'), { desc: '同事刚写的', electricPrice: '0.8' })
  await phone.tap('完成')
  await phone.sees('操作成功')

  // The alias is still the old one on the server, as it was typed in a step that hasn't been
  // saved.
  expect(named('春熙阁')).toMatchObject({ waterPrice: '5~10', electricPrice: '0.8', desc: '同事刚写的', alias: '春熙阁一期' })
  await phone.idle()
  await phone.tap('基本信息')
  await phone.sees('还没保存')

  await phone.type('请填写办公地址', '二号楼')
  // Saving and restoring the stack plays the restart, so the typed values have to come back from
  // what was stored.
  restoreStack(saveStack())
  for (const step of ['建筑信息', '物业信息']) {
    await phone.idle()
    await phone.tap(step)
  }
  await phone.sees('二号楼')
  await phone.sees('还没保存')
})

test.each([
  ['estateEdit', 'id', '完成'],
  ['estateModifyView', 'estateId', '提交'],
] as const)('%s saves a price that the server has in other words', async (screen, id, button) => {
  const phone = await startPhone({ as: '1005' })
  // Written with a hyphen instead of the usual ~. As the user doesn't touch it, it must not block
  // the save.
  named('春熙阁').propertyPrice = '1.2-1.8'
  phone.answerWith('saveEstate', null)
  phone.open(screen, { [id]: named('春熙阁').id })
  await phone.tap('物业信息', 0)
  await phone.tap(button)
  await phone.sees('操作成功')
})

test('what is typed while a saved step loads again stays, and is not left without a question', async () => {
  const phone = await editing('春熙阁')
  await phone.type('请输入小区别名', '春熙一期')
  const saved = phone.hold('saveEstate')
  await phone.tap('完成')
  await phone.until(() => phone.requests('saveEstate').length === 1, 'it is sent')
  // Has to be in place before the save is answered, or the reload that follows would finish before
  // anything could be typed into it.
  const answer = phone.hold('getEstateById')
  saved()
  await phone.until(() => phone.requests('getEstateById').length === 3, 'it loads again')
  // Typed while the reload is still open, so the old answer arrives after it and must not wipe it
  // out.
  await phone.type('请输入小区地址号', '88')
  answer()
  await phone.idle()
  await phone.sees('88')

  phone.back()
  await phone.tap('继续填写')
  await phone.tap('完成')
  await phone.until(() => named('春熙阁').administrativeAddress === '88', 'it is saved')
  await phone.idle()
  phone.back()
  // With everything saved, going back leaves at once, without the question asked before.
  await phone.misses('小区别名：')
})

test('the first step keeps tags and kinds without a box, needs the road, and keeps the input when it is refused', async () => {
  const phone = await startPhone({ as: '1005' })
  // 商铺 has no box to tick, and the comma in '2,3楼' would split the tag in two if tags were joined
  // by commas. Both have to survive the save.
  Object.assign(named('春熙阁'), { type: ['商铺', '住宅'], label: ['近地铁', '2,3楼'] })
  phone.open('estateEdit', { id: named('春熙阁').id })
  await phone.tap('别墅')
  await phone.type('请输入小区地址路', ' ')
  await phone.tap('完成')
  await phone.sees('请将表单填写完整')

  await phone.type('请输入小区地址路', '红星')
  phone.refuse('saveEstate', '小区已锁定')
  await phone.tap('完成')
  await phone.sees('小区已锁定')
  phone.mend('saveEstate')
  // Nothing is typed again after the refusal, so this succeeds only if the form kept its input.
  await phone.tap('完成')
  await phone.sees('操作成功')
  expect(named('春熙阁')).toMatchObject({
    type: ['住宅', '别墅', '商铺'],
    label: ['近地铁', '2,3楼'],
    address: '红星',
    community: '春熙路社区',
  })
})

test('a community that is missing can be added, and then chosen', async () => {
  const phone = await editing('春熙阁')
  await phone.tap('所属社区：')
  await phone.tap('新增社区', 0)
  await phone.type('社区名称', '水井坊社区')
  await phone.tap('提交')
  await phone.sees('请将表单填写完整！')
  await phone.tap('行政区域')
  await phone.tap('锦江区')
  await phone.type('社区联系方式', '028-1')
  await phone.tap('提交')
  await phone.sees('请正确填写社区联系方式')
  // The phone number is optional: '028-1' is refused, but an empty one goes through.
  await phone.type('社区联系方式', '')
  await phone.tap('提交')
  await phone.sees('新增成功')
  phone.back()
  await phone.tap('所属社区：')
  await phone.tap('水井坊社区')
  await phone.tap('完成')
  await phone.until(() => named('春熙阁').community === '水井坊社区', 'it is saved')
})

test('every picture of a pick is tested and sent under the chosen category', async () => {
  const phone = await editing('金沙雅居')
  // The size is faked on a one-byte file, which avoids building 20 MB in memory.
  const photo = (name: string, size: number) => Object.defineProperty(new File(['x'], name, { type: 'image/gif' }), 'size', { value: size })
  await phone.tap('图片信息')
  await phone.tap('图片类型:')
  await phone.tap('鸟瞰图')
  // The middle picture has exactly 20 × 1024 × 1024 bytes, so the limit itself is already too
  // much. It must not keep the other two from being sent.
  await phone.pick('选择图片', [photo('a.gif', 1), photo('b.gif', 20_971_520), photo('c.gif', 1)])
  // One picture was there before, and two of the three picked ones join it.
  await phone.until(() => picturesOf(named('金沙雅居').id).length === 3, 'two have arrived')
  await phone.idle()

  expect(picturesOf(named('金沙雅居').id).map(({ remark }) => remark)).toEqual(['正门图', '鸟瞰图', '鸟瞰图'])
  await phone.sees('只能上传20M以内的图片，请不要勾选原图上传')
  await phone.tap('删除', 0)
  await phone.tap('确定')
  await phone.sees('删除成功！')
  expect(picturesOf(named('金沙雅居').id)).toHaveLength(2)
})

test('a picture that has arrived without an answer is asked about before it goes out again', async () => {
  const phone = await editing('金沙雅居')
  const count = () => picturesOf(named('金沙雅居').id).length
  const before = count()
  for (const text of ['图片信息', '图片类型:', '鸟瞰图']) await phone.tap(text)
  // The upload reaches the server but its answer is lost, so the phone sees a failure although the
  // picture is stored.
  phone.lose('uploadFile')
  await phone.pick('选择图片', [new File(['x'], 'a.gif', { type: 'image/gif' })])
  await phone.sees('图片上传失败,请重试')
  phone.mend('uploadFile')
  await phone.tap('上传失败，请重试')
  await phone.tap('已经有了')
  await phone.sees('图片上传成功')
  // One more and not two: saying that it is already there must not send it again.
  expect(count()).toBe(before + 1)
})
