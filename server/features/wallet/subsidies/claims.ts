/*
 * Lets store owners claim their subsidy months with invoices and pays them once approved. A month
 * goes from toClaim to inReview when its claim is filed, then to paid, or back to toClaim if the
 * claim does not pass. The claim carries copies of what reviewers read, and the ids through which
 * the decision finds the months again.
 */
import { applicationStates } from '../../../../src/api/codes/approvals'
import { subsidyStates } from '../../../../src/api/codes/wallet'
import { application } from '../../../common/approvals/application-kinds'
import { file, type Filing } from '../../../common/approvals/applications'
import { companyOf } from '../../../common/departments/companies'
import { totalOf } from '../../../common/figures/fen'
import { ownPictures } from '../../../common/files/files'
import { nameOf } from '../../../common/people/people'
import { answer, on, refuse, type Call } from '../../../core'
import { bookAmount } from '../amount-records'
import { paymentOf, subsidies, subsidiesOf, type Subsidy } from './subsidies'

export const claimKind = 'Brevan行动补贴审批'

interface SubsidyClaim {
  employeeName: string
  /** The month. */
  date: string
  amount: number
  /** The account that it is paid to. */
  describe: string
  fileList: { url: string }[]
}

interface Claim {
  claims: SubsidyClaim[]
  /**
   * A claim without ids can be shown, but deciding it changes no month.
   */
  monthIds?: number[]
}

application<Claim>(claimKind, {
  steps: ['head', 'staff'],
  detail: ({ about }) => ({ detailList: { data: about.claims } }),
})

const fileListOf = ({ invoices }: Subsidy) => invoices.map((url) => ({ url }))

export const claimFiling = (months: Subsidy[]): Filing<Claim> => ({
  about: {
    monthIds: months.map(({ id }) => id),
    claims: months.map((month) => ({
      employeeName: nameOf(month.employeeId),
      date: month.date,
      amount: month.amount,
      describe: '本人钱包',
      fileList: fileListOf(month),
    })),
  },
  showData: { 补贴月份: months.map(({ date }) => date).join('、'), 金额: `${totalOf(months)}元` },
})

function askedMonths(call: Call): Subsidy[] {
  // The set drops repeated ids, which would otherwise upset the count below.
  const ids = new Set(call.listIn('idList').map(Number))
  if (!ids.size) refuse('请选择要领取的补贴月份')
  const months = subsidiesOf(call.me.id).filter(({ id, status }) => ids.has(id) && status === subsidyStates.toClaim)
  // It is all or nothing. If 11 and 12 are asked for and 12 is already in review, one month is
  // found for two ids and the whole request is refused.
  return months.length === ids.size ? months : refuse('所选月份不能申领，请重新选择')
}

answer({
  getInvoicingCompanyInfo({ me }) {
    const company = companyOf(me.employeeDept)
    if (!company) return null
    const { companyName: name, socialCreditCode, account, depositBank, address, shortNumber } = company
    return { name, socialCreditCode, account, ticketCategory: '增值税普通发票', depositBank, address, shortNumber }
  },

  getFranchiseSubsidyRecordList: ({ me }) =>
    subsidiesOf(me.id).map((month) => ({
      id: month.id,
      date: month.date,
      amount: month.amount,
      status: month.status,
      fileList: fileListOf(month),
    })),

  emSaveFile(call) {
    const months = askedMonths(call)
    const invoices = ownPictures(call, call.listIn('fileId'))
    if (!invoices.length) refuse('请上传图片')
    // This comes before filing for two reasons: claimFiling reads the invoices from the months,
    // and a month in review can't be claimed a second time.
    for (const month of months) Object.assign(month, { status: subsidyStates.inReview, invoices })
    file(claimKind, call.me, claimFiling(months), call.now)
  },
})

on('application.decided', ({ application: { type, status, about }, now }) => {
  if (type !== claimKind) return
  for (const month of ((about as Claim).monthIds ?? []).map((id) => subsidies.the(id))) {
    if (status === applicationStates.passed) bookAmount(paymentOf(month), now)
    // A claim that did not pass frees its months and empties their invoices, so the owner can
    // claim them again with new pictures.
    Object.assign(
      month,
      status === applicationStates.passed ? { status: subsidyStates.paid } : { status: subsidyStates.toClaim, invoices: [] },
    )
  }
})
