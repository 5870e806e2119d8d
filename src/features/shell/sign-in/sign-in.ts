import { locate } from '@/runtime/places/location'
import { metres, pointOf, type Point } from '@/runtime/places/points'
import { settings } from '@/settings'

/** How far from the office one can sign in, in metres. */
export const reach = 1000

export const distanceTo = (place: Point): number => Math.round(metres(place, pointOf(settings.officePlace), 6_371_229))

/** Metres to the office, undefined while that isn't known. Nobody is kept from signing in by a phone that can't find itself. */
export async function distanceToOffice(): Promise<number | undefined> {
  try {
    const place = await locate()
    if (place.assumed) return 1
    return place.address ? distanceTo(place) : undefined
  } catch {
    return 1
  }
}
