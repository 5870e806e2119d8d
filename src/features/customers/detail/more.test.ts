import { expect, test } from 'vitest'
import type { Customer } from '../customer'
import { actionsFor } from './more'

test.each([
  ['a free agent, not shared', true, { isShare: 0, sharedEmployeeId: '' }, ['去共享', '指定共享']],
  ['a free agent, shared with all', true, { isShare: 1, sharedEmployeeId: '' }, ['取消共享']],
  ['a free agent, shared with one', true, { isShare: 0, sharedEmployeeId: 7 }, ['取消共享']],
  ['somebody else, not shared', false, { isShare: 1, sharedEmployeeId: 0 }, ['指定共享']],
  ['somebody else, shared with one', false, { isShare: 1, sharedEmployeeId: 7 }, ['取消共享']],
])('%s', (_, isFreeAgent, customer, sharing) => {
  expect(actionsFor(customer as Customer, isFreeAgent)).toEqual(['修改状态', '转入公客池', '转给同事', ...sharing, '单边代理'])
})
