/** A short touch, or the long shake of an arriving message. Browsers that can't vibrate stay still. */
export async function vibrate(how: 'short' | 'long' = 'short'): Promise<void> {
  const { Haptics, ImpactStyle } = await import('@capacitor/haptics')
  await (how === 'short' ? Haptics.impact({ style: ImpactStyle.Medium }) : Haptics.vibrate({ duration: 400 })).catch(() => {})
}
