/*
 * Checks how mentions are found, deleted and hidden, with people whose names get in each other's
 * way: one name begins another, two are the same, and one is empty.
 */
import { expect, test } from 'vitest'
import { everybody, mentionedIn, withoutLastMention, withoutMentions, type Called } from './mentions'

const called = (userID: string, nick: string): Called => ({ userID, nick })
const [zhang, longer, li, namesake, nameless] = [
  called('1', '张三'),
  called('2', '张三丰'),
  called('3', '李四'),
  called('4', '李四'),
  called('5', ''),
]

test.each([
  ['@张三 钥匙在哪', [zhang, longer], ['1']],
  ['@张三丰 钥匙在哪', [zhang, longer], ['2']],
  ['@张三丰 和@张三 一起', [zhang, longer], ['1', '2']],
  ['@李四 在吗', [namesake], ['4']],
  ['@李四 @李四 在吗', [li, li], ['3']],
  ['@5 在吗', [nameless], ['5']],
  ['@所有人 开会', [everybody], [everybody.userID]],
  ['张三和a@b.c', [zhang], []],
])('%s', (text, picked, ids) => expect(mentionedIn(text, picked)).toEqual(ids))

test.each([
  ['你看@张三丰 ', { text: '你看', atList: [li, namesake] }],
  ['@李四 ', { text: '', atList: [longer, namesake] }],
  ['@李四 和@李四 ', { text: '@李四 和', atList: [longer, li] }],
  ['你看@张三丰', undefined],
  ['李四 ', undefined],
])('deleting at the end of "%s"', (text, left) => expect(withoutLastMention(text, [longer, li, namesake])).toEqual(left))

// The last row names them in the other order, so nothing is cut.
test.each([
  ['@张三 @李四 开会', '开会'],
  ['@张三 @李四 ', ''],
  ['@李四 @张三 开会', '@李四 @张三 开会'],
])('"%s" under its tag reads "%s"', (text, shown) => expect(withoutMentions(text, [zhang, li])).toBe(shown))
