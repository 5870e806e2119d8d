import { Locale } from 'vant/es'
import { createApp, type App as VueApp } from 'vue'
import App from './App.vue'
import { changed } from './runtime/changes'
import { declareScreens, loadView, type Declaration } from './runtime/declared'
import { nameDevice } from './runtime/device'
import { watchFront } from './runtime/front'
import { watchPictures } from './runtime/pictures'
import { report } from './runtime/report'
import { open, topScreen } from './runtime/stack'
import { storage } from './runtime/storage'
import { session } from './store/session'
import './theme.css'

const screens = import.meta.glob<{ default: Record<string, Declaration> }>('./features/*/screens.ts', { eager: true })
for (const { default: list } of Object.values(screens)) declareScreens(list)

/** Vant's buttons say "确认" of themselves. */
Locale.add({ 'zh-CN': { confirm: '确定' } })

/** What a feature does from the start of the app, whichever screen comes first. */
const starts = import.meta.glob<{ default: () => void }>('./features/*/start.ts', { eager: true })
for (const { default: start } of Object.values(starts)) start()

window.addEventListener('online', () => changed('failed'))
watchPictures()

/** Starts the app in its order. `restore` brings back the screens of before, or opens one over the first tab. */
export async function startApp(root: Element, restore?: () => void): Promise<VueApp> {
  await storage.load()
  await Promise.all([nameDevice(), watchFront()])
  const signedIn = session.restore()
  if (signedIn) open('toDoList')
  restore?.()
  if (!topScreen.value) open('cooperationMode')
  // Without a login nothing else is waited for. A view that doesn't load is tried again, and missed, in its screen.
  if (!signedIn) await loadView(topScreen.value!.address).catch(() => {})

  const app = createApp(App)
  app.config.errorHandler = report
  app.mount(root)
  return app
}
