/*
 * Tests the shop from shelf to approval through a simulated phone: browsing, buying, borrowing,
 * the cart, the user's own orders and the reviewer's decision. The stock, cart rows, orders and
 * applications of the server are imported, so a test can prepare them directly and count
 * afterwards what was really created. Many tests break a request and repeat it, because an order
 * must be neither lost nor placed twice.
 */
import { expect, test } from 'vitest'
import { openLink } from '@/runtime/navigation/stack'
import { applications, waitingApplications } from '../../../../server/common/approvals/applications'
import { todos } from '../../../../server/common/approvals/todos'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { cartRows, supplyOrders } from '../../../../server/features/services/shop/orders'
import { optionsOf, supplies } from '../../../../server/features/services/shop/supplies'
import { startPhone, type Phone } from '../../../../test/phone'

const supply = (name: string) => supplies.find((one) => one.name === name)!

/**
 * Opens the shop and taps the given texts in turn, each at its first place on the screen.
 */
async function shop(...taps: string[]) {
  const phone = await startPhone({ as: '1005' })
  phone.open('productShow')
  for (const text of taps) await phone.tap(text, 0)
  return phone
}

async function item(name: string, action: string) {
  const phone = await startPhone({ as: '1005' })
  // Goes straight to the goods page with the server's own record, without passing the shelf.
  phone.open('goodsDetail', { item: supply(name) })
  await phone.sees('推荐')
  await phone.tap(action)
  return phone
}

async function raise(phone: Phone, times = 1) {
  for (let done = 0; done < times; done++) await phone.tap('增加数量')
}

test('an empty category is no tab, and the trimmed search stays in force in another one', async () => {
  const phone = await shop()
  await phone.sees('夏季短袖')
  expect(phone.text).not.toContain('节日福利')
  // Without a search the field is left out altogether, not sent empty.
  expect(phone.requests('getAllSupplies')[0]!.data).not.toHaveProperty('name')

  await phone.tap('配饰')
  // Typed with a space at the end and not confirmed; choosing another category must apply it all
  // the same, trimmed.
  await phone.type('你想要的这里都有', '笔记 ')
  await phone.tap('办公用品')
  await phone.sees('工作笔记本')
  expect(phone.text).not.toContain('签字笔')
  expect(phone.requests('getAllSupplies').at(-1)!.data.name).toBe('笔记')
})

test('a shelf with more than one page shows all of it', async () => {
  const phone = await shop()
  await phone.sees('夏季短袖')
  // Everything but the id, so that the copies do not all carry the same one.
  const { id: _, ...shirt } = supply('夏季短袖')
  for (let number = 1; number <= 20; number++) supplies.add({ ...shirt, name: `衬衫${number}号` })
  // Leaves the shelf and returns, so that it is loaded with the shirts just added.
  await phone.tap('配饰')
  await phone.tap('衬衫')
  await phone.idle()
  await phone.scrollToEnd()
  await phone.sees('衬衫20号')
})

test('a late answer does not fill the sub-category that was chosen after it', async () => {
  const phone = await shop()
  await phone.sees('夏季短袖')
  const release = phone.hold('getAllSupplies')
  await phone.tap('西装')
  expect(phone.text).not.toContain('夏季短袖')
  // Lets the next request through, while the one already held still waits for `release`.
  phone.mend('getAllSupplies')
  await phone.tap('配饰')
  await phone.sees('品牌领带')
  release()
  await phone.idle()
  expect(phone.text).not.toContain('西装外套')
})

test('buying needs an option first, keeps it over closing, and reckons exactly', async () => {
  const phone = await item('带看鞋套', '立即购买')
  // Raised before an option is chosen, which does not count: the button below still reads ￥0.
  await raise(phone)
  await phone.sees('请先选择商品规格')
  await phone.tap('均码')
  await phone.tap('立即购买 ￥0')
  await phone.sees('请选择数量')
  await raise(phone)
  await phone.tap('取消')
  await phone.tap('立即购买')
  // The stock is shown at once, so the option outlasted the closing. The quantity did not: one
  // step before and three after it are sent as 3.
  await phone.sees('库存数量:5000双')
  await raise(phone, 3)
  phone.lose('addOrder')
  // In binary floating point 3 × 0.1 is 0.30000000000000004, so the amount needs exact reckoning
  // to be sent as '0.3'.
  await phone.tap('立即购买 ￥0.30')
  await phone.idle()
  phone.mend('addOrder')
  await phone.tap('立即购买 ￥0.30')
  await phone.sees('您购买的带看鞋套x3已提交,请前往库管处支付并领取')
  // Tapped twice, yet the record holds one order: the lost answer must not lead to a second
  // purchase.
  expect(phone.requests('addOrder').map(({ data }) => data)).toMatchObject([{ num: '3', totalPrice: '0.3', type: '1' }])

  // Three more are another order.
  const ordered = supplyOrders.all().length
  await phone.tap('立即购买')
  await raise(phone, 3)
  phone.fail('addOrder')
  await phone.tap('立即购买 ￥0.30')
  await phone.idle()
  phone.mend('addOrder')
  await phone.tap('立即购买 ￥0.30')
  // Counts the server's orders, as the tap that failed must not have left one of its own.
  await phone.until(() => supplyOrders.all().length === ordered + 1, 'it is ordered, too')
})

test('whoever closes the form before the answer still hears what he has ordered', async () => {
  const phone = await item('带看鞋套', '加入购物车')
  await phone.tap('均码')
  await raise(phone, 2)
  const release = phone.hold('addOrder')
  await phone.tap('加入购物车')
  // The form is closed while its answer is still held, so the message has to come without it.
  for (let times = 0; times < 2; times++) phone.back()
  await phone.misses('库存数量')
  release()
  await phone.sees('您购买的带看鞋套x2已加入购物车')
})

test.each([
  ['男士长袖衬衫', '该商品暂无库存'],
  ['周年纪念衫', '库存数量:0件'],
])('a size of %s that is sold out gives %s', async (name, text) => {
  const phone = await item(name, '加入购物车')
  await phone.tap('S')
  await phone.sees(text)
})

test('borrowing asks for all it needs, keeps it after a refusal, and sends only the last day', async () => {
  const phone = await item('投影仪', '借用')
  // Submits and waits for a text, be it a missing entry, the server's refusal or the final
  // success.
  async function lacks(text: string) {
    await phone.tap('提交')
    await phone.sees(text)
  }
  // Confirms the picker without turning it, which takes the day it opens on.
  async function pickToday(label: string) {
    await phone.tap(label)
    await phone.tapOn('.van-picker__confirm')
  }
  // With no option chosen the complaint is about stock. After that the form asks for quantity,
  // first day and last day, in this order.
  await lacks('该商品暂无库存,不可操作！')
  await phone.tap('便携款')
  await lacks('请选择数量')
  await raise(phone)
  await lacks('请选择开始借用时间')
  await pickToday('借用开始时间')
  await lacks('请选择结束借用时间')
  await pickToday('借用结束时间')
  // Nothing is filled in again after this, so the later success shows that the form kept its
  // entries.
  phone.refuse('suppliesOutboundRecord', '系统维护中')
  await lacks('系统维护中')
  phone.lose('suppliesOutboundRecord')
  await phone.tap('提交')
  await phone.idle()
  phone.mend('suppliesOutboundRecord')
  await lacks('操作成功')
  // The lost answer and the repeated tap together make one application.
  expect(waitingApplications('物资借用').filter(({ applyEmployeeId }) => applyEmployeeId === mainAgent)).toHaveLength(1)

  // The option has two ids: its own goes out as `properties`, that of the article as `suppliesId`.
  const { id, suppliesId } = optionsOf(supply('投影仪').id)[0]!
  // Compared as a whole, so a first day among the fields would fail the test.
  expect(phone.requests('suppliesOutboundRecord').at(-1)!.data).toEqual({
    suppliesId: String(suppliesId),
    properties: String(id),
    num: '1',
    type: '3',
    returnDate: expect.stringMatching(/^\d{4}\/\d\d\/\d\d$/),
    cityId: '35',
  })

  // Two more are another request, though one was asked for just before.
  await phone.tap('借用')
  await phone.tap('便携款')
  await raise(phone, 2)
  await pickToday('借用开始时间')
  await pickToday('借用结束时间')
  phone.fail('suppliesOutboundRecord')
  await phone.tap('提交')
  await phone.idle()
  phone.mend('suppliesOutboundRecord')
  await lacks('操作成功')
  expect(waitingApplications('物资借用').filter(({ applyEmployeeId }) => applyEmployeeId === mainAgent)).toHaveLength(2)
})

test('the late answer to one request leaves the next one as it is filled in', async () => {
  const phone = await item('宣传单页', '领用')
  await phone.tap('A5双面')
  await raise(phone)
  // The first request stays unanswered while the form is closed, opened again and filled in anew.
  const release = phone.hold('suppliesOutboundRecord')
  await phone.tap('提交')
  for (let times = 0; times < 2; times++) phone.back()
  await phone.misses('库存数量')
  await phone.tap('领用')
  await phone.tap('A5双面')
  await raise(phone, 2)
  release()
  await phone.sees('操作成功')
  await phone.idle()
  // Read after the first request has succeeded: that success must not reset the number in the form
  // now open.
  expect(phone.text).toMatch(/数量\n3\n/)
})

/**
 * Puts three rows into the server's cart before the tab is opened: 2 ties, 3 pairs of shoe covers
 * and 1 umbrella. `ids` keeps this order, which the tests rely on when they slice it.
 */
async function filledCart() {
  const phone = await shop()
  const rows = Object.entries({ 品牌领带: 2, 带看鞋套: 3, 品牌雨伞: 1 }).map(([name, num]) =>
    cartRows.add({ employeeId: mainAgent, optionId: optionsOf(supply(name).id)[0]!.id, num }),
  )
  await phone.tap('购物车')
  await phone.sees('品牌雨伞')
  return { phone, ids: rows.map(({ id }) => id) }
}

test('the cart adds up what is ticked, and tells of an order only once the server has it', async () => {
  const { phone, ids } = await filledCart()
  await phone.tap('提交')
  await phone.sees('请先选择商品')
  expect(phone.requests('modifyShoppingCart')).toEqual([])
  await phone.tap('全选')
  // Everything is ticked by now, so this tap takes the umbrella out again.
  await phone.tap('选择品牌雨伞')
  // The ties and the shoe covers together; the covers are 0.30 of it.
  await phone.sees('￥40.1')
  phone.refuse('modifyShoppingCart', '系统维护中')
  await phone.tap('提交')
  await phone.sees('系统维护中')
  expect(phone.text).not.toContain('已提交')

  phone.mend('modifyShoppingCart')
  await phone.tap('提交')
  await phone.sees('您购买的已提交，请前往库管处支付并领取')
  expect(phone.requests('modifyShoppingCart').at(-1)!.data).toMatchObject({ type: 2, orderItemIds: ids.slice(0, 2) })
})

test('a cart that was ordered from another phone meanwhile shows how it stands', async () => {
  const { phone, ids } = await filledCart()
  await phone.tap('全选')
  // Emptied on the server alone, so the screen submits rows that no longer exist and has to load
  // the cart again.
  for (const id of ids) cartRows.remove(id)
  await phone.tap('提交')
  await phone.sees('购物车已变化，请刷新后重试')
  await phone.sees('购物车还是空的')
})

test('whoever taps on while the cart loads anew is told that it does', async () => {
  const { phone } = await filledCart()
  await phone.tap('管理', 0)
  // Holds the reload that follows a deletion, not the deletion itself, which can therefore report
  // success.
  const answer = phone.hold('getShoppingCart')
  await phone.tap('删除品牌领带')
  await phone.sees('操作成功')
  expect(phone.text).not.toContain('加载中')
  // Tapped on a list that is out of date: it brings up the loading hint and deletes nothing, as
  // the umbrella at the end shows.
  await phone.tap('删除品牌雨伞')
  await phone.sees('加载中')
  answer()
  await phone.misses('加载中')
  expect(phone.text).toContain('品牌雨伞')
})

test('the manage mode outlasts a tab change but its ticks don’t; a row’s icon deletes that row alone', async () => {
  const { phone, ids } = await filledCart()
  const anyTicked = () => phone.shows('[role=checkbox][aria-checked=true]')
  // Ticks everything, leaves the cart and comes back to it.
  for (const text of ['管理', '全选', '首页', '购物车']) await phone.tap(text, 0)
  await phone.sees('品牌雨伞')
  expect([phone.text.includes('退出管理'), anyTicked()]).toEqual([true, false])

  await phone.tap('展业')
  // The deletion works but the reload after it is refused; the success must be told nevertheless.
  phone.refuse('getShoppingCart', '系统维护中')
  await phone.tap('删除品牌领带')
  await phone.idle()
  expect(phone.text).toContain('操作成功')
  phone.mend('getShoppingCart')
  // Coming back to the tab loads the cart again, which clears away the row that had stayed behind.
  for (const text of ['首页', '购物车']) await phone.tap(text, 0)
  await phone.idle()
  expect(phone.text).not.toContain('品牌领带')
  expect(cartRows.all().map(({ id }) => id)).toEqual(ids.slice(1))

  await phone.tap('全选')
  await phone.tap('删除')
  await phone.sees('购物车还是空的')
  expect(anyTicked()).toBe(false)
})

test('each tab of my orders has its own state and date', async () => {
  // The tap on 撤销 cancels the order waiting for payment, which leaves that tab empty.
  const phone = await shop('我的', '撤销')
  await phone.sees('没有待付款的订单')
  for (const [tab, text] of [
    ['待领取', /宣传单页[^]*归还时间：[^]*确认领取/],
    ['待归还', /激光测距仪\n借用[^]*编号：\n\d+\n出库时间：\n\d{4}/],
    ['已领取', /资料手提袋\n自用[^]*出库时间：\n\d{4}/],
    ['已归还', /全景相机[^]*归还时间：\n\d{4}/],
  ] as const) {
    await phone.tap(tab)
    await phone.sees(text)
  }
  // In the order of the taps above: each tab asks once, with its own state.
  expect(phone.requests('getSuppliesOutboundRecord').map(({ data }) => data.status)).toEqual(['2', '4', '3', '7'])
})

// Agreeing sends 3 with a ready-made opinion, refusing sends 2 with an empty one.
test.each([
  [['确定'], { status: '3', opinion: '同意' }],
  [['拒绝', '确定'], { status: '2', opinion: '' }],
])('the reviewer taps %j from his to-do, and has no buttons after that', async (taps, sent) => {
  const phone = await startPhone({ as: '1004' })
  const { pagePath, about } = todos.find(({ content }) => content === '审批物资出库')!
  openLink(pagePath)
  await phone.sees('500张')
  for (const text of taps) await phone.tap(text, 0)
  // Waits until the form has gone, by which time the decision has been sent.
  await phone.misses('申请信息')
  expect(phone.requests('approvalingOutbound')[0]!.data).toMatchObject({
    ...sent,
    processApplyId: String(about),
    step: '1',
    attachment: '[]',
  })
  // The server keeps the decision in other numbers than the request: 3 becomes 1, while 2 stays 2.
  expect(applications.the(about).steps[0]!.approveStatus).toBe(sent.status === '3' ? 1 : 2)

  // The same link is opened once more: the application can still be read but not decided again.
  openLink(pagePath)
  await phone.sees('500张')
  expect(phone.text).not.toContain('确定')
})
