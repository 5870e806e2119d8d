import { messageOf } from '@/api'
import type { Loaded } from '@/controls/lists/load'
import { topScreen } from '@/runtime/navigation/stack'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'

/* What a question offers. Whoever no longer waits for it, or has left the screen, isn't asked: both answer nothing then. */

/** What the wheels of a question hold, loaded behind a mask. A failure is told, and gives nothing. */
export async function loadChoices<T>(
  load: () => Promise<T[] | null | undefined>,
  { busy, otherwise }: { busy?: string; otherwise?: string } = {},
): Promise<T[] | undefined> {
  const asking = topScreen.value
  const uncover = mask(busy)
  try {
    const choices = (await load()) ?? []
    return uncover() && topScreen.value === asking ? choices : undefined
  } catch (error) {
    report(error)
    toast(messageOf(error, otherwise))
    return undefined
  } finally {
    uncover()
  }
}

/** Choices that were loaded while the form opened: what didn't load is tried again. Where there are none, `none` says so. */
export async function offered<T>(choices: Loaded<T[] | null | undefined>, none: string, otherwise?: string): Promise<T[] | undefined> {
  async function load() {
    await choices.reload()
    if (choices.error) throw choices.error
    return choices.data
  }
  const found = choices.data ?? (await loadChoices(load, { otherwise }))
  if (found && !found.length) toast(none)
  return found?.length ? found : undefined
}
