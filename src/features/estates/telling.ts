import type { Confirmation } from '@/runtime/questions/ConfirmBox.vue'

/** The question before an assignment is made or ended. */
export const asking = (text: string): Confirmation => ({ title: '提示', text, ok: '确认' })

/** How most writes of this area wait, succeed and fail. */
export const usually = { busy: '请稍等...', done: '操作成功', otherwise: '操作失败', changes: 'estates' } as const
