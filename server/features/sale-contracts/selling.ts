/*
 * Answers the requests around a sale contract: preview, start, reading and modifying its terms,
 * voiding and reviving. Starting and modifying both pass the sent form through sentTerms, which
 * refuses bad input before anything is stored. A contract is started either from an application to
 * sign or without one, and then gets an application of its own, so later steps can look it up by
 * the contract. Changes are open only to the employee who started the contract.
 */
import { contractKinds, contractStates, signStages } from '../../../src/api/codes/contracts'
import { sum } from '../../../src/runtime/text/money'
import { todoKinds } from '../../common/approvals/todos'
import { employees } from '../../common/people/people'
import { customers } from '../../common/records/customers'
import { forSale } from '../../common/records/listings'
import { takeLooks } from '../../common/records/viewings'
import { rewrite, startSigning, voidContract } from '../../common/signing/contract-work'
import { contracts, type Contract } from '../../common/signing/contracts'
import { previewOf } from '../../common/signing/papers'
import { askedContract } from '../../common/signing/signing'
import { answer, refuse, type Call } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { refuseIfGone } from '../listing/listing-work'
import { checkNotStarted, ownApplication, putToSign, reviveSale } from './application-work'
import { askedSignApplication } from './applying'
import { houseFacts } from './house-info'
import { salePaper } from './sale-paper'
import { isSale, saleTerms, type SaleForm } from './sale-terms'
import { finishSaleTodos } from './sale-todos'
import { applicationFor, signApplications, type SignApplication } from './sign-applications'

function checkAuthenticated({ me }: Call): void {
  if (!me.faceTime) refuse('您尚未完成实名认证，请先录入人脸后再发起签约')
}

const required = 'location firstName partyAPhone firstIdCard secondName partyBPhone secondIdCard firstPay secondPay saleDate'

/**
 * Amounts that together may not exceed the price. Less is accepted.
 */
const partsOfPrice = ['downPayment', 'downPaymentAfter', 'propertyDeposit', 'firstPayMoney', 'paymentMoney', 'remainder']

/**
 * Checks the form and turns it into terms for the contract. The application is needed only to find
 * the customer.
 */
function sentTerms(call: Call, application: SignApplication | undefined) {
  if (!forSale(askedListing(call))) refuse('该房源不是出售房源')
  for (const name of required.split(' ')) call.need(name, '请将合同填写完整')
  if (call.number('makePrice') <= 0) refuse('成交价须大于0')
  // With a price of 1500000, payments of 50000, 450000 and 1000000 just pass; one cent more is
  // refused.
  if (sum(...partsOfPrice.map((name) => call.text(name))) > call.number('makePrice')) refuse('各期付款之和不能超过成交价')
  if (!employees.get(call.number('delPeople')) || !employees.get(call.number('housePeople'))) refuse('经纪人不存在')
  const buyers = call.list('partyBPhone')
  // The viewing behind the application tells for certain who buys. Without one, the first customer
  // with one of the buyers' phones is taken, and there may be none.
  const customerId = takeLooks.get(application?.takeLookId)?.customerId || customers.find((one) => buyers.includes(one.phoneNumber))?.id
  return saleTerms(call.data as SaleForm, customerId)
}

/**
 * Gives nothing if the request names no application. Otherwise it must be the signer's own,
 * responded to and not started before.
 */
function applicationToStart(call: Call): SignApplication | undefined {
  if (!call.number('applyContractId')) return undefined
  const application = askedSignApplication(call, ['contractHandler'], '只有指定的签约专员可以发起签约')
  if (application.respondStatus === signStages.filed) refuse('请先响应该签约申请')
  checkNotStarted(application)
  return application
}

/**
 * Contracts that are archived or voided don't stand in the way of a new one.
 */
const isBeingSigned = (houseId: number, buyers: string) =>
  contracts.find(
    (one) => isSale(one) && one.contractType === contractStates.beingSigned && one.houseId === houseId && one.form.partyBPhone === buyers,
  ) !== undefined

const asSale = (contract: Contract): Contract<SaleForm> => (isSale(contract) ? contract : refuse('该合同不是买卖合同'))

/**
 * The kind is checked first, so a contract of another kind is refused as such, whoever started it.
 */
const own = (contract: Contract, { me }: Call): Contract<SaleForm> =>
  asSale(contract).employeeId === me.id ? asSale(contract) : refuse('只能处理自己发起的合同')

answer({
  authenticationCheck: (call) => checkAuthenticated(call),

  /** A sign application sends the house alone. */
  viewAppSecondSigning: (call) => previewOf(salePaper('saleType' in call.data ? call.data : (houseFacts(askedListing(call)) as object))),

  appInitiateSigning(call) {
    checkAuthenticated(call)
    const application = applicationToStart(call)
    const listing = askedListing(call)
    // With an application, applicationToStart has already ruled out a second start.
    if (!application && isBeingSigned(listing.id, call.text('partyBPhone'))) refuse('该客户对此房源已有签署中的合同')
    // The house of the application itself may be marked as sold by now, by this very sale. Any
    // other house must still be on offer.
    if (listing.id !== application?.houseId) refuseIfGone(listing, '签约')
    // sentTerms runs while the arguments are made up, so a refused form leaves no contract behind.
    const contract = startSigning(
      { kind: 'sale', contractTypeSelection: contractKinds.house, employeeId: call.me.id, ...sentTerms(call, application) },
      call.now,
    )
    if (application) putToSign(application, contract, call.now)
    else signApplications.add(ownApplication(contract))
    // These to-dos are found by the house's id, not by that of an application.
    finishSaleTodos(call.number('houseId'), todoKinds.signingDrawUp)
  },

  getAppSecondContractInfo: (call) => ({ secondInfo: JSON.stringify(asSale(askedContract(call, 'fddRecordId')).form) }),

  modifyAppSecondContractInfo(call) {
    const contract = own(askedContract(call, 'fddRecordId', 'id'), call)
    const application = applicationFor(contract.id)
    const listing = askedListing(call)
    // The contract may keep its house whatever has become of it; only a change to another one is
    // checked.
    if (listing.id !== contract.houseId) refuseIfGone(listing, '签约')
    // Signatures given so far are lost, as they were for the old terms, and the parties have to
    // sign again.
    rewrite(contract, sentTerms(call, application))
    if (application) putToSign(application, contract, call.now)
  },

  cancelContract(call) {
    const contract = own(askedContract(call), call)
    // Checked before voiding, since a deal report already rests on this contract.
    if (contract.transactionReportId) refuse('该合同已生成成交报告，不可作废！')
    voidContract(contract, call.now)
  },

  reviveContract(call) {
    // An application withdrawn before its contract was started has no contract id to send, so this
    // gets its own message.
    call.need('contractId', '该申请在生成合同前已撤销，没有可恢复的合同')
    reviveSale(own(askedContract(call), call), call.now)
  },
})
