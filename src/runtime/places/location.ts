import { onPhone, platform } from '@/runtime/phone/platform'
import { settings } from '@/settings'
import { addressAt, type Address } from './map'
import { metres, pointOf, toMap, type Point } from './points'

export interface Position extends Point {
  /** How many metres it may be off. */
  accuracy?: number
  /** The browser couldn't tell; this is where people stand who try the app out. */
  assumed?: boolean
}
export interface Place extends Position, Address {}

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

/**
 * Whether the phone tells where it is without a word to its user. While Android may tell that only roughly, or not at all, each
 * look asks him for the exact position.
 */
export const tellsUnasked = async (): Promise<boolean> => platform !== 'android' || (await locationAccess()) === 'granted'

let measuring: Promise<Position> | undefined

/** Where the phone is, in GCJ-02; the map service isn't asked. Whoever wants to know at the same time gets the same answer. */
export const position = (): Promise<Position> =>
  (measuring ??= measure()
    .catch(assume)
    .finally(() => (measuring = undefined)))

/** A position that wavers by so many metres is still the same address. */
const wavering = 20
export const isAt = (place: Point, found: Point): boolean => metres(place, found) <= wavering

/**
 * The same with its address; an address that can't be found is "". Whoever asks again and again hands in the place whose
 * address he has: it isn't looked up again until the phone has moved.
 */
export async function locate(known?: Place): Promise<Place> {
  const found = await position()
  if (known && isAt(known, found)) return { ...known, ...found }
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

async function measure(): Promise<Position> {
  const exactly = { enableHighAccuracy: true, timeout: 10_000, maximumAge: 5000 }
  if (platform === 'android') return onMap(await fromWebView(exactly))
  const { Geolocation } = await import('@capacitor/geolocation')
  try {
    return onMap(await Geolocation.getCurrentPosition(exactly))
  } catch (error) {
    // After a failure an iPhone's plugin hears of no position any more. Told that nobody watches, it begins anew.
    if (platform === 'ios') await Geolocation.clearWatch({ id: '' })
    throw error
  }
}

const onMap = ({ coords }: { coords: Point & { accuracy: number } }) => ({ ...toMap(coords), accuracy: coords.accuracy })

/**
 * On Android the plugin asks Google's services, which most phones sold in China lack. Their web view then asks the satellites,
 * which can't be seen indoors: there it has to do with the networks around.
 */
async function fromWebView(options: PositionOptions): Promise<GeolocationPosition> {
  const ask = (how: PositionOptions) =>
    new Promise<GeolocationPosition>((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject, how))
  return ask(options).catch((error: GeolocationPositionError) => {
    if (error.code === error.PERMISSION_DENIED) throw error
    return ask({ ...options, enableHighAccuracy: false })
  })
}

function assume(error: unknown) {
  if (onPhone || !settings.practicePlace) throw error
  return { ...pointOf(settings.practicePlace), assumed: true }
}
