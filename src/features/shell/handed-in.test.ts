/*
 * Checks when a handed-in document leads to the search for a recipient. takeIn stores it first and
 * offers it at once; without a session the offer leaves it stored for a later one.
 */
import { expect, test } from 'vitest'
import { files } from '@/runtime/files'
import { topScreen } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { session } from '@/store/session'
import { startPhone } from '../../../test/phone'
import { takeIn } from './handed-in'

const document = new File(['text'], '合同 A&B #2.pdf')
const search = '/pages/index/searchChat'

test('a document that comes before the login waits for it', async () => {
  const phone = await startPhone()
  await takeIn(document)
  expect(phone.screen).not.toBe(search)
  // Not awaited: the next line polls until the search screen is there.
  void session.begin(await phone.login('1005'))
  await phone.until(() => phone.screen === search, 'somebody can be chosen for it')
  expect((await files.kept(topScreen.value!.options.path!))!.name).toBe(document.name)
  expect(storage.get('openUrl')).toBe('')
})

test('while a listing project is open, a document is dropped', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('newDetail')
  await takeIn(document)
  expect(phone.screen).toBe('/pages/house/newDetail')
  // The entry is emptied although no search opened, so the document doesn't come up later.
  expect(storage.get('openUrl')).toBe('')
})
