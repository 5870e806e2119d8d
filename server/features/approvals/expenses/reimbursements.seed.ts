/*
 * Seeds petty cash accounts and a set of expense claims at different stages. The claims list says
 * who asks, what reviewers answered and how payment is made, and reimbursements are created from
 * it in the same order. expenseApplications later walks the stored rows and the list side by side
 * to draft the matching applications, so the two must stay aligned by position.
 */
import { invoiceFlags, stepStates, transferTypes } from '../../../../src/api/codes/approvals'
import { headOffice } from '../../../../src/api/codes/places'
import { draftOf } from '../../../common/approvals/applications'
import { applicants, decided, type Draft } from '../../../common/approvals/examples'
import { companyOf } from '../../../common/departments/companies'
import { cities } from '../../../common/departments/organisation'
import { employees, type Employee } from '../../../common/people/people'
import { mainAgent } from '../../../common/seeding/accounts'
import { hoursAgo } from '../../../common/seeding/moments'
import { picture } from '../../../core'
import { filingOf } from './expense-work'
import { pettyCashAccounts, reimbursements, type Expense } from './reimbursements'

// Every city gets one petty cash account, except the head office.
pettyCashAccounts.seed(() =>
  cities.where(({ id }) => id !== headOffice).map(({ id, cityName }) => ({ cityId: id, describe: `${cityName}备用金` })),
)

const spending: [type: string, description: string, amount: string][] = [
  ['办公费-办公易耗品', '打印纸和墨盒', '268'],
  ['维修费', '门店空调维修', '420'],
  ['招聘奖', '新人招聘海报', '350'],
  ['办公费-设备易耗件', '更换门禁电池', '96.5'],
  ['其他', '客户来访茶水', '158'],
]

/**
 * Makes an item from the spending list, starting over when the number runs past its end: number 6
 * of five entries gives the second, the air conditioner repair for 420. An invoice that follows
 * later leaves the invoice list empty.
 */
function expense(id: number, number: number, invoiceFollows = false): Expense {
  const [type, description, amount] = spending[number % spending.length]!
  return {
    id,
    amount,
    type,
    description,
    invoiceFlag: invoiceFollows ? invoiceFlags.later : invoiceFlags.now,
    invoiceAttachment: invoiceFollows ? [] : [{ isInvoice: true, fileId: 0, fileUrl: picture('paper', number, '增值税发票') }],
    attachment: [{ type: 'img', url: picture('paper', number + 20, '付款凭证') }],
  }
}

const { passed, refused } = stepStates

interface Claim {
  by: 'agent' | 'owner' | 'main'
  /** What the reviewers have said so far. */
  said: (typeof passed | typeof refused)[]
  /**
   * Paid to a bank card, which also fills in the payee.
   */
  byCard?: true
  invoiceFollows?: true
}

/** Newest first. Two wait at their last step, where the staff function pays. */
const claims: Claim[] = [
  { by: 'agent', said: [] },
  { by: 'owner', said: [] },
  { by: 'agent', said: [passed] },
  { by: 'agent', said: [passed], byCard: true },
  { by: 'main', said: [] },
  { by: 'agent', said: [refused] },
  { by: 'main', said: [passed, passed], invoiceFollows: true },
]

reimbursements.seed(({ now, empty }) => {
  // An empty start has no reimbursements, and so expenseApplications drafts nothing either.
  if (empty) return []
  const { agents, owners } = applicants()
  // Agents take turns by the claim's position, so claims by agents may come from different people.
  const applicantOf = ({ by }: Claim, index: number): Employee =>
    ({ agent: agents[index % agents.length], owner: owners[0], main: employees.get(mainAgent) })[by]!
  // Each claim is five hours older than the one before, starting at one hour. Its two items lie
  // two places apart in the spending list and so always differ: claim 4 has 158 and 420, together
  // 578.
  return claims.map((claim, index) => {
    const { id, name, employeeDept, cityId } = applicantOf(claim, index)
    return {
      employeeId: id,
      createTime: hoursAgo(now, 1 + index * 5),
      items: [expense(1, index, claim.invoiceFollows), expense(2, index + 2)],
      companyId: companyOf(employeeDept)!.id,
      pettyCashAccountId: pettyCashAccounts.find((one) => one.cityId === cityId)?.id,
      transferType: claim.byCard ? transferTypes.bankCard : transferTypes.alipay,
      payee: claim.byCard && { payeeName: name, payeeAccount: '6222020200112233445', payeeBankName: '工商银行成都春熙支行' },
    }
  })
})

/**
 * Pairs row and claim by index, so the seeded rows must still be the first in the table. The
 * answers in said are then applied to each draft, which leaves claims with fewer answers than
 * steps waiting.
 */
export const expenseApplications = (): Draft[] =>
  reimbursements
    .all()
    .slice(0, claims.length)
    .map((one, index) => decided(draftOf('报销', employees.the(one.employeeId), filingOf(one), one.createTime), claims[index]!.said))
