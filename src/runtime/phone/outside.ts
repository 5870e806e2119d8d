import { escaped } from '@/runtime/network/escaped'
import { mayOpen } from '@/runtime/network/web-address'
import { toast } from '@/runtime/questions/notices'
import { onPhone } from './platform'

/** Opens a document or a web page outside the app, in the browser of the phone: wherever it lies, but only over https. */
export async function openOutside(address: string): Promise<void> {
  if (!mayOpen(address)) return toast('无法打开该链接')
  if (!onPhone) return void window.open(address, '_blank', 'noopener')
  const { Browser } = await import('@capacitor/browser')
  // On an iPhone the page then lies over the app's own view: a window of its own, the usual way, belongs to no scene.
  await Browser.open({ url: escaped(address), presentationStyle: 'popover' })
}
