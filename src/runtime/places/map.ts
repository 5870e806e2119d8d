import { sendHttp } from '@/runtime/network/http'
import { own } from '@/runtime/own'
import { settings } from '@/settings'
import { pointOf, type Point } from './points'

/** The map service's codes for the kinds of places that screens offer. */
const kinds: Record<string, string> = {
  交通: '150000',
  教育: '141200',
  医疗: '090000',
  银行: '160100',
  美食: '050000',
  购物: '060400',
  生活: '060400',
  休闲: '110100',
}

export interface Nearby {
  id: string
  name: string
  address?: string
  /** "longitude,latitude" */
  location: string
  /** In metres. */
  distance: string
}

export interface Address {
  /** The whole of it. */
  address: string
  province: string
  city: string
  district: string
  street: string
  number: string
  /** What stands there: an estate, a shop. */
  name: string
}

export interface Walk {
  /** In metres. */
  distance: number
  /** In seconds. */
  duration: number
  points: Point[]
}

const textOf = ({ longitude, latitude }: Point) => `${longitude},${latitude}`
/** The service writes what it doesn't know as an empty list. */
const known = (part: unknown) => (typeof part === 'string' ? part : '')
const urlOf = (path: string, query: Record<string, string>) =>
  `${settings.mapUrl}${path}?${new URLSearchParams({ ...query, key: settings.mapKey })}`

async function ask<T>(path: string, query: Record<string, string>): Promise<T> {
  const { status, text } = await sendHttp({ method: 'GET', url: urlOf(path, query), headers: {}, timeout: 10_000 })
  if (status !== 200) throw new Error(`The map service answered ${status}`)
  return JSON.parse(text) as T
}

/** Places of a kind around a point, the nearest first; `a` narrows them down by a word, `offset` to three. */
export async function getNeerBt({
  keywords = '',
  offset = false,
  a = '',
  ...point
}: Point & { keywords?: string; offset?: boolean; a?: string }): Promise<Nearby[]> {
  return around(point, { types: own(kinds, keywords) ?? kinds.交通!, offset: offset ? '3' : '1000', keywords: a })
}

/** Places of any kind around a point, the nearest first. */
export const placesNear = (point: Point, word = ''): Promise<Nearby[]> => around(point, { offset: '20', keywords: word })

async function around(point: Point, query: Record<string, string>): Promise<Nearby[]> {
  const { pois } = await ask<{ pois?: Nearby[] }>('/v3/place/around', { location: textOf(point), ...query })
  return (pois ?? []).map((place) => ({ ...place, address: known(place.address) }))
}

/** The address of a picture of the map, with a marker at the point. Without a zoom the service chooses one. */
export const stillMap = (point: Point, zoom?: number): string =>
  urlOf('/v3/staticmap', { ...(zoom && { zoom: String(zoom) }), markers: `mid,0xFF0000,A:${textOf(point)}` })

/** The address of a picture of the map in a given size. */
export const mapPicture = (centre: Point, zoom: number, width: number, height: number): string =>
  urlOf('/v3/staticmap', { location: textOf(centre), zoom: String(zoom), size: `${width}*${height}` })

/** The way on foot. */
export async function getDriverLine(from: Point, to: Point): Promise<Walk> {
  interface Path {
    distance: string
    duration: string
    steps: { polyline: string }[]
  }
  const { route } = await ask<{ route?: { paths?: Path[] } }>('/v3/direction/walking', { origin: textOf(from), destination: textOf(to) })
  const path = route?.paths?.[0]
  if (!path) throw new Error('The map service knows no way')
  const points = path.steps.flatMap(({ polyline }) => polyline.split(';').map(pointOf))
  return { distance: Number(path.distance), duration: Number(path.duration), points }
}

/** What the map calls a point. A part that it doesn't know is "". */
export async function addressAt(point: Point): Promise<Address> {
  interface Answer {
    regeocode?: {
      formatted_address?: unknown
      addressComponent?: Record<string, unknown> & { streetNumber?: Record<string, unknown> }
      pois?: { name: string }[]
    }
  }
  const { regeocode = {} } = await ask<Answer>('/v3/geocode/regeo', {
    output: 'JSON',
    location: textOf(point),
    radius: '200',
    extensions: 'all',
  })
  const { province, city, district, streetNumber = {} } = regeocode.addressComponent ?? {}
  return {
    address: known(regeocode.formatted_address),
    province: known(province),
    city: known(city) || known(province),
    district: known(district),
    street: known(streetNumber.street),
    number: known(streetNumber.number),
    name: regeocode.pois?.[0]?.name ?? '',
  }
}
