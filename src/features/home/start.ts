import { watch } from 'vue'
import { keepCalendar } from '@/runtime/calendar'
import { inFront } from '@/runtime/front'
import { topScreen } from '@/runtime/stack'
import { duringSession } from '@/store/session'
import { startPushes } from './pushes'

export default function start(): void {
  startPushes()
  duringSession(() => watch([topScreen, inFront], () => keepCalendar(), { immediate: true }))
}
