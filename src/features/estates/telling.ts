import { watch } from 'vue'
import { messageOf } from '@/api'
import type { Confirmation } from '@/runtime/questions/ConfirmBox.vue'
import { toast } from '@/runtime/questions/notices'

/** Says that a load has failed, also while older data are in sight. `failed` and `otherwise` mean what they do in `submit`. */
export function tellFailure(of: { error: unknown }, { failed, otherwise }: { failed?: string; otherwise?: string } = {}): void {
  watch(
    () => of.error,
    (error) => error && toast(failed ?? messageOf(error, otherwise)),
  )
}

/** The question before an assignment is made or ended. */
export const asking = (text: string): Confirmation => ({ title: '提示', text, ok: '确认' })

/** How most writes of this area wait, succeed and fail. */
export const usually = { busy: '请稍等...', done: '操作成功', otherwise: '操作失败', changes: 'estates' } as const
