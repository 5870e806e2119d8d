import { yesOrNo } from '@/runtime/questions'

/** Both answers delete a series: 1 with its past, 2 without. Only putting the question aside deletes nothing. */
export async function askAboutHistory(text: string): Promise<1 | 2 | undefined> {
  const withPast = await yesOrNo({ title: '提示', text })
  return withPast === undefined ? undefined : withPast ? 1 : 2
}
