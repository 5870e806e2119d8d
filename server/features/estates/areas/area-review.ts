/*
 * Gives the office a page that lists the area applications in review, each with a form to pass or
 * reject it. Both buttons post the same fields to different actions, and the action writes the new
 * state and note into the application.
 */
import { html } from 'hono/html'
import { areaStates } from '../../../../src/api/codes/estates'
import { nameOf } from '../../../common/people/people'
import { outside } from '../../../core'
import { maintenanceAreas, proposers, type Proposer } from './areas'

const titleOf = ({ areaId, employeeId }: Proposer) => `${nameOf(employeeId)}申请的${maintenanceAreas.get(areaId)?.areaName}`

/**
 * Builds one action per verdict; the returned text tells the office what happened.
 */
const review = (state: Proposer['state'], verdict: string, unsaid: string) => (fields: Record<string, string>) => {
  const waiting = proposers.get(fields.id)
  // Catches an unknown id as well as an application decided meanwhile, for instance from a second
  // open page.
  if (waiting?.state !== areaStates.inReview) return '这条申请已经不在审核中'
  // A note of nothing but spaces counts as empty and gets the standard wording.
  Object.assign(waiting, { state, message: fields.message?.trim() || unsaid })
  return `${titleOf(waiting)}${verdict}`
}

const form = (waiting: Proposer) =>
  html`<form method="post" action="/practice/passArea">
    <input type="hidden" name="id" value="${waiting.id}" />
    <p>${titleOf(waiting)}</p>
    <p>
      <input name="message" placeholder="留言或驳回原因" aria-label="留言" />
      <button class="plain">通过</button>
      <button class="plain" formaction="/practice/rejectArea">驳回</button>
    </p>
  </form>`

outside({
  title: '片区审核',
  show() {
    const waiting = proposers.where(({ state }) => state === areaStates.inReview)
    return waiting.length ? html`${waiting.map(form)}` : html`<p class="soft">没有等待审核的片区申请。</p>`
  },
  actions: {
    passArea: review(areaStates.kept, '已通过', '同意'),
    rejectArea: review(areaStates.refused, '已驳回', '暂不符合条件'),
  },
})
