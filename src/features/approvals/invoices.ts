import { api, messageOf, upload, type StoredFile } from '@/api'
import { mask, toast } from '@/runtime/notices'
import { addressOf } from '@/runtime/names'
import type { EmployeeTodo } from './todos'

export interface Invoice {
  isInvoice: true
  fileId: number
  fileUrl: string
}

/** Uploads a picture; nothing unless the server finds an invoice on it. */
export async function uploadInvoice(file: File): Promise<Invoice | undefined> {
  const uncover = mask('上传中.......')
  try {
    const { id, url, whetherIsInvoice } = await upload<StoredFile & { whetherIsInvoice: boolean }>(
      'system/file/uploadFileAndCheckWhetherIsInvoice',
      file,
      { form: { type: 1, needNoWatermark: false } },
    )
    toast(whetherIsInvoice ? '上传成功' : '请上传正确发票')
    return whetherIsInvoice ? { isInvoice: true, fileId: id, fileUrl: url } : undefined
  } catch (error) {
    toast(messageOf(error))
    return undefined
  } finally {
    uncover()
  }
}

/** Hands in the invoices that a to-do asks for; its address names the expense. */
export function handIn(todo: EmployeeTodo, invoiceList: Invoice[]): Promise<unknown> {
  const { approveId, reimbursementApplyDetailId } = addressOf(todo.pagePath).fixed
  return api.receiveEmployeeInvoice({ invoiceList, approveId, reimbursementApplyDetailId, employeeToDoId: todo.id })
}
