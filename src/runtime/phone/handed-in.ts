import { Capacitor } from '@capacitor/core'
import { onPhone } from './platform'

/** Documents that the user opens with this app from another one. Browsers hand nothing over. */
export async function watchHandedIn(listener: (document: File) => void): Promise<void> {
  if (!onPhone) return
  const { App } = await import('@capacitor/app')
  await App.addListener('appUrlOpen', async ({ url }) => {
    if (!/^(file|content):/.test(url)) return
    const content = await (await fetch(Capacitor.convertFileSrc(url))).blob()
    listener(new File([content], decodeURIComponent(url.split('/').at(-1)!), { type: content.type }))
  })
}
