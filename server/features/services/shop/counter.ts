/*
 * Shows the store's counter as a page outside the app, with unpaid orders and lent goods, and
 * carries out what its buttons ask. Payment turns an order into outbound records that wait to be
 * collected; a return closes the loan and puts the goods back into stock. Both actions answer with
 * a sentence for the page.
 */
import { html } from 'hono/html'
import { outboundKinds, outboundStates } from '../../../../src/api/codes/services'
import { nameOf } from '../../../common/people/people'
import { dayText, outside, outsideButton } from '../../../core'
import { supplyOrders, totalOf } from './orders'
import { outboundRecords } from './outbound'
import { giveBack, goodsView, type Goods } from './supplies'

const named = (list: Goods[]) => list.map((goods) => `${goodsView(goods).suppliesName}x${goods.num}`).join('、')

const line = (employeeId: number, goods: Goods[], button: ReturnType<typeof html>) =>
  html`<tr>
    <td>${nameOf(employeeId)}<br /><small>${named(goods)}</small></td>
    <td>${button}</td>
  </tr>`

outside({
  title: '库管处',
  show() {
    const lines = [
      ...supplyOrders
        .all()
        .map((one) => line(one.employeeId, one.goods, outsideButton('paySupplies', `支付${totalOf(one)}元`, { id: one.id }))),
      ...outboundRecords
        .where(({ status }) => status === outboundStates.toReturn)
        .map((one) => line(one.employeeId, [one], outsideButton('returnSupplies', '归还', { id: one.id }))),
    ]
    return lines.length
      ? html`<table>
          ${lines}
        </table>`
      : html`<p class="soft">没有等待付款的订单，也没有借出的物品。</p>`
  },
  actions: {
    paySupplies({ id }) {
      const order = supplyOrders.get(id)
      // An order is stored only while it is unpaid, so a second press finds none and adds no
      // records.
      if (!order) return '这笔订单已支付或已撤销'
      // One record for each option in the order. Stock stays as it is, since it was taken when the
      // order was made.
      for (const goods of order.goods)
        outboundRecords.add({
          ...goods,
          employeeId: order.employeeId,
          outboundType: outboundKinds.bought,
          status: outboundStates.toCollect,
        })
      supplyOrders.remove(order.id)
      return `${nameOf(order.employeeId)}已支付${totalOf(order)}元，可以领取了`
    },
    returnSupplies({ id }, now) {
      const record = outboundRecords.get(id)
      // An unknown id gives undefined, which differs from toReturn too and gets the same answer.
      if (record?.status !== outboundStates.toReturn) return '这件物品没有借出'
      // The day of return replaces the day it was due. The new status also keeps a second press
      // from adding the goods to the stock again.
      Object.assign(record, { status: outboundStates.returned, returnDate: dayText(now) })
      giveBack([record])
      return `${named([record])}已归还`
    },
  },
})
