/*
 * Follows a document from another app until somebody is asked who gets it. takeIn stores it, and
 * the watcher set up by receiveDocuments offers it once a tab is open; on a busy screen takeIn
 * returns before storing anything.
 */
import { expect, test } from 'vitest'
import { files } from '@/runtime/media/files'
import { topScreen } from '@/runtime/navigation/stack'
import { session } from '@/store/session'
import { startPhone } from '../../../../test/phone'
import { receiveDocuments, takeIn } from './handed-in'

/**
 * Blanks, "&", "#" and Chinese characters in the name show whether it survives being kept and
 * found again by path.
 */
const document = new File(['text'], '合同 A&B #2.pdf')
const search = '/pages/index/searchChat'

test('a document that comes before the login is offered after it, and once', async () => {
  const phone = await startPhone()
  await receiveDocuments()
  await takeIn(document)
  expect(phone.screen).not.toBe(search)
  await session.begin(await phone.login('1005'))
  phone.open('toDoList')
  await phone.until(() => phone.screen === search, 'somebody can be chosen for it')
  expect((await files.kept(topScreen.value!.options.path!))!.name).toBe(document.name)
  await phone.sees('请选择联系人或群聊进行分享')
  await phone.tap('确定')
  // Going back and changing tabs triggers the watcher again, but the entry was emptied before the
  // first offer.
  phone.back()
  await phone.tap('微聊')
  expect(phone.screen).not.toBe(search)
})

test('while a new-house project is open, a document is dropped', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('newDetail')
  await takeIn(document)
  phone.open('toDoList')
  await phone.settle()
  expect(phone.screen).toBe('/pages/toDo/index')
})
