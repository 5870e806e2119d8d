/*
 * Runs scaning against a test phone and its server, with the camera replaced by a variable. Each
 * test puts a text before the camera, taps through what appears, and then looks at the screen or
 * at the requests that were sent. The texts come from the /practice page, from promotionLink or
 * from objects written as JSON.
 */
import { expect, test, vi } from 'vitest'
import * as scanner from '@/runtime/scan'
import { store } from '@/store/fields'
import { startPhone, type Phone } from '../../../../test/phone'
import { promotionLink } from './codes'
import { scaning } from './scaning'

/**
 * The fake camera reads this when it is called, so scan sets it before it starts scaning.
 */
let text: string
vi.spyOn(scanner, 'scanCode').mockImplementation(async () => text)

const scan = (code: string | object) => {
  text = typeof code === 'string' ? code : JSON.stringify(code)
  // Not awaited, since a scan can raise a question that the test itself has to tap afterwards.
  void scaning()
}

/** The text of the first code in a section of /practice. */
async function shownOutside(phone: Phone, title: string): Promise<string> {
  const page = new DOMParser().parseFromString(await (await phone.server.request('/practice')).text(), 'text/html')
  const section = [...page.querySelectorAll('section')].find((one) => one.querySelector('h2')?.textContent === title)!
  // No picture is decoded here: the label of the drawing carries the text of the code.
  return section.querySelector('svg')!.getAttribute('aria-label')!
}

test('the codes at /practice sign in to the meeting that is about to begin, and to a signing', async () => {
  const phone = await startPhone({ as: '1005', now: new Date('2026-05-20T09:20') })
  scan(await shownOutside(phone, '会议签到码'))
  await phone.sees('新房推介会')
  await phone.sees('打卡数：1')
  expect(phone.screen).toBe('/pages/logsManagement/logsDetail')

  scan(await shownOutside(phone, '陪签码'))
  await phone.sees('陪签成功')
})

test('a meeting code signs in, and opens the meeting that the server names', async () => {
  const phone = await startPhone({ as: '1005' })
  // An empty message becomes the number 0, which names no meeting, so the refusal is told and no
  // meeting opens.
  phone.refuse('meetingRecord', '')
  scan('meetingRecord?id=7')
  await phone.tap('我知道了')
  expect(phone.screen).not.toContain('logsDetail')

  // The message "8" is read as a meeting's id, so the same refusal now opens a meeting instead of
  // a notice.
  phone.refuse('meetingRecord', '8')
  scan('meetingRecord?id=7')
  await phone.until(() => phone.screen === '/pages/logsManagement/logsDetail', 'the meeting is open')
  await phone.misses('加载中')
  expect(phone.requests('meetingRecord')[0]!.data.id).toBe('7')
})

test('a colleague accompanies only a viewing that he was asked to', async () => {
  const phone = await startPhone({ as: '1005' })
  const code = { houseId: 50001, apId: String(store.employeeId), id: 7 }
  scan({ ...code, apId: 12 })
  // This colleague is turned away on the phone already, so the server hears nothing of it.
  await phone.sees('您无需扫描')
  expect(phone.requests('saveAccompany')).toEqual([])

  scan(code)
  await phone.sees('没有找到这次陪看')
  // Up to here the server itself refuses this viewing. The answer made by hand lets the same code
  // reach the success notice.
  phone.answer('saveAccompany', () => Promise.resolve(Response.json({ responseCode: 200, responseMessage: '', data: 1 })))
  scan(code)
  await phone.sees('扫码成功！')
  // The id of the code travels as apId, and the numbers arrive at the server as text.
  expect(phone.requests('saveAccompany').at(-1)!.data).toEqual({ houseId: '50001', apId: '7', type: '2' })
})

test('a promotion code binds once, and only who says so', async () => {
  const phone = await startPhone({ as: '1005' })
  // Somebody other than the employee who is logged in.
  const promoter = Number(store.employeeId) + 1
  scan(promotionLink('agent', promoter))
  await phone.tap('取消')
  expect(phone.requests('request.addGeneralBroker')).toEqual([])
  scan(promotionLink('agent', promoter))
  await phone.tap('确定')
  await phone.sees('推广成功！')
  // The server has kept the binding of the scan before, so the same code is now refused with the
  // server's own message.
  scan(promotionLink('agent', promoter))
  await phone.tap('确定')
  await phone.sees('您已绑定过推广关系')
  // For a refusal with another code, the user sees the text from bind in place of the server's
  // message.
  phone.refuse('request.addGeneralBroker', '内部错误', 500)
  scan(promotionLink('agent', promoter))
  await phone.tap('确定')
  await phone.sees('绑定推广关系失败，请稍后重试！')
})

test.each(['user', 'agent'] as const)('outside the app, the promotion code for a new %s leads to its download', async (page) => {
  const phone = await startPhone()
  expect(await (await phone.server.request(promotionLink(page, 2006))).text()).toContain('下载应用')
})
