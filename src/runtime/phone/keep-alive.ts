import { ref } from 'vue'
import { report } from '@/runtime/report'
import { storage } from '@/runtime/storage/storage'
import { silent } from './push'
import { makeChannels } from './push-channels'

/** Notifications with the same number replace one another: 1 belongs to what arrives. */
const id = 2
/** The user's choice, which outlives his login. */
const key = 'keepAlive'

const running = ref(false)

/** Whether the app goes on while others are in front of it. */
export const isKeptAlive = (): boolean => running.value

const service = () => import('@capawesome-team/capacitor-android-foreground-service')

async function start(): Promise<void> {
  running.value = true
  try {
    // Android ends an app whose notification names a channel that isn't there yet.
    await makeChannels()
    const notification = { id, title: '独立经纪人', body: '正在后台运行', smallIcon: 'ic_notice', notificationChannelId: silent }
    await (await service()).ForegroundService.startForegroundService(notification)
  } catch (error) {
    running.value = false
    throw error
  }
}

async function stop(): Promise<void> {
  running.value = false
  await (await service()).ForegroundService.stopForegroundService()
}

/** Android only: from now on the app keeps running in the background, beside a notification that says so. */
export async function keepAlive(): Promise<void> {
  const { display } = await (await service()).ForegroundService.requestPermissions()
  if (display !== 'granted') throw new Error('Notifications are not allowed')
  await start()
  storage.set(key, true)
  const { BatteryOptimization } = await import('@capawesome-team/capacitor-android-battery-optimization')
  if ((await BatteryOptimization.isBatteryOptimizationEnabled()).enabled) await BatteryOptimization.openBatteryOptimizationSettings()
}

export async function letSleep(): Promise<void> {
  storage.remove(key)
  await stop()
}

/** Does as the user has chosen, for as long as somebody is logged in. Returns how to end it. */
export function keepAliveAsChosen(): () => void {
  if (storage.get(key)) start().catch(report)
  return () => {
    if (running.value) stop().catch(report)
  }
}
