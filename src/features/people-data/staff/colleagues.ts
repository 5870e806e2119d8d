import type { Pages } from '@/controls/lists/load'
import { onReachBottom } from '@/runtime/navigation/screen'
import { toast } from '@/runtime/questions/notices'
import type { Gaps } from '@/runtime/text/values'

/** Who somebody is and where he works, as the search and the changes list him. */
export type Colleague = Gaps<Record<'avatarUrl' | 'empName' | 'empTypeName' | 'masterName' | 'shopName' | 'teamName' | 'deptName', string>>

export const failed = '数据获取失败'

/** Tells whoever scrolls on at the end of a whole list that there is no more. */
export function tellTheEnd(pages: Pick<Pages<object>, 'ended' | 'rows'>): void {
  onReachBottom(() => pages.ended && pages.rows.length > 0 && toast('暂无更多数据'))
}
