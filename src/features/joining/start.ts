import { watch } from 'vue'
import { openScreens } from '@/runtime/navigation/stack'
import { report } from '@/runtime/report'
import { roleChoice } from './status/later'

/** Prepares what follows the role choice, once for each time it is opened. A lazy import in the screen itself would split the app's core in two files. */
export default function start(): void {
  watch(
    () => openScreens.value.find(({ address }) => address.endsWith('/cooperationMode')),
    (opened) => opened && roleChoice().then(({ prepare }) => prepare(), report),
  )
}
