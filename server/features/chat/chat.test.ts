/*
 * Checks the chat routes from outside, through the app's own requests and logins. Each test makes
 * a fresh server with a fixed clock, and `phones` gives one asking function per account. Accounts
 * in the same test share that server, so one sees what the other has sent. Refusals are recognised
 * by their `responseMessage`.
 */
import { expect, test } from 'vitest'
import type { ImMessage, MessagePage } from '../../../src/runtime/chat/types'
import { freshServer, type Answered } from '../../../test/ask'

/**
 * Has no time zone and is therefore local time, like the later times that the last test passes to
 * the server.
 */
const start = new Date('2026-05-20T10:00:00')

async function phones(server: ReturnType<typeof freshServer>, ...accounts: string[]) {
  const logins = await Promise.all(accounts.map((account) => server.login(account)))
  return logins.map(({ headers }) => async <T>(method: 'GET' | 'POST', path: string, data: Record<string, string> = {}) => {
    // The same pairs go into the address for a GET and into the body for a POST.
    const query = new URLSearchParams(data)
    const url = `http://x/api/chat/${path}${method === 'GET' ? `?${query}` : ''}`
    return (await (await server.app.request(url, { method, headers, ...(method === 'POST' && { body: query }) })).json()) as Answered<T>
  })
}
const text = (words: string) => JSON.stringify({ type: 'TIMTextElem', payload: { text: words } })

test('a message that is sent again after a lost reply arrives once', async () => {
  const [li, wang] = await phones(freshServer(start), '1005', '1006')
  const message = { ID: 'lost', conversationID: 'C2Cagent2007', content: text('在吗') }
  // The second request waits for the first reply; only then does it count as a repeat.
  const sent = [await li!<ImMessage>('POST', 'send', message), await li!<ImMessage>('POST', 'send', message)]
  expect(sent.map(({ data }) => data.sequence)).toEqual([sent[0]!.data.sequence, sent[0]!.data.sequence])
  // The same chat has another name from each end: what account 1005 sends to `C2Cagent2007`,
  // account 1006 finds under `C2Cagent2006`.
  const { data } = await wang!<MessagePage>('GET', 'messages', { conversationID: 'C2Cagent2006' })
  expect(data.messageList.filter(({ ID }) => ID === 'lost')).toHaveLength(1)
  expect((await wang!('POST', 'send', { ...message, conversationID: 'C2Cagent2006' })).responseMessage).toBe('消息编号已被使用')
})

test('only members see into a group', async () => {
  const [agent, director] = await phones(freshServer(start), '1005', '1003')
  // The director belongs to this group and the agent does not. The director's request shows that
  // the group exists, so the refusals below are about membership.
  const heads = '@TGS#G5'
  expect((await director!('GET', 'messages', { conversationID: `GROUP${heads}` })).responseCode).toBe(200)
  for (const [path, data] of [
    ['messages', { conversationID: `GROUP${heads}` }],
    ['members', { groupID: heads }],
  ] as const)
    expect((await agent!('GET', path, data)).responseMessage).toBe('您不在该群聊中')
  expect((await agent!('POST', 'send', { ID: 'x', conversationID: `GROUP${heads}`, content: text('在吗') })).responseMessage).toBe(
    '您不在该群聊中',
  )
})

test('a message can be taken back for two minutes, by its sender', async () => {
  const server = freshServer(start)
  const [li, wang] = await phones(server, '1005', '1006')
  // Both go out at the same moment, so one can test the last allowed second and the other the one
  // after it.
  for (const ID of ['early', 'late']) await li!('POST', 'send', { ID, conversationID: 'C2Cagent2007', content: text('在吗') })
  // Asked while there is still time, so that only the wrong sender can be the reason.
  expect((await wang!('POST', 'revoke', { ID: 'early' })).responseMessage).toBe('只能撤回自己的消息')
  server.pass(new Date('2026-05-20T10:02:00'))
  expect((await li!('POST', 'revoke', { ID: 'early' })).responseCode).toBe(200)
  server.pass(new Date('2026-05-20T10:02:01'))
  expect((await li!('POST', 'revoke', { ID: 'late' })).responseMessage).toBe('消息已超过可撤回时间')
})
