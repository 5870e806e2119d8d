/*
 * Answers the screens of a buyer's sole agency: preview, signing and the list of a customer's
 * contracts. Signing checks the customer and the terms, draws up the contract and hands it to
 * startSigning. The customer's flag isn't touched then; it changes when the contract is reported
 * as archived.
 */
import { contractStates } from '../../../src/api/codes/contracts'
import { agencies } from '../../../src/api/codes/listings'
import { customers } from '../../common/records/customers'
import { startSigning } from '../../common/signing/contract-work'
import { contracts, viewAddress, type Contract } from '../../common/signing/contracts'
import { previewOf } from '../../common/signing/papers'
import { answer, newest, on, refuse, type Call } from '../../core'
import { askedCustomer, ownCustomer } from '../customers/customer-detail'
import { buyerAgency, buyerAgencyPaper, type BuyerAgencyForm } from './buyer-agency-terms'

const formOf = (call: Call): BuyerAgencyForm => call.texts()

/**
 * Names parted by single blanks. The decoration fields are not among them, so a buyer may leave
 * those open.
 */
const required = 'userName userIdCard bayAddress lowPrice heightPrice employeeName address termMonth startTime endTime beforeDay delayMonth'

/**
 * Missing fields are refused first, so the comparisons further down have values to work on. Equal
 * prices pass, and so does an agency that ends on the day it starts.
 */
function checkTerms(call: Call): void {
  for (const name of required.split(' ')) call.need(name, '请将表单填写完整')
  if (!/^\d{17}[\dX]$/i.test(call.text('userIdCard'))) refuse('客户身份证号格式不正确')
  if (call.number('lowPrice') > call.number('heightPrice')) refuse('买入最低价不能高于买入最高价')
  if (call.day('endTime') < call.day('startTime')) refuse('代理结束时间不能早于开始时间')
}

answer({
  // No terms are checked here, since a half-filled form may be previewed too.
  viewCustomerContract: (call) => previewOf(buyerAgencyPaper(formOf(call))),
  signingCustomerContract(call) {
    const customer = ownCustomer(call, call.text('customerId'))
    checkTerms(call)
    const drawn = buyerAgency(customer, formOf(call))
    // Both papers come from buyerAgencyPaper with their keys in the same order, so equal texts
    // mean equal terms. One changed term makes another contract, and once the first is archived or
    // voided, the same terms can be sent again.
    const isKnown = ({ customerId, contractType, paper }: Contract) =>
      customerId === customer.id && contractType === contractStates.beingSigned && JSON.stringify(paper) === JSON.stringify(drawn.paper)
    // Whoever got no answer sends the same once more.
    if (contracts.find(isKnown)) refuse('该合同已发起签署，请等待客户签署')
    startSigning(drawn, call.now)
  },

  getCustomerContractList(call) {
    const { id } = askedCustomer(call)
    return contracts
      .where((one) => one.kind === 'buyerAgency' && one.customerId === id)
      .sort(newest('createTime'))
      .map((one) => ({ contractId: one.id, contractType: one.contractType, docTitle: one.docTitle, viewpdfUrl: viewAddress(one) }))
  },
})

// This hears of archived contracts of other kinds as well, hence the look at the kind; a contract
// may also have no customer on record.
on('contract.archived', ({ contract }) => {
  const customer = customers.get(contract.customerId)
  if (customer && contract.kind === 'buyerAgency') customer.unilateralFlag = agencies.sole
})
