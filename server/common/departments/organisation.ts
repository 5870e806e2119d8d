import { type DepartmentType } from '../../../src/api/codes/people'
import { table, type Row } from '../../core'
import { asOf, statesIn } from './history'

interface City extends Row {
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
  deptType: DepartmentType
  /** 0 for a city. */
  parentDeptId: number
  managerId: number
  cityId: number
  teamMainModel?: string
  /** It has bound no account that commission could be paid to. */
  withoutAlipay?: true
  /** Of a franchise store that was ended: the one that took its people over. */
  mergedInto?: number
}

export const cities = table<City>('cities', { from: 1 })

export const areas = table<Area>('areas', { from: 301 })

export const subAreas = table<SubArea>('subAreas', { from: 401 })

export const departments = table<Department>('departments', { from: 601 })

export const cityName = (id: unknown) => cities.get(id)?.cityName ?? ''
export const areaName = (id: unknown) => areas.get(id)?.areaName ?? ''
export const deptName = (id: unknown) => departments.get(id)?.deptName ?? ''

/** The department itself, or the one that has taken over its people since it was ended; with a moment, by then. */
export function standing(deptId: unknown, moment?: string): Department {
  const dept = departments.the(deptId)
  const { mergedInto } = moment ? asOf(dept, moment) : dept
  return mergedInto ? standing(mergedInto, moment) : dept
}

export const childrenOf = (deptId: unknown) => departments.where((dept) => dept.parentDeptId === Number(deptId))

/** Those that stood directly below it at a moment. */
export const childrenAt = (deptId: number, moment: string) =>
  departments.where((dept) => {
    const then = asOf(dept, moment)
    return then.parentDeptId === deptId && !then.mergedInto
  })

/** Those that stood directly below it at any time between two days: since then they may have moved, or been ended. */
export const childrenIn = (deptId: number, from: string, to = from) =>
  departments.where((dept) => statesIn(dept, from, to).some((then) => then.parentDeptId === deptId && !then.mergedInto))

/** The department and those above it, from the bottom up; with a moment, those that were above it then. */
export function hierarchyOf(deptId: unknown, moment?: string): Department[] {
  const dept = departments.get(deptId)
  return dept ? [dept, ...hierarchyOf((moment ? asOf(dept, moment) : dept).parentDeptId, moment)] : []
}

/** The department itself and everything below it. */
export function departmentsBelow(deptId: unknown): Set<number> {
  return new Set([Number(deptId), ...childrenOf(deptId).flatMap((dept) => [...departmentsBelow(dept.id)])])
}

/** The department of a kind that `deptId` belongs to: 4 its city, 7 its store, 2 its team, 0 its franchise store. */
export const levelOf = (deptId: unknown, deptType: Department['deptType'], moment?: string) =>
  hierarchyOf(deptId, moment).find((dept) => dept.deptType === deptType)

/** The row of those who sit in a department itself. Its id is below 0: it has figures and lists, but nothing to walk down to. */
export const directRow = (id: number) => ({ deptId: -id, deptName: `${deptName(id)}（直属）` })
