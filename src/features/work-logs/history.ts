import { choose } from '@/runtime/questions'

/** How much of a series is to be deleted: 1 with its past, 2 without; nothing when the question is put aside. */
export const askAboutHistory = (text: string): Promise<1 | 2 | undefined> =>
  choose<1 | 2>(
    [
      { text: '仅删除以后的', value: 2 },
      { text: '全部删除', value: 1, danger: true },
    ],
    text,
  )
