/*
 * Runs the ID card and certificate examples of the gallery against a simulated phone and server,
 * and checks where a picture and its reading end up. Tests hold, fail or refuse a server
 * operation, act on the form meanwhile, and then let the answer through. All of them share
 * `phone`, which `open` replaces, so it has to run first in every test. Results are read from the
 * page itself and from the requests the server got.
 */
import { describe, expect, test } from 'vitest'
import { startPhone, type Phone } from '../../../test/phone'

const generalUpload = '/system/file/uploadFile'
let phone: Phone

/**
 * Without `as` nobody is logged in; one of the tests below relies on that.
 */
async function open(example: string, as: string | undefined) {
  phone = await startPhone({ as })
  phone.open('gallery', { example })
}

/**
 * The file's content is just its own name, so the name alone tells one picture from another:
 * "blurred.gif" is the one the tests expect to be unreadable. `number` picks among several boxes
 * with the same label.
 */
async function photograph(box: string, name: string, number = 0) {
  await phone.tap(box, number)
  await phone.pick('相册', [new File([name], name, { type: 'image/gif' })])
}

/** For each card, which of its boxes hold a picture. */
const filled = () =>
  [...document.querySelectorAll('.form-card')].map((card) =>
    [...card.querySelectorAll('.paper-box')].map((box) => !!box.querySelector('img')),
  )
/**
 * Counts over all cards together and waits for the exact number, so it also serves to wait until a
 * picture has gone.
 */
const pictures = (count: number) => phone.until(() => filled().flat().filter(Boolean).length === count, `${count} pictures are there`)

describe('ID cards', () => {
  // The second party is asked for, then the first row is deleted while the answer is held. An
  // answer filed by row number would land one row too low.
  test('an answer lands with the party it was asked for, though a row before it has gone', async () => {
    await open('IdCardBoxes', '1005')
    await phone.tap('上传人像页', 0)
    await phone.sees('请先填写电话号码！')
    expect(phone.text).not.toContain('相册')

    const release = phone.hold('saveIdCardByPhone')
    await photograph('上传人像页', 'front.gif', 1)
    await phone.sees('识别中，请稍等...')
    await phone.tap('删除卖方', 0)
    release()
    await phone.sees(/13912340002\n\S+\n510104\d{12}\n/)
    // Rows have moved up by now: number 1 is the party that was third at the start. So the two
    // requests carry the phone numbers ending in 0002 and 0003, and the pictures lie in rows 0 and
    // 1.
    await photograph('上传国徽面', 'back.gif', 1)
    await pictures(2)
    expect(filled().slice(0, 2)).toEqual([
      [true, false],
      [false, true],
    ])
    expect(phone.requests('saveIdCardByPhone').map(({ data }) => data)).toEqual([
      { phone: '13912340002', frontFile: expect.anything() },
      { phone: '13912340003', backFile: expect.anything() },
    ])

    await phone.tap('删除图片', 0)
    await pictures(1)
  })

  test('while a card is read no other is taken, though the user got out from under the mask', async () => {
    await open('IdCardBoxes', '1005')
    const release = phone.hold('saveIdCardByPhone')
    await photograph('上传人像页', 'front.gif', 1)
    await phone.sees('识别中，请稍等...')
    // Going back removes the mask but not the request, which is still held. The next tap has to
    // bring the mask back instead of asking for a source.
    phone.back()
    await phone.misses('识别中，请稍等...')
    await phone.tap('上传人像页', 1)
    await phone.sees('识别中，请稍等...')
    expect(phone.text).not.toContain('相册')
    release()
    await pictures(1)
  })

  test('without a login a card is read, and an unreadable one leaves what was there', async () => {
    await open('IdCardBoxes', undefined)
    await photograph('头像面', 'front.gif')
    await phone.sees(/510104\d{12}/)
    // The address of the picture is compared before and after, since a count would not notice that
    // one picture had replaced another.
    const before = document.querySelector('.paper-box img')!.getAttribute('src')
    await photograph('头像面', 'blurred.gif')
    await phone.sees('身份正面识别失败')
    expect(document.querySelector('.paper-box img')!.getAttribute('src')).toBe(before)
    expect(phone.requests(generalUpload)).toEqual([])
  })

  // Two kinds of failure are kept apart: a request that fails leaves no picture and sends nothing
  // to the general upload, while a picture the server can't read stays in the box.
  test('a form that keeps unreadable pictures keeps none for a lost connection', async () => {
    await open('IdCardBoxes', '1005')
    phone.fail('/system/idCard/uploadFrontIdCard')
    await photograph('业主人像页', 'front.gif')
    await phone.sees('请求失败')
    expect(phone.requests(generalUpload)).toEqual([])
    phone.mend('/system/idCard/uploadFrontIdCard')
    await photograph('业主人像页', 'blurred.gif')
    await pictures(1)
  })

  test("the user's own card shows only once the profile has taken it", async () => {
    await open('IdCardBoxes', '1005')
    phone.refuse('improveInformation', '存储已满')
    await photograph('身份证正面', 'front.gif')
    await phone.sees('请重新上传')
    await pictures(0)
    phone.mend('improveInformation')
    await photograph('国徽面', 'back.gif', -1)
    await pictures(1)
    // The refused front counts as a request too, hence '1' before '2' although only the back is
    // shown.
    expect(phone.requests('improveInformation').map(({ data }) => data.idCardType)).toEqual(['1', '2'])
  })
})

describe('certificates', () => {
  test('an answer lands in its card though one before it has gone, and goes with its picture', async () => {
    await open('CertificateCards', '1005')
    await phone.tap('添加产权证')
    await phone.tap('添加产权证')
    const release = phone.hold('recognizeEstateCertificationByFile')
    await photograph('上传产权证', 'deed.gif', 1)
    await phone.sees('识别中，请稍等...')
    await phone.tap('删除产权证', 0)
    release()
    await phone.sees('不动产权第')
    expect(filled().slice(0, 2)).toEqual([[true], [false]])
    // Number 1 is the empty card. Once it is gone the check passes, because the remaining card has
    // both its picture and its reading.
    await phone.tap('删除产权证', 1)
    await phone.tap('检查')
    await phone.sees('产权证齐全')
    await phone.tap('删除图片')
    await phone.misses('不动产权第')
  })

  test('an unreadable one is complete only when the server has filed what was typed', async () => {
    await open('CertificateCards', '1005')
    await photograph('上传产权证', 'blurred.gif')
    await phone.tap('再次上传')
    // Choosing to upload again drops the unreadable picture, so nothing may have been stored for
    // it.
    expect(phone.requests(generalUpload)).toEqual([])

    await photograph('上传产权证', 'blurred.gif')
    await phone.tap('手动补全')
    await phone.type('请输入地址', '银杏路8号')
    await phone.tap('确认')
    await phone.sees('请输入产权证号')
    // The sheet was confirmed without a certificate number, so nothing is filed yet and the form
    // must still count as incomplete.
    await phone.tap('检查')
    await phone.sees('请完善产权证信息！')
    await phone.tap('取消')
    await phone.tap('补全产权信息', 0)
    // Only the number is typed this time. The address in the request below comes from the first
    // attempt, so what was typed has to outlast cancelling the sheet.
    await phone.type('请输入产权证号', '川2020第1号')
    await phone.tap('确认')
    await phone.misses('补全产权信息')
    await phone.tap('检查')
    await phone.sees('产权证齐全')
    expect(phone.requests('updateRecognizeEstateCertification').at(-1)!.data).toMatchObject({
      certificateNumber: '川2020第1号',
      location: '银杏路8号',
      buildingArea: '88.5',
      houseId: '7',
      photoId: expect.stringMatching(/^\d+$/),
      url: document.querySelector('.paper-box img')!.getAttribute('src'),
    })
  })

  test('the sheet asks for the further facts of a form, and a lost connection opens none', async () => {
    await open('CertificateCards', '1005')
    // With no answer at all there is nothing to complete by hand; only a picture that was received
    // but not read leads to the sheet.
    phone.fail('recognizeEstateCertificationByFile')
    await photograph('产权证明', 'deed.gif')
    await phone.sees('产权证信息识别失败，请重新上传')
    expect(phone.text).not.toContain('手动补全')

    phone.mend('recognizeEstateCertificationByFile')
    await photograph('产权证明', 'blurred.gif')
    await phone.tap('手动补全')
    await phone.type('请输入产权证号', '川2020第2号')
    await phone.type('请输入地址', '银杏路8号')
    await phone.type('权利人', '顾明远')
    await phone.type('请输入面积', '91.2')
    await phone.tap('确认')
    await phone.misses('补全产权信息')
    await phone.sees(/顾明远\n面积\n91.2/)
    expect(phone.requests('updateRecognizeEstateCertification')[0]!.data).toMatchObject({ obligee: '顾明远', buildingArea: '91.2' })
  })
})
