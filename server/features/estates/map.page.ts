/*
 * Answers the map calls of the app from the program's own data: places around a point, the address
 * of a point, a walking route, a still map and map tiles. The JSON answers share one success
 * header and give numbers as text, while the drawings share one set of headers. Points travel as
 * "longitude,latitude" and are read by pointOf and written by textOf.
 */
import type { Context, Hono } from 'hono'
import { areaName, cityName, subAreas } from '../../common/departments/organisation'
import { centre } from '../../common/places/city-plan'
import { metres, placesAround, pointOf, walk, type Point } from '../../common/places/surroundings'
import { still, tile, tiles } from '../../drawing/map'
import { drawn } from '../../guards'
import { estates, roadOf } from './estates'

/**
 * Longitude comes first; swapping the two would put every point elsewhere.
 */
const textOf = ({ longitude, latitude }: Point) => `${longitude},${latitude}`
const done = { status: '1', info: 'OK', infocode: '10000' }

/** The address of a point is that of the estate nearest to it. */
function addressOf(point: Point) {
  const [nearest] = estates.all().sort((a, b) => metres(a, point) - metres(b, point))
  // Without any estate there is no nearest one, so the answer names just the city and lists no
  // places.
  if (!nearest) return { formatted_address: '四川省成都市', addressComponent: { province: '四川省', city: '成都市' }, pois: [] }
  const city = `${cityName(nearest.cityId)}市`
  const district = areaName(nearest.areaId)
  const township = subAreas.get(nearest.citySecondAreaId)?.secondAreaName ?? ''
  const near = [{ id: String(nearest.id), name: nearest.name, location: textOf(nearest), distance: String(metres(nearest, point)) }]
  return {
    formatted_address: `四川省${city}${district}${roadOf(nearest)}${nearest.administrativeAddress}号${nearest.name}`,
    addressComponent: {
      province: '四川省',
      city,
      district,
      township,
      citycode: '028',
      streetNumber: { street: roadOf(nearest), number: `${nearest.administrativeAddress}号` },
    },
    pois: near,
  }
}

const drawing = (context: Context, content: string) => context.body(content, 200, drawn)

/** The outside map service, as far as the app asks it. */
export default function mapPages(app: Hono): void {
  app.get('/api/map/v3/place/around', (context) => {
    const { location, types = '', keywords = '', offset } = context.req.query()
    const found = placesAround(pointOf(location), types, keywords)
    // offset serves as the page size: missing, 0 or unreadable gives 20, and 100 is cut to 50.
    const pois = found
      .slice(0, Math.min(Number(offset) || 20, 50))
      .map(({ distance, ...place }) => ({ ...place, location: textOf(place), distance: String(distance) }))
    // count tells how many places were found before the cut, so it can exceed the length of pois.
    return context.json({ ...done, count: String(found.length), pois })
  })

  app.get('/api/map/v3/geocode/regeo', (context) => context.json({ ...done, regeocode: addressOf(pointOf(context.req.query('location'))) }))

  app.get('/api/map/v3/direction/walking', (context) => {
    const { origin, destination } = context.req.query()
    const steps = walk(pointOf(origin), pointOf(destination))
    // The total is the sum of the steps, so the route and its parts agree. A distance of 600 gives
    // a duration of 500.
    const distance = steps.reduce((sum, one) => sum + one.distance, 0)
    const path = {
      distance: String(distance),
      duration: String(Math.round(distance / 1.2)),
      steps: steps.map((one) => ({ distance: String(one.distance), polyline: one.points.map(textOf).join(';') })),
    }
    return context.json({ ...done, count: '1', route: { origin, destination, paths: [path] } })
  })

  app.get('/api/map/v3/staticmap', (context) => {
    const { markers = '', location, zoom, size = '400*300' } = context.req.query()
    // A pair counts only before the end, a semicolon or a bar, which passes over the style
    // settings in front. "mid,,A:104.06,30.67|104.07,30.68" gives two pins.
    const pins = [...markers.matchAll(/(-?[\d.]+),(-?[\d.]+)(?=$|[;|])/g)].map(([point]) => pointOf(point))
    // Each side is held between 50 and 1024, so "2000*20" becomes 1024 by 50. An unreadable side
    // becomes 300.
    const [width = 400, height = 300] = size.split('*').map((side) => Math.min(1024, Math.max(50, Number(side) || 300)))
    // A missing or unreadable zoom gives 15; others are held between 10 and 17.
    const level = Math.min(17, Math.max(10, Number(zoom) || 15))
    // The map centres on the location asked for, else on the first pin, else on the city plan's
    // centre.
    return drawing(context, still(location ? pointOf(location) : (pins[0] ?? centre), pins, level, width, height))
  })

  for (const layer of Object.keys(tiles) as (keyof typeof tiles)[])
    app.get(`/api/map/${layer}/:z/:x/:y`, (context) => {
      // The values come in the order of the path: z, x, y. parseInt ignores an ending, so
      // "123.png" is read as 123, and what has no number becomes 0.
      const [z = 0, x = 0, y = 0] = Object.values(context.req.param()).map((part) => parseInt(part) || 0)
      return drawing(context, tile(layer, z, x, y))
    })
}
