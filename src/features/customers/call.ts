import { api } from '@/api'
import { customerRecordKinds } from '@/api/codes/customers'
import { changed } from '@/runtime/changes'
import { callPhone } from '@/runtime/phone/calls'
import { choose } from '@/runtime/questions'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import type { Customer } from './customer'

/** When the dialler was opened last, whatever the phone's clock is set to meanwhile, and for whom: a double tap calls once. */
let last = { number: '', at: -Infinity }

/** Opens the dialler; the call is noted for whoever keeps the customer, and counts as a follow-up. */
export async function callCustomer({ id, phoneNumber, employeeId }: Pick<Customer, 'id' | 'phoneNumber' | 'employeeId'>): Promise<void> {
  if (!phoneNumber) return toast('暂无客户电话')
  const numbers = phoneNumber.split(',')
  const number = numbers.length > 1 ? await choose<string>(numbers) : phoneNumber
  const at = performance.now()
  if (!number || (number === last.number && at - last.at < 800)) return
  last = { number, at }
  const noted = api.saveRecord({ customerId: id, record: '已进行打电话跟进', employeeId, status: customerRecordKinds.call })
  callPhone(number)
  await noted.then(() => changed('customers'), report)
}
