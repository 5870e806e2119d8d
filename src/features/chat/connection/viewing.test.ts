/*
 * Follows a viewing on a simulated phone from the question to the screen that opens, once as the
 * one invited and once as the one who calls. The address handed to the screen is parsed again, so
 * fields are compared by value and not by their place in the query. In the first test each
 * invitation needs the question before it to be answered.
 */
import { expect, test } from 'vitest'
import { topScreen } from '@/runtime/navigation/stack'
import { storage } from '@/runtime/storage/storage'
import { settings } from '@/settings'
import { listings } from '../../../../server/common/records/listings'
import { startPhone } from '../../../../test/phone'
import { kvImSendMsg } from '../senders'
import { receiveVR, toVRInitiation } from './viewing'

const question = '您有一个VR带看邀请，点击接受'

test('one invitation is asked about at a time, and only an open room is entered', async () => {
  const phone = await startPhone({ as: '1005' })
  const invite = (room: string) => void receiveVR(room, 7, 50_001, 9, 8)
  const extension = JSON.stringify({ roomId: 'a&b' })
  await kvImSendMsg('C2Cagent2007', { type: 'TIMCustomElem', payload: { data: 'vrTakeLook', description: '', extension } })

  invite('a&b')
  // Dropped while the first question stands, since `receiveVR` returns early on `asking`. One
  // refusal therefore leaves no question behind.
  invite('second')
  await phone.tap('拒绝')
  expect(phone.text).not.toContain(question)
  // A refusal ends `receiveVR` before it asks the server about the room.
  expect(phone.requests('request.isVRroom')).toEqual([])

  invite('closed')
  await phone.tap('进入')
  await phone.sees('该带看已失效')
  expect(phone.screen).toBe('/pages/toDo/index')

  // A stored `baseUrl` goes before `settings.vrPage`; the path checked below shows which one was
  // used.
  storage.set('VRinit', { baseUrl: `${settings.policyHost}/vrHouse` })
  invite('a&b')
  await phone.tap('进入')
  await phone.until(() => phone.screen === '/pages/VR/vr_client', 'the viewing is open')
  const url = new URL(topScreen.value!.options.url!)
  expect(url.pathname).toBe('/api/policy/vrHouse')
  // `queryOf` encodes the `&` of the room. Unencoded, `a&b` would be cut and `meetingId` would
  // read `a`.
  expect(Object.fromEntries(url.searchParams)).toMatchObject({
    hid: '50001',
    meetingId: 'a&b',
    userId: 'employeekorvane7',
    callerUserId: 'userkorvane9korvane8',
  })
})

test('whoever begins a viewing is its caller, on a page that the server has', async () => {
  const phone = await startPhone({ as: '1005' })
  const { propertyNo } = listings.all()[0]!
  toVRInitiation(propertyNo, settings.vrFiles, 'me')
  const url = topScreen.value!.options.url!
  expect(Object.fromEntries(new URL(url).searchParams)).toMatchObject({
    hid: propertyNo,
    userId: 'me',
    callerUserId: 'me',
    pattern: 'callout',
  })
  expect((await phone.server.request(url)).headers.get('content-type')).toContain('text/html')
})
