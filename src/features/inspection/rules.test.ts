/*
 * Checks the inspection's rules and calculations without a phone or a server: title certificates,
 * birthdays, physical facts, furniture, numerals and prices. Rule lists are reduced to the text of
 * one complaint, with undefined meaning that nothing is wrong. Shared samples are complete to
 * begin with, and each case changes a copy, so the complaint can be traced to that change.
 */
import { expect, test } from 'vitest'
import { complaintOf } from '@/controls/forms/check'
import {
  entryPeriod,
  firstPieceRules,
  laterPieceRules,
  newPiece,
  pieceOf,
  sentPieces,
  type FurnitureRow,
  type Piece,
} from './furniture/furniture'
import { numbered } from './grading/grading'
import { birthdayIn } from './owner/owner'
import { blankPhysics, estateRules, houseRules, sentPhysics, type PhysicsInfo } from './physical/physics'
import { priceText, recalculated } from './pricing/prices'
import { blankEntry, blankFacts, titleRules, type PropertyCertificateEntry } from './title/title'
import { knownOf } from './wizard/step'

const investigation = [{ id: 9, url: 'x' }]
/**
 * The facts an investigation needs beside it; cases spoil one of them by spreading these first and
 * overriding after.
 */
const fiveFacts = { certificateNumber: '1', obligee: '张', location: '路', usage: '住宅', buildingArea: '88' }

test.each<[string, Partial<PropertyCertificateEntry>, string | undefined]>([
  ['nothing', {}, '请上传产权证或产调'],
  ['typed facts alone', fiveFacts, '请上传产权证或产调'],
  ['a certificate on file', { propertyCertificateId: 7 }, undefined],
  ['an investigation without facts', { propertyCertificateId: 7, investigation }, '请填写产权号'],
  ['an investigation without the owner', { investigation, ...fiveFacts, obligee: ' ' }, '请填写权利人'],
  ['an investigation with all five', { investigation, ...fiveFacts }, undefined],
  ['an investigation with an area of 0', { investigation, ...fiveFacts, buildingArea: '0' }, '请填写面积'],
])('the first certificate decides the title step: %s', (_, first, complaint) => {
  // The second entry is set against the first: it has a certificate when the first is refused and
  // none when the first is accepted. A rule that looked at the second would fail either way.
  const entries = [
    { ...blankEntry(), ...first },
    { ...blankEntry(), propertyCertificateId: complaint ? 8 : '' },
  ]
  expect(complaintOf(titleRules({ ...blankFacts, certificateStatus: '在手', mortgage: '无抵押' }, entries))?.text).toBe(complaint)
  // With the mortgage left open, a complaint about the certificate still comes first, and the
  // mortgage is asked for only once the certificate is in order.
  expect(complaintOf(titleRules({ ...blankFacts, certificateStatus: '在手' }, entries))?.text).toBe(complaint ?? '请选择抵押情况')
})

// The 15-digit number gets 19 put before its year, so 650312 gives 1965-03-12. The refused ones
// hold February 30th, a day in the year 2990, 16 digits, and nothing.
test.each([
  ['51010419850312001X', '1985-03-12'],
  ['510104650312001', '1965-03-12'],
  ['510104198502300011', ''],
  ['510104299003120011', ''],
  ['5101041985031200', ''],
  ['', ''],
])('the ID number %s tells the birthday %s', (idCard, birthday) => {
  expect(birthdayIn(idCard)).toBe(birthday)
})

/**
 * `onlyHouse: 0` must survive as a real answer although the blank form says yes, whereas `fire:
 * null` must leave the blank form's answer standing.
 */
const filled: PhysicsInfo = {
  ...knownOf(blankPhysics(), {
    ...{ estateId: 1, propertyId: 2, dHouseId: 3, unitId: 4, hInfoId: 5, houseModelId: 6, onlyHouse: 0, fire: null },
    propertyPrice: 0,
    buildDate: 1998,
    floorHeight: 3,
    bedroom: 2,
    hall: 1,
    toilet: 1,
    houseArea: 80,
    sharedArea: 9,
  }),
  ...{ propertyName: '物业', site: '路', houseType: '砖混', buyTime: '2001/02/03', advantage: '近', content: '好', inferiority: '旧' },
  developers: [{ id: 11, name: '开发商' }],
}

// The first message is that of the estate's own check, the second that of the house, which asks
// for both. An error in a house field therefore leaves the first undefined.
test.each<[Partial<PhysicsInfo>, string | undefined, string | undefined]>([
  [{}, undefined, undefined],
  [{ buildDate: '' }, '请填写建成年限', '请填写小区信息中的建成年限'],
  [{ developers: [] }, '请填写开发商', '请填写小区信息中的开发商'],
  [{ hall: '0' }, undefined, '请填写几室几厅几卫'],
  [{ advantage: ' ' }, undefined, '请填写区域/板块优势'],
  [{ houseModelId: '' }, undefined, '请先关联户型'],
  [{ hInfoId: '' }, undefined, '该房源的楼盘资料不全，请联系楼盘维护人'],
])('physical facts with %o: the estate lacks %s, the house %s', (change, estate, house) => {
  const form = { ...filled, ...change }
  expect([estateRules(form), houseRules(form)].map((rules) => complaintOf(rules)?.text)).toEqual([estate, house])
})

test('physical facts leave as numbers and ids; an empty field leaves as 0', () => {
  // `elevator` was never filled in and leaves as 0; the developer is reduced to its id.
  expect(sentPhysics(filled)).toMatchObject({ buildDate: 1998, hInfoId: 5, developers: [11], onlyHouse: 0, fire: 0, elevator: 0 })
})

const piece = (facts: Partial<Piece>) => ({ ...newPiece(), ...facts })
/**
 * It has no brand, which is fine for furniture (kind 1) but not for an appliance (kind 2).
 */
const sofa = piece({ name: '沙发', count: '1', getTime: '2021-06-01 23:59:59' })

test('only the first piece decides, and an appliance needs its brand', () => {
  const complaint = (pieces: Piece[], kind: 1 | 2) => complaintOf(firstPieceRules(pieces, kind))?.text
  expect(complaint([sofa, newPiece()], 1)).toBe(undefined)
  // The complete second sofa cannot make up for a first one with a count of 0.
  expect(complaint([{ ...sofa, count: '0' }, sofa], 1)).toBe('请填写沙发的数量')
  expect([complaint([sofa], 2), complaint([{ ...sofa, brand: '清风' }], 2)]).toEqual(['请填写沙发的品牌', undefined])
})

// An untouched second row is neither refused nor sent. A count of "0" passes here, unlike in the
// first row, and a photo alone makes a row begun. Refused rows are still counted in what would be
// sent, so the rules have to be checked before sending.
test.each<[Partial<Piece>, string | undefined, number]>([
  [{}, undefined, 1],
  [{ name: '床', count: '0' }, undefined, 2],
  [{ name: '床' }, '请填写床的数量', 2],
  [{ photos: [{ id: 1, url: 'x' }] }, '请填写第2件家具的名称', 2],
])('a second row %o is refused with %s', (second, message, sent) => {
  const pieces = [sofa, piece(second)]
  expect(complaintOf(laterPieceRules(pieces, 1))?.text).toBe(message)
  expect(sentPieces(pieces, '7', 1)).toHaveLength(sent)
})

test('a photo that the server gave no address for is sent back all the same', () => {
  // Two ids but one address: 5 becomes a visible photo and 6 is kept aside as unseen. On sending,
  // the unseen ids follow the visible ones.
  const loaded = pieceOf({ id: 3, name: '床', url: '[5,6]', furnitureUrls: [{ url: 'x' }] } as FurnitureRow)
  expect(sentPieces([loaded], '7', 1)[0]!.url).toBe('[5,6]')
})

test('the period of entry runs from the first row to the last', () => {
  const rows = ['2023-05-12 09:00:00', '2023-05-20 10:00:00'].map((creatTime) => ({ creatTime }) as FurnitureRow)
  expect(entryPeriod(rows)).toBe('2023-05-12 至 05-20')
})

test('numerals go on past fifteen', () => {
  // The place counts from zero, so 15 is the sixteenth and 20 the twenty-first.
  expect([0, 15, 20].map((place) => numbered(place, '问'))).toEqual(['一、问', '十六、问', '二十一、问'])
})

/**
 * Values that no case below calculates, so finding one in a result shows that it was kept.
 */
const before = { showPrice: '1.00', tranPrice: '2.00', negotiatedRatio: '3.00' }

// 120 万 on 100 ㎡ is 12000.00 per metre, and 20 above a deal of 100 is 20.00 percent. The ratio of
// 1.005 must round to 1.01, where plain `toFixed` gives 1.00. An empty asking total keeps its old
// price and ratio, while a missing area empties both unit prices but not the ratio.
test.each([
  ['120', '100', 100, ['12000.00', '10000.00', '20.00']],
  ['100', '120', 100, ['10000.00', '12000.00', '-16.67']],
  ['101.005', '100', 100, ['10100.50', '10000.00', '1.01']],
  ['', '100', 100, ['1.00', '10000.00', '3.00']],
  ['120', '100', null, ['', '', '20.00']],
])('totals of %s and %s on %s ㎡ give %o', (showTotal, tranTotal, area, derived) => {
  // The comparison relies on the key order of the result: asking price, deal price, ratio.
  expect(Object.values(recalculated(before, { showTotal, tranTotal }, area))).toEqual(derived)
})

test('prices are sent as numbers, and a total as it was typed', () => {
  const totals = { showTotal: '120.125', tranTotal: '100' }
  // Prices pass through two-decimal texts first, so the ratio of 20.125 leaves as 20.13, while the
  // typed total keeps its third decimal. Comparing the JSON as text fixes the order of the keys
  // too.
  expect(priceText(recalculated(before, totals, 100), totals)).toBe(
    '{"showPrice":12012.5,"showTotal":120.125,"tranPrice":10000,"tranTotal":100,"negotiatedRatio":20.13}',
  )
})
