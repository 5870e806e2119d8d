/*
 * Checks the path from the entry form to the record by way of plain functions, with no screen or
 * server. Each case starts from a form that passes the check and changes a few fields, so that a
 * complaint can come only from the change. The cases cover which complaint is told first, how the
 * days of a term are counted, and what toTidyUp keeps or drops.
 */
import { expect, test } from 'vitest'
import { complaintOf } from '@/controls/forms/check'
import { leftOutQuestion, validateData } from './checks'
import { emptyForm, emptyOwner, type ContractForm } from './form'
import { toTidyUp } from './record'
import { getSumMonth, termFault } from './term'

/**
 * Keep `n` to one digit: it completes a phone number of 11 digits and a card number of 18.
 */
const owner = (n: number) => ({ landlordName: `业主名${n}`, phone: `1391234000${n}`, idCard: `51010419850812000${n}`, frontUrl: '' })
const certificate = { propertyCertificateId: 7, certificateNumber: '川1号', url: 'c', location: '银杏路8号' }
/**
 * The defaults have to pass the check in full, as the first row below relies on it. The change is
 * spread last, so it wins over them.
 */
const filled = (change: Partial<ContractForm> = {}): ContractForm => ({
  ...emptyForm('风险代理'),
  houseId: 50_001,
  sellPrice: '150',
  area: '88',
  idcardFontList: [owner(1)],
  propertyList: [certificate],
  startTime: '2026-03-10',
  endTime: '2026-03-20',
  ...change,
})
const entrusted = { agentType: '委托人', firstAgent: '顾', firstAgentPhone: '13912340001', firstAgentIdCard: '510104198508120021' } as const

// Rows with two gaps pin the order of the complaints: without house and price it is the house that
// is named, and a missing agent's name comes before a missing area.
test.each<[Partial<ContractForm>, string | undefined]>([
  [{}, undefined],
  [{ houseId: '', sellPrice: '' }, '请选择房源！'],
  [{ ...entrusted, firstAgent: '', area: '' }, '请填写姓名！'],
  [{ ...entrusted }, '请上传授权证明！'],
  [{ endTime: '' }, '请填写委托期限！'],
  [{ idcardFontList: [] }, '请上传身份证人面像！'],
  [{ idcardFontList: [{ ...owner(1), phone: '' }, owner(2)] }, '请完善业主信息！'],
  [{ propertyList: [certificate, { ...certificate, propertyCertificateId: '' }] }, '请完善产权信息！'],
  [{ deposit: 0 }, '请填写保证金！'],
  [{ unilateralType: '保价代理', deposit: 0, commissionOfOther: '', beyondAmount: '' }, '请填写超出奖励！'],
  [{ unilateralType: '普通代理', deposit: 0, beyondAmount: '' }, undefined],
  [{ unilateralType: '普通代理', commissionOfOther: '' }, '请填写其他平台成交佣金！'],
])('the check of %j says %s', (change, message) => {
  expect(complaintOf(validateData(filled(change)))?.text).toBe(message)
})

test.each([
  ['2026-03-20', 11, undefined],
  ['2026-03-19', 10, '时间设置错误，合同期限需大于10天！'],
  ['2026-03-09', 0, '时间设置错误，合同期限需大于10天！'],
  ['2026-03-08', -1, '代理结束时间不能在代理开始时间之前！时间设置错误，合同期限需大于10天！'],
  ['', '', undefined],
])('the term from 10 March to %s', (end, days, fault) => {
  // Both days count: 10 to 20 March is a difference of 10 plus 1, so 11, the shortest term that
  // passes. An end one day before the start gives 0 and only the short message, since the other
  // needs a negative count.
  expect([getSumMonth('2026-03-10', end), termFault('2026-03-10', end)]).toEqual([days, fault])
})

test('only complete owners and partners go into the record, and the half-filled owner is named', () => {
  const form = filled({
    idcardFontList: [owner(1), { ...owner(2), idCard: '' }, emptyOwner(), owner(4)],
    cooperatorList: [{ person: { id: 1, name: '' }, percent: '60' }, { percent: '10' }, { person: { id: 3, name: '' }, percent: '' }],
    propertyList: [certificate, { ...certificate, location: '东大街1号' }],
  })
  // The second partner has no person and the third no percentage, so one is left. The address is
  // that of the last certificate.
  expect(toTidyUp(form, new Date(2026, 0, 31))).toMatchObject({
    firstParty: '业主名1,业主名4',
    firstPartyPhone: '13912340001,13912340004',
    idCard: '510104198508120001,510104198508120004',
    cooperatorStr: '[{"cooperatorId":1,"cooperatorRatio":"60"}]',
    address: '东大街1号',
    endDay: '20',
    signMonth: 1,
    signDay: 31,
  })
  expect(leftOutQuestion(form)).toMatch(/^业主2的/)
})
