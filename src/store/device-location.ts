import { locate } from '@/runtime/places/location'
import { store } from './fields'

/** Notes in which city the phone is. When it doesn't tell, the last one stays. */
export async function getLocation(): Promise<void> {
  const place = await locate().catch(() => undefined)
  if (place?.city) store.deviceLocation = place.city
}
