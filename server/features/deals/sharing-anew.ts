/*
 * Offers the office a page with a form for each deal marked `toBeSharedAnew`, and splits the
 * commission again by the ratios sent back. The fields are checked against the deal's present
 * split before anything is written. After that the shares are made anew, the deal goes back to
 * confirming if it was past it, and the sharers are told.
 */
import { html } from 'hono/html'
import { confirmedAtStep, dealSides, dealStages } from '../../../src/api/codes/deals'
import { difference, percentOf, product } from '../../../src/runtime/text/money'
import { notify } from '../../common/chat/chat'
import { employees, nameOf } from '../../common/people/people'
import { dealSteps, distributionsOf, stepIndex, transactionReports, type Sharer, type TransactionReport } from '../../common/records/deals'
import { outside, timeText } from '../../core'
import { splitAnew } from './deal-work'
import { ratioSum } from './sharers'

/** After an objection that was granted, the office enters the new ratios. Then everybody confirms his share once more. */
function shareAnew(deal: TransactionReport, sharers: Sharer[], now: Date): void {
  splitAnew(deal, sharers)
  const steps = dealSteps(deal)
  const confirming = steps.findIndex(([, detailStatus]) => detailStatus === dealStages.confirming)
  // Only a deal that has gone beyond the confirming step is set back; an earlier one keeps its
  // place.
  if (confirmedAtStep(deal) && stepIndex(deal) > confirming) [deal.status, deal.detailStatus] = steps[confirming]!
  const text = `成交报告${deal.transactionNo}已重新分成，请确认您的分成。`
  // Someone with several shares gets a single message, thanks to the set.
  for (const employeeId of new Set(distributionsOf(deal.id).map((one) => one.employeeId)))
    notify(employeeId, { title: '分成变更', text, open: 'transactionList' }, timeText(now))
}

/**
 * The form writes its inputs under this name and `sharersIn` reads them by it. Tenant 1 and
 * employee 12 give `1-12`. It also serves as the key for finding duplicates.
 */
const fieldOf = ({ tenant, employeeId }: Sharer) => `${tenant}-${employeeId}`
const sideOf = ({ tenant }: Sharer) => (tenant === dealSides.house ? '房源方' : '客源方')

const form = ({ id, transactionNo, commissionMessage }: TransactionReport) =>
  html`<form method="post" action="/practice/shareAnew">
    <input type="hidden" name="id" value="${id}" />
    <p>${transactionNo}</p>
    ${commissionMessage.map(
      (one) =>
        html`<p>
          <label
            >${sideOf(one)}${nameOf(one.employeeId)} <input name="${fieldOf(one)}" value="${product(one.ratio, 100)}" size="5" /> %</label
          >
        </p>`,
    )}
    <p>
      <label>增加客源方，工号 <input name="added" size="5" /></label>
      <label><input name="ratio" size="5" /> %</label>
      <button class="plain">重新分成</button>
    </p>
  </form>`

function sharersIn(fields: Record<string, string>, { commissionMessage }: TransactionReport): Sharer[] | undefined {
  const added = employees.find((one) => one.employeeNo === fields.added?.trim())
  // A number that fits no employee makes the whole entry invalid, while an empty field just adds
  // nobody.
  if (fields.added?.trim() && !added) return undefined
  const entered = [
    ...commissionMessage.map((one) => ({ ...one, ratio: percentOf(1, fields[fieldOf(one)]) })),
    ...(added ? [{ tenant: dealSides.customer, employeeId: added.id, ratio: percentOf(1, fields.ratio) }] : []),
  ]
  // Adding someone who already stands on the customer's side gives the same key twice and is
  // refused. He may still be added if he stands only on the other side.
  const known = new Set(entered.map(fieldOf)).size === entered.length && entered.every(({ ratio }) => ratio >= 0)
  // The total must stay as it was: 70 and 30 may become 60, 30 and 10, but not 60, 30 and 20.
  // Whoever is set to 0 drops out, after the sum has been checked.
  return known && !difference(ratioSum(entered), ratioSum(commissionMessage)) ? entered.filter(({ ratio }) => ratio > 0) : undefined
}

outside({
  title: '成交报告异议',
  show() {
    const disputed = transactionReports.where((one) => one.toBeSharedAnew === true)
    return disputed.length ? html`${disputed.map(form)}` : html`<p class="soft">没有需要重新分成的成交报告。</p>`
  },
  actions: {
    shareAnew(fields, now) {
      const deal = transactionReports.get(fields.id)
      // The mark is checked again on sending, because a page opened earlier may still show a deal
      // that has been shared since.
      if (!deal?.toBeSharedAnew) return '这份成交报告不需要重新分成'
      const sharers = sharersIn(fields, deal)
      if (!sharers) return '分成人或比例不正确：比例之和须与原来相同'
      shareAnew(deal, sharers, now)
      return `${deal.transactionNo}已重新分成`
    },
  },
})
