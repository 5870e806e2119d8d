/*
 * Renders a made-up city as SVG, either as 256-pixel map tiles or as a still picture with pins.
 * Longitude and latitude become pixels of the whole world at a zoom, and a window's corner is
 * taken off to get local coordinates. Streets, parks and traffic come from grid numbers counted
 * from the world's corner, partly through a hash that keeps no state, so that tiles drawn apart
 * agree where they meet. The traffic and places layers use the same scale and so lie over the
 * ground.
 */
import { centre, streets } from '../common/places/city-plan'
import { placesAround } from '../common/places/surroundings'
import { circle, escape, rect, stroke, svg } from './svg'

/** Pixels of the whole world at a zoom, as map tiles count them. */
const world = (zoom: number) => 256 * 2 ** zoom

/**
 * Web Mercator: y grows southwards and runs off to infinity at the poles. At zoom 0, longitude 0
 * and latitude 0 give (128, 128).
 */
const pixelOf = (longitude: number, latitude: number, zoom: number) => {
  const sine = Math.sin((latitude * Math.PI) / 180)
  return {
    x: ((longitude + 180) / 360) * world(zoom),
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * world(zoom),
  }
}

/** Distance between side streets as a share of the world; every fourth is a main road. */
const grid = 1 / 2 ** 17
/**
 * A hash, not a generator: the same pair gives the same number, from 0 up to but not including 1,
 * in any order of calls.
 */
const chance = (a: number, b: number) => Math.abs(Math.sin(a * 12.9898 + b * 78.233) * 43758.5453) % 1

/**
 * The practice city seen through a window whose corner lies at (`left`, `top`). It is the same city from every window, so
 * tiles fit together.
 */
function city(left: number, top: number, width: number, height: number, zoom: number): string {
  // Doubles with each zoom: 8 pixels at zoom 12, 64 at zoom 15.
  const step = grid * world(zoom)
  const heart = pixelOf(centre.longitude, centre.latitude, zoom)
  const [at, down] = [(x: number) => Math.round((x - left) * 10) / 10, (y: number) => Math.round((y - top) * 10) / 10]
  const [columns, rows] = [range(left, width, step), range(top, height, step)]
  const side = Math.max(1, step / 22)

  // From far away, blocks and most roads would only be a grain.
  const isNear = step > 6
  const mainEvery = isNear ? 4 : 24

  let parks = ''
  for (const column of isNear ? columns : [])
    for (const row of rows)
      if (chance(column, row) > 0.86)
        parks += rect(at(column * step) + side, down(row * step) + side, step - side, step - side, '#CFE8C9', 4)

  // 41 points from 40 pixels before the window to 40 past it, so that the ends stay out of sight.
  // The wave is measured from the city's heart, which keeps the curve in place for every window.
  const river = Array.from({ length: 41 }, (_, point) => {
    const x = left - 40 + (point / 40) * (width + 80)
    const wave = Math.sin((x - heart.x) / step / 2.6) * 1.5 + Math.sin((x - heart.x) / step / 7) * 2
    return `${point ? 'L' : 'M'}${at(x)} ${down(heart.y + (wave + 3.4) * step)}`
  }).join('')

  const line = (main: boolean) =>
    columns
      .filter((one) => (one % mainEvery === 0) === main)
      .map((one) => `M${at(one * step)} 0v${height}`)
      .join('') +
    rows
      .filter((one) => (one % mainEvery === 0) === main)
      .map((one) => `M0 ${down(one * step)}h${width}`)
      .join('')

  const names = columns
    .filter((one) => one % 4 === 0)
    .flatMap((column) => rows.filter((row) => row % 4 === 2).map((row) => [column, row] as const))
    .map(([column, row]) => {
      const name = streets[Math.abs(column / 4) % streets.length]!
      return `<text x="${at(column * step)}" y="${down(row * step)}" font-size="11" text-anchor="middle" fill="#6B6250" stroke="#FFF" stroke-width="3" paint-order="stroke">${escape(name)}</text>`
    })
    .join('')

  const ring = (radius: number) =>
    `<circle cx="${at(heart.x)}" cy="${down(heart.y)}" r="${radius * step}" fill="none" stroke="#FBD766" stroke-width="${side * 3}"/>`

  // The river goes over the side streets and under the main roads, which so cross it like bridges.
  return (
    rect(0, 0, width, height, '#F4F2EC') +
    parks +
    (isNear ? stroke(line(false), '#FFFFFF', side) : '') +
    stroke(river, '#A9D3EE', side * 5) +
    stroke(line(true), '#FFFFFF', side * 2.4) +
    ring(6) +
    ring(14) +
    (step > 14 ? names : '')
  )
}

/**
 * Grid numbers from one before the window to past its end: start 256, length 256 and step 64 give
 * 3 to 9. The limit of 400 bounds the work at low zooms, where steps become tiny.
 */
function range(start: number, length: number, step: number): number[] {
  const first = Math.floor(start / step) - 1
  return Array.from({ length: Math.min(400, Math.ceil(length / step) + 3) }, (_, index) => first + index)
}

type Tile = (zoom: number, x: number, y: number) => string

/** Main roads, green where they are free and red where nothing moves. */
const traffic: Tile = (zoom, x, y) => {
  const step = grid * world(zoom)
  const [left, top, width] = [x * 256, y * 256, Math.max(2, step / 12)]
  // Has to match `mainEvery` in `city`, or the colours leave the main roads.
  const every = step > 6 ? 4 : 24
  const roads = (start: number) => range(start, 256, step).filter((one) => one % every === 0)
  const colour = (road: number, part: number) => ['#1FA463', '#1FA463', '#F2A93B', '#E0442E'][Math.floor(chance(road, part) * 4)]!
  // A stretch runs from one main crossing to the next and is known by its grid number, so
  // neighbouring tiles colour it alike.
  const parts = (start: number) => range(start, 256, step * every).map((one) => one * every)
  const down = roads(left).flatMap((road) =>
    parts(top).map((part) => stroke(`M${road * step - left} ${part * step - top}v${step * every}`, colour(road, part), width)),
  )
  const across = roads(top).flatMap((road) =>
    parts(left).map((part) => stroke(`M${part * step - left} ${road * step - top}h${step * every}`, colour(part, road), width)),
  )
  return [...down, ...across].join('')
}

/** Shops, schools and stops by their names: as many as there is room for. */
const places: Tile = (zoom, x, y) => {
  if (zoom < 15) return ''
  // All places from zoom 18 on, about 0.4 of them at 17 and 0.064 at 15. A place's own number is
  // fixed, so one let through at some zoom also passes at the next.
  const share = 0.4 ** (18 - zoom)
  // The projection undone for the tile's middle.
  const [longitude, up] = [((x + 0.5) / 2 ** zoom) * 360 - 180, Math.PI * (1 - (2 * (y + 0.5)) / 2 ** zoom)]
  const middle = { longitude, latitude: (Math.atan(Math.sinh(up)) * 180) / Math.PI }
  return placesAround(middle, '', '')
    .filter((place) => chance(place.longitude, place.latitude) < share)
    .map((place) => ({ name: place.name, ...pixelOf(place.longitude, place.latitude, zoom) }))
    .map((place) => ({ ...place, x: Math.round(place.x - x * 256), y: Math.round(place.y - y * 256) }))
    .filter((place) => Math.abs(place.x - 128) < 200 && Math.abs(place.y - 128) < 150)
    .map(
      (place) =>
        circle(place.x, place.y, 3, '#7A86A8') +
        `<text x="${place.x}" y="${place.y + 14}" font-size="10" text-anchor="middle" fill="#4A5678" stroke="#FFF" stroke-width="2" paint-order="stroke">${escape(place.name)}</text>`,
    )
    .join('')
}

const ground: Tile = (zoom, x, y) => city(x * 256, y * 256, 256, 256, zoom)

export const tiles = { tiles: ground, traffic, places }

export const tile = (layer: keyof typeof tiles, zoom: number, x: number, y: number) => svg(256, 256, tiles[layer](zoom, x, y), 1)

/** A still map around a point, with a pin for each marker. */
export function still(point: { longitude: number; latitude: number }, markers = [point], zoom = 15, width = 400, height = 300): string {
  const middle = pixelOf(point.longitude, point.latitude, zoom)
  const [left, top] = [middle.x - width / 2, middle.y - height / 2]
  const pins = markers.map((one) => {
    const { x, y } = pixelOf(one.longitude, one.latitude, zoom)
    return pin(x - left, y - top)
  })
  return svg(width, height, city(left, top, width, height, zoom) + pins.join(''), 1)
}

/**
 * The tip, not the head, lies on (x, y).
 */
const pin = (x: number, y: number) =>
  `<path d="M${x} ${y}c-4 -10 -14 -16 -14 -26a14 14 0 1 1 28 0c0 10 -10 16 -14 26Z" fill="#F0503C" stroke="#FFF" stroke-width="2"/>` +
  circle(x, y - 26, 5, '#FFFFFF')

/** "104.06,30.65", or any other name for the middle of the city. */
export function mapOf(name: string): string {
  // Text that is no number becomes NaN, fails the comparison and leads to the centre, as does a
  // longitude of 70 or less or a missing latitude.
  const [longitude = 0, latitude = 0] = name.split(',').map(Number)
  return still(longitude > 70 && latitude ? { longitude, latitude } : centre)
}
