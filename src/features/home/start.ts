import { watch } from 'vue'
import { topScreen } from '@/runtime/navigation/stack'
import { inFront } from '@/runtime/phone/front'
import { report } from '@/runtime/report'
import { store } from '@/store/fields'
import { duringSession, loadParameters } from '@/store/session'
import { reportClient, startPushes } from './pushes'

export default function start(): void {
  startPushes()
  // Whoever logs in gets his pushes from then on, and the one before him none.
  duringSession(() => void reportClient().catch(report))
  duringSession(() => watch([topScreen, inFront], refresh, { immediate: true }))
}

/** What has to be there on every screen. */
function refresh() {
  void import('@/runtime/text/calendar').then(({ keepCalendar }) => keepCalendar())
  // Without the value lists forms and filters have no choices.
  if (!Object.keys(store.allParameter).length) void loadParameters()
}
