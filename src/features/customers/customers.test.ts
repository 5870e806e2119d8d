/*
 * Takes customers through the whole app on a simulated phone: entering, calling, filtering,
 * changing, sharing and handing them on. Many tests are about timing: `hold` keeps an answer back
 * until the function it returned is called, so that other steps can come in between. The server's
 * records are shared objects, which tests change directly to prepare a case or to act as a
 * colleague. Where something must not happen, a test first lets the phone become idle, as the
 * check would otherwise pass too early.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { customerStates } from '@/api/codes/customers'
import { agencies } from '@/api/codes/listings'
import { openLink, relaunch, restoreStack, saveStack, topScreen } from '@/runtime/navigation/stack'
import { areas } from '../../../server/common/departments/organisation'
import { customers } from '../../../server/common/records/customers'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { startPhone, type Phone } from '../../../test/phone'

/**
 * Fills just what the form insists on: name, number, both ranges and the grade. Prices are in 万元
 * and areas in ㎡.
 */
async function fill(phone: Phone, name = '陈晓东') {
  await phone.type('姓名', name)
  await phone.type('联系电话', '13612340001')
  await phone.type('最小意向价格', '100')
  await phone.type('最大意向价格', '150')
  await phone.type('最小意向面积', '80')
  await phone.type('最大意向面积', '110')
  await phone.tap('客户等级')
  await phone.tap('A')
}

const enter = (phone: Phone) => phone.tapOn('[aria-label="新增客户"]')

/** The first customer of the tab, by his card. */
async function openFirst(phone: Phone) {
  await phone.tap('客户')
  await phone.tapOn('.customer-card')
  await phone.sees('客户电话：')
}

/**
 * The links that were clicked, in order. It outlives a test, so `watchDialler` empties it.
 */
let dialled: string[] = []
function watchDialler() {
  dialled = []
  // A spied click only notes its address and opens nothing; `this` is the link, hence a function
  // and not an arrow.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    dialled.push(this.href)
  })
}
afterEach(() => vi.restoreAllMocks())

test('a customer is entered, stands first in the list, is called, changed and found', async () => {
  watchDialler()
  const phone = await startPhone({ as: '1005' })
  await phone.tap('客户')
  await phone.sees('已返回30条数据')
  await enter(phone)
  // `contexts` holds the element of each call. One entry means that the page scrolls to the first
  // wrong field only, though five messages are shown.
  const { mock: scrolledTo } = vi.spyOn(Element.prototype, 'scrollIntoView')
  await phone.tap('提交')
  await phone.until(() => scrolledTo.contexts.length === 1, 'one field is shown')
  expect((scrolledTo.contexts[0] as Element).textContent).toContain('请填写客户姓名')
  for (const message of ['请填写客户姓名', '请输入手机号', '请选择完整价格区间', '请选择完整面积区间', '请选择客户等级'])
    await phone.sees(message)
  expect(phone.requests('savetransactionCustomer')).toEqual([])
  await fill(phone)
  await phone.tap('意向区域')
  await phone.tap('确定')
  await phone.tap('提交')
  await phone.sees('保存成功！')

  await phone.sees('住宅')
  // The list may still show its old rows for a moment, so this waits for the new card to come
  // first.
  await phone.until(() => document.querySelector('.customer-card')!.textContent!.includes('陈晓东'), 'he is first')
  await phone.sees('31')
  await phone.sees('已返回31条数据')
  // Both taps fall within the 800 ms in which `callCustomer` ignores the same number, so it is
  // dialled once.
  await Promise.all([phone.tap('打电话', 0), phone.tap('打电话', 0)])
  expect(dialled).toEqual(['tel:13612340001'])

  await phone.tapOn('.customer-card')
  await phone.tap('操作记录')
  await phone.sees('已更新维护时间')
  await phone.tap('编辑')
  await phone.sees('编辑客户')
  await phone.type('姓名', '陈晓西')
  await phone.tap('提交')
  await phone.sees('客户电话：')
  await phone.sees('陈晓西')
  // Back from the detail to the list, where the search must already find the new name.
  phone.back()
  await phone.type('输入姓名电话搜索', '晓西')
  await phone.sees('已返回1条数据')
})

test('of several numbers one is called, and where there is none it says so', async () => {
  watchDialler()
  const phone = await startPhone({ as: '1005' })
  const numbers = '13612340001,13612340002'
  // Everybody gets the same two numbers, so it doesn't matter whose card is first.
  for (const customer of customers.all()) customer.phoneNumber = numbers
  await phone.tap('客户')
  await phone.tap('打电话', 0)
  // The call is noted only after a number was chosen; closing the question would leave no record.
  expect(phone.requests('saveRecord')).toEqual([])
  await phone.tap('13612340002')
  await phone.until(() => dialled.length > 0, 'it is dialled')
  expect(dialled).toEqual(['tel:13612340002'])
  await phone.until(() => phone.requests('saveRecord').length === 1, 'the call is noted')

  // An empty text counts as no number, like null.
  for (const customer of customers.all()) customer.phoneNumber = ''
  await phone.tapOn('.customer-card')
  await phone.tap('打电话')
  await phone.sees('暂无客户电话')
  expect(dialled).toHaveLength(1)
})

test('filters narrow the list and can be taken back without closing; whoever leaves the search finds everything again', async () => {
  const phone = await startPhone({ as: '1005' })
  await phone.tap('客户')
  await phone.sees('我的客源')
  await phone.tap('有效', 0)
  await phone.misses('我的客源')
  // Counted from 0, so this is the fifth chip; choosing it sends the status that is awaited below.
  await phone.tapOn('.filter-choices .chip', 4)
  await phone.tap('确定')
  await phone.until(() => phone.requests('getCustomerList').at(-1)!.data.status === '9', 'the list was asked for')
  await phone.tap('无效', 0)
  await phone.tap('重置')
  // Resetting asks for the list at once, while the filter stays open.
  await phone.until(() => phone.requests('getCustomerList').at(-1)!.data.status === '', 'every status was asked for')
  await phone.sees('客户状态')
  // The first step back closes the filter, the second leaves the search.
  phone.back()
  await phone.misses('客户状态')
  phone.back()
  await phone.sees('我的客源')
  expect(phone.text).toContain('状态')
})

test('the count that is told is that of the last search, whichever answer comes first', async () => {
  const phone = await startPhone({ as: '1005' })
  // The answer for everybody is kept back, while the later search is answered with an empty list.
  const release = phone.hold('getCustomerList')
  await phone.tap('客户')
  await phone.until(() => phone.requests('getCustomerList').length === 1, 'everybody is asked for')
  phone.mend('getCustomerList')
  await phone.type('输入姓名电话搜索', '无此客户')
  await phone.sees('空空如也')
  // Now the older answer arrives last; its count must not be told over the empty result.
  release()
  await phone.idle()
  expect(phone.text).not.toContain('已返回')
})

test('what a refusal or a way back left of a new customer can be gone on with', async () => {
  const phone = await startPhone({ as: '1005' })
  await phone.tap('客户')
  await enter(phone)
  await fill(phone)
  // After a refusal the form stays open with everything that was typed.
  phone.refuse('savetransactionCustomer', '该号码属于公司员工，不能录入为客户')
  await phone.tap('提交')
  await phone.sees('该号码属于公司员工，不能录入为客户')
  await phone.sees('陈晓东')
  phone.back()
  await enter(phone)
  // A new form starts empty and only offers the earlier entry; it is filled in after 继续填写.
  expect(phone.text).not.toContain('陈晓东')
  await phone.tap('继续填写')
  await phone.sees('陈晓东')
  phone.mend('savetransactionCustomer')
  await phone.tap('提交')
  await phone.sees('保存成功！')
  await enter(phone)
  await phone.sees('婚姻状况')
  // Once saved, the entry must not be offered again.
  expect(phone.text).not.toContain('继续填写')
})

test('a customer whose state changes leaves the list of valid ones', async () => {
  const phone = await startPhone({ as: '1005' })
  await openFirst(phone)
  // Remembers the name, since the card at the top of the list must later show another one.
  const name = document.querySelector('.customer-facts h1')!.textContent!
  await phone.tap('更多')
  await phone.tap('修改状态')
  await phone.tap('无效')
  await phone.sees('确认修改为无效吗？')
  await phone.tap('确定')
  await phone.sees('转换状态')
  await phone.until(() => document.querySelector('.customer-facts .tags')!.textContent!.includes('无效'), 'his tag says so')
  phone.back()
  await phone.until(() => document.querySelector('.customer-card h3')!.textContent !== name, 'he is not in the list any more')
})

test('a free agent has no way into the public pools', async () => {
  const phone = await startPhone({ as: '1006' })
  await phone.tap('客户')
  await phone.sees('我的兼职')
  expect(phone.text).not.toContain('公客池')
  await phone.tapOn('.customer-card')
  await phone.tap('更多')
  await phone.tap('转入公客池')
  await phone.sees('暂未开放')
  // The entry is in the menu, but choosing it may send nothing.
  expect(phone.requests('returnPublicSea')).toEqual([])
})

test('a form that is opened again without the detail knows the customer, at the second try, too', async () => {
  const phone = await startPhone({ as: '1005' })
  await openFirst(phone)
  const { customerId } = topScreen.value!.options
  const name = document.querySelector('.customer-facts h1')!.textContent!
  // The first loading is refused, so the form has to get the customer by the reload, from the id
  // alone.
  phone.refuse('getCustomerDetail', '维护中')
  relaunch('addCustomer', { customerId })
  await phone.sees('维护中')
  phone.mend('getCustomerDetail')
  await phone.tap('重新加载')
  await phone.sees(name)
  await phone.tap('提交')
  await phone.sees('保存成功！')
  // The id in the options is a text, while the one that is sent is a number.
  expect(phone.requests('updateCustomerDetails')[0]!.data).toMatchObject({ id: Number(customerId), name })
})

test('a customer with a landline and a second number can be changed, and keeps both', async () => {
  const phone = await startPhone({ as: '1005' })
  // A landline followed by a second number: the form must neither reject this text nor cut it down
  // to one number when only the name changes.
  const phoneNumber = '028-87654321,13612340001'
  for (const customer of customers.all()) customer.phoneNumber = phoneNumber
  await openFirst(phone)
  await phone.tap('编辑')
  await phone.type('姓名', '陈晓西')
  await phone.tap('提交')
  await phone.sees('保存成功！')
  expect(phone.requests('updateCustomerDetails')[0]!.data).toMatchObject({ name: '陈晓西', phoneNumber })
})

test('a question about what a colleague has changed counts what it can’t name', async () => {
  const phone = await startPhone({ as: '1005' })
  await openFirst(phone)
  const customer = customers.all().find(({ id }) => id === Number(topScreen.value!.options.customerId))!
  // Two districts besides the first one, so the agent's starting point and the colleague's choice
  // differ.
  const [, given, theirs] = areas.all()
  customer.intentionCityAreaId = given!.id
  await phone.tap('编辑')
  await phone.type('户口所在地', '拉萨')
  await phone.type('最小意向价格', '1')
  await phone.tap('意向区域')
  await phone.tap('确定')
  // The colleague's changes reach the record after the form was loaded, in the same fields that
  // the agent has just touched.
  Object.assign(customer, { permanentResidence: '昆明', intentionPriceMin: '2', intentionCityAreaId: theirs!.id })
  await phone.tap('提交')
  // The district is told by its name and not by its id; a change that has no label is only
  // counted.
  await phone.sees(`同事修改了：\n“最小意向价格”：2\n“户口所在地”：昆明\n“意向区域”：${theirs!.areaName}\n另外1项`)
})

test('a customer who is changed again before his detail is loaded anew begins as he is stored', async () => {
  const phone = await startPhone({ as: '1005' })
  await openFirst(phone)
  await phone.tap('编辑')
  await phone.type('姓名', '陈晓西')
  // Two answers are held in turn: first that of the saving, then that of the detail which is
  // loaded after it.
  const saved = phone.hold('updateCustomerDetails')
  await phone.tap('提交')
  await phone.until(() => phone.requests('updateCustomerDetails').length > 0, 'it goes out')
  const detail = phone.hold('getCustomerDetail')
  saved()
  await phone.sees('客户电话：')
  // The form is opened while the detail behind it still waits for the changed customer.
  await phone.tap('编辑')
  detail()
  // Screens below the top one carry the class `under`, so this reads the first field of the form
  // in front.
  await phone.until(
    () => document.querySelector<HTMLInputElement>('.screen:not(.under) .van-field input')?.value === '陈晓西',
    'it is his new name',
  )
})

test('whoever leaves the form while it is saved finds an empty one the next time', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('addCustomer')
  await fill(phone)
  const release = phone.hold('savetransactionCustomer')
  await phone.tap('提交')
  await phone.until(() => phone.requests('savetransactionCustomer').length > 0, 'it is on its way')
  // Leaves while the saving is still on its way; it then succeeds with nobody on the form.
  phone.back()
  release()
  await phone.idle()
  phone.open('addCustomer')
  await phone.idle()
  expect(phone.text).not.toContain('陈晓东')
  // The entry was saved, so it must come back neither as text nor as something not yet submitted.
  expect(phone.text).not.toContain('尚未提交')
})

test('a customer who got no answer is changed where he stands, also after a restart of the app', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('addCustomer')
  await fill(phone)
  // The customer may be stored although no answer came, so a second submit must not enter him
  // twice.
  phone.lose('savetransactionCustomer')
  await phone.tap('提交')
  await phone.sees('没有收到回复')
  phone.mend('savetransactionCustomer')
  // Saving and restoring the stack plays the restart; the form and its unanswered submission have
  // to survive it.
  restoreStack(saveStack())
  await phone.idle()
  await phone.type('客户备注', '周末看房')
  await phone.tap('提交')
  await phone.sees('保存成功')
  // Exactly one record with this number, and it has the remark that was added after the restart.
  expect(customers.where(({ phoneNumber }) => phoneNumber === '13612340001')).toMatchObject([{ remark: '周末看房' }])
})

test('two taps on the wished-for district ask once, however long the districts take', async () => {
  const phone = await startPhone({ as: '1005' })
  // Both taps come before the districts are there, so each could open a picker of its own.
  const release = phone.hold('getCityInfoByCityId')
  phone.open('addCustomer')
  await phone.tap('意向区域')
  await phone.tap('意向区域')
  release()
  await phone.sees('选择区域')
  await phone.tap('确定')
  // A second picker would still be open after the first is confirmed.
  await phone.misses('选择区域')
  await phone.sees('锦江区')
})

test('who ends a share with one colleague shares with nobody', async () => {
  const phone = await startPhone({ as: '1006' })
  // The flag is 0 here, and only `sharedEmployeeId` tells that the customer is shared.
  for (const customer of customers.all()) Object.assign(customer, { isShare: 0, sharedEmployeeId: 1 })
  await openFirst(phone)
  await phone.tap('更多')
  await phone.tap('取消共享')
  await phone.until(() => !document.querySelector('.customer-facts')!.textContent!.includes('已共享'), 'his tag is gone')
  // Turning the stored 0 round would send 1; ending the share has to send 0.
  expect(phone.requests('updateIsShare')[0]!.data.isShare).toBe('0')
})

test("a question that comes too late isn't asked over another customer", async () => {
  const phone = await startPhone({ as: '1005' })
  const [first, second] = customers.where(({ employeeId }) => employeeId === mainAgent)
  // A screen below the detail, so that the loop of steps back has somewhere to end.
  phone.open('followRecords')
  phone.open('customerDtail', { customerId: first!.id })
  // The question about the pool needs this answer, so it stays pending while the agent moves on.
  const release = phone.hold('getEmployeeDeptHierarchy')
  await phone.tap('更多')
  await phone.tap('转入公客池')
  // Goes back until no detail is on top, whatever was opened over it.
  while (phone.screen?.includes('customerDtail')) phone.back()
  phone.open('customerDtail', { customerId: second!.id })
  await phone.sees('客户电话：')
  release()
  await phone.idle()
  // The question belonged to the first customer; over the second, a choice would move the wrong
  // one.
  expect(phone.text).not.toContain('选择公客池')
})

test("a question that nobody waits for any more isn't asked", async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('customerDtail', { customerId: customers.find(({ employeeId }) => employeeId === mainAgent)!.id })
  const release = phone.hold('getEmployeeDeptHierarchy')
  await phone.tap('更多')
  await phone.tap('转入公客池')
  // Giving up the wait has to hold even though the answer still arrives afterwards.
  await phone.tap('不再等待')
  release()
  await phone.idle()
  expect(phone.text).not.toContain('选择公客池')
})

test('a contract that is voided stays voided', async () => {
  const phone = await startPhone({ as: '1005' })
  const unsigned = customers.find(
    (one) => one.employeeId === mainAgent && one.unilateralFlag !== agencies.sole && one.status === customerStates.valid,
  )!
  phone.open('customerDtail', { customerId: unsigned.id })
  await phone.tap('单边代理合同')
  await phone.tap('作废')
  await phone.tap('确认')
  await phone.sees('已作废')
  await phone.misses('待签署')
  // Voiding ends on the detail, where no contract may be waiting for a signature any more.
  expect(phone.screen).toBe('/pages/customer/customerSea/customerDtail')
})

test('ends of a range say under their row that they are no numbers, or were typed in yuan', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('addCustomer')
  await fill(phone)
  // Seven digits, as a price in yuan would have; four are allowed, in 万元.
  await phone.type('最大意向价格', '1500000')
  await phone.type('最小意向面积', '-5')
  await phone.tap('提交')
  await phone.sees('最多填写4位，单位为万元')
  await phone.sees('请填写正确的数字')
  // Both ranges have two ends, so the message about incomplete ones would be misleading.
  expect(phone.text).not.toContain('请选择完整')
  expect(phone.requests('savetransactionCustomer')).toEqual([])
})

test('a customer who is handed to a colleague is gone from the list that comes up', async () => {
  const phone = await startPhone({ as: '1005' })
  await openFirst(phone)
  const { customerId } = topScreen.value!.options
  const first = () => document.querySelector('.customer-card')!.textContent
  // The card's whole text, compared later to see that another customer has moved up.
  const before = first()
  await phone.tap('更多')
  await phone.tap('转给同事')
  await phone.type('输入姓名,电话号码搜索', '1004')
  // Waits for the search, or the tap could hit a colleague of the unfiltered list.
  await phone.idle()
  await phone.tapOn('.colleague')
  // Declining must unmark the colleague and hand nobody over; the single request below proves it.
  await phone.tap('取消')
  await phone.until(() => !phone.shows('.colleague[aria-checked="true"]'), 'nobody is marked')
  await phone.tapOn('.colleague')
  await phone.tap('确定')
  await phone.sees('我的客源')
  // The ids travel as one text in the form of a JSON list, here with a single id.
  expect(phone.requests('transferCustomer').map(({ data }) => data.customerIdList)).toEqual([`[${customerId}]`])
  await phone.until(() => first() !== before, 'he is gone')
})

test.each([
  ['private?share=1', { isBelongTo: '0', sharedEmployeeId: String(mainAgent), source: '' }, '1'],
  ['private?type=1', { isBelongTo: '1', source: '兼职推客' }, '0'],
])('%s asks for its customers from the first request on', async (link, query, share) => {
  const phone = await startPhone({ as: '1005' })
  openLink(link)
  await phone.tapOn('.customer-card')
  // The list must hold exactly one request, so a first one without the link's filter would fail
  // the test.
  expect(phone.requests('getCustomerList').map(({ data }) => data)).toMatchObject([query])
  // The second link says nothing about `share`, yet the screen has it as "0".
  expect(topScreen.value!.options.share).toBe(share)
})
