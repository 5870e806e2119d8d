import { Capacitor } from '@capacitor/core'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { onPhone } from './platform'

/** Documents that the user opens with this app from another one. Browsers hand nothing over. */
export async function watchHandedIn(listener: (document: File) => void): Promise<void> {
  if (!onPhone) return
  const { App } = await import('@capacitor/app')
  const { id } = await App.getInfo()

  async function take(url: string) {
    if (!/^(file|content):/.test(url)) return
    // Where no other app can show a file, Android offers it to the one that it came from.
    if (url.startsWith(`content://${id}.`)) return toast('没有可以打开该文件的应用')
    const content = await (await fetch(Capacitor.convertFileSrc(url))).blob()
    listener(new File([content], await nameOf(url), { type: content.type }))
  }
  await App.addListener('appUrlOpen', ({ url }) => void take(url).catch(report))
}

/** On Android an address often ends in a mere number; whoever gave it knows the name. */
async function nameOf(url: string): Promise<string> {
  const last = decodeURIComponent(url.split('/').at(-1)!)
  if (url.startsWith('file:')) return last
  const { Filesystem } = await import('@capacitor/filesystem')
  return Filesystem.stat({ path: url }).then(
    ({ name }) => name || last,
    () => last,
  )
}
