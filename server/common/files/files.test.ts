/*
 * Sends uploads through the whole server and checks what comes back: the bytes, the addresses, the
 * refusals and the names read from ID cards. `send` uploads and parses the reply as JSON; tests
 * that need the status or the encrypted text call `sendFile` themselves. Server and login are
 * replaced before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { decrypt } from '../../../src/api/password'
import { freshServer, sendFile, type Answered } from '../../../test/ask'
import { customers } from '../records/customers'
import { landlords } from '../records/listings'
import type { KeptFile } from './files'

let server: ReturnType<typeof freshServer>
let agent: Awaited<ReturnType<typeof server.login>>
beforeEach(async () => {
  // The login has to follow, since it is made on this server and its headers go with the later
  // uploads.
  server = freshServer()
  agent = await server.login('1005')
})

const send = async <T>(...upload: [path: string, name: string, headers?: Record<string, string>, options?: object]) =>
  (await (await sendFile(server, ...upload)).json()) as Answered<T>

test('an uploaded file can be fetched again as it was, whole or in part', async () => {
  // `base64` works in pieces of 32768 bytes, so this length takes four. 251 doesn't divide the
  // piece size: the second piece starts at 138 instead of 0, and swapped or repeated pieces would
  // show.
  const bytes = Uint8Array.from({ length: 100_000 }, (_, index) => index % 251)
  const { data } = await send<KeptFile>('system/file/uploadFile', '户型.png', agent.headers, { bytes })
  const whole = await server.app.request(data.url)
  expect(whole.headers.get('content-type')).toBe('image/png')
  expect(new Uint8Array(await whole.arrayBuffer())).toEqual(bytes)

  // `from` and `to` are bounds for `slice`, whose end is exclusive, while the end in the header is
  // inclusive: `10-19` is compared with `slice(10, 20)`.
  for (const [range, from, to] of [
    ['bytes=10-19', 10, 20],
    ['bytes=0-0', 0, 1],
    ['bytes=99990-', 99_990, 100_000],
  ] as const) {
    const part = await server.app.request(data.url, { headers: { range } })
    expect(part.status).toBe(206)
    expect(new Uint8Array(await part.arrayBuffer())).toEqual(bytes.slice(from, to))
  }
})

test('the address of one file doesn’t lead to the next', async () => {
  const { data: mine } = await send<KeptFile>('user/workAttendance/uploadQiNiuYun', 'face.png', agent.headers)
  const { data: next } = await send<KeptFile>('user/workAttendance/uploadQiNiuYun', 'face.png', agent.headers)
  // The first guess leaves out the key, the second joins the next id to the key of the first file.
  // Both ids exist, but `fileNamed` compares the whole name and so finds nothing.
  for (const guess of [`http://x/api/files/${next.id}.png`, mine.url.replace(String(mine.id), String(next.id))])
    expect((await server.app.request(guess)).status).toBe(404)
})

test('a page that somebody uploads cannot run scripts', async () => {
  // The upload keeps its type and would open as a page in a browser, hence the look at the policy
  // header.
  const { data } = await send<KeptFile>('system/file/uploadFile', 'x.html', agent.headers, { type: 'text/html' })
  expect((await server.app.request(data.url)).headers.get('content-security-policy')).toContain('sandbox')
})

test('a picture that cannot be read is refused by recognition and kept as a plain file', async () => {
  // Sent without a login and still answered by recognition, whereas the plain upload without one
  // ends at 401 below.
  expect(await send('system/idCard/uploadFrontIdCard', 'blurred.jpg')).toMatchObject({ responseMessage: '图片模糊，无法识别' })
  expect(await send('system/file/uploadFile', 'blurred.jpg', agent.headers)).toMatchObject({ responseCode: 200 })
  expect((await sendFile(server, 'system/file/uploadFile', 'a.jpg')).status).toBe(401)
})

test('a read ID card is filed under the phone number', async () => {
  const form = { phone: '13912345678' }
  const front = await send<{ name: string; serverUrl: string }>('system/idCard/saveIdCardByPhone', 'a.jpg', agent.headers, {
    field: 'frontFile',
    form,
  })
  // Each side comes in a request of its own; the phone number joins them and the field name tells
  // which side it is.
  const back = await send<{ serverUrl: string }>('system/idCard/saveIdCardByPhone', 'b.jpg', agent.headers, { field: 'backFile', form })
  const { data } = await agent.ask<{ name: string; urlJson: string }>('getUserInfoByPhone', form)
  expect(data.name).toBe(decrypt(front.data.name))
  // The front stands first in the list, then the back.
  expect(JSON.parse(data.urlJson)).toEqual([front.data.serverUrl, back.data.serverUrl])
})

test('the ID card of a customer or an owner bears the name that he was entered with', async () => {
  // Takes rows from the tables themselves, so the expected names needn't be written down here.
  const [customer, owner] = [customers.all()[0]!, landlords.all()[0]!]
  for (const [phone, name] of [
    [customer.phoneNumber, customer.name],
    [owner.phone, owner.landlordName],
  ]) {
    const card = await send<{ name: string }>('system/idCard/saveIdCardByPhone', 'a.jpg', agent.headers, {
      field: 'frontFile',
      form: { phone },
    })
    expect(decrypt(card.data.name)).toBe(name)
  }
})

test('the sealed upload answers its whole reply encrypted', async () => {
  const reply = await sendFile(server, 'file/uploadQiNiuFileWithoutWaterMark', 'a.pdf', agent.headers)
  // Parsed twice because the decrypted text is a JSON string that itself holds the JSON of the
  // reply.
  const opened = JSON.parse(JSON.parse(decrypt(await reply.text())))
  expect(opened).toMatchObject({ responseCode: 200, data: { url: expect.stringMatching(/^http:\/\/x\/api\/files\/[\w-]+\.pdf$/) } })
})
