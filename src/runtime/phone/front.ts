import { ref } from 'vue'
import { onPhone } from './platform'

/** Whether the app is in front of the user. */
export const inFront = ref(true)

export async function watchFront(): Promise<void> {
  if (onPhone) {
    const { App } = await import('@capacitor/app')
    await App.addListener('appStateChange', ({ isActive }) => (inFront.value = isActive))
  } else {
    document.addEventListener('visibilitychange', () => (inFront.value = document.visibilityState === 'visible'))
  }
}
