import { watch } from 'vue'
import { messageOf } from '@/api'
import type { Loaded } from '@/controls/lists/load'
import { toast } from '@/runtime/questions/notices'

/** For a load that has no place of its own on the screen. */
export const sayFailure = (loaded: Pick<Loaded<unknown>, 'error'>, otherwise: string) =>
  watch(
    () => loaded.error,
    (error) => error && toast(messageOf(error, otherwise)),
  )
