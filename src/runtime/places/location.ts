import { onPhone } from '@/runtime/phone/platform'
import { settings } from '@/settings'
import { addressAt, type Address } from './map'
import { pointOf, toMap, type Point } from './points'

export interface Place extends Point, Address {
  /** The browser couldn't tell; this is where people stand who try the app out. */
  assumed?: boolean
}

/** Whether the phone may tell where it is. */
export async function locationIsOn(): Promise<boolean> {
  const { Geolocation } = await import('@capacitor/geolocation')
  try {
    // On a phone this fails while the location service as a whole is switched off.
    return (await Geolocation.checkPermissions()).location !== 'denied'
  } catch {
    return !onPhone && 'geolocation' in navigator
  }
}

/** Where the phone is, in GCJ-02 and with its address; an address that can't be found is "". */
export async function locate(): Promise<Place> {
  const found = await measure().catch(assume)
  const address = await addressAt(found).catch(() => ({
    address: '',
    province: '',
    city: '',
    district: '',
    street: '',
    number: '',
    name: '',
  }))
  return { ...found, ...address }
}

async function measure(): Promise<Point & { assumed?: boolean }> {
  const { Geolocation } = await import('@capacitor/geolocation')
  const { coords } = await Geolocation.getCurrentPosition({ enableHighAccuracy: true, timeout: 10_000, maximumAge: 5000 })
  return toMap(coords)
}

function assume(error: unknown) {
  if (onPhone || !settings.practicePlace) throw error
  return { ...pointOf(settings.practicePlace), assumed: true }
}
