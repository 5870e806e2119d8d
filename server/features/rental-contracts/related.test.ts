/*
 * Logs in as one seeded employee and checks what the contract lists return for each type: enough
 * rows to page through, the right kinds of contract and no voided ones among the related.
 */
import { expect, test } from 'vitest'
import { contractStates } from '../../../src/api/codes/contracts'
import { freshServer } from '../../../test/ask'
import type { Page } from '../../core'

type Listed = Page<{ contractId: number; contractTypeSelection: number; contractType: number }>

test('the main agent has two pages in each list, and every way of signing to try', async () => {
  const { ask } = await freshServer().login('1005')
  const listed = async (name: 'getSignatureByEmployeeUuid' | 'getContractByEmployee', type: number) =>
    (await ask<Listed>(name, { type, pageSize: 200 })).data.list
  const lists = [await listed('getSignatureByEmployeeUuid', 0), await listed('getSignatureByEmployeeUuid', 1)]
  const related = await Promise.all([0, 1, 2].map((type) => listed('getContractByEmployee', type)))
  for (const list of [...lists, related[0]!]) expect(list.length).toBeGreaterThan(8)
  // arrayContaining lets other kinds stand beside these four, so more seeded contracts won't break
  // it.
  expect(lists[0]!.map((one) => one.contractTypeSelection)).toEqual(expect.arrayContaining([1, 3, 10, 14]))
  // The Set folds repeated codes, so each type must yield exactly one kind, and an empty list
  // would fail too.
  expect(related.map((list) => [...new Set(list.map((one) => one.contractTypeSelection))])).toEqual([[1], [3], [5]])
  expect(related.flat().filter((one) => one.contractType === contractStates.voided)).toEqual([])
})
