/*
 * Drives the estate screens on a simulated phone against the server's `estates`, and checks
 * `worksThere` directly with a table. Every screen test starts its own phone, opens a screen by
 * name, acts on visible text, and then reads the phone's text, elements or recorded requests. Ids
 * and coordinates come from the server's data, so they hold when that data changes.
 */
import { expect, test } from 'vitest'
import { estates } from '../../../../server/features/estates/estates'
import { startPhone } from '../../../../test/phone'
import { worksThere } from '../centre/centre'

test('a quick-added estate is listed as incomplete, and its older detail names what is missing', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('estateList', { current: 1 })
  await phone.tap('新增')
  await phone.type('小区名称', '水井坊')
  await phone.tap('保存')
  // The first save asks for the district. The typed name has to survive this, as it isn't typed
  // again before the second save.
  await phone.sees('请选择区域')
  await phone.tap('区域')
  await phone.tap('锦江区')
  await phone.tap('保存')
  await phone.sees(/水井坊\n共0户\n成都 \/ 锦江区\n信息未完善/)
  await phone.tap('水井坊', 0)
  await phone.sees(/建造时间\n—/)
  await phone.sees('暂无小区专家')
  // An empty list may travel as the text `[]`; `namesIn` strips the brackets and gives no names.
  expect(phone.text).not.toContain('[]')
})

test('the newer detail shows panoramas, videos and photos in this order, and opens the panorama', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('estateDetailNew', { id: estates.all()[0]!.id })
  await phone.sees(/全景图\n视频\n图片/)
  await phone.tap('查看大图', 0)
  await phone.until(() => phone.shows('iframe[src*="/pages/panorama/"]'), 'the panorama is shown')
})

test('the map shows no figures of an earlier way when the next one fails', async () => {
  const phone = await startPhone({ as: '1005' })
  const { latitude, longitude } = estates.all()[0]!
  phone.open('mapdetail', { latitude, longitude, title: '春熙阁' })
  await phone.tap('教育')
  expect(phone.text).not.toMatch(/^地铁$/m)
  await phone.tapOn('.found > button', 0)
  await phone.sees(/距离.+大约\d+米，步行约\d+分钟/)
  await phone.tap('关闭')
  // The route fails only after the first place has shown its figures, so there is something old
  // that could wrongly stay.
  phone.fail('/map/v3/direction/walking')
  await phone.tapOn('.found > button', 1)
  await phone.sees('路线获取失败')
  expect(phone.text).not.toContain('步行约')
})

test('blocks are filtered by districts, and a kind of places asks once for each keyword', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('cityAreaModular')
  await phone.tap('全部区域')
  await phone.tap('成华区')
  await phone.tap('高新区')
  await phone.tap('确定')
  await phone.misses('春熙路')
  await phone.tap('金融城')
  await phone.sees(/站\n\d+米/)
  // Seven requests end in five listed stations, so the rows alone wouldn't reveal a keyword that
  // was asked twice.
  expect(phone.requests('getAroundOfPlate')).toHaveLength(7)
  expect(phone.text.match(/站\n\d+米/g)).toHaveLength(5)
})

// An array turns into the same text "611,612" as the joined form. Its runs of digits are 611 and
// 612, so 61 fails where a plain search in the text would find it. Null becomes an empty text
// without digits, hence false.
test.each([
  [[611, 612], 612, true],
  ['611,612', 611, true],
  ['611,612', 61, false],
  [null, 611, false],
])('the departments %j have the visitors of %j: %s', (deptIds, own, sees) => {
  expect(worksThere({ deptIds }, own)).toBe(sees)
})
