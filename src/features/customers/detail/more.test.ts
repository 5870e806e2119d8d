/*
 * Checks which sharing actions an agent is offered, depending on whether he is a free agent, how
 * the customer is shared and whose customer it is. The expected labels stand in the order in which
 * they are offered.
 */
import { expect, test } from 'vitest'
import { employeeTypes } from '@/api/codes/people'
import type { Customer } from '../customer'
import { actionsFor } from './more'

const me = 5
const { freeAgent, independentAgent } = employeeTypes

test.each([
  ['a free agent, not shared', freeAgent, { isShare: 0, sharedEmployeeId: '' }, ['去共享', '指定共享']],
  ['a free agent, shared with all', freeAgent, { isShare: 1, sharedEmployeeId: '' }, ['取消共享']],
  ['a free agent, shared with one', freeAgent, { isShare: 0, sharedEmployeeId: 7 }, ['取消共享']],
  ['somebody else, not shared', independentAgent, { isShare: 1, sharedEmployeeId: 0 }, ['指定共享']],
  ['somebody else, shared with one', independentAgent, { isShare: 1, sharedEmployeeId: 7 }, ['取消共享']],
  ['somebody else, shared with him', independentAgent, { employeeId: 7, isShare: 1, sharedEmployeeId: me }, []],
])('%s', (_, employeeType, customer, sharing) => {
  // The row is spread last, so in the last one `employeeId` 7 replaces the user's own.
  const actions = actionsFor({ employeeId: me, ...customer } as Customer, { employeeId: me, employeeType })
  expect(actions.filter((action) => action.includes('共享'))).toEqual(sharing)
})
