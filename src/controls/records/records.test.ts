/*
 * Runs the text helpers for records through tables of input and expected output. `showFact`,
 * `piecesAround`, `maskedPhone` and `roleLabel` are called directly, without a page. The rows
 * mostly hold edge cases: zeros, missing values, repeated words and numbers of unusual length.
 */
import { expect, test } from 'vitest'
import { showFact, type Fact } from './facts'
import { piecesAround } from './marks'
import { maskedPhone, roleLabel } from './people'

// Zero is compared as a number, so "0.00" is missing as well, but only where the flag is true.
test.each<[Fact, boolean, string]>([
  [['售底价', 268, { unit: '万' }], true, '268万'],
  [['售底价', null, { unit: '万' }], false, ''],
  [['总实收', 0, { unit: '元' }], false, '0元'],
  [['售底价', '0.00', { unit: '万' }], true, ''],
  [['现状', '自住'], true, '自住'],
])('%j, with 0 missing: %s, reads %j', (fact, noZero, text) => expect(showFact(fact, noZero).text).toBe(text))

test('pictures without an address are left out', () => {
  expect(showFact(['发票', ['', 'a.png', null]], false).pictures).toEqual(['a.png'])
})

// Without `all` the text behind the first match stays in one piece: "138138" gives "", "138" and
// the rest, "138". "(.” is matched literally, not as a pattern.
test.each([
  ['锦江华庭', '锦江', false, ['', '锦江', '华庭']],
  ['天府锦园', '锦园', false, ['天府', '锦园', '']],
  ['138138', '138', false, ['', '138', '138']],
  ['a(.b(.c', '(.', true, ['a', '(.', 'b', '(.', 'c']],
  ['<b>a</b>', 'A', false, ['<b>a</b>']],
  ['锦江', '', true, ['锦江']],
])('in %j, %j is marked (everywhere: %s)', (text, words, all, pieces) => expect(piecesAround(text, words, all)).toEqual(pieces))

// With 14 characters, "+86" is filled up to 7 places and gets the last 4, again 11 in all; "95588"
// is not longer than 3 + 4 and stays.
test.each<[Parameters<typeof maskedPhone>, string]>([
  [['13812345678'], '138****5678'],
  [['13812345678', 3, 6], '138**345678'],
  [['13812345678', 5, 2], '13812****78'],
  [['+8613812345678'], '+86****5678'],
  [['95588'], '95588'],
  [[null], ''],
])('the phone %j is shown as %j', (given, shown) => expect(maskedPhone(...given)).toBe(shown))

test.each([
  [0, 3, '职能'],
  ['4', 3, '3星独立经纪人'],
  [5, null, '自由经纪人'],
  [8, 3, ''],
  [null, null, ''],
])('type %j with %j stars is %j', (type, star, label) => expect(roleLabel(type, star)).toBe(label))
