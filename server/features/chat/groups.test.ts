/*
 * Tests through the server's own operations who may change which group, and what joining and
 * leaving do to a member's conversation. Each test begins with a fresh server, logs its accounts
 * in and then compares the stored groups or the replies. Refusals are mostly seen by their effect,
 * in that nothing has changed.
 */
import { expect, test } from 'vitest'
import type { ImConversation } from '../../../src/runtime/chat/types'
import { freshServer, sendFile, type Answered, type OperationName } from '../../../test/ask'
import { chatGroups, groupOf, post } from '../../common/chat/chat'

/** 1000 owns the agency's group, 1005 the users'; 1006 is in both, 1003 not in the users'. */
const [builtIn, made] = ['@TGS#G1', '@TGS#G4']
/**
 * Account 1005 becomes agent2006.
 */
const imIdOf = (account: string) => `agent${Number(account) + 1001}`

/**
 * The order counts, as all of these run on the same group one after the other: dissolving must
 * come last, or the others would find no group.
 */
const actions = (account: string, groupId: string): [OperationName, Record<string, unknown>][] => [
  ['updateGroup', { groupId, name: '新名字' }],
  ['addGroupMembers', { groupId, imIds: [imIdOf('1001')] }],
  ['deleteGroupMembers', { groupId, ownerId: imIdOf(account), deleteIds: [imIdOf('1007')] }],
  ['delGroupIm', { id: imIdOf(account), groupIds: [groupId] }],
  ['delGroup', { groupId }],
]

// The owner of the users' group may do everything but quit. The owner of the built-in one may
// rename and remove, the two changes that don't ask whether users made the group.
test.each([
  ['1005', made, ['picture', 'updateGroup', 'addGroupMembers', 'deleteGroupMembers', 'delGroup']],
  ['1006', made, ['delGroupIm']],
  ['1003', made, []],
  ['1000', builtIn, ['updateGroup', 'deleteGroupMembers']],
  ['1006', builtIn, []],
])('%s in %s may do %j', async (account, groupId, allowed) => {
  const server = freshServer()
  const { ask, headers } = await server.login(account)
  // Sent before the other actions, since `delGroup` may take the group away. Seeded groups have an
  // empty avatar, so any address in it afterwards shows that the picture was accepted.
  await sendFile(server, 'message/TencentIM/updateGroup', 'a.png', headers, { form: { groupId } })
  const done = groupOf(groupId)!.avatar ? ['picture'] : []
  for (const [name, data] of actions(account, groupId)) if ((await ask(name, data)).responseCode === 200) done.push(name)
  expect(done).toEqual(allowed)
})

test("nobody acts in another's name, and the owner can't be removed", async () => {
  const server = freshServer()
  const [owner, member] = [await server.login('1005'), await server.login('1006')]
  // All groups as one text, so that a change to any field or member would show.
  const before = JSON.stringify(chatGroups.all())
  // Three tries that must fail: 1006 quits as 1007, 1006 removes somebody as 1005, and 1005
  // removes itself from its own group.
  await member.ask('delGroupIm', { id: imIdOf('1007'), groupIds: [made] })
  await member.ask('deleteGroupMembers', { groupId: made, ownerId: imIdOf('1005'), deleteIds: [imIdOf('1007')] })
  await owner.ask('deleteGroupMembers', { groupId: made, ownerId: imIdOf('1005'), deleteIds: [imIdOf('1005')] })
  expect(JSON.stringify(chatGroups.all())).toBe(before)
})

test('a newcomer begins with nothing unread, and who is removed keeps nothing', async () => {
  const server = freshServer()
  const [owner, guest] = [await server.login('1005'), await server.login('1003')]
  // Names the newcomer twice, who must still be entered once.
  const add = () => owner.ask('addGroupMembers', { groupId: made, imIds: [imIdOf('1003'), imIdOf('1003')] })
  const write = () => post({ from: imIdOf('1005'), to: made, time: '2026-05-20 10:00:00', type: 'TIMTextElem', payload: { text: '在吗' } })
  async function unread() {
    const reply = await server.app.request('http://x/api/chat/conversations', { headers: guest.headers })
    // Gives undefined when the group isn't in the guest's list at all, which is not the same as 0.
    return ((await reply.json()) as Answered<ImConversation[]>).data.find((one) => one.conversationID === `GROUP${made}`)?.unreadCount
  }

  await add()
  expect(await unread()).toBe(0)
  write()
  // Adding a member again must not mark the new message as read. One stays unread, and the nine
  // seeded members and the guest make ten.
  await add()
  expect([await unread(), groupOf(made)!.members.length]).toEqual([1, 10])

  await owner.ask('deleteGroupMembers', { groupId: made, ownerId: imIdOf('1005'), deleteIds: [imIdOf('1003')] })
  await guest.ask('removeLinkMan', { toAccount: made })
  // A message written after the removal must not bring the conversation back.
  write()
  expect(await unread()).toBeUndefined()
  expect((await guest.ask('imretrieval', { groupId: made, messageType: ['TIMTextElem'] })).responseMessage).toBe('您不在该群聊中')
})
