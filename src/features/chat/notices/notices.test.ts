/*
 * Follows office notices through the screens of a started test phone: reading one lowers the
 * unread count, an important one holds the user until it is acknowledged, and one that can't be
 * loaded doesn't hold him.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../../test/phone'

/**
 * Without a badge in the page this is 0, so the tests can wait for it to rise.
 */
const badge = () => Number(document.querySelector('.shortcuts .van-badge')?.textContent ?? 0)

test('a notice that was read no longer counts', async () => {
  const phone = await startPhone({ as: '1005' })
  await phone.tap('微聊')
  await phone.until(() => badge() > 0, 'unread notices are counted')
  const before = badge()
  await phone.tap('通知')
  await phone.until(() => document.querySelectorAll('[aria-label=未读]').length === before, 'each of them has a mark')
  await phone.tapOn('.notice:has([aria-label=未读])')
  await phone.sees('收到')
  // Back twice: from the notice to the list, then to the screen with the badge.
  phone.back()
  phone.back()
  await phone.until(() => badge() === before - 1, 'one less is unread')
})

test('an important notice that opened by itself is left by acknowledging it', async () => {
  const phone = await startPhone({ as: '1005' })
  // The chat is opened first, so that its card lies beneath the notice and can be seen to change
  // after 收到.
  phone.open('chatDetails', { conversationID: 'GROUP@TGS#G1' })
  await phone.sees('普通通知')
  phone.open('/pages/notify/detail', { id: 1_300_002, disableBack: true })
  await phone.sees('周末值班安排')
  phone.back()
  await phone.sees('请先点击“收到”')
  expect(phone.screen).toBe('/pages/notify/detail')
  await phone.tap('收到')
  await phone.until(() => phone.screen !== '/pages/notify/detail', 'it is closed')
  await phone.until(() => document.querySelectorAll('.chat-card .spent').length === 1, 'its card in the chat knows')
})

test('a notice that does not load lets the user go back', async () => {
  const phone = await startPhone({ as: '1005' })
  // `disableBack` is set as in the test above, but without a loaded notice there is nothing to
  // acknowledge, so going back has to work.
  phone.open('/pages/notify/detail', { id: 1, disableBack: true })
  await phone.sees('该通知不存在或已撤回')
  phone.back()
  expect(phone.screen).not.toBe('/pages/notify/detail')
})
