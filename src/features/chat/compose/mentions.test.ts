import { expect, test } from 'vitest'
import type { GroupMember } from '@/runtime/chat'
import { everybody, mentionedIn, withoutLastMention } from './mentions'

const member = (userID: string, nick: string): GroupMember => ({ userID, nick, avatar: '', role: 'Member' })
const members = [member('1', '张三'), member('2', '张三丰'), member('3', '李四'), member('4', '李四'), member('5', '')]

test.each([
  ['@张三 钥匙在哪', ['1']],
  ['@张三丰 钥匙在哪', ['2']],
  ['@张三丰 和@张三 一起', ['1', '2']],
  ['@李四 在吗', ['3', '4']],
  ['@5 在吗', ['5']],
  ['@所有人 开会', [everybody.userID]],
  ['张三和a@b.c', []],
])('%s', (text, ids) => expect(mentionedIn(text, members)).toEqual(ids))

test.each([
  ['你看@张三丰 ', '你看'],
  ['你看@张三丰', undefined],
  ['张三 ', undefined],
])('deleting at the end of "%s"', (text, left) => expect(withoutLastMention(text, members)).toBe(left))
