/** Notifications with the same number replace one another: 1 belongs to what arrives. */
const id = 2

let running = false

/** Whether the app goes on while others are in front of it. */
export const isKeptAlive = (): boolean => running

/** Android only: the app keeps running in the background, beside a notification that says so. */
export async function keepAlive(title: string, body: string): Promise<void> {
  const [{ ForegroundService }, { BatteryOptimization }] = await Promise.all([
    import('@capawesome-team/capacitor-android-foreground-service'),
    import('@capawesome-team/capacitor-android-battery-optimization'),
  ])
  await ForegroundService.requestPermissions()
  await ForegroundService.startForegroundService({ id, title, body, smallIcon: 'ic_notice' })
  running = true
  if ((await BatteryOptimization.isBatteryOptimizationEnabled()).enabled) await BatteryOptimization.openBatteryOptimizationSettings()
}
