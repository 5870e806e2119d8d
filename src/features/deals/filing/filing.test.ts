import { expect, test } from 'vitest'
import { contractStates } from '@/api/codes/contracts'
import { agencies } from '@/api/codes/listings'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { todoKinds, todos } from '../../../../server/common/approvals/todos'
import { nameOf } from '../../../../server/common/people/people'
import { customers } from '../../../../server/common/records/customers'
import { revenuesOf, transactionReports } from '../../../../server/common/records/deals'
import { listings } from '../../../../server/common/records/listings'
import { accounts, mainAgent } from '../../../../server/common/seeding/accounts'
import { contractNumbers, contracts, type Contract } from '../../../../server/common/signing/contracts'
import type { OwnerAgency } from '../../../../server/features/sole-agency/agencies'
import { startPhone, type Phone } from '../../../../test/phone'

const { fddContractId, fddUnilateralRecordId } = contractNumbers
const waiting = (kind: Contract['kind']) =>
  contracts.the(todos.find((one) => one.type === todoKinds.dealReport && contracts.get(one.about)?.kind === kind)!.about)
const soleAgency = () =>
  contracts.find((one) => one.kind === 'ownerAgency' && one.contractType === contractStates.archived && one.employeeId === mainAgent)!
const left = (phone: Phone) =>
  phone.until(() => phone.screen !== '/pages/signerForSellContract/pages/addTransactionReport/addTransactionReport', 'the form is left')
/**
 * Gives each receivable as one string, such as "客户佣金 0.1", so that kind, amount and order are
 * compared together.
 */
const receivablesOf = ({ transactionReportId }: Contract) =>
  revenuesOf(transactionReportId!, '应收').map((one) => `${one.moneyType} ${one.receiptAmount}`)

/** Of the agent whom the contract names, among his colleagues. */
const ownPlace = 5

async function chooseColleague(phone: Phone, row: string, nth = 0) {
  await phone.tap(row)
  await phone.tapOn('.search-picker .found', nth)
  // Without this wait the next tap could still hit the open list.
  await phone.until(() => !phone.shows('.search-picker'), 'the list is closed')
}

test('a sale is filed with two sharers and the receivables that were typed', async () => {
  const phone = await startPhone({ as: '1005' })
  const contract = waiting('sale') as Contract<{ firstPay: string }>
  const listing = listings.the(contract.houseId)
  listing.unilateralStatus = agencies.sole
  phone.open('addTransactionReport', { fddContractId: fddContractId.of(contract.id) })
  await phone.tap('提交')
  await phone.sees('请把分成信息填写完整')
  // The customer side has a single sharer at this point, and the last one cannot be removed.
  await phone.tap('删除')
  await phone.sees('最少应有一个客源方！')

  await phone.tapOn('.receivable', 1)
  await phone.tap('修改')
  await phone.type('应收金额', '0.1')
  await phone.tap('保存')
  await phone.tap('添加')
  await phone.tap('保存')
  await phone.sees('请将应收信息填写完整')
  await phone.tap('款项')
  await phone.tap('贷款服务费')
  // 3万 is no plain number, so the sheet stays open after 保存 and the next entry replaces it.
  await phone.type('应收金额', '3万')
  await phone.tap('保存')
  await phone.type('应收金额', '0.2')
  await phone.tap('保存')
  await phone.tap('对公户收款')

  await phone.tap('添加分成人')
  await chooseColleague(phone, '客源方1', 6)
  await chooseColleague(phone, '客源方2', ownPlace)
  // This is the second sharer's ratio, and the first ends up with 0. The side must make exactly
  // 100, so 99.9 is turned down.
  await phone.type('请输入比例', '99.9')
  await phone.tap('提交')
  await phone.sees('请填写正确的分成比例')
  await phone.type('请输入比例', '100')
  await phone.tap('提交')
  await phone.sees('报告新增成功')
  await left(phone)

  const { data } = phone.requests('saveSecondTransactionReport')[0]!
  // The receivables are the first payment, 0.1 and 0.2. Plain addition of the last two would give
  // 0.30000000000000004, so the ending .3 shows that the sum is exact.
  expect(data).toMatchObject({
    dealType: '2',
    commissionSharingRatio: '0.06',
    showCommissionSharingRatio: '6',
    totalCommission: `${Number(contract.form.firstPay)}.3`,
    fddUnilateralRecordId: '',
  })
  expect(JSON.parse(data.commissionMessage as string)).toMatchObject([
    { tenant: 0, ratio: 0 },
    { tenant: 0, showRatio: 100, ratio: 1 },
    { tenant: 1, ratio: 1 },
  ])
  expect(receivablesOf(contract)).toEqual([`业主佣金 ${Number(contract.form.firstPay)}`, '客户佣金 0.1', '贷款服务费 0.2'])
  expect(phone.requests('updateCompleteByTrId')[0]!.data.parameter).toBe(todos.find((one) => one.about === contract.id)!.pagePath)
  expect([listing.tradeStatus, customers.the(contract.customerId).status]).toEqual(['我售', 5])
})

test('after a failure, 提交 sends what is missing and never a second report, also after a restart of the app', async () => {
  const phone = await startPhone({ as: '1005' })
  const contract = waiting('lease')
  // An answer without a ratio counts as a failed load, and the form appears only after the retry.
  phone.answerWith('getHouseRatio', null)
  phone.open('addTransactionReport', { fddContractId: fddContractId.of(contract.id) })
  await phone.sees('数据获取失败')
  phone.mend('getHouseRatio')
  await phone.tapOn('.failed-load button')
  // Picks the wrong colleague on purpose. The refusal names the agent whom the contract has on the
  // customer side.
  await chooseColleague(phone, '客源方1')
  await phone.tap('提交')
  await phone.sees('合同的客源方经纪人是李思琪')
  await chooseColleague(phone, '客源方1', ownPlace)

  phone.answerWith('saveTransactionReport', null)
  await phone.tap('提交')
  await phone.sees('数据获取失败')
  phone.mend('saveTransactionReport')
  // From here the report itself gets through and its receivables do not, so the next 提交 has to go
  // on from there.
  phone.refuse('saveBatchCommissionRevenue', '财务系统繁忙')
  await phone.tap('提交')
  await phone.sees('应收信息保存失败：财务系统繁忙')
  expect(phone.requests('updateCompleteByTrId')).toEqual([])

  phone.mend('saveBatchCommissionRevenue')
  // Stands for a restart: the page is rebuilt from what was saved, and has to know from it that
  // the report exists.
  restoreStack(saveStack())
  await phone.sees('报告已生成')
  await phone.idle()
  phone.fail('updateCompleteByTrId')
  await phone.tap('提交')
  await phone.sees('报告新增成功，但待办未能标记完成')
  await left(phone)
  // The three requests are the wrong agent, the null answer and the success; the 提交 after the
  // restart adds none. No change record is written for a deal inside the platform.
  expect([
    phone.requests('saveTransactionReport').length,
    receivablesOf(contract).length,
    phone.requests('saveTransactionChangeRecord'),
  ]).toEqual([3, 1, []])
})

test('a sole agency in a group plate that others sold has the house side alone, for its partners, and a picked customer', async () => {
  const phone = await startPhone({ as: '1005' })
  const [contract, customer] = [soleAgency() as OwnerAgency, customers.find((one) => one.employeeId === mainAgent)!]
  // The partners get 70 and 30 by their place in the list. They are put into the contract before
  // the form opens, which shows them as it loads.
  const partners = [accounts.agent, accounts.director].map((cooperatorId, place) => ({ cooperatorId, cooperatorRatio: [70, 30][place] }))
  contract.form.cooperatorStr = JSON.stringify(partners)
  phone.answerWith('isGroupPlateInTransport', 1)
  phone.open('addTransactionReport', {
    fddContractId: fddContractId.of(contract.id),
    fddUnilateralRecordId: fddUnilateralRecordId.of(contract.id),
  })
  await phone.sees('业绩分成（单边房源)')
  await phone.sees(`李思琪 70%、${nameOf(accounts.director)} 30%`)
  await phone.tap('选择客户')
  await phone.tap(`${customer.name}-${customer.phoneNumber}`)
  await phone.tap('平台外成交')
  await phone.misses('客源方')
  await phone.tap('添加')
  await phone.tap('款项')
  await phone.until(() => phone.text.split('\n').includes('业主佣金'), 'the kinds are offered')
  expect(phone.text).not.toContain('客户佣金')
  phone.back()
  await phone.tap('关闭')
  // The report arrives and its answer is lost. The second 提交 has to find that out, as exactly one
  // request is expected below.
  phone.lose('saveSecondTransactionReport')
  await phone.tap('提交')
  await phone.sees('没有收到回复')
  phone.mend('saveSecondTransactionReport')
  await phone.tap('提交')
  await left(phone)

  expect(phone.requests('saveSecondTransactionReport')).toHaveLength(1)
  // A report has one split case, and the group plate wins here: `isUnilateral` is 0 although the
  // contract is a sole agency.
  expect(phone.requests('saveSecondTransactionReport')[0]!.data).toMatchObject({
    isGroupPlate: '1',
    isUnilateral: '0',
    commissionSharingRatio: '0.006',
    customerSource: customer.source,
  })
  // The form sends the house side as one sharer, and the stored report divides it between the
  // partners. There is no customer side, as the deal was made outside.
  expect(transactionReports.get(contract.transactionReportId)).toMatchObject({
    customerId: customer.id,
    commissionMessage: [
      { tenant: 1, employeeId: accounts.agent, ratio: 0.7 },
      { tenant: 1, employeeId: accounts.director, ratio: 0.3 },
    ],
    changeRecords: ['单边房源平台外成交'],
  })
})

test('whoever is typed over a chosen customer takes nothing of him along', async () => {
  const phone = await startPhone({ as: '1005' })
  const [contract, customer] = [soleAgency(), customers.find((one) => one.employeeId === mainAgent)!]
  phone.open('addTransactionReport', {
    fddContractId: fddContractId.of(contract.id),
    fddUnilateralRecordId: fddUnilateralRecordId.of(contract.id),
  })
  await chooseColleague(phone, '客源方1')
  await phone.tap('提交')
  await phone.sees('请填写客户姓名')
  await phone.tap('选择客户')
  await phone.tap(`${customer.name}-${customer.phoneNumber}`)
  // A different number means a different person, so the id and source of the chosen customer must
  // go, while the typed-over form keeps his name.
  await phone.type('手机号', '13900001111')
  await phone.tap('提交')
  await left(phone)
  expect(phone.requests('saveSecondTransactionReport')[0]!.data).toMatchObject({
    customerName: customer.name,
    customerPhoneNumber: '13900001111',
    customerId: '',
    customerSource: '',
  })
})
