import { computed, nextTick, watch } from 'vue'
import { inFront } from '@/runtime/phone/front'
import { onPhone } from '@/runtime/phone/platform'
import { storage } from '@/runtime/storage/storage'
import { covered, pressBack } from './back'
import { loadDirectory } from './directory'
import { isKnown } from './names'
import { depth, openLink, plainIds, publicAddress, restoreStack, savedAddresses, saveStack, topScreen } from './stack'

/**
 * Keeps the browser's history in step with the open screens, one entry for each, so that its back key works like the
 * phone's. What lies over the first screen has an entry too: without it, going back would leave the app. The screens
 * themselves are remembered for a reload.
 */
const savedKey = 'screens'
/** A phone may end the app behind another one, its camera included. Whoever comes back so soon goes on where he was. */
const soon = 3_600_000
let travelling = false
const steps = computed(() => depth.value || Number(covered.value))

const entry = () => (history.state as { depth?: number } | null)?.depth ?? 0

/** A link followed inside a frame adds a step of its own, which `history.go` would count, and stop at without a word. */
function go(by: number) {
  const own = 'navigation' in window && navigation.currentEntry && navigation.entries()[navigation.currentEntry.index + by]
  if (own) navigation.traverseTo(own.key)
  else history.go(by)
}

/** Moves the browser one step at a time until its entry is the one of the top screen. */
function follow() {
  if (travelling || !topScreen.value) return
  const address = publicAddress(topScreen.value)
  if (entry() > steps.value) {
    travelling = true
    go(steps.value - entry())
    return
  }
  while (entry() < steps.value) history.pushState({ depth: entry() + 1 }, '', address)
  history.replaceState({ depth: steps.value }, '', address)
}

async function travelled() {
  if (travelling) travelling = false
  else if (!history.state) {
    await know([typed()])
    openTyped()
    // The browser has made an entry already.
    history.replaceState({ depth: steps.value }, '')
  } else if (entry() < steps.value) {
    pressBack()
    // What it closed is gone after the next picture.
    await nextTick()
  }
  follow()
}

/** What somebody typed, or followed a link to: "#/newDetail?id=7"; a screen without a name stands there by its address. */
function typed(): string {
  const link = location.hash.slice(2)
  return !link || isKnown(link) ? link : `/${link}`
}

/** Anybody can write a link: it opens a screen, but fills nothing in there. Only the gallery's name an example. */
function openTyped() {
  if (!isKnown(typed())) return
  const [name = '', query] = typed().split('?')
  const given = Object.fromEntries(new URLSearchParams(query))
  openLink(name, name === 'gallery' ? given : plainIds(given))
}

/** Waits for the directory where the first screens won't do. Without it the app stays with those. */
async function know(links: string[]) {
  if (links.some((link) => link && !isKnown(link))) await loadDirectory().catch(() => {})
}

export async function startHistory(): Promise<void> {
  // The entry that the page began with belongs to the first screen.
  if (!history.state) history.replaceState({ depth: 0 }, '')
  window.addEventListener('popstate', travelled)
  isKept = true
  watch([topScreen, inFront], keepScreens, { flush: 'post', immediate: true })
  watch([topScreen, steps], follow, { flush: 'post', immediate: true })
  if (onPhone) {
    // Not before somebody has touched them: screens that end the app are not opened with its next start, too.
    const touched = () => {
      outlivesApp = true
      keepScreens()
    }
    window.addEventListener('pointerdown', touched, { once: true, capture: true })
    const { App } = await import('@capacitor/app')
    await App.addListener('backButton', () => {
      if (!pressBack()) void App.minimizeApp()
    })
  }
}

let [isKept, outlivesApp] = [false, false]

/** Stores the open screens, with what is filled in there. */
export function keepScreens(): void {
  if (!isKept) return
  const saved = saveStack()
  sessionStorage.setItem(savedKey, saved)
  if (outlivesApp) storage.set(savedKey, { saved, at: Date.now() })
}

/** The screens that were open when the phone ended the app. */
function beforeRestart(): string | undefined {
  const { saved, at } = storage.get<{ saved: string; at: number }>(savedKey) ?? { at: 0 }
  storage.remove(savedKey)
  return Date.now() - at < soon ? saved : undefined
}

/** Brings back the screens that were open before a reload or a restart; without any, the address tells what to open. */
export async function restoreScreens(): Promise<void> {
  const saved = sessionStorage.getItem(savedKey) ?? (onPhone ? beforeRestart() : undefined)
  const first = topScreen.value
  await know(saved ? savedAddresses(saved) : [typed()])
  // A document from another app may have opened its screen meanwhile.
  if (topScreen.value !== first) return
  if (saved) restoreStack(saved)
  else if (!topScreen.value || location.hash !== publicAddress(topScreen.value)) openTyped()
}
