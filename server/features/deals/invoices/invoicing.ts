/*
 * Lets whoever looks after a department list its deal shares by company and month, hand in
 * pictures of invoices for them, and apply for an approval where the deals are not settled yet.
 * Each request settles on a department first, then narrows that department's shares by month,
 * company or deal type. Handing in writes directly on the share records and on `rebateInvoices`,
 * and the lists read the same records, so a share changes from open to handed in without a further
 * step. Unsettled shares take another way: an application is filed, and the shares themselves stay
 * as they are.
 */
import { invoiceStates, specialTaxRate } from '../../../../src/api/codes/deals'
import { departmentTypes } from '../../../../src/api/codes/people'
import { difference } from '../../../../src/runtime/text/money'
import { file, waitingApplications } from '../../../common/approvals/applications'
import { companies, companyOf } from '../../../common/departments/companies'
import type { Department } from '../../../common/departments/organisation'
import { askedDepartment, looksAfter, topDepartmentOf } from '../../../common/departments/reach'
import { sumOf } from '../../../common/figures/fen'
import { ownPictures } from '../../../common/files/files'
import { headOf } from '../../../common/people/people'
import type { Distribution } from '../../../common/records/deals'
import { answer, groupBy, page, pageOf, refuse, type Call } from '../../../core'
import { bookAmount } from '../../wallet/amount-records'
import { invoicedShare, type LastInvoices } from '../deal-applications'
import { payoutOf } from '../payout'
import { dealOf, lacksInvoice, monthOf, openSharesOf, rebateInvoices, settledSharesOf, unsettledSharesOf } from './invoices'

/** The `type` of a row: shares that are settled after its month's invoice went in make an open row beside it. */
const invoiceTypes = { open: 1, handedIn: 2 }

/**
 * Filing and searching both go by this text. If the two differed, `reviewOf` would miss the
 * waiting application and a second one could be filed for the same shares.
 */
const lastInvoices = '加盟商解约开票审批'

/**
 * The department may come from the request, so it is checked against the caller before any share
 * is read.
 */
function invoicingDepartment(call: Call): Department {
  const department = askedDepartment(call)
  return looksAfter(call.me, department.id) ? department : refuse('只有部门负责人可以查看和提交开票信息')
}

/** What stands in the way of ending a franchise: whoever owns no franchise store has nothing there. */
function ofOwnDepartment<T>({ me }: Call, rowsOf: (department: Department) => T[]): T[] {
  // No department is read from the request here. A caller who doesn't manage his top department,
  // or whose department is of another type, gets an empty list and no refusal.
  const department = topDepartmentOf(me)
  return department?.managerId === me.id && department.deptType === departmentTypes.franchiseStore ? rowsOf(department) : []
}

/**
 * The cast holds because a group only comes into being with its first share. `companyRow` and the
 * lists rely on it when they read `shares[0]`.
 */
const grouped = (shares: Distribution[], keyOf: (share: Distribution) => unknown) =>
  [...groupBy(shares, keyOf).values()] as [Distribution, ...Distribution[]][]
const companyIdOf = (share: Distribution) => dealOf(share).companyId
/**
 * What was withheld from the shares: with 1000 received and 940 as `paidPerformance`, 60 is left
 * to rebate.
 */
const rebateOf = (shares: Distribution[]) => difference(sumOf(shares, 'receiptAmount'), sumOf(shares, 'paidPerformance'))
/**
 * Shares handed in together carry the same pictures, so the set keeps each address from being
 * shown once per share.
 */
const picturesOf = (addresses: string[]) => [...new Set(addresses)].map((url) => ({ url }))

/**
 * The company's fields are spread first, so the department's id and name win over fields of the
 * same name.
 */
const billingOf = (companyId: number, { id, deptName }: Department) => ({
  ...companies.the(companyId),
  companyId,
  deptId: id,
  deptName,
  shopKeeper: headOf(id)?.name,
})

/**
 * The first share speaks for the group in company, month and invoice state, so a group must agree
 * in these. `selectTaxRebate` filters by month and state before it groups. In a group that is
 * handed in each share needs an invoice, and the lowest invoice status becomes that of the row.
 */
function companyRow(shares: [Distribution, ...Distribution[]], department: Department) {
  const open = lacksInvoice(shares[0])
  return {
    ...billingOf(companyIdOf(shares[0]), department),
    paidPerformance: sumOf(shares, 'paidPerformance'),
    sum: shares.length,
    changeDate: monthOf(shares[0]),
    status: open ? invoiceStates.open : Math.min(...shares.map((one) => one.invoice!.status)),
    type: open ? invoiceTypes.open : invoiceTypes.handedIn,
  }
}

/**
 * Without a day in the request the current month counts. The first seven characters are kept, so
 * 2026-05-20 becomes 2026-05, the form that `monthOf` is compared with.
 */
const askedMonth = (call: Call, field = 'startDate') => (call.day(field) || call.today).slice(0, 7)
const sharesOfMonth = ({ id }: Department, month: string) => settledSharesOf(id).filter((one) => monthOf(one) === month)
const rebateInvoiceOf = ({ id }: Department, month: string) => rebateInvoices.find((one) => one.deptId === id && one.month === month)

/**
 * `open` picks the shares not yet rebated, and false those that are. A share without the mark
 * counts as not rebated.
 */
const toRebate = (department: Department, month: string, open = true) =>
  sharesOfMonth(department, month).filter((one) => open !== Boolean(one.rebated))

/** The rebate invoice of a month is made out to the department's own company. What is settled after it went in needs another. */
function rebateRows(department: Department, month: string, open: boolean) {
  // The pictures of an earlier rebate invoice are looked up for the handed-in list only; an open
  // row has an empty `imageList`.
  const [company, handedIn] = [companyOf(department.id), open ? undefined : rebateInvoiceOf(department, month)]
  const sumAmount = rebateOf(toRebate(department, month, open))
  // A month with nothing withheld makes no row, nor does a department without a company.
  if (!company || !sumAmount) return []
  return [{ ...company, sumAmount, imageList: handedIn ? [{ fileList: picturesOf(handedIn.pictures) }] : [] }]
}

function askedInvoiceShares(call: Call): Distribution[] {
  // Whatever is not expressly `handedIn` is treated as open.
  const open = call.number('type') !== invoiceTypes.handedIn
  return sharesOfMonth(invoicingDepartment(call), askedMonth(call)).filter(
    (one) => companyIdOf(one) === call.number('companyId') && lacksInvoice(one) === open,
  )
}

function sentPictures(call: Call, field: string): string[] {
  call.need(field, '票据不能为空')
  return ownPictures(call, call.list(field))
}

/**
 * An undefined entry stands for an id that was not found. All shares are checked before the first
 * is written, so one bad entry refuses the whole request and leaves no share half done.
 */
function handIn(shares: (Distribution | undefined)[], pictures: string[]): void {
  if (!shares.length || shares.some((one) => !one || !lacksInvoice(one))) refuse('没有待开票的业绩分成，请刷新后查看')
  for (const share of shares) share!.invoice = { status: invoiceStates.handedIn, pictures }
}

/** With it the sharers get what was withheld from them. */
function handInRebate(call: Call, department: Department, pictures: string[]): void {
  const month = askedMonth(call, 'date')
  const shares = toRebate(department, month)
  // The rebate is bound to the department's own company, and a month whose shares are all rebated
  // has a sum of zero and is refused. That also stops the same request from paying twice.
  if (companyOf(department.id)?.id !== call.number('companyId') || !rebateOf(shares)) refuse('该月没有返税需要开票')
  // A department has one rebate invoice per month. Shares settled later add their pictures to it.
  const invoice = rebateInvoiceOf(department, month) ?? rebateInvoices.add({ deptId: department.id, month, pictures: [] })
  invoice.pictures.push(...pictures)
  for (const share of shares) {
    // The mark is set even where nothing is paid out, so that the share leaves the open list.
    share.rebated = true
    const amount = rebateOf([share])
    // `type` stands after the spread and so replaces the commission label that `payoutOf` sets.
    if (amount > 0) bookAmount({ ...payoutOf(share, dealOf(share)), type: '返税入账', amount }, call.now)
  }
}

/**
 * Company and deal type are also the key by which `getUnsettledNotInvoiced` groups, so a request
 * made from one of its rows finds the shares of that row.
 */
const askedUnsettledShares = (call: Call, { id }: Department) =>
  unsettledSharesOf(id).filter((one) => companyIdOf(one) === call.number('companyId') && dealOf(one).dealType === call.number('dealType'))

/**
 * One common share is enough: an application about shares 4 and 5 is found when 5 and 9 are asked
 * for.
 */
const reviewOf = (shares: Distribution[]) =>
  waitingApplications<LastInvoices>(lastInvoices).find(({ about }) => shares.some(({ id }) => about.distributionIds.includes(id)))

answer({
  selectTaxRebate(call) {
    const [department, month, open] = [invoicingDepartment(call), askedMonth(call), call.number('status') === invoiceStates.open]
    const shares = sharesOfMonth(department, month).filter((one) => lacksInvoice(one) === open)
    const taxRebateData = rebateRows(department, month, open)
    return {
      list: pageOf(grouped(shares, companyIdOf), call.data, (ofCompany) => companyRow(ofCompany, department)),
      hashMap: { sumPaidPerformance: sumOf(shares, 'paidPerformance'), sumAmount: sumOf(taxRebateData, 'sumAmount') },
      taxRebateData,
    }
  },

  selectTaxRebateListDetails(call) {
    const shares = askedInvoiceShares(call)
    // Pictures and reason belong to the whole group, so only the first row below carries them. For
    // the other rows `!index` is false, and spreading false adds nothing.
    const earlier = {
      fileList: picturesOf(shares.flatMap((one) => one.invoice?.pictures ?? [])),
      reason: shares.find((one) => one.invoice?.reason)?.invoice?.reason,
    }
    const list = shares.map((share, index) => {
      const { id, distributionDescribe, employeeName, paidPerformance } = share
      const { transactionNo, estateName, employeeName: name, companyId } = dealOf(share)
      const taxRate = companies.get(companyId)?.taxRate
      return {
        id,
        distributionDescribe,
        employeeName,
        transactionNo,
        estateName,
        name,
        taxRate,
        paidPerformance,
        amount: rebateOf([share]),
        ...(!index && earlier),
      }
    })
    return { list }
  },

  /** With `amountRecordList` the invoice of these shares, else the rebate invoice. */
  changeStatus(call) {
    const [department, pictures] = [invoicingDepartment(call), sentPictures(call, 'photoUrl')]
    if (!call.text('amountRecordList')) return handInRebate(call, department, pictures)
    // Ids are looked up among this department's settled shares only. An id from elsewhere becomes
    // undefined, which `handIn` refuses.
    const settled = settledSharesOf(department.id)
    handIn(
      call.listIn('amountRecordList').map((id) => settled.find((one) => one.id === Number(id))),
      pictures,
    )
  },

  // A request for the `handedIn` type finds shares that have their invoice already, and `handIn`
  // turns it down.
  uploadSettledInvoice: (call) => handIn(askedInvoiceShares(call), sentPictures(call, 'billingPhoto')),

  getSettledNotInvoiced: (call) =>
    ofOwnDepartment(call, (department) =>
      grouped(openSharesOf(department.id), (one) => `${companyIdOf(one)} ${monthOf(one)}`)
        .map((shares) => ({ ...companyRow(shares, department), processApplyId: null }))
        .sort((one, other) => one.changeDate.localeCompare(other.changeDate)),
    ),

  // The key holds company and deal type, so these are the same for the whole group, while `cityId`
  // is that of the first share's deal.
  getUnsettledNotInvoiced: (call) =>
    ofOwnDepartment(call, (department) =>
      grouped(unsettledSharesOf(department.id), (one) => `${companyIdOf(one)} ${dealOf(one).dealType}`).map((shares) => {
        const { companyId, dealType, cityId } = dealOf(shares[0])
        const billing = billingOf(companyId, department)
        const type = billing.taxRate === specialTaxRate ? '专票/ 3%' : '普票/ 1%'
        return {
          ...billing,
          type,
          dealType,
          cityId,
          amount: sumOf(shares, 'receiptAmount'),
          processApplyId: reviewOf(shares)?.id ?? null,
        }
      }),
    ),

  getUnsettledNotInvoicedDetails: (call) =>
    page(
      askedUnsettledShares(call, invoicingDepartment(call)).flatMap(({ id }) => invoicedShare(id)),
      call.data,
    ),

  rescindContractApproval(call) {
    const department = invoicingDepartment(call)
    const shares = askedUnsettledShares(call, department)
    if (!shares.length) refuse('没有待开票的业绩分成，请刷新后查看')
    // Both checks come before filing, so a share can't be in two waiting applications.
    if (reviewOf(shares)) refuse('该公司的发票正在审核中')
    // The share ids are fixed at the time of filing. `reviewOf` compares against this list later.
    const about = { deptId: department.id, distributionIds: shares.map(({ id }) => id), pictures: sentPictures(call, 'billingPhoto') }
    const showData = { 加盟店: department.deptName, 开票金额: `${sumOf(shares, 'receiptAmount')}元`, 是否已结清: '否' }
    file<LastInvoices>(lastInvoices, call.me, { about, showData }, call.now)
  },
})
