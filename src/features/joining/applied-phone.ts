import { storage } from '@/runtime/storage/storage'

const key = 'registeredphoneNumber'

/** The number of the last application that was sent from this phone, encrypted as it travelled. */
export const appliedPhone = {
  get: () => storage.get<string>(key) ?? '',
  set: (encrypted: string) => storage.set(key, encrypted),
}
