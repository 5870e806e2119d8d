import type { PickerOption } from 'vant'
import { api } from '@/api'
import { tellFailure, useLoad, type Loaded } from '@/controls/lists/load'
import { offered } from '@/controls/pickers/load-choices'
import { pick } from '@/runtime/questions'
import { toast } from '@/runtime/questions/notices'
import type { CascadeOption } from '../dictionary'
import type { Values } from './rows/definition'

/** What a row offers, loaded while the form opens. `failure` is said at once when that goes wrong. */
export function useChoices<T>(load: () => Promise<T[]>, failure?: string): Loaded<T[]> {
  const choices = useLoad(load)
  if (failure) tellFailure(choices, failure)
  return choices
}

export const buildingOptions = async (estateId: string, pageSize: number): Promise<CascadeOption[]> =>
  (await api.getRidgepoleByEstateIdForSelect({ estateId, index: 1, pageSize })).data?.list ?? []

export const noBuildings = '该小区暂无栋座，请先新增栋座'

export const wheelOf = (options: CascadeOption[]): PickerOption[] => options.map(({ value, label }) => ({ value, text: label ?? '' }))

/** What a building and one of its units are called: ["3栋", "1单元"]. Nothing, where the tree doesn't know them. */
export function unitNames({ data = [] }: Loaded<CascadeOption[]>, { ridgeId, unitId }: Values): string[] | undefined {
  const building = data.find(({ value }) => String(value) === ridgeId)
  const unit = building?.children?.find(({ value }) => String(value) === unitId)
  return building && unit && [building.label ?? '', unit.label ?? '']
}

/** Asks for a building and one of its units. */
export async function pickUnit(tree: Loaded<CascadeOption[]>, values: Values): Promise<undefined> {
  const buildings = await offered(tree, noBuildings)
  if (!buildings) return
  const wheels = wheelOf(buildings).map((building, index) => ({ ...building, children: wheelOf(buildings[index]!.children ?? []) }))
  const [building, unit] = (await pick(wheels, { title: '单元', value: [values.ridgeId, values.unitId].map(Number) })) ?? []
  if (building && !unit) toast('该栋座暂无单元')
  if (building && unit) Object.assign(values, { ridgeId: String(building.value), unitId: String(unit.value) })
}
