import { employees, type Employee } from '../../../common/people/people'
import { table, type Row } from '../../../core'

/** Some estates that one agent looks after as their expert. */
export interface MaintenanceArea extends Row {
  areaName: string
  cityId: number
  estateIds: number[]
}

export const proposal = { applied: 2, inReview: 5, passed: 3, rejected: 4 } as const

/** An agent's application for an area. */
export interface Proposer extends Row {
  areaId: number
  employeeId: number
  state: (typeof proposal)[keyof typeof proposal]
  /** The office's note. */
  message: string
  createTime: string
}

export const maintenanceAreas = table<MaintenanceArea>('maintenanceAreas', { from: 7_050_001 })
export const proposers = table<Proposer>('proposers', { from: 7_055_001 })

/** The one application that holds an area, and gives it its state. Without one the area is free. */
export const claimOn = ({ id }: MaintenanceArea) => proposers.find(({ areaId, state }) => areaId === id && state !== proposal.rejected)

export function keeperOf(area: MaintenanceArea): Employee | undefined {
  const claim = claimOn(area)
  return claim?.state === proposal.passed ? employees.get(claim.employeeId) : undefined
}

export const expertsOf = (estateId: number): Employee[] =>
  maintenanceAreas.where(({ estateIds }) => estateIds.includes(estateId)).flatMap((area) => keeperOf(area) ?? [])
