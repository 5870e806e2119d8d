/*
 * Loads friends through the test phone, then ends the session while a second answer is held back,
 * to show that the late list isn't stored.
 */
import { expect, test } from 'vitest'
import { store } from '@/store/fields'
import { session } from '@/store/session'
import { startPhone } from '../../../../test/phone'
import { getFriendList } from './account'

test('friends are loaded, but not for the next user', async () => {
  const phone = await startPhone({ as: '1005' })
  await getFriendList()
  expect(store.frendsList.length).toBeGreaterThan(0)
  expect(store.frendsList.map(({ nick }) => nick)).not.toContain(store.name)

  const release = phone.hold('/chat/friends')
  const late = getFriendList()
  // The request must be under way before the session ends.
  await phone.until(() => phone.requests('/chat/friends').length === 2, 'they are asked for again')
  session.end()
  release()
  await late
  expect(store.frendsList).toEqual([])
})
