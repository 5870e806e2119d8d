import { invoiceFlags, transferTypes } from '@/api/codes/approvals'
import type { Code } from '@/api/codes/code'
import { allUploaded, storedFiles, type Tile } from '@/controls/media/tiles'
import { attachmentsOf, unpacked, type Attachment } from '@/controls/reviews/process'
import type { Value } from '@/runtime/text/values'

export const categories = ['招聘奖', '维修费', '办公费-设备易耗件', '办公费-固定资产购置', '办公费-办公易耗品', '其他']

interface Invoice {
  isInvoice: true
  fileId: number
  fileUrl: string
}

/** One expense as it travels. In a detail its two lists are JSON text. */
export interface ReimbursementItem {
  amount: Value
  type: string | null
  description: string | null
  invoiceFlag: Code<typeof invoiceFlags> | null
  invoiceAttachment: Invoice[] | string | null
  attachment: Attachment[] | string | null
  cityName?: string | null
}

type Payee = Partial<Record<'payeeName' | 'payeeAccount' | 'payeeBankName', string | null>>

/** What a filed reimbursement hands to the form that files it again. */
export interface Reimbursement extends Payee {
  detailList?: ReimbursementItem[] | null
  pettyCashAccountId?: number | null
  describe?: string | null
  transferType?: Code<typeof transferTypes> | null
}

/** One expense as a screen holds it. */
export interface Expense {
  amount: string
  type: string
  description: string
  invoiceFlag: Code<typeof invoiceFlags>
  invoices: Tile[]
  vouchers: Tile[]
  /** Vouchers that are no pictures: they were added elsewhere, and are kept. */
  files: Attachment[]
}

export function expenseOf({ amount, type, description, invoiceFlag, ...item }: Partial<ReimbursementItem> = {}): Expense {
  const attachments = attachmentsOf(item)
  return {
    amount: String(amount ?? ''),
    type: type ?? '',
    description: description ?? '',
    invoiceFlag: invoiceFlag ?? invoiceFlags.notChosen,
    invoices: (unpacked<Invoice[]>(item.invoiceAttachment) ?? []).map(({ fileId, fileUrl }) => ({ id: fileId, url: fileUrl })),
    vouchers: attachments.filter((one) => one.type === 'img').map(({ url }) => ({ url })),
    files: attachments.filter((one) => one.type !== 'img'),
  }
}

export const headOf = (index: number): string => `报销${index + 1}`

export const invoicesOf = (tiles: Tile[]): Invoice[] =>
  storedFiles(tiles).map(({ id, url }) => ({ isInvoice: true, fileId: id, fileUrl: url }))

export const itemOf = ({ invoices, vouchers, files, ...typed }: Expense, index: number) => ({
  ...typed,
  head: headOf(index),
  open: true,
  invoiceAttachment: invoicesOf(invoices),
  attachment: [...storedFiles(vouchers).map(({ url }) => ({ url, type: 'img' })), ...files],
})

/** What the fields of an expense lack, in their order. */
export const flawsOf = ({ amount, type, description, invoiceFlag, invoices }: Expense) => ({
  amount: (!amount && '的报销金额为必填项') || (!(Number(amount) > 0) && '的报销金额为必须大于0'),
  type: !type && '的报销类型为必填项',
  description: !description.trim() && '的费用明细为必填项',
  invoices: invoiceFlag === invoiceFlags.now && !storedFiles(invoices).length && '的发票为必传',
})

function flawOf(expense: Expense): string | undefined {
  const flaw = Object.values(flawsOf(expense)).find(Boolean)
  if (flaw) return flaw
  const uploaded = allUploaded(expense.invoices, expense.vouchers)
  return uploaded === true ? undefined : uploaded
}

/** What is wrong with the last expense that has a flaw. */
export function complaintOf(expenses: Expense[]): string | undefined {
  const index = expenses.findLastIndex(flawOf)
  return index < 0 ? undefined : headOf(index) + flawOf(expenses[index]!)
}
