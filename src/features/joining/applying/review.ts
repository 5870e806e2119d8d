import { request } from '@/api'
import { told, useLoad } from '@/controls/lists/load'
import { useScreen } from '@/runtime/navigation/screen'

/** Nothing brings a refused application back: whoever applied has to begin again. */
export const refusalQuestion = (agreed: boolean, name = ''): string => (agreed ? '' : `确定驳回${name}的申请吗？驳回后无法恢复。`)

/** How far the application has come that a reviewer's form was opened for, by whichever keys. */
export function useReview() {
  const { options } = useScreen()
  return useLoad(async () => (await told(request.getReimbursementDetail(options))).data, { fresh: true, changed: 'approvals' })
}
