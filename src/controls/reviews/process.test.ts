/*
 * Covers the review steps of an application, from the choice of a reviewer to the attachments. The
 * first two tests drive the gallery's form and control when and how the steps are answered. The
 * last calls `attachmentsOf` directly.
 */
import { expect, test } from 'vitest'
import type { reviewerChoices } from '@/api/codes/approvals'
import { type Code } from '@/api/codes/code'
import { startPhone } from '../../../test/phone'
import { attachmentsOf, type ApplyProcessStep } from './process'

const steps = 'request.getProcessStepByTypeToApply'
/**
 * An `id` of "" means that nobody is set yet. Candidates are numbered from 31, so the second name
 * gets 32.
 */
const step = (approveType: Code<typeof reviewerChoices>, id: number | '', names: string[] = []): ApplyProcessStep => ({
  stepName: '上级审批',
  approveType,
  approveEmployeeId: id,
  approveEmployeeName: id === '' ? '' : `天府店-同事${id}`,
  employeeList: names.map((name, index) => ({ approveEmployeeId: 31 + index, approveEmployeeName: `天府店-${name}` })),
})

test('the form knows the reviewer of every step, and which are still missing', async () => {
  const phone = await startPhone({ as: '1005' })
  // Of the three steps only the first, of type 2, leaves the choice to the applicant; the second
  // has no reviewer, the third has 7.
  const data = [step(2, '', ['周明远', '林晓燕']), step(1, ''), step(1, 7)]
  phone.answerWith(steps, data)
  phone.open('gallery', { example: 'ProcessReviewer' })
  await phone.sees('：—、—、7')
  await phone.tap('选择审批人', 0)
  await phone.type('搜索该步骤审批人', '林')
  await phone.misses('天府店-周明远')
  await phone.tap('天府店-林晓燕')
  await phone.sees('：32、—、7')

  // A refused load must leave the reviewers as they were.
  phone.refuse(steps, '没有可用的流程')
  await phone.tap('休假')
  await phone.sees('没有可用的流程')
  expect(phone.text).toContain('：32、—、7')
})

test('only the steps of the kind that was chosen last are shown', async () => {
  const phone = await startPhone({ as: '1005' })
  const release = phone.hold(steps)
  phone.open('gallery', { example: 'ProcessReviewer' })
  // The first request has to be under way before the hold is lifted, or it would be answered at
  // once and nothing would arrive late.
  await phone.until(() => phone.requests(steps).length === 1, 'the first kind is asked for')
  phone.mend(steps)
  await phone.tap('报销')
  await phone.sees('财务审批')
  release()
  await phone.settle()
  expect(phone.text).toContain('财务审批')
})

const receipt = { type: 'img', url: 'https://files.test/1.png' }
// Text is parsed until it is no longer text, so a list packed twice still counts; "" and "无" are
// no JSON and give an empty list.
test.each([
  [[receipt], 1],
  [JSON.stringify([receipt, receipt]), 2],
  [JSON.stringify(JSON.stringify([receipt])), 1],
  ['', 0],
  ['无', 0],
  [null, 0],
  [undefined, 0],
])('attachments come as a list, as text or not at all: %j', (attachment, count) => {
  expect(attachmentsOf({ stepName: '', attachment })).toHaveLength(count)
})
