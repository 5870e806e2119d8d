import { watch } from 'vue'
import { topScreen } from '@/runtime/navigation/stack'
import { inFront } from '@/runtime/phone/front'
import { store } from '@/store/fields'
import { duringSession, loadParameters } from '@/store/session'
import { startPushes } from './pushes'

export default function start(): void {
  startPushes()
  duringSession(() => watch([topScreen, inFront], refresh, { immediate: true }))
}

/** What has to be there on every screen. */
function refresh() {
  void import('@/runtime/text/calendar').then(({ keepCalendar }) => keepCalendar())
  // Without the value lists forms and filters have no choices.
  if (!Object.keys(store.allParameter).length) void loadParameters()
}
