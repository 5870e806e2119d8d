/** Android only: the app keeps running in the background, beside a notification that says so. */
export async function keepAlive(title: string, body: string): Promise<void> {
  const [{ ForegroundService }, { BatteryOptimization }] = await Promise.all([
    import('@capawesome-team/capacitor-android-foreground-service'),
    import('@capawesome-team/capacitor-android-battery-optimization'),
  ])
  await ForegroundService.requestPermissions()
  await ForegroundService.startForegroundService({ id: 1, title, body, smallIcon: 'ic_launcher_foreground' })
  if ((await BatteryOptimization.isBatteryOptimizationEnabled()).enabled) await BatteryOptimization.openBatteryOptimizationSettings()
}
