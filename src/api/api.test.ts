/*
 * Checks how the API client shapes requests, reads replies and turns failures into a `Refusal`,
 * and how uploads, encryption, the time stamp and field names behave. Most tests start a simulated
 * phone, set the answer of an operation where they need one, call the client and then look at its
 * result or at the requests that the phone recorded. Order matters there: an answer has to be set
 * before the call, and `at(-1)` means the latest request. The last tests call plain functions and
 * need no phone.
 */
import { expect, test } from 'vitest'
import { storage } from '@/runtime/storage/storage'
import { settings } from '@/settings'
import { store } from '@/store/fields'
import { api, decrypt, encrypt, Refusal, request } from '.'
import { startPhone } from '../../test/phone'
import { nameFields } from './assumed-fields'
import { timeStamp } from './stamp'
import { recognise, upload } from './uploads'

test('the user’s city replaces the caller’s, unless the data want it untouched', async () => {
  const phone = await startPhone({ as: '1005' })
  store.userCityId = 1
  const sent = async (data: object) => {
    // Only the request matters here, so a refused reply is swallowed. The spread hands over a
    // fresh object.
    await api.getEmployeeTodoList({ ...data }).catch(() => {})
    return phone.requests('getEmployeeTodoList').at(-1)!.data
  }
  expect(await sent({ cityId: 12 })).toEqual({ cityId: '1' })
  store.userCityId = ''
  // With no city of the user's stored, the request falls back to 35.
  expect(await sent({})).toEqual({ cityId: '35' })
  expect(await sent({ needCityId: true, cityId: null })).toEqual({ needCityId: 'true', cityId: '' })
  // Values go out as text: a list is joined with commas, an object becomes JSON, and `undefined`
  // is left out, whereas the `null` above became an empty text.
  expect(await sent({ ids: [1, 2], nothing: undefined, who: { id: 3 } })).toEqual({ cityId: '35', ids: '1,2', who: '{"id":3}' })
})

test('the header "city" goes along only while its value is stored', async () => {
  const phone = await startPhone()
  for (const city of [undefined, 'c2lnbmVk', '']) {
    storage.set('cityAES', city)
    await api.getEmployeeTodoList().catch(() => {})
  }
  // Headers give `null` for a name that is absent, so an empty stored value must leave the header
  // out just as `undefined` does.
  expect(phone.requests('getEmployeeTodoList').map(({ headers }) => headers.get('city'))).toEqual([null, 'c2lnbmVk', null])
})

test('paths that begin with "//" stay on the server, and JSON operations send JSON', async () => {
  const phone = await startPhone({ as: '1005' })
  await request.isVRroom({ roomId: 7 }).catch(() => {})
  // A URL that begins with two slashes would otherwise be resolved as another host. One recorded
  // request shows that it came to the server.
  expect(phone.requests('request.isVRroom')).toHaveLength(1)
  store.userCityId = 1
  await api.getEstateDetailInfoByEstateId({ estateId: 5 }).catch(() => {})
  const [asked] = phone.requests('getEstateDetailInfoByEstateId')
  expect(asked!.headers.get('content-type')).toBe('application/json')
  // In JSON the numbers stay numbers, unlike the form requests above, where the city goes out as
  // '1'.
  expect(asked!.data).toEqual({ estateId: 5, cityId: 1 })
})

// Columns are body, HTTP status, expected code and expected message. The code is `responseCode`
// where the body has one, otherwise the HTTP status. A message that is empty, blank or the word
// "null" gives way to a general one, and `errMsg` serves where there is no `responseMessage`.
// Without a body to read, 500 has a wording of its own, while 403 and 204 share the general one.
test.each([
  [{ responseCode: 600, responseMessage: '已由他人处理' }, 200, 600, '已由他人处理'],
  [{ responseCode: 500, responseMessage: '' }, 200, 500, '请求失败，请稍后再试或反馈问题'],
  [{ responseCode: 500, responseMessage: 'null' }, 200, 500, '请求失败，请稍后再试或反馈问题'],
  [{ responseCode: 500, responseMessage: ' ' }, 200, 500, '请求失败，请稍后再试或反馈问题'],
  [{ errMsg: '参数错误' }, 200, 200, '参数错误'],
  [null, 500, 500, '服务异常，请稍后再试或反馈问题'],
  [null, 403, 403, '请求失败，请稍后再试或反馈问题'],
  [null, 204, 204, '请求失败，请稍后再试或反馈问题'],
])('reply %o with status %d', async (body, status, code, message) => {
  const phone = await startPhone()
  // The `Response` constructor throws if a 204 is given a body, even an empty one. For the other
  // statuses a null body is sent as the JSON text null.
  phone.answer('getEmployeeTodoList', () => Promise.resolve(new Response(status === 204 ? null : JSON.stringify(body), { status })))
  // The caught error becomes the value, so a call that succeeds by mistake fails at the next
  // check.
  const refusal = await api.getEmployeeTodoList().catch((error: Refusal) => error)
  expect(refusal).toBeInstanceOf(Refusal)
  expect(refusal).toMatchObject({ code, message })
})

test('a reply with the text "200" is accepted', async () => {
  const phone = await startPhone()
  phone.answer('getEmployeeTodoList', () => Promise.resolve(Response.json({ responseCode: '200', data: 5 })))
  expect((await api.getEmployeeTodoList()).data).toBe(5)
})

test('a list of records comes without those that are null, other lists keep their places', async () => {
  const phone = await startPhone()
  // The inner list makes this a list of lists, not of records, so its null has to stay: places may
  // carry meaning, as with days. `types` holds nothing but null and comes back empty, and `counts`
  // holds a number and is left alone.
  const days = [null, [{ visits: 3 }]]
  phone.answerWith('getEmployeeTodoList', { list: [{ types: [null], days, counts: [null, 2] }, null] })
  expect((await api.getEmployeeTodoList()).data).toEqual({ list: [{ types: [], days, counts: [null, 2] }] })
})

// The reply has a code but no `data`. That it was accepted is seen on the screen, which has to
// move on after the tap.
test('a reply without data has answered all the same', async () => {
  const phone = await startPhone({ as: '1007' })
  phone.answer('whetherFace', () => Promise.resolve(Response.json({ responseCode: 200 })))
  phone.open('faceManagement')
  await phone.tap('去录入')
  await phone.misses('人脸管理')
})

test.each([
  ['bare', (cipher: string) => cipher],
  ['as a JSON text', JSON.stringify],
  ['as a JSON text that has lost its quotes on an Android phone', (cipher: string) => `${cipher.replaceAll('/', '\\/')}\\n`],
])('an encrypted refusal, %s, tells its message', async (_, write) => {
  const phone = await startPhone()
  // Stringified twice, so the decrypted text is a JSON string that holds JSON and has to be parsed
  // twice.
  const cipher = encrypt(JSON.stringify(JSON.stringify({ responseCode: 100, responseMessage: '请先录入人脸' })))
  phone.answer('attendanceRecord', () => Promise.resolve(new Response(write(cipher))))
  await expect(api.attendanceRecord()).rejects.toMatchObject({ code: 100, message: '请先录入人脸' })
})

test('a page in place of a reply is a refusal without words', async () => {
  const phone = await startPhone()
  phone.answer('attendanceRecord', () => Promise.resolve(new Response('<html>请先登录无线网络</html>')))
  await expect(api.attendanceRecord()).rejects.toMatchObject({ name: 'Refusal', wordless: true })
})

test('a form without its file still goes as multipart', async () => {
  const phone = await startPhone({ as: '1005' })
  // Lets the requests of the start finish, so that the last one sent is the upload.
  await phone.idle()
  await expect(upload('system/file/uploadFile', undefined, { form: { name: '王芳' }, maxSize: 1 })).rejects.toThrow('请选择要上传的文件')
  expect(phone.sent.at(-1)!.headers.get('content-type')).toMatch(/^multipart/)
  expect(phone.sent.at(-1)!.data).toEqual({ name: '王芳' })
})

test('an upload that the server refuses is a failed one', async () => {
  const phone = await startPhone({ as: '1005' })
  await phone.idle()
  const file = new File(['x'], 'house.jpg', { type: 'image/jpeg' })
  const stored = await upload('system/file/uploadFile', file, { form: { type: 1 } })
  expect(stored).toMatchObject({ id: expect.any(Number), url: expect.stringContaining('http') })
  expect(phone.sent.at(-1)!.headers.get('content-type')).toMatch(/^multipart/)
  // Replaces `fetch` itself, so from here on every request gets this reply, whatever its path.
  const answer = (reply: object, status = 200) => (globalThis.fetch = () => Promise.resolve(Response.json(reply, { status })))
  // The server's own message must come through whether the HTTP status says success or failure.
  for (const status of [200, 400, 500]) {
    answer({ responseCode: 500, responseMessage: '文件格式不支持' }, status)
    await expect(upload('system/file/uploadFile', file)).rejects.toMatchObject({ message: '文件格式不支持', reply: expect.anything() })
  }
  // Code 200 alone isn't enough: without data there is no address to hand back, so the upload has
  // to fail.
  answer({ responseCode: 200, data: null })
  await expect(upload('system/file/uploadFile', file), 'a picture without an address is lost to its form').rejects.toThrow('请求失败')
})

test('an upload takes the login to the agency’s servers and nowhere else', async () => {
  const phone = await startPhone({ as: '1005' })
  const file = new File(['x'], 'card.jpg')
  const path = 'report/uploadBankCardPicture'
  const { origin } = new URL(settings.baseUrl)
  // Comparing the beginnings of texts wouldn't do. In the second base the agency's origin is only
  // the user name before the @ and the host is another; the third has the right origin but another
  // path; the last climbs out of the base path once it is resolved.
  for (const base of ['https://evil.test/api/', `${origin}@evil.test/api/`, `${origin}/api-old/`, `${settings.baseUrl}../`])
    await expect(upload(base + path, file)).rejects.toThrow('不允许上传到该地址')
  await upload(settings.joiningPictures + path, file)
  const sent = phone.sent.filter((one) => one.path.endsWith(path))
  // A list of exactly one token shows both that the permitted upload carried the login and that
  // the four refused ones were not sent.
  expect(sent.map(({ headers }) => headers.get('Quindle-Token'))).toEqual([store.token])
})

test('an unreadable card is kept as a plain picture where the caller says so, and no other failure is taken for one', async () => {
  const phone = await startPhone({ as: '1005' })
  const path = 'system/idCard/uploadFrontIdCard'
  // `keepUnread` is a function whose answer decides what becomes of an unreadable card: true gives
  // the stored file, false an empty result.
  const read = (name: string, keep = true) => recognise(path, new File(['x'], name, { type: 'image/jpeg' }), { keepUnread: () => keep })
  expect((await read('id.jpg')).fields).toBeTruthy()
  expect((await read('blurred.jpg')).file?.url).toBeTruthy()
  expect(await read('blurred.jpg', false)).toEqual({})
  // `keep` is still true here, so these rejections show that a failed request isn't treated as an
  // unreadable card.
  for (const status of [0, 500, 502]) {
    phone.fail(`/${path}`, status)
    await expect(read('id.jpg')).rejects.toMatchObject({ code: status })
  }
})

// The lengths lie around the block size of 16 bytes: 0 bytes give 0, 6 give 16, 16 stay 16 because
// zero padding adds no block to a full one, and 17 give 32. The eight Chinese characters take 24
// bytes in UTF-8 and so give 32, which is why bytes are counted and not characters.
test.each(['', '246810', '0123456789abcdef', '0123456789abcdefg', '欢迎登录，经纪人'])('"%s" comes back from its cipher text', (text) => {
  const cipher = encrypt(text)
  expect(decrypt(cipher)).toBe(text)
  expect(atob(cipher)).toHaveLength(Math.ceil(new TextEncoder().encode(text).length / 16) * 16)
})

test('a known cipher text', () => {
  // openssl enc -aes-128-cbc with the same 16 bytes as key and vector, zero padding
  expect(encrypt(123, '0123456789abcdef')).toBe('QtSNPvSspO5oByio9ZQAcQ==')
  // A missing cipher text reads as an empty text instead of throwing.
  expect(decrypt(null)).toBe('')
})

test('the time stamp has twelve digits and a check digit', () => {
  // The thirteen digits of the milliseconds keep their length: the last one gives way to the check
  // digit, here 5.
  expect(timeStamp(1_798_000_000_000)).toBe('1798000000005')
})

test('fields that the server calls otherwise are found under the names that screens read, wherever they stand', () => {
  const data = { list: [{ heading: '放假通知' }, { title: '已改名' }], total: 2 }
  // Changes `data` in place. The first record gets `title` from `heading` and keeps both; the
  // second has no `heading`, so its title isn't overwritten.
  nameFields(data, { title: 'heading' })
  expect(data.list).toMatchObject([{ title: '放假通知' }, { title: '已改名' }])
})
