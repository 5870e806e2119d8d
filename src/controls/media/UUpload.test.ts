/*
 * Picks files in the gallery's UUpload example and follows them to the server and back. The phone
 * is started and the example opened before every test. The tests then let the upload path answer,
 * stall, fail or recover, and read the stored ids from the text on the screen to learn what has
 * arrived.
 */
import { beforeEach, expect, test } from 'vitest'
import { startPhone, type Phone } from '../../../test/phone'

const path = '/system/file/uploadFile'
/**
 * One byte more than the megabytes asked for: 4 gives 4194305 bytes, just past the limit of 4M,
 * and the default gives a file of one byte, not an empty one.
 */
const photo = (name: string, megabytes = 0) => new File([new Uint8Array(megabytes * 2 ** 20 + 1)], name, { type: 'image/gif' })

let phone: Phone
beforeEach(async () => {
  phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'UUpload' })
})
const pick = (...photos: File[]) => phone.pick('选择图片', photos, 0)
/**
 * Takes the first bracketed list of numbers on the screen. An empty [] is found too, but a screen
 * without a list makes this throw.
 */
const ids = () => JSON.parse(/\[[\s\d,]*\]/.exec(phone.text)![0]) as number[]

test('photos go out one after another, and one that is refused takes no id from the others', async () => {
  let running = 0
  phone.answer(path, async (request) => {
    // The count goes down again only after the phone has settled, so a second upload that started
    // meanwhile would read 2 here.
    expect(++running).toBe(1)
    // A request's body can be read once; the clone is read here because the request itself still
    // goes on to the server.
    const file = (await request.clone().formData()).get('file') as File
    await phone.settle()
    running--
    return file.name === 'b.gif'
      ? Response.json({ responseCode: 500, responseMessage: '图片模糊', data: null })
      : phone.server.fetch(request)
  })
  // The example starts with one stored photo. With it gone, the two ids awaited below belong to
  // a.gif and c.gif.
  await phone.tapOn('.upload-tile .remove')
  await phone.tap('确定')
  await phone.misses('确定')
  await pick(photo('a.gif'), photo('b.gif'), photo('c.gif'))
  await phone.until(() => ids().length === 2, 'two photos are there')
  await phone.misses('上传中...')
  const [first, third] = ids()
  expect(third).toBe(first! + 1)
  expect(phone.requests(path)[0]!.data).toMatchObject({ type: '1', needNoWatermark: 'false' })

  phone.mend(path)
  await phone.tap('图片模糊', 0)
  await phone.until(() => ids().length === 3, 'the refused one has gone out, too')
  // It keeps its place.
  expect(ids()).toEqual([first, third! + 1, third])
})

test('what is picked while another photo stalls goes out after it', async () => {
  const arrive = phone.hold(path)
  await pick(photo('a.gif'))
  await phone.tap('不再等待')
  await pick(photo('b.gif'))
  // The first upload is let go after b.gif was picked, so b.gif had to wait its turn. The stored
  // photo and these two make three ids.
  arrive()
  await phone.until(() => ids().length === 3, 'both are there')
})

test('a photo that is picked again takes the place of its failed tile', async () => {
  const again = photo('a.gif')
  phone.fail(path)
  await pick(again, photo('b.gif'))
  await phone.until(() => document.querySelectorAll('.upload-tile .cover').length === 2, 'both have failed')
  phone.mend(path)
  await pick(again)
  await phone.until(() => ids().length === 2, 'it is there')
  // The cover that is left belongs to b.gif. A second tile for a.gif beside its failed one would
  // leave two.
  expect(document.querySelectorAll('.upload-tile .cover')).toHaveLength(1)
})

test('what is too large, or one too many, stays out alone', async () => {
  await pick(photo('a.gif'), photo('b.gif', 4), photo('c.gif'))
  await phone.sees('只能上传4M以内的图片')
  await phone.until(() => ids().length === 3, 'the others are there')
  // Three are there and eight more are picked, which makes eleven: one above the ten that fit.
  await pick(...Array.from('defghijk', (name) => photo(`${name}.gif`)))
  await phone.sees('超出最大允许的文件个数')
  await phone.until(() => ids().length === 10, 'there are ten')
  // Nothing is left to tap but the button of the next control.
  expect(phone.text.match(/选择图片/g)).toHaveLength(2)
})

test('what waits for the form goes out with it, and the form learns when that fails', async () => {
  await phone.pick('选择图片', [photo('a.gif')])
  // This control sends nothing on picking; its first request comes with the submit button.
  expect(phone.requests(path)).toHaveLength(0)
  phone.fail(path)
  await phone.tap('提交')
  await phone.sees('上传失败，请重试')
  expect(phone.text).not.toContain('已提交')
  phone.mend(path)
  await phone.tap('提交')
  await phone.sees('已提交')
})

test('a host has its own question before a tile goes, or lets none go', async () => {
  await phone.sees('不可删除')
  const card = (title: string) => [...document.querySelectorAll('.upload-example')].find(({ textContent }) => textContent.includes(title))!
  expect(card('不可删除').querySelector('.remove')).toBeNull()
  card('自己的提问').querySelector<HTMLElement>('.remove')!.click()
  await phone.sees('删除后不可恢复')
  await phone.tap('确定')
  await phone.until(() => card('自己的提问').querySelectorAll('img').length === 1, 'one picture is left')
})

test('a tapped video plays until the back key', async () => {
  await phone.pick('选择视频', [new File(['film'], 'room.mp4', { type: 'video/mp4' })])
  await phone.tapOn('.upload-tile [aria-label=视频]')
  await phone.until(() => phone.shows('.video-player video[src]'), 'it plays')
  phone.back()
  await phone.until(() => !phone.shows('.video-player'), 'the player is gone')
  expect(phone.text).toContain('选择视频')
})
