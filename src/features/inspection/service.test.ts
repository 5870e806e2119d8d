/*
 * Runs the grading, pricing, beautification, follow-up and poster screens on a simulated phone. A
 * test opens a screen by name, works it through its visible texts, and then compares the requests
 * sent, the screen or the server's own records, which are imported directly. Calls can be held
 * back, refused, failed or lost, and mended afterwards; that is how the tests reach the moments
 * between a request and its answer.
 */
import { expect, test, vi } from 'vitest'
import * as album from '@/runtime/media/album'
import * as albumPermission from '@/runtime/media/album-permission'
import * as snapshot from '@/runtime/media/snapshot'
import { findingsOf, lossesOf } from '../../../server/features/inspection/inspections'
import { questions } from '../../../server/features/inspection/questions'
import { openDays } from '../../../server/features/listing/listing-records'
import { atStep, photo } from '../../../test/inspection-samples'
import { startPhone } from '../../../test/phone'

vi.spyOn(snapshot, 'takeSnapshot').mockResolvedValue(new File([], 'poster.jpeg'))
const saveToAlbum = vi.spyOn(album, 'saveToAlbum').mockResolvedValue()
const askForAlbum = vi.spyOn(albumPermission, 'askForAlbum').mockResolvedValue()

test('a graded listing opens on its result, and other answers give another level', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = atStep(40)
  // The answers are chosen to change the level: a listing at C级 gets the first option of every
  // question and should reach A级, any other gets the third and should reach C级.
  const [place, level] = listing.level === 'C级' ? [0, 'A级'] : [2, 'C级']
  phone.open('houseGrade', { houseId: listing.id })
  await phone.sees(listing.level)
  await phone.tap('重新评级')
  await phone.sees('一、')
  await phone.tap('确定')
  await phone.sees('请先完成所有问题')
  for (const { options } of questions) await phone.tap(options[place]!.text)
  await phone.tap('确定')
  await phone.sees(level)
  expect(listing.level).toBe(level)
})

test('totals typed while the market figures are on their way are kept and sent', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = Object.assign(atStep(10), { square: 100 })
  // Holds back the market figures so that the total is typed before they arrive; released earlier,
  // the answer couldn't show whether it overwrites the input.
  const release = phone.hold('competitorInquiry')
  phone.open('createPricingReport', { houseId: listing.id })
  await phone.type('总价', '100')
  release()
  // A total of 100 万 over 100 square metres is 1,000,000 / 100 = 10,000 yuan per square metre.
  await phone.sees('10,000.00 元')
  await phone.tap('生成合理定价报告书')
  await phone.until(() => phone.screen!.endsWith('/webView'), 'the report is open')
  expect(JSON.parse(String(phone.requests('saveHouseTotalRatio')[0]!.data.priceStr))).toMatchObject({ tranTotal: 100, tranPrice: 10_000 })
})

test('without the market figures no pricing report is made, and they can be asked for again', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = Object.assign(atStep(10), { square: 100 })
  phone.refuse('competitorInquiry', '系统繁忙')
  phone.open('createPricingReport', { houseId: listing.id })
  await phone.sees('系统繁忙')
  for (const [index, field] of document.querySelectorAll<HTMLInputElement>('.amount-field input').entries()) {
    field.value = ['120', '100'][index]!
    // Setting a value by script fires no event, so the input event is sent by hand for the form to
    // notice it.
    field.dispatchEvent(new Event('input', { bubbles: true }))
  }
  await phone.tap('生成合理定价报告书')
  await phone.idle()
  expect(phone.requests('saveHouseTotalRatio')).toEqual([])
  phone.mend('competitorInquiry')
  await phone.tap('系统繁忙，点击重试')
  await phone.idle()
  await phone.tap('生成合理定价报告书')
  await phone.until(() => phone.screen!.endsWith('/webView'), 'the report is open')
  // The totals 120 and 100, typed before the retry, survive it: over 100 square metres they give
  // 12,000 and 10,000.
  expect(findingsOf(listing).pricing).toMatchObject({ showPrice: 12_000, tranPrice: 10_000 })
})

test('a plan numbers the problems across rooms and never holds another company’s items', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = atStep(50)
  phone.open('houseBeautification', { houseId: listing.id })
  await phone.tap('展开更多')
  const numbers = [...document.querySelectorAll('.problem-table td:first-child')].map(({ textContent }) => Number(textContent))
  // Numbering runs on from room to room: three losses in two rooms read 1, 2, 3 and don't start
  // again at 1.
  expect(numbers).toEqual(lossesOf(listing.id).map((_, index) => index + 1))

  for (const text of ['检修公司', '焕新家装', '门窗调校']) await phone.tap(text)
  await phone.type('请输入', '2')
  // Keeps the second company's items on the way, so that the screen is seen with the company
  // changed and nothing yet to replace the first one's items.
  const release = phone.hold('selectByCompanyId')
  for (const text of ['检修公司', '净美空间']) await phone.tap(text)
  expect(phone.text).not.toContain('门窗调校')
  await phone.tap('生成美化报告')
  await phone.sees('请勾选检修项目，并填写数量')

  release()
  for (const text of ['深度保洁', '软装布置']) await phone.tap(text)
  await phone.type('请输入', '0')
  await phone.tap('生成美化报告')
  await phone.until(() => phone.screen!.endsWith('/webView'), 'the report is open')
  // A count of 0 is sent and not taken for a missing one. The array must have exactly one row to
  // match.
  expect(phone.requests('insertOrUpdateList')[0]!.data.params).toMatchObject([{ decshpHouseId: listing.id, decshpTimes: 0 }])
})

test('a refused follow-up keeps text and pictures; one that failed to upload is not left out', async () => {
  const phone = await startPhone({ as: '1005' })
  const { id: openHouseId, houseId } = openDays.all()[1]!
  phone.open('serviceFollowUp', { openHouseId, houseId })
  await phone.tap('新增')
  await phone.type('请输入跟进内容', '来了三组客户')
  phone.fail('/system/file/uploadFile')
  await phone.pick('选择图片', [photo()])
  await phone.sees('上传失败，请稍后重试')
  phone.mend('/system/file/uploadFile')
  phone.refuse('saveOpenHouseFeedbackRecord', '')
  await phone.tap('确定')
  await phone.sees('提交跟进失败！')

  phone.lose('saveOpenHouseFeedbackRecord')
  await phone.tap('确定')
  await phone.idle()
  phone.mend('saveOpenHouseFeedbackRecord')
  await phone.tap('确定')
  await phone.sees('保存成功')
  // `url` is the JSON text of an array. The pattern has no room for a comma, so it holds exactly
  // one address, that of the picture whose upload failed at first.
  expect(phone.requests('saveOpenHouseFeedbackRecord')[1]!.data).toMatchObject({
    outShow: '来了三组客户',
    url: expect.stringMatching(/^\["http[^,]+"]$/),
  })
  await phone.idle()
  await phone.tap('删除', 0)
  await phone.tap('确认')
  await phone.misses('来了三组客户')
})

test('the text is copied as edited, and the picture way begins with the second template', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('promotionalMaterial', { houseId: atStep(60).id, estateName: '春熙阁', sellPrice: 268, unitPrice: 20_938 })
  await phone.tap('文字')
  await phone.sees('总价268万-单价20938元/平')
  await phone.type('请输入', '周六见')
  await phone.tap('复制')
  expect(await navigator.clipboard.readText()).toBe('周六见')
  await phone.tap('图片')
  await phone.tap('使用该模板')
  await phone.sees('保存海报')
  expect(phone.shows('.facts-poster.lounge')).toBe(true)
})

test('a poster is saved once, also without its photos, and a failure is said', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.refuse('getPlacardPhotoUrl', '图片服务繁忙')
  phone.open('houseShare', { houseId: atStep(60).id, current: 4 })
  await phone.sees('图片服务繁忙')
  await phone.tap('保存海报')
  await phone.sees('成功导出相册')
  expect(saveToAlbum).toHaveBeenCalledOnce()

  // The two rejections are used up in order. Only the denied access may lead to the permission
  // question, hence one call after two failures; the other ends in 保存失败.
  saveToAlbum.mockRejectedValueOnce({ code: 'accessDenied' }).mockRejectedValueOnce({ code: 'filesystemError' })
  await phone.tap('保存海报')
  await phone.tap('保存海报')
  await phone.sees('保存失败')
  expect(askForAlbum).toHaveBeenCalledOnce()
})
