import type { Code } from '../../../../src/api/codes/code'
import { areaStates } from '../../../../src/api/codes/estates'
import { employees, type Employee } from '../../../common/people/people'
import { table, type Row } from '../../../core'

/** Some estates that one agent looks after as their expert. */
export interface MaintenanceArea extends Row {
  areaName: string
  cityId: number
  estateIds: number[]
}

/** An agent's application for an area. */
export interface Proposer extends Row {
  areaId: number
  employeeId: number
  state: Exclude<Code<typeof areaStates>, typeof areaStates.free>
  /** The office's note. */
  message: string
  createTime: string
}

export const maintenanceAreas = table<MaintenanceArea>('maintenanceAreas', { from: 7_050_001 })
export const proposers = table<Proposer>('proposers', { from: 7_055_001 })

/** The one application that holds an area, and gives it its state. Without one the area is free. */
export const claimOn = ({ id }: MaintenanceArea) => proposers.find(({ areaId, state }) => areaId === id && state !== areaStates.refused)

export function keeperOf(area: MaintenanceArea): Employee | undefined {
  const claim = claimOn(area)
  return claim?.state === areaStates.kept ? employees.get(claim.employeeId) : undefined
}

export const expertsOf = (estateId: number): Employee[] =>
  maintenanceAreas.where(({ estateIds }) => estateIds.includes(estateId)).flatMap((area) => keeperOf(area) ?? [])
