/*
 * Checks the detail page of shops and offices against the seeded records of the test server. The
 * tests change those records in memory before opening the page, and some read them afterwards to
 * see what was stored. Account 1005 acts as the maintainer of the shop from `ownShop`, and 1004 as
 * a colleague without rights to it.
 */
import { expect, test } from 'vitest'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { offices, photosOf, shops } from '../../../../server/features/commercial/commercial'
import { followsOf } from '../../../../server/features/listing/listing-records'
import { startPhone } from '../../../../test/phone'

/**
 * More than one follow-up is required so that pinning the last one visibly changes the order.
 */
const ownShop = () => shops.find((one) => one.maintainUuid === mainAgent && followsOf(one.id).length > 1)!
const photo = (name: string) => new File(['png'], name, { type: 'image/png' })

test('a colleague follows up, and is refused everything else before anything is sent', async () => {
  const phone = await startPhone({ as: '1004' })
  phone.open('bussnessDetial', { id: Object.assign(ownShop(), { checkReal: 0 }).id, type: 1 })
  for (const text of ['房源维护操作(去跟进)', '保存']) await phone.tap(text)
  await phone.sees('跟进内容不能为空')
  for (const text of ['通风很好', '保存']) await phone.tap(text)
  await phone.sees(/跟进内容：通风很好$/m)
  expect(phone.text).not.toContain('立即验真')

  // The requests of the saved follow-up must be over before they are counted, or late ones would
  // look as if a refused action had sent them.
  await phone.idle()
  const sent = phone.sent.length
  // Each round starts with 编辑, whose refusal has other words. That way 您无权进行此操作 can't be a message
  // left over from the round before.
  for (const taps of [['置顶'], ['删除'], ['更多', '去维护'], ['更多', '写房评']]) {
    await phone.tap('编辑')
    await phone.sees('您无权修改')
    for (const text of taps) await phone.tap(text)
    await phone.sees('您无权进行此操作')
  }
  expect(phone.sent.slice(sent)).toEqual([])
})

test('a follow-up that was saved leaves no text for the next, and one that was not isn’t left without a question', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('bussnessDetial', { id: ownShop().id, type: 1 })
  for (const text of ['写跟进', '通风很好', '保存']) await phone.tap(text)
  await phone.sees(/跟进内容：通风很好$/m)
  // Saving the reopened form untouched must be refused as empty, which proves that the earlier
  // text is gone.
  for (const text of ['写跟进', '保存']) await phone.tap(text)
  await phone.sees('跟进内容不能为空')
  await phone.tap('在售')
  // The first step back only closes the form; the second would leave the page, and there the
  // unsaved choice of 在售 brings up the question.
  phone.back()
  await phone.misses('打跟进')
  phone.back()
  await phone.sees('填写的内容尚未保存，确定离开吗？')
})

test('the maintainer pins a follow-up to the top, and deletes one', async () => {
  const phone = await startPhone({ as: '1005' })
  const { id } = ownShop()
  // Gives the last follow-up a text of its own, so that it can be recognised when it moves to the
  // top.
  followsOf(id).at(-1)!.content = '最早的一条'
  phone.open('bussnessDetial', { id, type: 1 })
  await phone.tap('置顶')
  // Without the `g` flag, `exec` finds the first match, which is the topmost follow-up on the
  // page.
  await phone.until(() => /跟进内容：(.*)/.exec(phone.text)?.[1] === '最早的一条', 'it is the first')
  // Index 0 picks the first 删除, that of the follow-up just pinned.
  await phone.tap('删除', 0)
  await phone.sees('删除了第1个跟进')
  await phone.misses('最早的一条')
})

test('an office shows its building and its parking fee, and no unit without a value', async () => {
  const phone = await startPhone({ as: '1005' })
  // An empty price has to appear as — without 元/吨, while the electricity price beside it keeps its
  // unit.
  const office = Object.assign(offices.all()[0]!, { waterPrice: '' })
  phone.open('bussnessDetial', { id: office.id, type: 2 })
  await phone.sees(/停车费：\n450\n电费：\n0.90元\/度\n水费：\n—\n近地铁/)
  expect(phone.text).toMatch(/^\S+-(锦府国际|天府金融大厦|蜀都中心|东大时代|高新云谷|城南商务港)$/m)
  expect(phone.text).not.toContain('经营状态')
})

test('photos wait for 上传; a failed one stays in the sheet, and no other is sent twice', async () => {
  const phone = await startPhone({ as: '1004' })
  const office = offices.find((one) => !one.coverUrl)!
  const path = '/second/office/uploadOfficeBuildingImg'
  // Only the first upload fails with 503; later ones reach the test server. Of two photos, one is
  // therefore stored and one stays in the sheet.
  phone.answer(path, async (request) =>
    phone.requests(path).length === 1 ? new Response('', { status: 503 }) : phone.server.fetch(request),
  )
  phone.open('bussnessDetial', { id: office.id, type: 2 })
  await phone.tap('房源维护操作(去实勘)')
  await phone.pick('选择图片', [photo('a.png'), photo('b.png')])
  // Picking alone sends nothing.
  expect(phone.requests(path)).toEqual([])
  await phone.tap('上传')
  await phone.sees('1/1')
  expect(phone.shows('.upload-tile .cover')).toBe(true)
  await phone.tap('上传')
  await phone.sees('1/2')
  await phone.misses('上传实勘图片')
  // Exactly two: had the second 上传 also repeated the photo that went through, there would be
  // three.
  expect(photosOf(office.officeRoomId)).toHaveLength(2)
})

test('a shop with a typed name takes no photos, and a used-up day opens no form', async () => {
  const phone = await startPhone({ as: '1004' })
  const shop = Object.assign(
    shops.find((one) => !one.maintainUuid)!,
    { businessShopId: 0, newShopName: '新铺子' },
  )
  // With this answer, 成为维护人 has to end in the message about used-up attempts, and the detail stays
  // the open screen.
  phone.answerWith('isGrabPublicShop', -1)
  phone.open('bussnessDetial', { id: shop.id, type: 1 })
  await phone.tap('传图片')
  await phone.sees('请关联楼盘字典后再来吧！')
  expect(phone.text).not.toContain('上传实勘图片')
  await phone.tap('成为维护人')
  await phone.sees('您的抢盘次数已经用尽，明天再试试吧')
  expect(phone.screen).toContain('bussnessDetial')
})
