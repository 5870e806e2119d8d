import { api } from '@/api'
import { submit } from '@/controls/forms/submit'
import { topScreen } from '@/runtime/navigation/stack'
import { ask } from '@/runtime/questions/ask'
import { appliedPhone } from '../applied-phone'
import StatusBox, { type ApprovalStatus } from './StatusBox.vue'

/** Tells how far the application from this phone has come. Without one, or on "重新填写", `fillIn` opens a form. */
export async function showStatus(fillIn: () => void): Promise<void> {
  const asking = topScreen.value
  await submit(async () => (await api.getApprovalStatus<ApprovalStatus | null>({ phoneNumber: appliedPhone.get() })).data, {
    busy: '加载中',
    async then(status) {
      if (topScreen.value === asking && (!status || (await ask<boolean>(StatusBox, { status })))) fillIn()
    },
  })()
}
