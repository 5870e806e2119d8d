/*
 * Gives the deal, invoice and deduction pages the account and parameters they can be opened with.
 * Small helpers search the server's records for one that fits a condition and build the parameters
 * from it. They do so inside `params`, so a record is looked up when the page is opened, not when
 * the module loads.
 */
import { contractStates } from '@/api/codes/contracts'
import { dealStages, dealStates, dealTypes, deductionConfirmations, deductionKinds, invoiceStates } from '@/api/codes/deals'
import { todoKinds, todos } from '../../../server/common/approvals/todos'
import { distributions, transactionReports, type Distribution, type TransactionReport } from '../../../server/common/records/deals'
import { accounts, mainAgent } from '../../../server/common/seeding/accounts'
import { contractNumbers, contracts } from '../../../server/common/signing/contracts'
import { dealRecord } from '../../../server/features/deals/deal.view'
import { dealOf, monthOf } from '../../../server/features/deals/invoices/invoices'
import { deductions, isSettled, type Deduction } from '../../../server/features/wallet/deductions/deductions'
import type { Opening, Openings } from '../../../test/openings'
import { openedFrom } from './deductions/deduction'
import { detailOptions } from './invoices/billing'

const { storeOwner } = accounts
const { fddContractId, fddUnilateralRecordId } = contractNumbers

/**
 * The `!` relies on the records holding a match; without one, reading its `id` throws.
 */
const own = (test: (deal: TransactionReport) => boolean) => transactionReports.find((one) => one.employeeId === mainAgent && test(one))!
/**
 * A missing `costStatus` becomes an empty text, so the parameter is there in either case.
 */
const report = (test: Parameters<typeof own>[0]): Opening => ({
  params: () => ({ id: own(test).id, costStatus: own(test).costStatus || '' }),
})

const unreported = (kind: string) =>
  contracts.find(
    (one) =>
      one.kind === kind &&
      one.contractType === contractStates.archived &&
      todos.all().some(({ type, about }) => type === todoKinds.dealReport && about === one.id),
  )!
const soleAgency = () =>
  contracts.find((one) => one.kind === 'ownerAgency' && one.contractType === contractStates.archived && one.employeeId === mainAgent)!

const invoice = (test: (share: Distribution) => boolean, params: object): Opening => ({
  as: '1004',
  // The company, city and kind of deal come from the deal behind the share, the department and
  // month from the share itself. `params` is spread last, so what a caller passes wins.
  params() {
    const share = distributions.find((one) => one.employeeId === storeOwner && test(one))!
    const { companyId, cityId, dealType } = dealOf(share)
    return { companyId, cityId, dealType, deptId: share.deptId, startDate: monthOf(share), ...params }
  },
})

/**
 * Takes the first deduction that passes the test, whoever it belongs to, so a test that needs a
 * certain employee has to check for that, as `isUnconfirmed` does.
 */
const deduction = (as: string, test: (one: Deduction) => boolean, params = {}): Opening => ({
  as,
  params: () => ({ id: deductions.find(test)!.id, ...params }),
})
const isDeposit = ({ type }: Deduction) => type === deductionKinds.deposit
const isUnconfirmed = ({ employeeId, confirmFlag }: Deduction) => employeeId === mainAgent && confirmFlag === deductionConfirmations.awaited

/**
 * A path has one opening or a list of them, and `{}` asks for neither parameters nor an account.
 * `satisfies` checks the entries against `Openings` without widening their type.
 */
export default {
  '/pages/transactionReport/transactionList': {},
  '/pages/signerForSellContract/pages/addTransactionReport/addTransactionReport': [
    { params: () => ({ fddContractId: fddContractId.of(unreported('sale').id) }) },
    { params: () => ({ fddContractId: fddContractId.of(unreported('lease').id) }) },
    {
      // Both numbers must come from the same contract. With a unilateral record, filing looks
      // among the agent's own reports and skips the apply list.
      params: () => ({
        fddContractId: fddContractId.of(soleAgency().id),
        fddUnilateralRecordId: fddUnilateralRecordId.of(soleAgency().id),
      }),
    },
  ],
  '/pages/transactionReport/newHouseList/newReportDtail': [
    report((one) => one.dealType === dealTypes.newHouse && one.detailStatus === dealStages.collecting),
    report((one) => one.dealType === dealTypes.rental && one.detailStatus === dealStages.confirming),
    report((one) => Boolean(one.channelInvoices)),
  ],
  '/pages/transactionReport/transactionDetail': { params: () => ({ id: own((one) => one.status === dealStates.settled).id }) },
  '/pages/transactionReport/newHouseList/secondReportDetail/secondReportDetail': report(
    (one) => one.dealType === dealTypes.secondHand && one.detailStatus === dealStages.confirming && one.status === dealStates.underWay,
  ),
  '/pages/transactionReport/transactionDetailNew': {
    // This page gets the whole record as JSON text instead of an id.
    params: () => ({ item: JSON.stringify(dealRecord(own((one) => one.dealType === dealTypes.secondHand))) }),
  },
  '/pages/tax/taxList': { as: '1004' },
  '/pages/tax/taxDetail': [
    invoice((one) => one.invoice?.status === invoiceStates.open, { type: 1, option: detailOptions.handIn }),
    invoice((one) => one.invoice?.status === invoiceStates.handedIn, { type: 2, option: detailOptions.look }),
    invoice((one) => !one.payTime, { option: detailOptions.handIn, rescindContract1: true }),
  ],
  '/pages/tax/rescindContract': { as: '1004' },
  '/pages/finance/deductMoney': { as: '1001' },
  '/pages/finance/deductMoneyMine': {},
  '/pages/finance/aeductMoneyDetail': [
    deduction('1001', (one) => isSettled(one), { type: openedFrom.cityList, flag: deductionKinds.entered }),
    deduction('1005', isUnconfirmed, { type: openedFrom.ownList }),
    deduction('1004', isDeposit, { returnOrNot: 1 }),
  ],
  '/pages/finance/deductionsRecord': deduction('1004', isDeposit),
  '/pages/finance/addAeductMoney': [
    { as: '1001', params: () => ({ type: deductionKinds.entered }) },
    deduction('1001', isUnconfirmed, { type: openedFrom.cityList }),
  ],
} satisfies Openings
