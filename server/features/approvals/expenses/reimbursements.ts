import { invoiceFlags, transferTypes } from '../../../../src/api/codes/approvals'
import type { Code } from '../../../../src/api/codes/code'
import type { Attachment } from '../../../common/approvals/application-kinds'
import { table, type Row } from '../../../core'

export interface Invoice {
  isInvoice: true
  fileId: number
  fileUrl: string
}

export interface Expense {
  /** Its place in the reimbursement, from 1. */
  id: number
  amount: string
  type: string
  description: string
  /** 0 nothing was said, 1 invoice given, 2 there is none, 3 it follows */
  invoiceFlag: Code<typeof invoiceFlags>
  invoiceAttachment: Invoice[]
  /** The vouchers. */
  attachment: Attachment[]
}

/** What somebody laid out and wants back. How far it has come says the application whose `recordId` it is. */
export interface Reimbursement extends Row {
  employeeId: number
  createTime: string
  items: Expense[]
  companyId: number
  pettyCashAccountId?: number
  /** 1 bank card, 2 Alipay */
  transferType: Code<typeof transferTypes>
  payee?: { payeeName: string; payeeAccount: string; payeeBankName: string }
  /** The company whose account paid it. */
  paymentAccountId?: number
}

interface PettyCashAccount extends Row {
  cityId: number
  describe: string
}

export const reimbursements = table<Reimbursement>('reimbursements', { from: 647_001 })
export const pettyCashAccounts = table<PettyCashAccount>('pettyCashAccounts', { from: 649_001 })
