import { api } from '@/api'
import { submit } from '@/controls/saving/submit'
import { checkVersion } from '@/features/home'
import { loadView } from '@/runtime/navigation/declared'
import { topScreen } from '@/runtime/navigation/stack'
import { ask, lateView } from '@/runtime/questions/ask'
import { report } from '@/runtime/report'
import { appliedPhone } from '../applied-phone'

const StatusBox = lateView(() => import('./StatusBox.vue'))

/** Has the login ready, and offers a newer app. */
export function prepare(): void {
  loadView('/pages/login/login').catch(report)
  void checkVersion()
}

/** Tells how far the application from this phone has come. Without one, or on "重新填写", `fillIn` opens a form. */
export async function chooseRole(fillIn: () => void): Promise<void> {
  if (!appliedPhone.get()) return fillIn()
  const asking = topScreen.value
  await submit(async () => (await api.getApprovalStatus({ phoneNumber: appliedPhone.get() })).data, {
    busy: '加载中',
    async then(status) {
      if (topScreen.value === asking && (!status || (await ask<boolean>(StatusBox, { status })))) fillIn()
    },
  })()
}
