/*
 * Plays sale contract applications through a simulated phone, from the customer's form and the
 * house side's answers to the signer's list, voiding and reviving. The tests and the phone work on
 * the same server tables: a test picks or changes records directly, taps through the screens, then
 * checks the requests sent, the texts shown and the records left behind. Records are picked by
 * their state and not by fixed ids, after the phone has been started. `refuse` and `hold` play a
 * server that fails or is slow.
 */
import { expect, test } from 'vitest'
import { decrypt } from '@/api'
import { todoStates } from '@/api/codes/approvals'
import { contractStates, signStages } from '@/api/codes/contracts'
import { openLink, topScreen } from '@/runtime/navigation/stack'
import { todoKinds, todos } from '../../../../server/common/approvals/todos'
import { certificates } from '../../../../server/common/files/recognition'
import { persons } from '../../../../server/common/people/persons'
import { listings } from '../../../../server/common/records/listings'
import { accounts, mainAgent } from '../../../../server/common/seeding/accounts'
import { contractNumbers, contracts } from '../../../../server/common/signing/contracts'
import { paymentOrders } from '../../../../server/features/rental-contracts/payments/orders'
import { signApplications } from '../../../../server/features/sale-contracts/sign-applications'
import { matchesOf } from '../../../../server/features/viewings/matches'
import { startPhone } from '../../../../test/phone'

/**
 * Searches the table again at each call. The `!` only quiets the type checker: with no such to-do,
 * the caller fails at its first property access.
 */
const houseSideTodo = () => todos.find((one) => one.type === todoKinds.signingHouseSide && one.employeeId === mainAgent)!

test('the customer side is checked in order, and goes out with the customer encrypted', async () => {
  const phone = await startPhone({ as: '1005' })
  // Takes a viewing whose house has no application yet, so the one added below is the only one
  // that can compete for it.
  const { look, listing, customer } = matchesOf(mainAgent, 1).find(
    (match) => !signApplications.find((one) => one.houseId === match.listing.id),
  )!
  const { id: _id, ...application } = signApplications.all()[0]!
  // `meansThisCustomer` looks for an application that isn't closed, for the same room and under
  // another customer name. This copy fits all three, which brings up the question about 先来人 later
  // on.
  signApplications.add({
    ...application,
    houseId: listing.id,
    employeeId: mainAgent,
    customerName: '先来人',
    respondStatus: signStages.filed,
  })
  // The refused check is shown as a notice, and the form must still load its house once that is
  // dismissed.
  phone.refuse('authenticationCheck', '尚未认证')
  phone.open('signView', {
    signType: 1,
    houseId: listing.id,
    takeLookId: look.id,
    customerName: customer.name,
    customerPhone: `${customer.phoneNumber},13900000000`,
  })
  await phone.sees('尚未认证')
  await phone.tap('确定')
  await phone.sees(listing.propertyNo)
  // The order is that of `customerSideRules`: each 提交 names the first field still empty, and the
  // taps after it fill just that field, so the next round meets the next complaint.
  const steps: [complaint: string, ...taps: string[]][] = [
    ['请选择客户性别', '女'],
    ['请选择预计签约时间', '预计签约时间', '确定'],
    ['请选择售后人员', '售后人员'],
    ['请选择房款交付方式', '房款交付方式', '按揭付款'],
  ]
  for (const [complaint, ...taps] of steps) {
    await phone.tap('提交')
    await phone.sees(complaint)
    for (const text of taps) await phone.tap(text)
    // This picker needs a second tap on a person it has found, which is reached by selector as it
    // has no fixed text.
    if (taps[0] === '售后人员') await phone.tapOn('.search-picker .found')
  }
  // Turns `accompanyingSignature` from its default 是 to 否, hence the `whetherWithSign` of '-1'
  // below.
  await phone.tap('否', 0)
  // The price changes after the form has loaded it. The first 提交 must therefore stop and send
  // nothing, and the second goes out with the new price.
  listing.sellPrice += 1
  await phone.tap('提交')
  await phone.sees('请核对后再提交')
  expect(phone.requests('request.submitApplyContract')).toEqual([])
  await phone.tap('提交')
  await phone.sees(`您为先来人申请的签约还在进行中，房源归先签署完毕的客户。确定再为${customer.name}申请吗？`)
  await phone.tap('确定')
  await phone.sees('操作成功！')

  const { data } = phone.requests('request.submitApplyContract')[0]!
  expect(decrypt(String(data.customerName))).toBe(customer.name)
  expect(data).toMatchObject({
    whetherWithSign: '-1',
    signDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    price: String(listing.sellPrice),
  })
  // 按揭付款 is written as delivery method 2, `buyerAgent` keeps its default 否, and the two numbers
  // joined by a comma in `customerPhone` have become two entries.
  expect(JSON.parse(String(data.secondInfo))).toEqual({
    deliveryMethod: 2,
    accompanyingSignature: '否',
    buyerAgent: '否',
    certificate: [customer.phoneNumber, '13900000000'],
  })
})

test('nobody is filed under the number of somebody who could not be looked up', async () => {
  const phone = await startPhone({ as: '1005' })
  const known = persons.all().find(({ urls }) => urls.every(Boolean))!
  phone.open('signView', { signType: 1, houseId: signApplications.all()[0]!.houseId, customerPhone: known.phone })
  await phone.sees(known.identityNumber)
  // The lookup of the second number fails. The identity number found for the first must vanish all
  // the same, or it would be filed under a phone that isn't its owner's.
  phone.refuse('getUserInfoByPhone', '系统繁忙')
  await phone.type('电话', '13900000000')
  await phone.misses(known.identityNumber)
})

test.each(['before its phone', 'while its phone is looked up'])('a name that is typed %s stays', async (when) => {
  const phone = await startPhone({ as: '1005' })
  phone.open('signView', { signType: 1, houseId: listings.all()[0]!.id })
  await phone.idle()
  // The answer is held back until `release()`. In the first case the name is there before the
  // number is typed, in the second it is typed while the lookup waits; either way the late answer
  // must not replace 张小满.
  const release = phone.hold('getUserInfoByPhone')
  const fields = ['姓名', '电话']
  for (const field of when === 'before its phone' ? fields : fields.toReversed())
    await phone.type(field, field === '姓名' ? '张小满' : '13912340099')
  release()
  await phone.idle()
  expect(phone.text).toContain('张小满')
})

test('the house side sends its answers and pictures, keeps a name without its picture, and finishes the to-do', async () => {
  const phone = await startPhone({ as: '1005' })
  const todo = houseSideTodo()
  openLink(todo.pagePath)
  await phone.sees('房产证图片')
  await phone.idle()
  // Among the 是 buttons, 0 answers for the seller's agent and 3 for the leak. The questions about
  // pledge, lease and death stay at 否, so their `Two` keys are the ones expected to hold 是 below.
  await phone.tap('是', 0)
  await phone.tap('是', 3)
  await phone.tap('删除图片', 0)
  await phone.tap('上传人像页', 0)
  await phone.pick('相册', [new File(['x'], 'blurred.gif', { type: 'image/gif' })])
  await phone.sees('图片模糊，无法识别')
  await phone.tap('上传图片')
  await phone.pick('相册', [new File(['x'], 'room.gif', { type: 'image/gif' })])
  await phone.sees('操作成功！')
  await phone.tap('提交')
  await phone.until(() => todo.complete === todoStates.done, 'the to-do is done')

  // Passes only if no entry has an empty name: the picture that couldn't be recognised must not
  // blank the name that is sent.
  expect(phone.requests('modifyIdCardByPhone')[0]!.data).toMatchObject({
    modifyIdcardDtos: expect.not.arrayContaining([expect.objectContaining({ name: '' })]),
  })
  const answers = JSON.parse(signApplications.the(todo.about).expandInfo)
  // The comparison minds the order, which is the one in which `expandInfoOf` writes its keys.
  expect(Object.keys(answers).filter((name) => answers[name] === '是')).toEqual([
    // As the inspection has found the house.
    'fitmentThree',
    'sellerAgent',
    'pledgeConditionTwo',
    'rentConditionTwo',
    'leakOne',
    'dieTwo',
  ])
  // `imagesList` is JSON text inside JSON text, so it is parsed a second time. The picture just
  // uploaded stands last.
  expect(JSON.parse(answers.imagesList).at(-1)).toContain('/files/')

  // Sending the answered form again untouched must store the same answers, which proves that
  // `houseSideOf` reads back what `expandInfoOf` has written.
  openLink(todo.pagePath)
  await phone.sees('房产证图片')
  await phone.idle()
  await phone.tap('提交')
  await phone.until(() => phone.requests('houseApplyContract').length === 2, 'it is sent again')
  expect(JSON.parse(signApplications.the(todo.about).expandInfo)).toEqual(answers)
})

test("the house side of a listing without a certificate can't be sent", async () => {
  const phone = await startPhone({ as: '1005' })
  const todo = houseSideTodo()
  const { houseId } = signApplications.the(todo.about)
  // Moves the certificates away from the house, so the form loads with an empty `propertyList` and
  // `houseSideRules` stops it.
  for (const paper of certificates.where((one) => one.houseId === houseId)) paper.houseId = 0
  openLink(todo.pagePath)
  await phone.sees('业主信息')
  await phone.idle()
  await phone.tap('提交')
  await phone.sees('缺少房产证信息，请先完善房源信息后再次尝试')
})

test('a response leads to 待完善, where the contact panel takes the first tap of a card', async () => {
  const phone = await startPhone({ as: '1001' })
  const application = signApplications.the(houseSideTodo().about)
  phone.open('contractDetailForSigner', { applyContractId: application.id, type: 0 })
  await phone.sees('暂无房屋摘要')
  expect(phone.text).not.toContain('补充信息')
  await phone.tap('立即响应')
  await phone.sees(application.customerName)
  await phone.until(() => phone.requests('getApplyContractList').length > 0, 'the list is asked for')
  await phone.tap('联系经纪人', 0)
  expect(phone.requests('getApplyContractList')[0]!.data).toMatchObject({ respondStatus: '2', contractType: '' })
  await phone.sees('客源经济人电话')
  // The first tap on the card only closes the open contact panel; it takes the second to open the
  // application. Its `type` is then '1', which is `states.toComplete` as text.
  await phone.tapOn('.row-card')
  await phone.misses('客源经济人电话')
  await phone.tapOn('.row-card')
  expect(topScreen.value!.options).toEqual({ applyContractId: `${application.id}`, type: '1', delEmpId: `${mainAgent}` })
  await phone.tap('进度')
  // Only 已响应 is followed by a line of its own; the two steps after it are still to come and have
  // none.
  await phone.sees(/已响应\n.+\n待完善\n待签约/)
})

test('an archived contract is voided, once that was asked, and revived, unless it has a deal report', async () => {
  const phone = await startPhone({ as: '1001' })
  const [first] = signApplications.where(
    (one) => one.respondStatus === signStages.closed && !one.cancelled && !contracts.the(one.contractId).transactionReportId,
  )
  const contract = contracts.the(first!.contractId)
  // Gives the contract a deal report for the first half of the test. That must hide 生成成交报告 and
  // turn 作废 into a mere notice, after which no request may go out.
  contract.transactionReportId = 1
  phone.open('contractsList', { status: 2 })
  await phone.tap('搜索')
  await phone.type('请输入关键字搜索', String(first!.takeLookId))
  await phone.search('请输入关键字搜索')
  await phone.idle()
  expect(phone.text).not.toContain('生成成交报告')
  await phone.tap('作废')
  await phone.sees('该合同已生成成交报告，不可作废！')
  await phone.tap('确定')
  expect(phone.requests('cancelContract')).toEqual([])

  // The screen still shows the contract as it was loaded, so the list has to be pulled down before
  // the change counts.
  contract.transactionReportId = undefined
  await phone.pullDown()
  await phone.sees('生成成交报告')
  await phone.tap('作废')
  await phone.sees('确定作废')
  expect(phone.requests('cancelContract')).toEqual([])
  await phone.tap('确定')
  await phone.sees('没有已归档的合同')
  await phone.tap('已作废')
  await phone.tap('恢复')
  await phone.sees('合同恢复成功')
  await phone.tap('已归档')
  await phone.tap('生成成交报告')
  // The deal report goes by `fddContractId`, a different number from the contract's own id, so
  // passing `contract.id` would be wrong here.
  expect(topScreen.value!.options).toEqual({ fddContractId: `${contractNumbers.fddContractId.of(contract.id)}` })
})

test('an application that ended before it had a contract has none to revive', async () => {
  const phone = await startPhone({ as: '1001' })
  const application = signApplications.find((one) => one.respondStatus === signStages.responded && one.contractHandler === accounts.office)!
  // Closes the application straight from the responded stage, so it is listed under 已作废 without a
  // contract that 恢复 could act on.
  Object.assign(application, { respondStatus: signStages.closed, cancelled: true })
  phone.open('contractsList', { status: 2 })
  await phone.tap('已作废')
  await phone.tap('搜索')
  await phone.type('请输入关键字搜索', String(application.takeLookId))
  await phone.search('请输入关键字搜索')
  await phone.sees('签约失败')
  await phone.idle()
  expect(phone.text).not.toContain('恢复')
})

test('a contract is voided only by whoever has read what was paid on it', async () => {
  const phone = await startPhone({ as: '1001' })
  const application = signApplications.find(({ respondStatus, cancelled, contractId, contractHandler }) => {
    const isOpen = !contracts.get(contractId)?.transactionReportId
    return respondStatus === signStages.closed && !cancelled && isOpen && contractHandler === accounts.office
  })!
  application.updateTime = '2026-05-20 10:06:59'
  const contract = contracts.the(application.contractId)
  const order = paymentOrders.all()[0]!
  // Books a payment on the contract without reusing the copied order's id. The question must then
  // name it, with 15000.00 shown as 15,000元.
  paymentOrders.add({ ...order, id: undefined, contractId: contract.id, moneyType: '代收定金', amount: '15000.00', payTime: '2026-05-20' })

  phone.open('contractsList', { status: 2 })
  // Index 0 has to be the application picked above, since the checks below read its contract.
  await phone.tap('作废', 0)
  await phone.sees('代收定金15,000元')
  await phone.tap('取消')
  await phone.idle()
  expect(contract.contractType).toBe(contractStates.archived)

  // When the payments can't be read, the question says so instead of staying silent, and whoever
  // agrees can still void the contract.
  phone.refuse('getOrderInfoByRecordId', '系统维护中')
  await phone.tap('作废', 0)
  await phone.sees('未能查到收款记录')
  await phone.tap('确定')
  await phone.sees('合同作废成功')
})

test('an application that was withdrawn meanwhile is not worked on', async () => {
  const phone = await startPhone({ as: '1001' })
  const application = signApplications.find((one) => one.respondStatus === signStages.responded && one.contractHandler === accounts.office)!
  phone.open('contractDetailForSigner', { applyContractId: application.id, type: 1 })
  await phone.sees('待完善')
  await phone.idle()
  // The record is closed behind the open screen, which still offers 立即完善. The tap must find the
  // new status, withdraw the button and show 已作废.
  Object.assign(application, { respondStatus: signStages.closed, cancelled: true })
  await phone.tap('立即完善')
  await phone.sees('签约申请的状态已变更')
  await phone.misses('立即完善')
  expect(phone.text).toContain('已作废')
})
