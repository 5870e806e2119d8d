/*
 * Feeds codeOf one text per row and compares the whole result. The rows cover each kind of code
 * and the near misses that have to end as unknown. Promotion links are built with promotionLink,
 * so writing and reading them are checked against each other.
 */
import { expect, test } from 'vitest'
import { codeOf, promotionLink } from './codes'

/**
 * The type is no part of the viewing kind, yet it has to come through, because codeOf spreads the
 * whole record into its result.
 */
const house = { houseId: 50001, apId: 12, id: 7, type: 1 }
const openHouse = { id: 50001, latitude: 30.6, longitude: 104, empId: 7, secondHouseDetailNew: true }

// Several rows guard the order of the tests in codeOf: the open house with a contractId would turn
// into a signing if contractId were looked at first.
test.each([
  ['a meeting', 'meetingRecord?id=620001', { kind: 'meeting', id: 620001 }],
  ['a meeting whose link looks like others', 'https://a.cn/meetingRecord?id=7&to=secondHouseDetailNew', { kind: 'meeting', id: 7 }],
  ['a meeting without a number', 'meetingRecord', { kind: 'unknown' }],
  ['an open house', JSON.stringify(openHouse), { kind: 'openHouse', params: openHouse }],
  [
    'an open house before a signing',
    JSON.stringify({ ...openHouse, contractId: 3 }),
    { kind: 'openHouse', params: { ...openHouse, contractId: 3 } },
  ],
  ['an open house cut short', '{"secondHouseDetailNew":', { kind: 'unknown' }],
  ['an accompanied signing', '{"contractId":"C-1","houseId":1}', { kind: 'signing' }],
  ['an accompanied viewing', JSON.stringify(house), { kind: 'viewing', ...house }],
  ['other JSON', '{"houseId":1}', { kind: 'unknown' }],
  ['a number', '12', { kind: 'unknown' }],
  ['a promotion link', promotionLink('user', 123), { kind: 'promotion', userId: '123' }],
  ['a promotion link for agents', promotionLink('agent', 123), { kind: 'promotion', userId: '123' }],
  ['a promotion link without its promoter', promotionLink('user', ''), { kind: 'unknown' }],
  ['the same link of somebody else', 'https://elsewhere.com/korvaneDownload?id=123', { kind: 'unknown' }],
  ['any other link', 'https://elsewhere.com/?id=123', { kind: 'unknown' }],
])('%s', (_, text, code) => {
  expect(codeOf(text)).toEqual(code)
})
