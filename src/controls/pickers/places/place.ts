import { api } from '@/api'
import type { DataFor } from '@/api/requests'

type Id = number | string

/** A room of the building dictionary, as far as it is chosen; the rest is "". */
export interface Place {
  estateId: Id
  estateName: string
  ridgeId: Id
  buildingName: string
  unitId: Id
  unitName: string
  floor: string
  /** Id of the room. */
  houseId: Id
  houseNumber: string
}

/** From the top down: the fields that hold the id and the name of each level's choice. */
const fields = {
  estate: ['estateId', 'estateName'],
  building: ['ridgeId', 'buildingName'],
  unit: ['unitId', 'unitName'],
  floor: ['floor', 'floor'],
  room: ['houseId', 'houseNumber'],
} as const
export type Level = keyof typeof fields
const order = Object.keys(fields) as Level[]

export interface Entry {
  value: Id
  text: string
}

/** The place without its choice at a level and those below: `clearedFrom(place, 'room')`. */
export function clearedFrom(place: Partial<Place>, level: Level): Place {
  const below = order.slice(order.indexOf(level)).flatMap((one) => fields[one])
  return { ...place, ...Object.fromEntries(below.map((field) => [field, ''])) } as Place
}

export const emptyPlace = (): Place => clearedFrom({}, 'estate')

export const choiceAt = (place: Place, level: Level): Entry => ({ value: place[fields[level][0]], text: place[fields[level][1]] })

/** Every choice clears what is below it, even the same one again. */
export function withChoice(place: Place, level: Level, { value, text }: Entry): Place {
  const [id, name] = fields[level]
  return { ...clearedFrom(place, level), [id]: value, [name]: text }
}

type Name = string | number | null
export interface Below {
  unit: { unitId: number; unitNumber: Name }[] | null
  floorHeight: { floorHeight: Name }[] | null
  houseNumber: { id: number; houseNumber: Name }[] | null
}

const below = async (chosen: DataFor<'getHouseMessage'>) => (await api.getHouseMessage(chosen)).data
const entry = (value: Id | null, name: Name): Entry => ({ value: value ?? '', text: String(name ?? '') })

export interface Step {
  level: Level
  label: string
  /** The level that has to be chosen before, and what to say when it isn't. */
  after: Level
  missing: string
  load: (place: Place) => Promise<Entry[] | undefined>
}

/** The levels below the estate, which are chosen from a list. */
export const steps: Step[] = [
  {
    level: 'building',
    label: '栋座',
    after: 'estate',
    missing: '请先选择小区！',
    async load({ estateId }) {
      const { data } = await api.getRidgepoleByEstateIdForSelect({ index: 1, pageSize: 800, estateId })
      return data?.list?.map(({ value, label }) => entry(value, label))
    },
  },
  {
    level: 'unit',
    label: '单元',
    after: 'building',
    missing: '请先选择栋座！',
    load: async ({ ridgeId }) => (await below({ ridgeId }))?.unit?.map(({ unitId, unitNumber }) => entry(unitId, unitNumber)),
  },
  {
    level: 'floor',
    label: '楼层',
    after: 'unit',
    missing: '请先选择单元！',
    load: async ({ ridgeId, unitId }) =>
      (await below({ ridgeId, unitId }))?.floorHeight?.map(({ floorHeight }) => entry(floorHeight, floorHeight)),
  },
  {
    level: 'room',
    label: '房号',
    after: 'floor',
    missing: '请先选择楼层！',
    load: async ({ ridgeId, unitId, floor }) =>
      (await below({ ridgeId, unitId, floorHeight: floor }))?.houseNumber?.map(({ id, houseNumber }) => entry(id, houseNumber)),
  },
]
