import { dealSides } from '../../../src/api/codes/deals'
import { sum } from '../../../src/runtime/text/money'
import { employees } from '../../common/people/people'
import type { Sharer } from '../../common/records/deals'
import { refuse, type Call } from '../../core'

export const ratioSum = (sharers: Sharer[]) => sum(...sharers.map(({ ratio }) => ratio))

/** The `[{ employeeId, ratio, tenant }]` of a request. Without a `tenant` one stands on the customer's side. */
export function sentSharers(call: Call, field: string): Sharer[] {
  const sharers = call.listIn<Partial<Record<keyof Sharer, unknown>> | null>(field).map((row): Sharer => {
    const employee = employees.get(row?.employeeId) ?? refuse('请把分成信息填写完整')
    const ratio = Number(row?.ratio)
    if (!(ratio >= 0 && ratio <= 1)) refuse('请填写正确的分成比例')
    return { tenant: Number(row?.tenant) === dealSides.house ? dealSides.house : dealSides.customer, employeeId: employee.id, ratio }
  })
  if (!sharers.length) refuse('请把分成信息填写完整')
  if (new Set(sharers.map((one) => `${one.tenant} ${one.employeeId}`)).size < sharers.length) refuse('分成人不能重复')
  return sharers
}

/** The same where all stand on one side: their ratios make 1 at most. */
export function sentPartners(call: Call, field: string): Sharer[] {
  const sharers = sentSharers(call, field)
  const total = ratioSum(sharers)
  return total > 0 && total <= 1 ? sharers : refuse('请填写正确的分成比例')
}
