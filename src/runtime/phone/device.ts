import { storage } from '@/runtime/storage/storage'
import { onPhone } from './platform'

const key = 'uuid'

/** The id by which the server knows this phone. It stays through logouts. */
export const deviceUuid = (): string => storage.get<string>(key) ?? ''

/** Takes the phone's id on the first start; a browser is given one. */
export async function nameDevice(): Promise<void> {
  if (deviceUuid()) return
  if (!onPhone) return storage.set(key, crypto.randomUUID())
  const { Device } = await import('@capacitor/device')
  const { identifier } = await Device.getId().catch(() => ({ identifier: '' }))
  storage.set(key, identifier.replace('\n', '') || 'unKnown')
}
