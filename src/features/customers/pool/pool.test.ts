/*
 * Exercises the public pool: claiming customers, marking many at once, distributing own entries
 * and choosing a pool. `openPool` waits for a full first page, which the tests that count cards
 * rely on. Checks compare the cards in sight with the ids that were sent, so that a customer who
 * is skipped or sent twice shows up.
 */
import { expect, test } from 'vitest'
import { customers } from '../../../../server/common/records/customers'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { startPhone, type Phone } from '../../../../test/phone'

const cards = () => document.querySelectorAll('.row-card').length
const marked = () => document.querySelectorAll('.pool-row[aria-checked="true"]').length
/**
 * The ids travel as JSON text in `customerIdList`; this gives one array for each request, in the
 * order sent.
 */
const idsOf = (phone: Phone, operation: 'employeeReceiveCustomer' | 'distributionCustomer') =>
  phone.requests(operation).map(({ data }) => JSON.parse(String(data.customerIdList)) as number[])

async function openPool() {
  const phone = await startPhone({ as: '1005' })
  phone.open('maleGuest')
  // 30 is the page size asked for, so fewer cards mean that the page isn't there yet.
  await phone.until(() => cards() === 30, 'the first page is there')
  return phone
}
async function switchTo(phone: Phone, kind: string) {
  await phone.tap(kind)
  await phone.tap(kind)
  await phone.idle()
}

test('a customer claimed from his card is opened, and has left the pool on the way back', async () => {
  const phone = await openPool()
  expect(phone.requests('getPublicCustomerDeptList')[0]!.data).toMatchObject({ follow: '2', pageSize: '30', deptId: '', sort: '' })
  const first = () => document.querySelector('.row-card')!.textContent
  const before = first()
  await phone.tap('领取', 0)
  await phone.sees('客户电话：')
  // Destructuring takes the only id of the first request: a claim from a card sends a list of one.
  const [[id]] = idsOf(phone, 'employeeReceiveCustomer') as [[number]]
  expect(customers.the(id).employeeId).toBe(mainAgent)
  phone.back()
  // The text of the first card has to change, since the list must drop him without being opened
  // anew.
  await phone.until(() => first() !== before, 'he is gone')
})

test('全选 marks later pages too; what stays marked is claimed without opening anybody', async () => {
  const phone = await openPool()
  await phone.tap('编辑')
  await phone.tap('确认')
  await phone.sees('请选择客户')
  await phone.tap('全选')
  await phone.scrollToEnd()
  // Both conditions count: more than 30 cards prove that a second page came, and equal numbers
  // that its rows were marked on arrival.
  await phone.until(() => cards() > 30 && marked() === cards(), 'the second page is marked')
  const all = cards()
  // Unmarking one row also clears the box of 全选, and he is the one who is left at the end: `all -
  // 1` ids are sent.
  await phone.tapOn('.pool-row')
  expect(phone.shows('.pool-batch [aria-checked="true"]')).toBe(false)
  await phone.tap('确认')
  await phone.sees('领取成功')
  await phone.until(() => cards() === 1, 'one is left')
  expect(idsOf(phone, 'employeeReceiveCustomer').map((ids) => ids.length)).toEqual([all - 1])
  expect(phone.screen).toBe('/pages/customer/customerSea/maleGuest')
})

test("customers who were claimed without an answer are no colleague's", async () => {
  const phone = await openPool()
  // The claim gets no answer and the list can't be loaded again, so the card goes on offering 领取.
  // The second tap must then end in success, not in a message that he is taken.
  phone.lose('employeeReceiveCustomer')
  phone.fail('getPublicCustomerDeptList')
  await phone.tap('领取', 0)
  await phone.idle()
  phone.mend('employeeReceiveCustomer')
  await phone.tap('领取', 0)
  await phone.sees('领取成功')
  await phone.sees('客户电话：')
})

/**
 * Expects edit mode with at least one row marked; the colleague is looked up by his number.
 */
async function distributeMarked(phone: Phone) {
  await phone.tap('确认')
  await phone.type('请输入姓名或工号', '1004')
  await phone.idle()
  await phone.tapOn('.search-picker .found')
  await phone.tap('确定')
}

test('own entries are distributed, once; the whole pool has no edit mode', async () => {
  const phone = await openPool()
  await switchTo(phone, '我录入的')
  await phone.tap('编辑')
  await phone.tapOn('.pool-row', 0)
  await phone.tapOn('.pool-row', 2)
  await distributeMarked(phone)
  await phone.sees('已分配')
  expect([...document.querySelectorAll('.row-card button:disabled')].map((one) => one.textContent)).toEqual(['已分配', '已分配'])
  expect(marked()).toBe(0)

  await phone.tap('全选')
  // The two distributed customers stay in the list with disabled buttons, and 全选 has to pass them
  // over.
  const free = cards() - 2
  await distributeMarked(phone)
  const sent = () => idsOf(phone, 'distributionCustomer')
  await phone.until(() => sent().length === 2, 'the others are distributed')
  expect(sent().map((ids) => ids.length)).toEqual([2, free])
  // The set is as large as both requests together, so no id was sent twice.
  expect(new Set(sent().flat()).size).toBe(free + 2)

  await switchTo(phone, '全部公客')
  expect(phone.text).not.toMatch(/全选|编辑|完成/)
})

test('the bar names the pool that was chosen, and leads back to all of them', async () => {
  const phone = await openPool()
  const asked = () => phone.requests('getPublicCustomerDeptList').at(-1)!.data.deptId
  await phone.tap('公客池')
  await phone.tap('锦江店')
  await phone.until(() => asked() !== '', 'one pool is asked for')
  // The bar now bears the name of the chosen pool, so tapping that name opens the choice again.
  await phone.tap('锦江店', 0)
  await phone.tap('全部')
  await phone.until(() => asked() === '', 'all pools are asked for')
  await phone.sees('公客池')
})

test("somebody else's entry that has a follower can't be claimed", async () => {
  const phone = await startPhone({ as: '1005' })
  // The follower 3 means that he isn't free, and the entry is by employee 2, so he can be neither
  // claimed nor distributed here.
  const list = [{ id: 1, name: '陈先生', importEmployeeId: 2, followEmployeeId: 3 }]
  phone.answerWith('getPublicCustomerDeptList', { list, hasNextPage: false })
  phone.open('maleGuest')
  await phone.sees('陈先生')
  expect(document.querySelector('.row-card button:disabled')?.textContent).toBe('领取')
})
