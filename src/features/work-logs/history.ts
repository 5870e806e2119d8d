import type { Code } from '@/api/codes/code'
import { pasts } from '@/api/codes/work-logs'
import { choose } from '@/runtime/questions'

/** What becomes of the past of a series that is deleted; nothing when the question is put aside. */
export const askAboutHistory = (text: string): Promise<Code<typeof pasts> | undefined> =>
  choose<Code<typeof pasts>>(
    [
      { text: '仅删除以后的', value: pasts.kept },
      { text: '全部删除', value: pasts.deleted, danger: true },
    ],
    text,
  )
