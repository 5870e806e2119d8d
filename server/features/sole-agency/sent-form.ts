/*
 * Reads an agency form from a call and decides whether it is fit to be signed. `typedForm` only
 * brings it into shape, which is enough for a preview. `completeForm` goes on to check mode,
 * certificates, people, amounts and term, and the first thing wrong is the one that is told.
 */
import { sum } from '../../../src/runtime/text/money'
import { employees } from '../../common/people/people'
import { addDays, dayText, refuse, toDate, type Call } from '../../core'
import { modes, outsideRate, ownersOf, partnersOf, type AgencyForm, type Partner } from './agencies'

/**
 * Takes "2", "33.3" and "3.", but not "", "-1" or "1e3"; a missing value fails too.
 */
const isAmount = (value: unknown, most = Infinity) => /^\d+(\.\d*)?$/.test(String(value)) && Number(value) <= most

/** Whatever was filled in so far, in a shape that can be read. */
export function typedForm(call: Call): AgencyForm {
  // The lists go back into JSON text, as `AgencyForm` holds them. The cast vouches for nothing:
  // fields that were not sent are still missing.
  return {
    ...call.texts(),
    houseId: call.number('houseId'),
    propertyCertificateDtos: call.listIn('propertyCertificateDtos').filter(Boolean),
    cooperatorStr: JSON.stringify(call.listIn<Partner>('cooperatorStr').filter(Boolean)),
    authorizationUrl: JSON.stringify(call.listIn('authorizationUrl')),
  } as unknown as AgencyForm
}

function checkPeople(form: AgencyForm): void {
  const owners = ownersOf(form)
  if (!owners.length) refuse('请完善业主信息')
  const agent = { name: form.firstAgent, phone: form.firstAgentPhone, idCard: form.firstAgentIdCard }
  for (const { name, phone, idCard } of form.agentType === '委托人' ? [...owners, agent] : owners) {
    if (!name) refuse('请填写姓名')
    if (!/^1\d{10}$/.test(phone)) refuse(`${name}的手机号码不正确`)
    if (!/^\d{17}[\dX]$/i.test(idCard)) refuse(`${name}的身份证号不正确`)
  }
  const partners = partnersOf(form)
  if (!partners.every((one) => employees.get(one.cooperatorId) && isAmount(one.cooperatorRatio))) refuse('合伙人信息不正确')
  // Shares of 60 and 50 make 110 and are refused, while a total below 100 is accepted.
  if (sum(...partners.map((one) => one.cooperatorRatio)) > 100) refuse('分成比例和不得大于100')
}

function checkAmounts(form: AgencyForm): void {
  // Written as "not above 0" so that a text which is no number, and so becomes `NaN`, is refused
  // as well.
  if (!(Number(form.price) > 0)) refuse('委托价格需大于0')
  if (!(Number(form.area) > 0)) refuse('产权面积需大于0')
  // `outsideRate` picks the field that counts in this mode; the other one is not looked at.
  if (!isAmount(form.ratioOfThis, 100) || !isAmount(outsideRate(form), 100)) refuse('委托代理费比例应在0到100之间')
  if (form.unilateralType === '风险代理' && !isAmount(form.deposit, 50_000)) refuse('保证金范围为0-50000元')
}

function checkTerm(call: Call): void {
  const [start, end] = [call.day('startTime'), call.day('endTime')]
  if (![start, end].every((day) => /^\d{4}-\d\d-\d\d$/.test(day))) refuse('请选择代理时间')
  // Needs the padded days checked above, since it compares texts. From 2026-05-20 the earliest end
  // is 2026-05-30.
  if (end < dayText(addDays(toDate(start), 10))) refuse('合同期限需大于10天')
  if (end < call.today) refuse('代理结束时间不能早于今天')
}

/** A form that is fit to be signed. */
export function completeForm(call: Call): AgencyForm {
  const form = typedForm(call)
  if (!modes.includes(form.unilateralType)) refuse('请选择代理模式')
  if (!form.propertyCertificateDtos.length) refuse('请完善产权信息')
  checkPeople(form)
  checkAmounts(form)
  checkTerm(call)
  return form
}
