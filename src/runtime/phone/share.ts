import { copy } from './clipboard'

export interface Shared {
  title: string
  text?: string
  url: string
}

/** Hands a link to another app, by the phone's own sheet. A browser without one copies the link. */
export async function share(what: Shared): Promise<void> {
  const { Share } = await import('@capacitor/share')
  if (!(await Share.canShare()).value) return copy(what.url, '链接已复制')
  // Whoever closes the sheet again has shared nothing, and knows it.
  await Share.share(what).catch(() => {})
}
