import { headOffice, table, type Row } from '../core'
import { seedDepartments } from '../seeds/departments'
import { districts } from '../seeds/places'

export interface City extends Row {
  cityName: string
  province: string
}

/** A district of a city. */
export interface Area extends Row {
  cityId: number
  areaName: string
}

export interface SubArea extends Row {
  areaId: number
  secondAreaName: string
}

export interface Department extends Row {
  deptName: string
  /** 4 city, 7 store, 2 team, 0 franchise store: each lies below one of the kind before it. */
  deptType: 4 | 7 | 2 | 0
  /** 0 for a city. */
  parentDeptId: number
  managerId: number
  cityId: number
  teamMainModel?: string
}

/** Screens test these ids. */
export const cities = table<City>('cities', {
  from: 1,
  seed: () => [
    { id: 35, cityName: '成都', province: '四川省' },
    { id: 1, cityName: '西昌', province: '四川省' },
    { id: headOffice, cityName: '总部', province: '总部' },
  ],
})

export const areas = table<Area>('areas', {
  from: 301,
  seed: () => districts.map(({ cityId, areaName }) => ({ cityId, areaName })),
})

export const subAreas = table<SubArea>('subAreas', {
  from: 401,
  seed: () =>
    areas.all().flatMap(({ id, areaName }) =>
      districts.find((district) => district.areaName === areaName)!.subAreas.map((name) => ({ areaId: id, secondAreaName: name })),
    ),
})

export const departments = table<Department>('departments', { from: 601, seed: seedDepartments })

export const cityName = (id: unknown) => cities.get(id)?.cityName ?? ''
export const areaName = (id: unknown) => areas.get(id)?.areaName ?? ''
export const deptName = (id: unknown) => departments.get(id)?.deptName ?? ''

export const childrenOf = (deptId: unknown) => departments.where((dept) => dept.parentDeptId === Number(deptId))

/** The department and those above it, from the bottom up. */
export function hierarchyOf(deptId: unknown): Department[] {
  const dept = departments.get(deptId)
  return dept ? [dept, ...hierarchyOf(dept.parentDeptId)] : []
}

/** The department itself and everything below it. */
export function departmentsBelow(deptId: unknown): Set<number> {
  return new Set([Number(deptId), ...childrenOf(deptId).flatMap((dept) => [...departmentsBelow(dept.id)])])
}

/** The department of a kind that `deptId` belongs to: 4 its city, 7 its store, 2 its team, 0 its franchise store. */
export const levelOf = (deptId: unknown, deptType: Department['deptType']) =>
  hierarchyOf(deptId).find((dept) => dept.deptType === deptType)
