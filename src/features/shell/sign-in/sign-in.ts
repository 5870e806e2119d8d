import { locate } from '@/runtime/places/location'
import { metres, pointOf, type Point } from '@/runtime/places/points'
import { explainRough } from '@/runtime/places/rough'
import { settings } from '@/settings'

/** How far from the office one can sign in, in metres. */
export const reach = 1000

export const distanceTo = (place: Point): number => Math.round(metres(place, pointOf(settings.officePlace), 6_371_229))

/** Metres to the office, undefined while that isn't known. Nobody is kept from signing in by a phone that can't find itself. */
export async function distanceToOffice(): Promise<number | undefined> {
  try {
    const place = await locate()
    if (place.assumed) return 1
    if (!place.address) return undefined
    const distance = distanceTo(place)
    if (distance > reach) void explainRough(place)
    return distance
  } catch {
    return 1
  }
}
