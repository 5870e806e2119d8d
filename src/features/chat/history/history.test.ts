/*
 * Checks how the time of a sent record is worded, and how the history screen searches a chat with
 * one person and a group. The screen tests drive a started test phone by taps and typing, and wait
 * for a text or a number of tiles before they go on.
 */
import { expect, test } from 'vitest'
import { topScreen } from '@/runtime/navigation/stack'
import { startPhone } from '../../../../test/phone'
import { sentText } from './history'

/**
 * Without a zone the string is read as local time, which is also what `sentText` formats in. Noon
 * makes the difference between calendar days and spans of 24 hours visible: 13 hours ago is
 * already 昨天, and 45 hours ago is 前天.
 */
const now = new Date('2026-05-20T12:00:00').getTime()

// Anything under a minute, or in the future, gives no text. Six calendar days back still leaves
// out the year, seven brings it in.
test.each([
  [-5, ''],
  [0.5, ''],
  [1, '11:59'],
  [59.5, '11:00'],
  [13 * 60, '昨天23:00'],
  [30 * 60, '昨天06:00'],
  [45 * 60, '前天15:00'],
  [6.4 * 1440, '05-14 02:24'],
  [7 * 1440, '2026-05-13 12:00'],
])('%d minutes ago reads "%s"', (minutes, text) => expect(sentText(now / 1000 - minutes * 60, now)).toBe(text))

test('the chat with one person is searched for a word, and for a listing that then opens', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('imUserDetail', { userID: 'agent2005', type: 'more' })
  await phone.tap('搜索聊天内容')
  await phone.type('请输入内容开始搜索', '物业前台')
  await phone.sees('云栖苑那套的备用钥匙放在')
  expect(phone.text).not.toContain('发送人')
  expect(phone.requests('imretrieval').at(-1)!.data).toMatchObject({
    fromAccount: ['agent2005'],
    groupId: null,
    startTime: null,
    pageSize: 10,
  })

  await phone.tap('清空')
  await phone.tap('文件')
  await phone.sees('业主委托书.pdf\n94 KB')
  await phone.tap('链接')
  await phone.tapOn('.shared-house', 1)
  const { address, options } = topScreen.value!
  expect([address, options.id]).toEqual(['/pages/house/rent-house/index', expect.stringMatching(/^\d+$/)])
})

test('in a group a month stays one heading across pages, and senders are taken only by 确定', async () => {
  const phone = await startPhone({ as: '1005' })
  // `tabCurrent` 2 is the third entry of `historyTabs`, pictures and videos.
  phone.open('imUserData', { tabCurrent: 2, type: 'group', groupId: '@TGS#G6', isOwner: false })
  const tiles = () => document.querySelectorAll('.media-line .tile').length
  await phone.until(() => tiles() === 10, 'the first page is there')
  await phone.scrollToEnd()
  await phone.until(() => tiles() === 14, 'the second page is there')
  // Fourteen tiles from two pages stand under two headings, because tiles of the second page join
  // the lines of a month that is already there.
  expect(phone.text.match(/\d{4}年\d\d月/g)).toHaveLength(2)

  // The first choice is cancelled and the second confirmed. A count of 1 afterwards shows that the
  // cancelled sender was not kept.
  for (const label of ['发送人', '周明远', '取消', '发送人', '李思琪', '确定']) await phone.tap(label)
  await phone.sees('发送人(1)')
  await phone.until(() => tiles() === 4, 'only hers are left')
})
