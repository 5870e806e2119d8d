/*
 * Keeps the carts and the orders that wait for payment. Putting goods into the cart only checks
 * the stock; ordering them, at once or from the cart, takes it. Cancelling gives it back and
 * removes the order, while payment is handled by the counter, which reads the same table of
 * orders.
 */
import { supplyWays, cartActions, orderTypes } from '../../../../src/api/codes/services'
import { product, sum } from '../../../../src/runtime/text/money'
import { answer, groupBy, newest, refuse, table, type Call, type Row } from '../../../core'
import { askedGoods, giveBack, goodsView, mustBeInStock, priceOf, takeStock, type Goods } from './supplies'

/** One option in somebody's cart. It takes no stock yet. */
interface CartRow extends Row, Goods {
  employeeId: number
}

/** An order that waits for payment. Once it is paid, its goods are outbound records. */
interface SupplyOrder extends Row {
  employeeId: number
  goods: Goods[]
  createTime: string
}

export const cartRows = table<CartRow>('cartRows', { from: 29_310_001 })
export const supplyOrders = table<SupplyOrder>('supplyOrders', { from: 29_320_001 })

/**
 * The total isn't stored but worked out from the prices whenever it is asked for. Three pairs of
 * shoe covers at 0.1 must come to 0.3, where plain floating-point multiplication gives
 * 0.30000000000000004.
 */
export const totalOf = ({ goods }: SupplyOrder) => sum(...goods.map((one) => product(priceOf(one), one.num)))

const cartOf = ({ me }: Call) => cartRows.where(({ employeeId }) => employeeId === me.id)

function order(goods: Goods[], { me, moment }: Call): void {
  // Comes first, because it refuses when there is too little, and then no order may be left
  // behind.
  takeStock(goods)
  // Only option and number are copied, since goods from the cart are whole rows with an id and an
  // owner of their own.
  supplyOrders.add({ employeeId: me.id, goods: goods.map(({ optionId, num }) => ({ optionId, num })), createTime: moment })
}

function putIntoCart({ optionId, num }: Goods, call: Call): void {
  const row = cartOf(call).find((one) => one.optionId === optionId)
  // What is already in the cart counts too: with 3 there and 2 more wanted, 5 must be in stock.
  mustBeInStock({ optionId, num: num + (row?.num ?? 0) })
  if (row) row.num += num
  else cartRows.add({ employeeId: call.me.id, optionId, num })
}

answer({
  addOrder(call) {
    const goods = askedGoods(call, 'suppliesProperty', supplyWays.buy)
    if (call.number('type') === orderTypes.atOnce) order([goods], call)
    else if (call.number('type') === orderTypes.intoCart) putIntoCart(goods, call)
    else refuse('不支持的操作')
  },

  getShoppingCart(call) {
    const rows = cartOf(call).map((row) => ({ id: row.id, ...goodsView(row), singlePrice: priceOf(row) }))
    return [...groupBy(rows, ({ typeName }) => typeName)].map(([typeName, orderItem]) => ({ typeName, orderItem }))
  },

  modifyShoppingCart(call) {
    // A set, so that an id sent twice doesn't make the count of rows below look too small.
    const ids = new Set(call.list('orderItemIds').map(Number))
    const rows = cartOf(call).filter(({ id }) => ids.has(id))
    if (!ids.size) refuse('请先选择商品')
    // Ids that are gone or belong to somebody else found no row, and then nothing at all is done.
    if (rows.length < ids.size) refuse('购物车已变化，请刷新后重试')
    // A refusal in here ends the call before the rows are removed, so the cart stays whole.
    // Ordering and removing both end in the loop below.
    if (call.number('type') === cartActions.order) order(rows, call)
    else if (call.number('type') !== cartActions.remove) refuse('不支持的操作')
    for (const { id } of rows) cartRows.remove(id)
  },

  getPendingPaymentList: ({ me }) =>
    supplyOrders
      .where(({ employeeId }) => employeeId === me.id)
      .sort(newest('createTime'))
      .map((one) => ({
        orderId: one.id,
        orderTotalPrice: totalOf(one),
        orderItem: one.goods.map((goods) => ({ id: goods.optionId, ...goodsView(goods), createTime: one.createTime })),
      })),

  cancelOrder(call) {
    const unpaid = supplyOrders.get(call.need('orderId'))
    // A missing order gives undefined, which isn't the caller's id either, so it gets the same
    // answer as another person's order.
    if (unpaid?.employeeId !== call.me.id) refuse('订单已支付或已撤销')
    giveBack(unpaid.goods)
    supplyOrders.remove(unpaid.id)
  },
})
