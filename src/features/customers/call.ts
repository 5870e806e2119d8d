import { api } from '@/api'
import { callPhone } from '@/runtime/calls'
import { changed } from '@/runtime/changes'
import { toast } from '@/runtime/notices'
import { choose } from '@/runtime/questions'
import { report } from '@/runtime/report'
import type { Customer } from './customer'

/** Opens the dialler; the call is noted for whoever keeps the customer, and counts as a follow-up. */
export async function callCustomer({ id, phoneNumber, employeeId }: Customer): Promise<void> {
  if (!phoneNumber) return toast('暂无客户电话')
  const numbers = phoneNumber.split(',')
  const number = numbers.length > 1 ? await choose<string>(numbers) : phoneNumber
  if (!number) return
  const noted = api.saveRecord({ customerId: id, record: '已进行打电话跟进', employeeId, status: 20 })
  callPhone(number)
  await noted.then(() => changed('customers'), report)
}
