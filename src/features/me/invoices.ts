import { api } from '@/api'
import { open, topScreen } from '@/runtime/navigation/stack'
import { confirm } from '@/runtime/questions'

/**
 * Whether a store owner may end his contract. While rebates lack their invoice he is led to them. The dialog yields to the
 * back key: forms ask whenever they come up, and could otherwise never be left.
 */
export async function invoicesAreDone(): Promise<boolean> {
  const asking = topScreen.value
  const settled = await api.getSettledNotInvoiced()
  const unsettled = await api.getUnsettledNotInvoiced()
  if (!settled.data?.length && !unsettled.data?.length) return true
  const notice = { title: '开票提示', text: '您有未开票返税信息，请完成后再解约', ok: '去开票', cancel: '' }
  if (topScreen.value === asking && (await confirm(notice))) open('rescindContract')
  return false
}
