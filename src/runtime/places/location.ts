import { onPhone } from '@/runtime/phone/platform'
import { settings } from '@/settings'
import { addressAt, type Address } from './map'
import { pointOf, toMap, type Point } from './points'

export interface Place extends Point, Address {
  /** The browser couldn't tell; this is where people stand who try the app out. */
  assumed?: boolean
}

/** How the app stands with the phone's location; "off" is the service as a whole. */
export async function locationAccess(): Promise<'granted' | 'denied' | 'unasked' | 'off'> {
  const { Geolocation } = await import('@capacitor/geolocation')
  try {
    const { location } = await Geolocation.checkPermissions()
    return location === 'granted' || location === 'denied' ? location : 'unasked'
  } catch {
    // On a phone this fails while the service is switched off; some browsers just don't tell.
    return !onPhone && 'geolocation' in navigator ? 'unasked' : 'off'
  }
}

/** Whether the phone may tell where it is. */
export const locationIsOn = async (): Promise<boolean> => ['granted', 'unasked'].includes(await locationAccess())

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
