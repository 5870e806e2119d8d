/*
 * Serves the two pages of a payment order, both found by the key in their address. The pay page
 * shows the terms with a button that posts back to the same address; once paid, it sends the
 * visitor on to the receipt. Both are drawn by show and differ in title, time of payment and
 * button.
 */
import type { Context, Hono } from 'hono'
import { html } from 'hono/html'
import { number2text } from '../../../../src/runtime/text/money-words'
import { momentText, yuanText } from '../../../../src/runtime/text/values'
import { document, type Html } from '../../../common/pages/layout'
import { contracts } from '../../../common/signing/contracts'
import { deadLink, postButton } from '../../../common/signing/page-parts'
import { isPayable, pay, paymentOrders, services, type PaymentOrder } from './orders'

const byKey = (context: Context) => paymentOrders.find((one) => one.key === context.req.param('key'))

async function show(context: Context, title: string, order: PaymentOrder, end: Html | '' = '') {
  // An unpaid order has an empty payTime, and spreading the empty text adds no row.
  const facts = {
    付款人: order.payerName,
    收款单位: order.companyName,
    款项: order.moneyType,
    合同: contracts.get(order.contractId)?.docTitle,
    收款方式: services[order.type],
    交易编号: order.orderNo,
    ...(order.payTime && { 支付时间: momentText(order.payTime) }),
  }
  const page = html`<h1>${title}</h1>
    <section>
      <p class="price">${yuanText(order.amount)}</p>
      <p class="soft">${number2text(order.amount)}</p>
      <table class="terms">
        ${Object.entries(facts).map(
          ([label, value]) =>
            html`<tr>
              <th>${label}</th>
              <td>${value}</td>
            </tr>`,
        )}
      </table>
    </section>
    ${end}`
  return context.html(await document(title, page))
}

/** What the payer sees when he has scanned the code, and the receipt. */
export default function orderPages(app: Hono): void {
  app.on(['GET', 'POST'], '/api/pages/pay/:key', (context) => {
    const [order, now] = [byKey(context), context.get('now')]
    // The result is dropped, because the lines below read the order afresh and answer for each
    // outcome.
    if (order && context.req.method === 'POST') pay(order, now)
    // Must come before the check for payable, which a paid order fails: it would get the dead link
    // instead of its receipt. The 303 makes the browser fetch the receipt with GET, so reloading
    // it does not post again.
    if (order?.payTime) return context.redirect(`/api/pages/receipt/${order.key}`, 303)
    if (!order || !isPayable(order, now)) return deadLink(context, '订单不存在或已过期，请经纪人重新发起收款。')
    return show(context, `${services[order.type]}付款`, order, postButton('确认付款'))
  })

  app.get('/api/pages/receipt/:key', (context) => {
    const order = byKey(context)
    return order?.payTime ? show(context, '收条', order) : deadLink(context, '没有这张收条。')
  })
}
