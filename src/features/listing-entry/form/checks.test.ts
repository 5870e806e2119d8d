/*
 * Runs the rule lists of both entry screens over one sound form. Each table row changes a few of
 * its fields and names the text that `entryRules` and then `addHouseRules` should complain with,
 * undefined for none. A row with several faults also pins the order of the rules, since a single
 * complaint comes out.
 */
import { expect, test } from 'vitest'
import { complaintOf } from '@/controls/forms/check'
import { addHouseRules, entryRules } from './checks'
import { emptyForm, type ListingForm } from './listing-form'

const owner = (name: string, phone: string) => ({ name, phone, describe: '' })
const place = { cityId: '35', estateId: 1, ridgeId: 2, unitId: 3, floor: '4', houseId: 5 }
const house = { dealType: '商品房', countRoom: '2', square: '89', internalSquare: '70', sellPrice: '120', floorPrice: '110' }
/**
 * The blanks come first, so the later spreads win. The trade type stays 出售, which brings in the
 * sale rules.
 */
const sound = { ...emptyForm(), ...place, ...house, owners: [owner('顾', '13980124467')] }

// In the last row the title trims to nine characters, one too few, while two spaces count as an
// empty content.
test.each<[Partial<ListingForm>, string | undefined, string | undefined]>([
  [{}, undefined, undefined],
  [{ unitId: '', floor: '', dealType: '' }, '请选择单元!', '请选择单元'],
  [{ owners: [owner('', '')], countRoom: '0' }, '请填写业主信息！', '房间数不能为0'],
  [{ owners: [owner('', '13980124467'), owner('顾', '1')] }, '请填写业主信息！', undefined],
  [{ owners: [...sound.owners, owner('林', '23980124467')] }, '请正确填写11位业主电话！', undefined],
  [{ square: '' }, '请填写建筑面积!', '请填写面积'],
  [{ tradeType: '出租' }, '请填选择出租类型!', '请填选择出租类型'],
  [{ tradeType: '租售' }, '请填写租价!', '请填写租价'],
  [{ tradeType: '出租', rentType: '整租', rentPrice: '900', rentPriceUnit: '元/月', sellPrice: '' }, undefined, undefined],
  [{ sellPrice: '', floorPrice: '' }, '请填写售价!', '请填写售价'],
  [{ sellPrice: '10000' }, '售价不得低于9，不得高于9999!', undefined],
  [{ sellPrice: '9', floorPrice: '20000' }, '售底价不能高于售价!', '售底价不能高于售价'],
  [{ title: '太短了', content: '字'.repeat(19) }, '房评评论不得少于20字！', undefined],
  [{ title: ` ${'字'.repeat(9)} `, content: '  ' }, '房评标题不得少于10字！', undefined],
])('%j', (change, onEntry, onAddHouse) => {
  const form = { ...sound, ...change }
  expect([entryRules(form), addHouseRules(form)].map((rules) => complaintOf(rules)?.text)).toEqual([onEntry, onAddHouse])
})
