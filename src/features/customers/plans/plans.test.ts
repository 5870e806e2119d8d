/*
 * Follows a plan through its screens, from writing to deletion, and checks the stack of screens on
 * the way. The first test starts from an empty list and uses one plan throughout, so its steps
 * can't be reordered. The second starts from a customer's detail and checks where saving leads and
 * what lies below.
 */
import { expect, test } from 'vitest'
import { openScreens } from '@/runtime/navigation/stack'
import { followPlans } from '../../../../server/common/records/customers'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { startPhone } from '../../../../test/phone'

test('a plan is written, changed, done and deleted', async () => {
  const phone = await startPhone({ as: '1005' })
  // Hides the plans that the records start with, so that the empty list shows and 送资料 is the only
  // plan to tap.
  for (const plan of followPlans.all()) plan.hidden = true
  phone.open('followUpPlan')
  await phone.sees('暂无跟进计划')
  // Three lists are asked for at once; only the one with status 3 sends its times, as "".
  const asked = phone.requests('getCustomerFollowPlan').map(({ data }) => [data.status, data.startTime, data.endTime])
  expect(asked).toEqual([
    ['1', undefined, undefined],
    ['2', undefined, undefined],
    ['3', '', ''],
  ])

  await phone.tap('新增')
  await phone.type('计划主题', '送资料')
  await phone.tap('计划时间')
  await phone.tap('确定')
  await phone.type('计划内容', '带上户型图')
  // Only the customer is lacking, so the general message and the one at his field both appear.
  await phone.tap('提交')
  await phone.sees('请填写完整数据')
  await phone.sees('请选择客户')
  await phone.tap('客户', 0)
  await phone.tapOn('.search-picker .found')
  await phone.misses('请选择客户')
  await phone.tap('提交')
  await phone.sees('跟进人：')
  phone.back()

  await phone.tap('送资料')
  await phone.tap('更多')
  await phone.tap('编辑')
  await phone.type('计划内容', '带上合同')
  await phone.tap('提交')
  await phone.sees('跟进人：')
  const [added, edited] = phone.requests('saveCustomerFollowPlan').map(({ data }) => data)
  expect(added).not.toHaveProperty('id')
  // Editing sends the whole plan again: the same fields with the new content, plus the `id` that
  // tells a change from a new plan.
  expect(edited).toEqual({ ...added, followPlan: '带上合同', id: expect.stringMatching(/^\d+$/) })
  phone.back()

  await phone.sees('带上合同')
  await phone.tap('确认已执行')
  await phone.misses('确认已执行')
  await phone.tap('更多')
  await phone.tap('编辑')
  await phone.sees('已完成计划，不可编辑')
  await phone.tap('更多')
  await phone.tap('删除')
  await phone.tap('确定')
  await phone.sees('暂无跟进计划')
  // Going through detail and form must not pile up further copies of the list.
  expect(openScreens.value.filter(({ address }) => address.endsWith('/followUpPlan'))).toHaveLength(1)
})

test('a plan that was written from a customer’s detail is seen there, and one step leads on from it', async () => {
  const phone = await startPhone({ as: '1005' })
  const { customerId } = followPlans.find(({ employeeId }) => employeeId === mainAgent)!
  phone.open('followPlan')
  // Opened at tab 0, yet after saving the new plan must be in sight.
  phone.open('customerDtail', { customerId, current: 0 })
  await phone.tapOn('.work-bar button', 1)
  await phone.type('计划主题', '送资料')
  await phone.tap('计划时间')
  await phone.tap('确定')
  await phone.type('计划内容', '带上户型图')
  await phone.tap('提交')
  await phone.sees('跟进人：')
  await phone.sees('送资料')
  phone.back()
  // A single step back reaches the screen that was opened before the detail.
  await phone.until(() => phone.screen === '/pages/followPlan/followPlan', 'no second detail lay below')
})
