/*
 * Lists the subscriptions of a report and takes in what agents enter about purchases. An entry
 * passes through `read`, which finds its report, room and any subscription it changes, checks the
 * values and writes nothing. `insterPurchaseInfo` stores the results only after the whole list has
 * passed. The exported checks on shares and rooms keep the same rules for other callers, such as
 * the step to `subscribed`, which tests the rooms again.
 */
import { reportStates } from '../../../../src/api/codes/new-houses'
import { product, sum } from '../../../../src/runtime/text/money'
import { employees } from '../../../common/people/people'
import { answer, refuse, type Call } from '../../../core'
import { estates, rooms } from '../../estates/estates'
import { reports, subscriptions, subscriptionsOf, type Report, type Subscription } from '../new-houses'
import { askedReport, askedSubscription, hasBought } from './access'
import { isPhone } from './reports'
import { dealOf, subscriptionRow } from './reports.view'
import { namesOfRoom } from './rooms'

/** Colleagues with their ratios, which make 1 at most. */
export function checkedShares(shares: Subscription['partner']): Subscription['partner'] {
  if (!shares.length || shares.some(({ employeeId }) => !employees.get(employeeId))) refuse('请选择分成人')
  if (new Set(shares.map(({ employeeId }) => employeeId)).size < shares.length) refuse('分成人不能重复')
  // `!(ratio >= 0)` refuses NaN as well, which `ratio < 0` would let through. Ratios 0.6 and 0.4
  // pass, 0.6 and 0.5 don't; less than 1 in total is allowed.
  if (shares.some(({ ratio }) => !(ratio >= 0)) || sum(...shares.map(({ ratio }) => ratio)) > 1) refuse('请填写正确分成比例')
  return shares
}

/** With its signing the shares of a subscription are settled. */
export function refuseOtherShares(bought: Subscription, shares: Subscription['partner']): void {
  // Compares the texts, so the same shares in another order count as a change.
  if (bought.status === reportStates.signed && JSON.stringify(shares) !== JSON.stringify(bought.partner))
    refuse('签约后请通过“分成比例变更”修改分成')
}

/** What a deal report tells, and what commission was paid on, stays as it was. */
function refuseIfSettled(bought: Subscription, report: Report): void {
  if (dealOf(report, bought)) refuse('该认购已生成成交报告，不能修改')
  // Compares the codes by size: a report state numbered from `partlyPaid` upwards counts as paid
  // on. A subscription not yet signed stays open to changes, even beside one that is.
  if (bought.status === reportStates.signed && report.status >= reportStates.partlyPaid) refuse('该认购已回款，不能修改')
}

/** A room is one customer's. What was entered for a report that never came to a purchase holds none. */
export function refuseIfTaken(houseId: number, reportId: number): void {
  const isTaken = subscriptions.find((one) => one.houseId === houseId && one.reportId !== reportId && hasBought(reports.the(one.reportId)))
  if (isTaken) refuse('该房号已由其他客户认购')
}

function customersOf(entry: Call): Subscription['customers'] {
  // Names come as one text and phones as a list, paired by place: two names with three phones
  // leave the third name empty, and names beyond the phones are dropped.
  const names = entry.text('customerName').split(',')
  const customers = entry.list('customerPhone').map((phone, index) => ({ name: names[index] ?? '', phone }))
  return customers.length && customers.every(({ phone }) => isPhone(phone)) ? customers : refuse('请输入客户的11位手机号码')
}

/** One entry of the list, checked, and the subscription that it changes. A room that is sent again is the same subscription. */
function read(entry: Call) {
  const report = askedReport(entry, 'reportId', 'agent')
  if (report.status !== reportStates.visited && !hasBought(report)) refuse('客户到访后才能认购')
  const room = rooms.get(entry.number('houseId')) ?? refuse('请输入房号')
  if (estates.get(room.estateId)?.newHouseId !== report.newHouseId) refuse('该房号不属于报备的楼盘')
  const known = subscriptionsOf(report.id)
  const ofRoom = known.find((one) => one.houseId === room.id)
  // An id is looked up among this report's subscriptions only, so one of another report is
  // refused. Without an id the room decides.
  const stored = entry.number('id') ? (known.find((one) => one.id === entry.number('id')) ?? refuse('该认购不存在')) : ofRoom
  // Stops a subscription from being moved to a room that another one of the same report has.
  if (ofRoom && ofRoom !== stored) refuse('该房号已认购')
  refuseIfTaken(room.id, report.id)
  const shares = entry.listIn<{ partner?: { id: number }; proportion: string }>('partner')
  // `||` refuses a 0 for the area and the price, while the counts of rooms may be 0. Proportions
  // are percentages: 30 becomes the ratio 0.3.
  const values = {
    reportId: report.id,
    houseId: room.id,
    ...namesOfRoom(room),
    square: entry.number('square') || refuse('请输入房屋面积'),
    countRoom: entry.number('countRoom'),
    countHall: entry.number('countHall'),
    countToilet: entry.number('countToilet'),
    usage: entry.need('usage', '请选择房屋用途'),
    paymentMethod: entry.need('paymentMethod', '请选择付款方式'),
    totalPrice: entry.number('totalPrice') || refuse('请输入房屋总价'),
    purchaseDate: entry.day('purchaseDate') || entry.today,
    dealPropertyConsultant: entry.need('dealPropertyConsultant', '请输入置业顾问姓名'),
    confirmIntentionRemark: entry.text('confirmIntentionRemark'),
    customers: customersOf(entry),
    customerSource: entry.need('customerSource', '请输入客户来源'),
    partner: checkedShares(
      shares.map(({ partner, proportion }) => ({ employeeId: Number(partner?.id), ratio: product(proportion, 0.01) })),
    ),
  }
  // Comes after `values`, since the new shares are needed for the comparison.
  if (stored) {
    refuseIfSettled(stored, report)
    refuseOtherShares(stored, values.partner)
  }
  return { stored, values }
}

answer({
  getReportAndReportSubscriptionByReportId(call) {
    const report = askedReport(call, 'reportId', 'reader')
    return subscriptionsOf(report.id).map((one) => subscriptionRow(one, report, call.me))
  },

  getReportSubscriptionDetailById(call) {
    const { subscription, report } = askedSubscription(call, 'id', 'reader')
    return subscriptionRow(subscription, report, call.me)
  },

  /** All entries or none. */
  insterPurchaseInfo(call) {
    // Reads the whole list before anything is stored, so that a refusal at the last entry leaves
    // the first unwritten too.
    const entries = call.records('reportSubscription').map((entry) => read(entry))
    if (!entries.length) refuse('请填写认购信息')
    // `read` compares an entry with stored subscriptions only, so two new ones for the same room
    // would both get through it.
    if (new Set(entries.map(({ values }) => values.houseId)).size < entries.length) refuse('同一房号不能认购两次')
    for (const { stored, values } of entries) {
      // A changed subscription gets no new status or signing time here; those two are set for a
      // new one.
      if (stored) Object.assign(stored, values)
      else subscriptions.add({ ...values, status: reportStates.subscribed, signContractTime: '' })
    }
  },
})
