import { api } from '@/api'
import { signStages } from '@/api/codes/contracts'
import { confirm } from '@/runtime/questions'
import { store } from '@/store/fields'
import type { ApplicationRow } from './record'
import type { SignForm } from './sign-form'

const roomOf = (place: Pick<ApplicationRow, 'estateName' | 'ridgepole' | 'unitName'>, room: string | null | undefined) =>
  [place.estateName, place.ridgepole, place.unitName, room].join('-')

/** Asks whoever has a contract under way for the same house, but for another customer: only one of them gets it. */
export async function meansThisCustomer(form: SignForm): Promise<boolean> {
  const { data } = await api.getApplyContractList({ index: 1, pageSize: 100, employeeId: store.employeeId })
  const other = data?.list?.find(
    (row) =>
      row.respondStatus !== signStages.closed &&
      row.customerName !== form.customerName &&
      roomOf(row, row.roomNumber) === roomOf(form, form.roomNo),
  )
  if (!other) return true
  const text = `您为${other.customerName ?? '其他客户'}申请的签约还在进行中，房源归先签署完毕的客户。确定再为${form.customerName}申请吗？`
  return Boolean(await confirm({ text }))
}
