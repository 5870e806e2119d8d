/*
 * Lets agents collect money on archived contracts through Alipay or WeChat, and shows what has
 * come in. placeOrder checks the request and hands out the address of a pay page; orderState tells
 * whether that order was paid, still waits or is closed. The overview of a contract puts these
 * orders next to what the office collected. At the end, a page for customers stands in for
 * scanning the code: it lists the waiting orders and pays one through the same pay function as the
 * order's own page.
 */
import { html } from 'hono/html'
import { collectionServices, contractStates, type CollectionService } from '../../../../src/api/codes/contracts'
import { sumOf } from '../../../common/figures/fen'
import { revenues, revenuesOf, type Revenue } from '../../../common/records/deals'
import { newKey } from '../../../common/signing/papers'
import { askedContract, readContract } from '../../../common/signing/signing'
import { valuesOf } from '../../../common/values/values'
import { answer, newest, outside, outsideButton, refuse, type Call } from '../../../core'
import {
  accountOf,
  cityOf,
  isPayable,
  orderNumber,
  ordersOf,
  pay,
  payAddress,
  payersOf,
  paymentOrders,
  receiptAddress,
  services,
  tradeStatus,
  type PaymentOrder,
} from './orders'
import { moneyOfContract } from './receipts'

function placeOrder(call: Call, type: CollectionService) {
  const contract = askedContract(call, 'fddRecordId')
  if (contract.contractType !== contractStates.archived) refuse('合同签署完毕后才能收款')
  const [amount, moneyType] = [call.text('amount'), call.text('moneyType')]
  // Accepts up to twelve digits with at most two decimals, also '5.' and '.5', which are stored as
  // '5.00' and '0.50'. The pattern lets '0.00' through, so zero is caught by the second half.
  if (!/^\d{1,12}(\.\d{0,2})?$|^\.\d\d?$/.test(amount) || !Number(amount)) refuse('收款金额须大于0，且最多两位小数')
  if (!valuesOf('transaction_mony_type').some(({ value }) => value === moneyType)) refuse('请选择款项')
  const payer = payersOf(contract).find((one) => one.userId === call.number('userId')) ?? refuse('付款人不是该合同的签约方')
  if (call.cityId !== cityOf(contract)) refuse('只能收款到合同所在城市的账户')
  // Refuses both when the city has no account for this service and when its account names no
  // company yet.
  const companyName = accountOf(call.cityId, type)?.companyName ?? refuse('当前城市暂无收款账户')
  // These terms decide whether two requests mean the same payment. The amount is brought to two
  // decimals first, or '3500.5' and '3500.50' would count as two payments and get two codes.
  const terms = { type, contractId: contract.id, userId: payer.userId, amount: Number(amount).toFixed(2), moneyType }
  const isSame = (one: PaymentOrder) => Object.entries(terms).every(([name, value]) => one[name as keyof typeof terms] === value)
  const order =
    // Whoever got no answer asks once more, and a colleague may be asking, too: with two codes the payer could pay twice.
    paymentOrders.find((one) => isPayable(one, call.now) && isSame(one)) ??
    paymentOrders.add({
      ...terms,
      orderNo: orderNumber(call.moment, paymentOrders.all().length + 1),
      payerName: payer.name,
      companyName,
      employeeId: call.me.id,
      createTime: call.moment,
      payTime: '',
      key: newKey(),
    })
  // For an order that was found again this restarts the time to pay, so whoever asks gets a code
  // with its full time left. The order number keeps the digits of the first request.
  order.createTime = call.moment
  return { url: payAddress(order), orderNo: order.orderNo }
}

/** An order is for those to see who may read its contract. */
function readOrder(order: PaymentOrder | undefined, call: Call): PaymentOrder {
  if (!order) refuse('该订单不存在')
  // Its result is not needed: it is called to refuse those who may not read the contract.
  readContract(order.contractId, call.me)
  return order
}

function orderState(call: Call, type: CollectionService) {
  // The service is part of the search, so a WeChat order is not found through the Alipay call.
  const order = paymentOrders.find((one) => one.type === type && one.orderNo === call.text('orderNo'))
  return tradeStatus(readOrder(order, call), call.now)
}

/** What the office collected for the report of a contract, among what was paid through the app. */
const collectedRow = ({ id, receiptAmount, dateOfReceiptAndPayment: createDate, moneyType }: Revenue) => ({
  id,
  tradeNo: '',
  receiptAmount,
  createDate,
  moneyType,
  source: '办公室收款',
  tradeStatus: 'TRADE_SUCCESS',
})

answer({
  getSignList: (call) => payersOf(askedContract(call)),
  getAccountInfoByCityId: (call) => accountOf(call.cityId, call.number('type')),

  saveCustomerCommissionOrder: (call) => placeOrder(call, collectionServices.alipay),
  saveWechatCustomerCommissionOrder: (call) => placeOrder(call, collectionServices.wechat),
  getCustomerCommissionOrderNew: (call) => orderState(call, collectionServices.alipay),
  getWechatPayOrderStatus: (call) => orderState(call, collectionServices.wechat),

  getOrderInfoByRecordId(call) {
    // The number is of the kind fddRecordId, but this call sends it under the name recordId.
    const contract = askedContract(call, 'fddRecordId', 'recordId')
    // One that may still be paid has neither succeeded nor failed.
    const [waiting, done] = [true, false].map((payable) => ordersOf(contract.id).filter((one) => isPayable(one, call.now) === payable))
    // These include orders that ran out unpaid, listed as TRADE_CLOSED with the time they were
    // asked for, since they have no time of payment.
    const orders = done!.map((order) => ({
      id: order.id,
      tradeNo: order.orderNo,
      receiptAmount: order.amount,
      createDate: order.payTime || order.createTime,
      moneyType: order.moneyType,
      source: services[order.type],
      tradeStatus: tradeStatus(order, call.now),
    }))
    // For each kind of money, open says what is still to come and due what was owed in all. With
    // only 100.1 of a fee unpaid, the row shows 100.1 beside the full fee.
    const { due, open } = moneyOfContract(contract)
    return {
      list: [...revenuesOf(contract.transactionReportId ?? 0, '实收').map(collectedRow), ...orders.reverse()],
      receivables: open.map(({ moneyType, receiptAmount: openAmount }) => ({
        moneyType,
        openAmount,
        receiptAmount: sumOf(
          due.filter((one) => one.moneyType === moneyType),
          'receiptAmount',
        ),
      })),
      isAwaited: waiting!.length > 0,
    }
  },

  getCommissionReceipt(call) {
    // The list above mixes office revenues and orders, and either number can come back here.
    // Revenues are tried first to give them their own answer, which relies on the two tables not
    // sharing numbers.
    if (revenues.get(call.number('aliOrderId'))) refuse('这笔款项由办公室收取，没有电子收条')
    const order = readOrder(paymentOrders.get(call.number('aliOrderId')), call)
    return order.payTime ? receiptAddress(order) : refuse('该订单尚未支付，没有收条')
  },
})

outside({
  title: '扫码付款',
  place: 'customers',
  show(now) {
    const open = paymentOrders.where((one) => isPayable(one, now)).sort(newest('createTime'))
    if (!open.length) return html`<p class="soft">没有等待付款的订单。</p>`
    return html`<table>
      ${open.map(
        (order) =>
          html`<tr>
            <td><a href="${payAddress(order)}">${order.moneyType} ${order.amount}元</a><br /><small>${services[order.type]}</small></td>
            <td>${outsideButton('pay', `${order.payerName}付款`, { key: order.key })}</td>
          </tr>`,
      )}
    </table>`
  },
  actions: {
    pay({ key }, now) {
      // The order may have been paid or have run out since the page was shown, so the outcome of
      // pay decides the message, not the earlier list.
      const order = paymentOrders.find((one) => one.key === key)
      return order && pay(order, now) ? `${order.payerName}已支付${order.amount}元` : '这笔订单已支付或已过期'
    },
  },
})
