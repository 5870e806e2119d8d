import { storage } from '@/runtime/storage/storage'
import { onPhone } from './platform'

const key = 'uuid'
const unknown = 'unKnown'

/** The id by which the server knows this phone. It stays through logouts. */
export const deviceUuid = (): string => storage.get<string>(key) ?? ''

/**
 * Takes the phone's id; a browser is given one. Answers whether it is another phone than before: a new iPhone takes over what
 * the old one had stored, the login included.
 */
export async function nameDevice(): Promise<boolean> {
  const known = deviceUuid()
  if (!onPhone) {
    if (!known) storage.set(key, crypto.randomUUID())
    return false
  }
  const { Device } = await import('@capacitor/device')
  const { identifier } = await Device.getId().catch(() => ({ identifier: '' }))
  const own = identifier.replace('\n', '')
  // A phone that is still locked may not tell.
  if (known && (!own || own === known)) return false
  storage.set(key, own || unknown)
  return known !== '' && known !== unknown
}
