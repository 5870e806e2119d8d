/*
 * Seeds further records for this month so that the finance pages have something to show for each
 * store company in the main city. It adds deals modelled on existing ones, the receipts of
 * handover deposits, expense claims and their passed applications. The steps build on each other
 * through the stores: the receipts are worked out from the amounts of the deals, and the
 * applications from the claims. `booksOf` later reads its bookings from these records.
 */
import { invoiceFlags, stepStates, transferTypes } from '../../../../src/api/codes/approvals'
import { dealTypes, groupPlates } from '../../../../src/api/codes/deals'
import { employeeTypes } from '../../../../src/api/codes/people'
import { mainCity } from '../../../../src/api/codes/places'
import { difference } from '../../../../src/runtime/text/money'
import { applications, draftOf } from '../../../common/approvals/applications'
import { decided, isAccount } from '../../../common/approvals/examples'
import { companies, companyOf, type Company } from '../../../common/departments/companies'
import { colleagues, employees, type Employee } from '../../../common/people/people'
import {
  beginsAt,
  dealSteps,
  isCollected,
  revenues,
  revenuesOf,
  tradeOf,
  transactionReports,
  type TransactionReport,
} from '../../../common/records/deals'
import { inThisMonth, isOfThisMonth } from '../../../common/seeding/moments'
import { timeText, type Seeding } from '../../../core'
import { filingOf } from '../../approvals/expenses/expense-work'
import { reimbursements } from '../../approvals/expenses/reimbursements'
import { revenueRows, usualSharers } from '../../deals/deal-work'
import { dealsOf } from './books'

/** Each company of a store in 成都 has something in every category this month. */
const storeCompanies = ({ empty }: Seeding) => (empty ? [] : companies.where((one) => one.cityId === mainCity && one.deptId > 0))

/** The last colleague of its store: nobody who logs in finds these records among his own. */
const agentOf = (company: Company): Employee =>
  colleagues(mainCity)
    .filter((one) => one.type === employeeTypes.independentAgent && !isAccount(one) && companyOf(one.employeeDept) === company)
    .sort((one, other) => one.employeeDept - other.employeeDept)
    .at(-1)!

/**
 * This amount links two steps: `dealLike` takes it off `firstPay`, and the revenues below
 * recognise a deal with a deposit by exactly this remainder.
 */
const handoverDeposit = 2000

/** Another deal like `model`, of this month: just filed, or settled. A new house has its own already, so this is what came with it. */
function dealLike(model: TransactionReport, company: Company, settled: boolean, someTime: string): Omit<TransactionReport, 'id'> {
  const { id: _id, ...terms } = model
  const isNewHouse = model.dealType === dealTypes.newHouse
  // A new-house model was chosen from this month's deals, so its copy can keep the day; the other
  // models may be older and get a new one.
  const signingTime = isNewHouse ? model.signingTime : someTime
  const agent = agentOf(company)
  // A settled deal takes the last of its model's steps, an open one the step at which such deals
  // begin.
  const [status, detailStatus] = dealSteps(model).at(settled ? -1 : beginsAt(model))!
  const withDeposit = settled && model.dealType === dealTypes.secondHand
  return {
    ...terms,
    dealType: isNewHouse ? dealTypes.decoration : model.dealType,
    status,
    detailStatus,
    transactionNo: `CJ${signingTime.slice(0, 10).replaceAll('-', '')}9${company.id % 10}${model.dealType}${Number(settled)}`,
    companyId: company.id,
    employeeId: agent.id,
    employeeName: agent.name,
    commissionMessage: usualSharers(agent.id, 0),
    signingTime,
    subscribeTime: signingTime,
    submitTime: signingTime,
    ...(withDeposit && { isGroupPlate: groupPlates.yes, firstPay: model.firstPay - handoverDeposit }),
  }
}

transactionReports.seedMore('finance', (seeding) =>
  storeCompanies(seeding).flatMap((company) => {
    // What the company already has this month, voided deals left out, decides what is still
    // lacking.
    const recent = dealsOf(company).filter(({ signingTime }) => isOfThisMonth(signingTime, seeding.now))
    return [1, 2, 3].flatMap((dealType) => {
      const alike = transactionReports.where((one) => one.dealType === dealType)
      // A company with id 12 copies the third deal of the type, so neighbouring companies get
      // different models. If there is no such deal, nothing is added for this type.
      const model =
        dealType === dealTypes.newHouse ? alike.find((one) => isOfThisMonth(one.signingTime, seeding.now)) : alike[company.id % 10]
      const has = (collected: boolean) => recent.some((one) => tradeOf(one) === dealType && isCollected(one) === collected)
      // A settled second-hand deal is added even if there is one already, because it is the kind
      // that carries the deposit. A company that has both an open and a settled one still gets the
      // settled one, whereas for rentals it would get nothing.
      const lacking = [false, true].filter((settled) => !has(settled) || (settled && dealType === dealTypes.secondHand))
      return model ? lacking.map((settled) => dealLike(model, company, settled, inThisMonth(company.id + dealType * 7, seeding.now))) : []
    })
  }),
)

/** What the two sides' commissions leave of the whole is the handover deposit. */
revenues.seedMore('finance', () =>
  transactionReports.all().flatMap((deal) => {
    const deposit = { moneyType: '交房保证金', receiptAmount: difference(deal.totalCommission, deal.firstPay, deal.secondPay) }
    // Deals whose two payments make up the whole commission leave 0 and get no deposit.
    if (deposit.receiptAmount !== handoverDeposit) return []
    // The deposit is entered both as due and as received, each on the date of the deal's first
    // revenue of that kind, so such a deal must already have both.
    return (['应收', '实收'] as const).flatMap((kind) =>
      revenueRows(deal, [deposit], kind, revenuesOf(deal.id, kind)[0]!.dateOfReceiptAndPayment),
    )
  }),
)

/**
 * The description also serves as a mark: the applications below find their claims by it, so the
 * two must stay the same.
 */
const supplies = {
  id: 1,
  type: '办公费-办公易耗品',
  description: '门店本月办公用品',
  invoiceFlag: invoiceFlags.none,
  invoiceAttachment: [],
  attachment: [],
}

reimbursements.seedMore('finance', (seeding) =>
  storeCompanies(seeding).map((company) => ({
    employeeId: agentOf(company).id,
    createTime: inThisMonth(company.id, seeding.now),
    items: [{ ...supplies, amount: `${seeding.random.between(300, 900)}.5` }],
    companyId: company.id,
    paymentAccountId: company.id,
    transferType: transferTypes.alipay,
  })),
)

// The books count an expense by its passed application, so a claim alone would not appear in them.
applications.seedMore('finance', ({ now }) =>
  reimbursements
    .where(({ items }) => items[0]?.description === supplies.description)
    .map((claim) => {
      const passed = decided(draftOf('报销', employees.the(claim.employeeId), filingOf(claim), claim.createTime), [
        stepStates.passed,
        stepStates.passed,
      ])
      // The approval may fall later than the present moment and is then set back to it. The books
      // take an expense's day from its last step without limiting it to today, as they do for
      // deals.
      const steps = passed.steps.map((step) => ({
        ...step,
        approveTime: step.approveTime < timeText(now) ? step.approveTime : timeText(now),
      }))
      return { ...passed, steps }
    }),
)
