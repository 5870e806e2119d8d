import { restoreScreens, startHistory } from './runtime/navigation/history'
import { onPhone } from './runtime/phone/platform'
import { report } from './runtime/report'
import { startApp } from './start'

/** Stands in index.html, which says the same of the files that it names. */
declare const loadingFailed: () => void

/** Not awaited by the module itself: the code of screens, loaded on the way, waits for this module. */
async function start() {
  try {
    if (!('toSorted' in Array.prototype)) await import('./runtime/older')
    await startApp(document.querySelector('#app')!, restoreScreens)
  } catch (error) {
    report(error)
    return loadingFailed()
  }
  if (onPhone) import('./runtime/update/screens-folder').then(({ keepScreens }) => keepScreens()).catch(report)
  try {
    await startHistory()
  } finally {
    if (onPhone) {
      const { SplashScreen } = await import('@capacitor/splash-screen')
      await SplashScreen.hide()
    }
  }
}
void start()
