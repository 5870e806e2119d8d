import { request } from '@/api'
import { told, useLoad } from '@/controls/lists/load'
import { useScreen } from '@/runtime/navigation/screen'

/** How far the application has come that a reviewer's form was opened for, by whichever keys. */
export function useReview() {
  const { options } = useScreen()
  return useLoad(async () => (await told(request.getReimbursementDetail(options))).data, { fresh: true, changed: 'approvals' })
}
