/*
 * Checks which operation and data `requestOf` composes and what `missingIn` asks for, without a
 * server or a screen. Each table row builds a change, fills just the rows that `rowsOf` shows for
 * it and compares the result. The shared `known` supplies steps, reviewers and a termination kind,
 * which single tests override.
 */
import { expect, test } from 'vitest'
import { reviewerChoices } from '@/api/codes/approvals'
import type { EmployeeType } from '@/store/profile'
import { noChoices, rowsOf, type Change, type Choices } from './change'
import { missingIn, requestOf, type Known } from './request'

/**
 * The person's own units are 10, 20 and 30, the chosen ones 11, 21 and 31, so a 30 in `changeDept`
 * reveals the fallback to the present department.
 */
const changeOf = (type: number, target: string, role = 0): Change => ({
  role,
  target,
  params: {},
  me: {
    type: type as EmployeeType,
    employeeId: 7,
    employeeDept: 30,
    deptName: '本部',
    deptId3: 20,
    storeId: 10,
    masterId: 8,
    masterName: '旧',
  },
})
const steps = [1, 2].map((approveEmployeeId) => ({
  approveEmployeeId,
  approveEmployeeName: '',
  stepName: '',
  approveType: reviewerChoices.fixed,
  processId: 99,
}))
/**
 * Reviewers 3 and 4 differ from the steps' 1 and 2, which shows from which of the two lists a
 * request took its people.
 */
const known: Known = { steps, reviewers: [3, 4], terminationKind: 2, again: false, recruiterSettled: false }

const unit = (id: number) => ({ id, name: `名${id}` })
const everything = {
  storeName: '店',
  teamName: '队',
  franchiseName: '盟',
  store: unit(11),
  team: unit(21),
  franchise: unit(31),
  recruiter: unit(9),
  branchCompany: unit(5),
}
/** Fills in the rows that the form shows, and no others. */
const filled = (change: Change): Choices => ({
  ...noChoices(),
  ...Object.fromEntries(Object.entries(everything).filter(([row]) => rowsOf(change).includes(row as 'team'))),
})

// Only the fields named in a row are compared. In the first, 1324 replaces the steps' 99 because a
// director founds a store; the fourth founds none and keeps 99.
test.each([
  [2, '副总', 'savePromotedApprove', { deptName: '店', processId: 1324, changeDept: 30 }],
  [3, '副总', 'savePromotedApprove', { deptName: '店-队', storeName: '店' }],
  [5, '副总', 'savePromotedApprove', { deptName: '店-队-盟', deptNames: '盟' }],
  [4, '总监', 'savePromotedApprove', { deptName: '队-盟', deptNames: '队', store: '盟', processId: 99, approveList: [1, 2] }],
  [1, '总监', 'savePromotedApprove', { deptName: '11' }],
  [1, '加盟店东', 'savePromotedApprove', { deptName: '11-21', changeDept: 21 }],
  [5, '加盟店东', 'savePromotedApprove', { deptName: '盟', teamRecruitmentAgent: 9, changeDeptName: '名21' }],
  [5, '独立经纪人', 'savePromotedApprove', { changeDept: 31, changeDeptName: '名31' }],
  [1, '自由经纪人', 'joinTermination', { deptName: '11-21-31', direction: '副总-自由经纪人', type: 2, approveId: 4 }],
  [2, '独立经纪人', 'joinTermination', { deptName: '21-31', deptDirection: '本部-名31', deptId: 30, changeDept: 31 }],
  [3, '独立经纪人', 'joinTermination', { direction: '加盟店店东-独立经纪人' }],
])('type %i to %s', (type, target, operation, data) => {
  const change = changeOf(type, target)
  expect(missingIn(change, noChoices(), known)).toMatch(/^请/)
  expect(missingIn(change, filled(change), known)).toBeUndefined()
  const sent = requestOf(change, filled(change), known)
  expect(sent).toMatchObject([operation, data])
  // `joinTermination` goes out without its empty values, whereas the other operation keeps empty
  // strings for unfilled fields.
  expect(Object.values(sent[1]).includes('')).toBe(operation !== 'joinTermination')
})

test('a former owner goes to the second reviewer alone, and "nobody" is a recruiter', () => {
  const owner = changeOf(4, '加盟店东')
  // Of the steps' reviewers 1 and 2 only 2 remains, and 1340 takes the place of 99.
  expect(requestOf(owner, filled(owner), { ...known, again: true })).toMatchObject([
    'reApplyToBecomeAFranchiseStoreOwner',
    { approveList: [2], processId: 1340, applyId: 7 },
  ])
  expect(requestOf(changeOf(4, '', 2), { ...noChoices(), recruiter: { id: '', name: '无' } }, known)[1]).toMatchObject({
    recruitId: 8,
    changeRecruitId: '',
    changeRecruitName: '无',
  })
})
