import { messageOf } from '@/api'
import { mask, toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'

/** What the wheels of a question hold, loaded behind a mask. A failure is told, and gives nothing. */
export async function loadChoices<T>(load: () => Promise<T[] | null | undefined>): Promise<T[] | undefined> {
  const uncover = mask()
  try {
    return (await load()) ?? []
  } catch (error) {
    report(error)
    toast(messageOf(error))
    return undefined
  } finally {
    uncover()
  }
}
