import { api } from '@/api'
import { getNeerBt } from '@/runtime/places/map'
import type { Point } from '@/runtime/places/points'

export interface Found {
  /** `distance` is in metres. */
  places: { name: string | null; distance?: string | number | null }[]
  /** How many there are, the ones that aren't shown included. */
  count?: number
}

/** Where `Surroundings` gets its places. */
export interface Source {
  kinds: string[]
  find: (kind: string, point: Point) => Promise<Found>
  /** All kinds are asked for at once, and show their counts. */
  counted?: boolean
  /** Stands behind distances; "米" when missing. */
  unit?: string
}

export const everydayKinds = ['交通', '教育', '医疗', '生活', '休闲']

/** The three nearest places that the map service knows; `transport` narrows 交通 down by a word. */
export const fromMap = (transport = ''): Source => ({
  kinds: everydayKinds,
  find: async (kind, point) => ({
    places: await getNeerBt({ ...point, keywords: kind, offset: true, a: kind === '交通' ? transport : '' }),
  }),
})

export interface Around {
  count: { count: number | string | null } | null
  around: Found['places'] | null
}

/** Seven kinds as the agency's server counts them, with the first four places of each. */
export const fromServer: Source = {
  kinds: ['交通', '教育', '医疗', '银行', '美食', '购物', '休闲'],
  counted: true,
  unit: 'm',
  async find(keyword, { longitude, latitude }) {
    const { data } = await api.getNewHouseAround({ location: `${longitude},${latitude}`, keyword })
    return { count: Number(data?.count?.count ?? 0), places: data?.around?.slice(0, 4) ?? [] }
  },
}
