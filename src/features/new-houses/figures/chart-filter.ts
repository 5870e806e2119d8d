import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'
import type { City } from '@/store/profile'
import { thisMonth, type DateRange } from './figures'

/** What the charts show is kept in storage. Their city is their own: it is never the one that the app works in. */

export const chartedCity = (): City => ({
  id: storage.get<number>('chartsCityId') || store.userCityId || 1,
  name: storage.get<string>('chartsCityName') || store.cityName || '西昌',
})

export function chartedRange(): DateRange {
  const [start, end] = [storage.get<string>('chartsStartDate'), storage.get<string>('chartsEndDate')]
  return start && end ? [start, end] : thisMonth()
}

export interface ChartedProject {
  id: number | string
  name: string | null
}

/** Nothing stands for all projects of the city. */
export function chartedProject(): ChartedProject | undefined {
  const id = storage.get<number | string>('chartsNewHouseValue')
  return id && id !== 'all' ? { id, name: storage.get<string>('chartsNewHouseName') ?? '' } : undefined
}

export function chartCity({ id, name }: City): void {
  storage.set('chartsCityId', id)
  storage.set('chartsCityName', name)
}

export function chartRange([start, end]: DateRange): void {
  storage.set('chartsStartDate', start)
  storage.set('chartsEndDate', end)
}

export function chartProject(project: ChartedProject | 'all'): void {
  storage.set('chartsNewHouseValue', project === 'all' ? 'all' : project.id)
  storage.set('chartsNewHouseName', project === 'all' ? '' : project.name)
}
