import { watch } from 'vue'
import { pressBack } from './back'
import { onPhone } from './phone'
import { isKnown } from './names'
import { depth, open, publicAddress, restoreStack, saveStack, topScreen } from './stack'

/**
 * Keeps the browser's history in step with the open screens, one entry for each, so that its back key works like the
 * phone's. The screens themselves are remembered for a reload.
 */
const savedKey = 'screens'
let travelling = false

const entry = () => (history.state as { depth?: number } | null)?.depth ?? 0

/** Moves the browser one step at a time until its entry is the one of the top screen. */
function follow() {
  if (travelling || !topScreen.value) return
  const address = publicAddress(topScreen.value)
  if (entry() > depth.value) {
    travelling = true
    history.go(depth.value - entry())
    return
  }
  while (entry() < depth.value) history.pushState({ depth: entry() + 1 }, '', address)
  history.replaceState({ depth: depth.value }, '', address)
}

function travelled() {
  if (travelling) travelling = false
  else if (!history.state) {
    openTyped()
    // The browser has made an entry already.
    history.replaceState({ depth: depth.value }, '')
  }
  else if (entry() < depth.value) pressBack()
  follow()
}

/** Opens the screen that somebody typed, or followed a link to: "#/newDetail?id=7". */
function openTyped(): boolean {
  const [name, query] = location.hash.slice(2).split('?')
  if (!name || !isKnown(name)) return false
  open(name, Object.fromEntries(new URLSearchParams(query)))
  return true
}

export async function startHistory(): Promise<void> {
  window.addEventListener('popstate', travelled)
  watch(
    topScreen,
    () => {
      sessionStorage.setItem(savedKey, saveStack())
      follow()
    },
    { flush: 'post', immediate: true },
  )
  if (onPhone) {
    const { App } = await import('@capacitor/app')
    await App.addListener('backButton', () => {
      if (!pressBack()) void App.minimizeApp()
    })
  }
}

/** Brings back the screens that were open before a reload. False: there were none. */
export function restoreScreens(): boolean {
  const saved = sessionStorage.getItem(savedKey)
  try {
    return saved ? restoreStack(saved) : openTyped()
  } catch {
    return false
  }
}
