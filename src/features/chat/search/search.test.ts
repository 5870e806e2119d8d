/*
 * Drives searching, sharing a file and the address book through a simulated phone. Each test types
 * and taps as a user would, then checks the visible text, the options of the top screen or the
 * requests that were recorded.
 */
import { expect, test } from 'vitest'
import { files } from '@/runtime/media/files'
import { topScreen } from '@/runtime/navigation/stack'
import { me } from '../../../../test/chat'
import { startPhone } from '../../../../test/phone'

test('a colleague is found by phone number; the phone icon opens no chat, the row does, also that of a group among them', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('searchChat')
  await phone.type('搜索', '<b>')
  await phone.sees('没有搜索到关于“<b>”的相关内容')
  // Ten digits match several colleagues: four rows are shown and the rest wait behind 查看更多. The
  // eleventh digit leaves one.
  await phone.type('搜索', '1380000100')
  await phone.sees('查看更多')
  expect(document.querySelectorAll('.host:not(.under) .person-row')).toHaveLength(4)
  await phone.type('搜索', '13800001003')
  // Waits until the longer number has taken effect, or the next tap could hit a row of the earlier
  // result.
  await phone.misses('查看更多')
  await phone.tap('拨打电话')
  expect(phone.screen).toBe('/pages/index/searchChat')
  await phone.tap('赵雅婷')
  expect(topScreen.value!.options).toEqual({ conversationID: 'C2Cagent2004' })

  phone.back()
  // The colleague search itself answers with a group's id here, so the row must open
  // `GROUP@TGS#G6` and not put `C2C` before it.
  phone.answerWith('getAllEmp', { list: [{ imId: '@TGS#G6', name: '锦江互通', phone: null, deptName: null, photoUrl: null }] })
  await phone.type('搜索', '锦江互通')
  await phone.tap('锦江互通')
  expect(topScreen.value!.options).toEqual({ conversationID: 'GROUP@TGS#G6' })
})

test('a file that was handed in counts as shared only once the server has it', async () => {
  const phone = await startPhone({ as: '1005' })
  const upload = '/message/TencentIM/saveFile'
  // The chat list lies underneath because a successful share goes back one screen, to where 我:[文件]
  // is then read.
  phone.open('index')
  phone.open('searchChat', { path: await files.keep(new File(['text'], '合同.pdf')) })
  await phone.sees('请选择联系人或群聊进行分享')
  await phone.tap('确定')
  await phone.type('搜索', '互通')
  phone.refuse(upload, '文件过大')
  await phone.tapOn('.group-row')
  await phone.sees('分享失败')
  // The same row is tapped again once uploads work: the refusal must have left the search screen
  // open and the file available.
  phone.mend(upload)
  await phone.tapOn('.group-row')
  await phone.sees('分享成功')
  await phone.sees('我:[文件]')
  expect(phone.requests(upload).at(-1)!.data).toMatchObject({ from: me, to: '@TGS#G6' })
})

test('the address book lists everybody, and searches anew by the search key', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('moreSearchChat')
  await phone.sees('周明远')
  await phone.type('搜索', '赵雅婷')
  expect(phone.text).toContain('周明远')
  await phone.search('搜索')
  await phone.sees('13800001003')
  await phone.misses('周明远')
})
