/*
 * Checks the line under a conversation's name from a table of cases, then the dot of muted groups
 * and the cap on unread numbers. Small builders each make a whole conversation from the few fields
 * that a case is about, so a row shows just what decides its result. The functions under test read
 * the signed-in user and the muted groups from the shared store, which is therefore reset before
 * each test.
 */
import { afterAll, beforeEach, expect, test } from 'vitest'
import type { ImConversation, LastMessage } from '@/runtime/chat'
import { resetStore, store } from '@/store/fields'
import { isMuted, previewOf, unreadText } from './preview'

beforeEach(() => {
  resetStore()
  // `previewOf` compares the sender with this id, so a case with `fromAccount: 'me'` counts as the
  // user's own message.
  store.kvImLoginParams.userID = 'me'
})
afterAll(resetStore)

/**
 * The type follows from the id's prefix, so `group` needs to pass another id and nothing else.
 * `last` is spread after the defaults and overrides them; the defaults are a text by 小李 that
 * wasn't taken back.
 */
const person = (last: Partial<LastMessage>, conversationID = 'C2Cli'): ImConversation => ({
  conversationID,
  type: conversationID.startsWith('GROUP') ? 'GROUP' : 'C2C',
  unreadCount: 0,
  lastMessage: {
    type: 'TIMTextElem',
    nick: '小李',
    fromAccount: 'li',
    lastTime: 1,
    isRevoked: false,
    messageForShow: '',
    payload: {},
    ...last,
  },
})
const group = (last: Partial<LastMessage>) => person(last, 'GROUP@team')
const official = (messageForShow: string) => person({ messageForShow }, 'C2Cadministrator')
const says = (messageForShow: string) => ({ messageForShow })
const card = (description: string, data = '') => ({ type: 'TIMCustomElem' as const, payload: { description, data } })
/**
 * A header as JSON, the mark `&?^`, then the body: `notice({ type: 'vote' })` gives
 * `{"type":"vote"}&?^周五开会`.
 */
const notice = (header: object) => says(`${JSON.stringify(header)}&?^周五开会`)

// Each row holds a name, the conversation, the expected line and whether it is urgent; a row
// without the last expects false.
test.each<[string, ImConversation, string, boolean?]>([
  ['plain text', person(says('在吗')), '在吗'],
  ['plain text in a group', group(says('在吗')), '小李:在吗'],
  ['plain text of a member without a name', group({ ...says('在吗'), nick: '' }), '在吗'],
  ['own text in a group', group({ ...says('在吗'), fromAccount: 'me' }), '我:在吗'],
  ['notice without a kind', person(notice({ type: '' })), '通知-周五开会', true],
  ['notice with a kind and a title', person(notice({ type: 'vote', title: '团建投票' })), '团建投票', true],
  ['notice to acknowledge', group(notice({ id: 7, grade: 1 })), '小李:周五开会'],
  ['notice with a kind in a group', group(notice({ type: 'vote' })), '小李:周五开会', true],
  ['notice whose title can’t be read', group(notice({ type: 'x', title: { toString: 1 } })), '小李:周五开会', true],
  ['notice whose header is broken', person(says('{oops&?^周五开会&?^尾巴')), '周五开会', true],
  ['reward without a header', person(says('&?^招募奖励')), '招募奖励'],
  ['poster of a sole agency', group({ ...says('{"title":"单边签约图片","content":{}}'), fromAccount: 'me' }), '我:[单边签约图片]'],
  ['welcome', group(says('li,小李^?&欢迎小李')), '小李:欢迎小李'],
  ['congratulation', person(says('^?&恭喜开单')), '恭喜开单'],
  ['taken back by the other', person({ isRevoked: true }), '小李撤回了一条消息'],
  ['taken back by oneself', person({ isRevoked: true, fromAccount: 'me' }), '你撤回了一条消息'],
  ['taken back in a group', group({ isRevoked: true, fromAccount: 'me' }), '我:撤回了一条信息'],
  ['listing', person(card('houseShareCard', '【房源分享卡片】')), '【房源分享卡片】'],
  ['listing in a group', group(card('houseShareCard', '【房源分享卡片】')), '【房源分享】'],
  ['place in a group', group({ type: 'TIMLocationElem' }), '小李:[位置信息]'],
  ['official text with a screen', official('type=a,router=b,一,二'), '一,二'],
  ['official text', official('type=a,一,二'), '一'],
  ['nothing yet', person({ type: '' }), '[暂无消息]'],
])('%s', (_, conversation, text, urgent = false) => {
  const preview = previewOf(conversation)
  // `urgent` is missing from several kinds of preview, and missing counts as false here.
  expect([preview.text, preview.urgent ?? false]).toEqual([text, urgent])
})

test('muted groups show a dot, and a hundred messages are more than anybody counts', () => {
  // Muted groups are kept by bare group id, without the `GROUP` that the conversation id begins
  // with.
  store.notify = ['@team']
  const team = { groupID: '@team', name: '一队', avatar: '', introduction: '', memberCount: 3 }
  expect(isMuted({ ...group({}), groupProfile: team })).toBe(true)
  expect(isMuted({ ...group({}), groupProfile: { ...team, groupID: '@other' } })).toBe(false)
  // 98 is the last count written out; from 99 on it reads `99+`.
  expect([1, 98, 99, 120].map(unreadText)).toEqual(['1', '98', '99+', '99+'])
})
