import { onPhone } from './runtime/phone'
import { restoreScreens, startHistory } from './runtime/history'
import { startApp } from './start'

await startApp(document.querySelector('#app')!, restoreScreens)
await startHistory()

if (onPhone) {
  const { SplashScreen } = await import('@capacitor/splash-screen')
  await SplashScreen.hide()
}
