import { messageOf } from '@/api'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'

/** What the wheels of a question hold, loaded behind a mask. A failure is told, and gives nothing. */
export async function loadChoices<T>(
  load: () => Promise<T[] | null | undefined>,
  { busy, otherwise }: { busy?: string; otherwise?: string } = {},
): Promise<T[] | undefined> {
  const uncover = mask(busy)
  try {
    return (await load()) ?? []
  } catch (error) {
    report(error)
    toast(messageOf(error, otherwise))
    return undefined
  } finally {
    uncover()
  }
}
