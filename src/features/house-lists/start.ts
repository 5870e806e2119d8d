import { watch } from 'vue'
import { depth } from '@/runtime/navigation/stack'
import { inFront } from '@/runtime/phone/front'
import { store } from '@/store/fields'
import { duringSession } from '@/store/session'

/** After the tab itself has asked for what it shows. */
const delay = 1000

/** Whoever looks at a tab may open a list of listings next: their first pages are asked for ahead. */
export default function preloadLists(): void {
  const city = () => depth.value === 0 && inFront.value && store.userCityId
  duringSession(() =>
    watch(
      city,
      (cityId, _, onCleanup) => {
        if (!cityId) return
        const timer = setTimeout(() => void import('./first-pages').then(({ loadFirstPages }) => loadFirstPages()), delay)
        onCleanup(() => clearTimeout(timer))
      },
      { immediate: true },
    ),
  )
}
