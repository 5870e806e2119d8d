import { Locale } from 'vant/es'
import { createApp, type App as VueApp } from 'vue'
import App from './App.vue'
import { changed } from './runtime/changes'
import { files } from './runtime/media/files'
import { watchPictures } from './runtime/media/pictures'
import { closeByKey } from './runtime/navigation/back'
import { declareScreens, loadView, type Declaration } from './runtime/navigation/declared'
import { loadDirectory, provideDirectory } from './runtime/navigation/directory'
import { open, topScreen } from './runtime/navigation/stack'
import { nameDevice } from './runtime/phone/device'
import { watchFront } from './runtime/phone/front'
import { platform } from './runtime/phone/platform'
import { dropLostCaret } from './runtime/phone/typing/caret'
import { joinGroups } from './runtime/phone/typing/grouped-numbers'
import { readNumber } from './runtime/phone/typing/numbers'
import { pressByKey } from './runtime/phone/typing/press-keys'
import { report } from './runtime/report'
import { storage } from './runtime/storage/storage'
import { session } from './store/session'
import './theme.css'

const first = import.meta.glob<Record<string, Declaration>>('./features/*/first-screens.ts', { eager: true, import: 'default' })
for (const list of Object.values(first)) declareScreens(list)

provideDirectory(() => import('./directory'))
// Whoever touches the first screen will soon go on from it. When this fails, the screen that is asked for says so.
window.addEventListener('pointerdown', () => void loadDirectory().catch(() => {}), { once: true })

/** Vant's buttons say "确认" of themselves. */
Locale.add({ 'zh-CN': { confirm: '确定' } })

/** What a feature does from the start of the app, whichever screen comes first. */
const starts = import.meta.glob<{ default: () => void }>('./features/*/start.ts', { eager: true })
for (const { default: start } of Object.values(starts)) start()

window.addEventListener('online', () => changed('failed'))
window.addEventListener('pointerdown', dropLostCaret)
window.addEventListener('keydown', pressByKey)
window.addEventListener('keydown', closeByKey)
window.addEventListener('beforeinput', joinGroups)
// Before the field itself reads it.
window.addEventListener('input', readNumber, true)
// On iPhones, only what is listened to shows that it is pressed.
document.body.addEventListener('touchstart', () => {}, { passive: true })
watchPictures()

/** Starts the app in its order. `restore` brings back the screens of before, or opens one over the first tab. */
export async function startApp(root: Element, restore?: () => Promise<void>): Promise<VueApp> {
  await storage.load()
  const [isOtherPhone] = await Promise.all([nameDevice(), watchFront()])
  if (isOtherPhone) session.end()
  if (session.isKept()) await loadDirectory()
  const signedIn = session.restore()
  if (signedIn) open('toDoList')
  await restore?.()
  if (!topScreen.value) open('cooperationMode')
  // Without a login nothing else is waited for. A view that doesn't load is tried again, and missed, in its screen.
  if (!signedIn) await loadView(topScreen.value!.address).catch(() => {})

  const app = createApp(App)
  app.config.errorHandler = report
  app.mount(root)
  files.expire().catch(report)
  if (platform === 'android') {
    const camera = import('./runtime/media/camera-folder')
    camera.then(({ expirePhotos, findLostPhoto }) => Promise.all([expirePhotos(), findLostPhoto()])).catch(report)
  }
  return app
}
