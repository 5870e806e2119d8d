import { careLayers, type CareLayer } from '@/api/codes/estates'
import type { Confirmation } from '@/runtime/questions/ConfirmBox.vue'

/** The question before an assignment is made or ended. */
export const asking = (text: string): Confirmation => ({ title: '提示', text, ok: '确认' })

/** How most writes of this area wait, succeed and fail. */
export const usually = { busy: '请稍等...', done: '操作成功', otherwise: '操作失败', changes: 'estates' } as const

/** Names the estate, and what ends with its care: that of a store holds up its teams'. */
export const askingToLeave = (layer: CareLayer, name: string | null | undefined) =>
  asking(
    `${name ?? ''}：确定不再维护该小区吗？${layer === careLayers.store ? '下属团队对该小区的维护及其主力户型' : '该小区的主力户型'}将一并清除。`,
  )
