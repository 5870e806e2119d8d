/** A place on the map. Everything in the app is in GCJ-02, the coordinates of Chinese maps. */
export interface Point {
  longitude: number
  latitude: number
}

/** A pin on a map. */
export interface Marker extends Point {
  label?: string | null
  /** What the map is about (the default), a place around it, or the user. */
  kind?: 'main' | 'nearby' | 'me'
}

/** A point as the map service and the settings write it: "104.0657,30.6574". */
export function pointOf(text: string): Point {
  const [longitude = 0, latitude = 0] = text.split(',').map(Number)
  return { longitude, latitude }
}

/** A record of the server, which writes coordinates as numbers or texts, and a missing one also as "" or "0". */
export interface Positioned {
  longitude?: number | string | null
  latitude?: number | string | null
}

/** The position of a record; undefined when it has none that can be used. */
export function pointIn(record?: Positioned | null): Point | undefined {
  const [longitude, latitude] = [Number(record?.longitude), Number(record?.latitude)]
  return longitude && latitude ? { longitude, latitude } : undefined
}

const rad = (degrees: number) => (degrees * Math.PI) / 180

/** Along the great circle; `radius` is the earth's, in metres. */
export function metres(from: Point, to: Point, radius = 6_378_137): number {
  const [a, b] = [rad(from.latitude), rad(to.latitude)]
  const half = (angle: number) => Math.sin(angle / 2) ** 2
  const share = half(b - a) + Math.cos(a) * Math.cos(b) * half(rad(to.longitude - from.longitude))
  return 2 * radius * Math.asin(Math.sqrt(share))
}

/** To four decimals, as the limits of viewings, campaigns and open houses are compared. */
export const kilometres = (from: Point, to: Point): number => Math.round(metres(from, to) * 10) / 10_000

/** Moves a satellite position (WGS-84) to where Chinese maps draw it, up to some 600 m away. */
export function toMap({ longitude, latitude }: Point): Point {
  const abroad = longitude < 72.004 || longitude > 137.8347 || latitude < 0.8293 || latitude > 55.8271
  if (abroad) return { longitude, latitude }
  const [x, y] = [longitude - 105, latitude - 35]
  const waves = (...parts: [height: number, angle: number][]) =>
    parts.reduce((sum, [height, angle]) => sum + (height * 2 * Math.sin(angle * Math.PI)) / 3, 0)
  const both = waves([20, 6 * x], [20, 2 * x])
  const east =
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * Math.sqrt(Math.abs(x)) +
    both +
    waves([20, x], [40, x / 3], [150, x / 12], [300, x / 30])
  const north =
    -100 +
    2 * x +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * Math.sqrt(Math.abs(x)) +
    both +
    waves([20, y], [40, y / 3], [160, y / 12], [320, y / 30])
  const [axis, flattening] = [6_378_245, 0.006693421622965943]
  const bend = 1 - flattening * Math.sin(rad(latitude)) ** 2
  return {
    longitude: longitude + (east * 180) / ((axis / Math.sqrt(bend)) * Math.cos(rad(latitude)) * Math.PI),
    latitude: latitude + (north * 180) / (((axis * (1 - flattening)) / (bend * Math.sqrt(bend))) * Math.PI),
  }
}

/** Where a point lies on the map of the whole world at a zoom: its tiles are 256 pixels wide. */
export function pixelsOf({ longitude, latitude }: Point, zoom: number): { x: number; y: number } {
  const world = 256 * 2 ** zoom
  return {
    x: ((longitude + 180) / 360) * world,
    y: (0.5 - Math.log(Math.tan(Math.PI / 4 + rad(latitude) / 2)) / (2 * Math.PI)) * world,
  }
}

export function pointAt({ x, y }: { x: number; y: number }, zoom: number): Point {
  const world = 256 * 2 ** zoom
  const up = Math.PI * (1 - (2 * y) / world)
  const rounded = (degrees: number) => Number(degrees.toFixed(6))
  return { longitude: rounded((x / world) * 360 - 180), latitude: rounded((Math.atan(Math.sinh(up)) * 180) / Math.PI) }
}
