/*
 * Deletes a report on a simulated phone while the answer gets lost, then checks that the server
 * has hidden it and that the list no longer shows it.
 */
import { expect, test } from 'vitest'
import { reportStates } from '@/api/codes/new-houses'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { reports } from '../../../../server/features/new-houses/new-houses'
import { startPhone } from '../../../../test/phone'

test('a report whose deletion got no answer leaves its list all the same', async () => {
  const phone = await startPhone({ as: '1005' })
  const report = reports.find((one) => one.employeeId === mainAgent && one.status === reportStates.filed)!
  const title = `${report.customers[0]!.name} |`
  phone.open('reportList')
  await phone.sees(title)
  phone.open('reportDetail', { reportId: report.id })
  // The deletion still takes effect and only its answer is dropped, so the failure path has to
  // tell the list.
  phone.lose('delReport')
  for (const text of ['更多操作', '删除报备', '确定']) await phone.tap(text)
  await phone.idle()
  expect(report.hidden).toBe(true)
  phone.back()
  await phone.misses(title)
})
