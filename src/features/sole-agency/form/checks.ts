/*
 * Decides whether a contract form can be signed. `validateData` turns the form into a list of
 * rules, each tied to the part of the form where its message belongs. `leftOutQuestion` covers
 * what those rules let pass: further owners who are only partly filled in. Both rely on
 * `isCompleteOwner`, so an owner is either checked in detail or asked about.
 */
import { about, idNumberRule, phoneRule, type Rule } from '@/controls/forms/check'
import { isCompleteCertificate } from '@/controls/papers/certificates'
import type { ContractForm } from './form'
import { isCompleteOwner } from './record'
import { getSumMonth } from './term'

/** Rules for `check`, in their order. A typed "0" counts; the 0 that a default or a reset has put there does not. */
export function validateData(form: ContractForm): Rule[] {
  // Gives true for a filled value and otherwise the message to show.
  const given = (value: unknown, otherwise: string): true | string => Boolean(value) || otherwise
  const normal = form.unilateralType === '普通代理'
  const entrusted = form.agentType === '委托人'
  const [owner] = form.idcardFontList
  // Without any owner there is no row 'owner0' to mark, so the message goes to the list as a
  // whole.
  const firstOwner = owner ? 'owner0' : 'owners'
  // A rule that doesn't apply becomes true through `!entrusted ||` or `normal ||`. Emptiness is
  // tested before the format, so an empty phone number gets its own message. Phone and ID number
  // are checked for complete owners alone, under their place in the list. `every` is true for an
  // empty list, so a contract without certificates passes.
  return [
    about('house', given(form.houseId, '请选择房源！')),
    about('sellPrice', given(form.sellPrice, '请填写委托价格！')),
    about('agent', given(form.agentType, '请选择代理身份！')),
    about('agent', !entrusted || given(form.firstAgent, '请填写姓名！')),
    about('agent', !entrusted || given(form.firstAgentPhone, '请填写电话！')),
    about('agent', !entrusted || phoneRule(form.firstAgentPhone)),
    about('agent', !entrusted || given(form.firstAgentIdCard, '请填写身份证号！')),
    about('agent', !entrusted || idNumberRule(form.firstAgentIdCard)),
    about('area', given(form.area, '请填写产权面积！')),
    about('ownRate', given(form.ratioOfThis, '请填写本平台成交佣金！')),
    about('otherRate', !normal || given(form.commissionOfOther, '请填写其他平台成交佣金！')),
    about('endTime', given(getSumMonth(form.startTime, form.endTime), '请填写委托期限！')),
    about('startTime', given(form.startTime, '请选择代理开始时间！')),
    about('endTime', given(form.endTime, '请选择代理结束时间！')),
    about(firstOwner, given(owner?.idCard, '请上传身份证人面像！')),
    about(firstOwner, given(owner && isCompleteOwner(owner), '请完善业主信息！')),
    ...form.idcardFontList.flatMap((one, index) =>
      isCompleteOwner(one)
        ? [phoneRule(one.phone, '业主'), idNumberRule(one.idCard, '业主')].map((rule) => about(`owner${index}`, rule))
        : [],
    ),
    about('certificates', given(form.propertyList.every(isCompleteCertificate), '请完善产权信息！')),
    about('agent', !entrusted || given(form.authorizationUrlList[0], '请上传授权证明！')),
    about('otherRate', normal || given(form.beyondAmount, '请填写超出奖励！')),
    about('deposit', form.unilateralType !== '风险代理' || given(form.deposit, '请填写保证金！')),
  ]
}

/** What to ask before owners who are only partly filled in are left out; nothing when there are none. */
export function leftOutQuestion({ idcardFontList }: ContractForm): string | undefined {
  // Numbers are places in the form, counted from 1. With a complete first owner, a second with
  // just a phone number and a blank third, the question names 业主2; the blank row is dropped
  // without asking.
  const rows = idcardFontList.flatMap((owner, index) =>
    !isCompleteOwner(owner) && Object.values(owner).some(Boolean) ? `业主${index + 1}` : [],
  )
  return rows.length ? `${rows.join('、')}的信息不完整，将不会写入合同，是否继续签约？` : undefined
}
