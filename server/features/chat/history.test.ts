/*
 * Tests the search through old messages, `imretrieval`: which messages it finds, in what order,
 * and by which words. The first test posts its own messages around the edges of the range; the
 * second relies on seeded ones in a group.
 */
import { expect, test } from 'vitest'
import { freshServer } from '../../../test/ask'
import { post } from '../../common/chat/chat'

const [me, other] = ['agent2006', 'agent2001']
/**
 * In seconds. A time without a zone is read as local time, so this is local midnight.
 */
const dayStart = (day: string) => new Date(`${day}T00:00:00`).getTime() / 1000

async function searcher() {
  const server = freshServer()
  const { ask } = await server.login('1005')
  // `groupId` is null for a private chat unless the query brings its own. The content of a record
  // is JSON text and is parsed here.
  const search = async (query: object) =>
    (await ask<{ list: { content: string }[] }>('imretrieval', { groupId: null, ...query })).data.list.map(({ content }) =>
      JSON.parse(content),
    )
  return { server, search }
}

test('both sides are found, newest first, through the whole last day, without what was taken back or deleted', async () => {
  const { search } = await searcher()
  const say = (from: string, time: string, text: string) =>
    post({ from, to: from === me ? other : me, time: `2026-05-${time}`, type: 'TIMTextElem', payload: { text } })
  // The range runs from midnight on the 10th up to, but not including, midnight on the 12th. The
  // first and the last message miss it by one second and by nothing.
  say(me, '09 23:59:59', '门禁太早')
  say(me, '10 00:00:00', '门禁卡')
  say(other, '10 09:00:00', '门禁撤回').revoked = true
  say(other, '10 10:00:00', '门禁删除').deletedBy = [me]
  say(other, '10 11:00:00', '别的事')
  say(other, '11 23:59:59', '门禁密码')
  say(other, '12 00:00:00', '门禁太晚')
  const days = { startTime: dayStart('2026-05-10'), endTime: dayStart('2026-05-11') }
  const found = await search({ fromAccount: [other], messageType: ['TIMTextElem'], content: '门禁', ...days })
  expect(found.map(({ text }) => text)).toEqual(['门禁密码', '门禁卡'])
})

test('a video has an address that gives a still, and a card is found by what it says', async () => {
  const { server, search } = await searcher()
  const [video] = await search({ groupId: '@TGS#G6', messageType: ['TIMVideoFileElem'] })
  expect((await server.app.request(`${video.videoUrl}?vframe/jpg/offset/1`)).headers.get('content-type')).toMatch(/^image/)
  const cards = (content: string) => search({ groupId: '@TGS#G6', messageType: ['TIMCustomElem'], content })
  // The word for a sale stands in the values of two cards, while `estateName` is the name of a
  // field and must find none.
  expect([(await cards('出售')).length, (await cards('estateName')).length]).toEqual([2, 0])
})
