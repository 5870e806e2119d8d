/*
 * Loads the options behind the pickers of a change form and turns the server's differing answers
 * into the one `Unit` shape. The change in progress decides the search terms and which of the
 * person's own units is left out. Where places are chosen from the top down, the choice one level
 * up narrows the next list. An answer without data counts as an empty list. Only `recruiters`
 * takes its page from the caller.
 */
import { api } from '@/api'
import { departmentTypes, employeeTypes, storeLayer } from '@/api/codes/people'
import type { DataFor } from '@/api/requests'
import type { PageQuery } from '@/controls/lists/load'
import { store } from '@/store/fields'
import { isAgentRole, isType, moves, ownUnit, type Change, type Choices, type Unit } from './change'

const { deputy, director, independentAgent, freeAgent } = employeeTypes

/** What the pickers of the change form offer. */

export interface Department {
  id: number
  deptName: string | null
}
export interface Named {
  id: number
  name: string | null
  deptName?: string | null
}

/**
 * Pickers that spread this never ask for a second page; a narrower search text is the way to
 * whatever lies past the first 100.
 */
const all = { index: 1, pageSize: 100 }
const ofDepartment = ({ id, deptName }: Department): Unit => ({ id, name: deptName ?? '' })
const ofNamed = ({ id, name, deptName }: Named): Unit => ({ id, name: name ?? '', note: deptName })
/**
 * With `left` null or undefined nothing is dropped, since no unit has such an id.
 */
const without = (units: Unit[], left?: number | null) => units.filter(({ id }) => id !== left)

export async function childUnits(searchText: string, where: DataFor<'selectChildDepartment'>, left?: number | null) {
  const { data } = await api.selectChildDepartment({ ...all, searchText, ...where })
  return without((data?.list ?? []).map(ofDepartment), left)
}

async function findTeam(teamName: string, more: DataFor<'findTeam'>, left?: number | null) {
  const { data } = await api.findTeam({
    ...all,
    city: store.userCityId,
    teamName,
    ...more,
  })
  return without(
    (data?.list ?? []).map((one) => ({ id: one.teamId, name: one.teamName ?? '' })),
    left,
  )
}

export async function departments({ me }: Change, deptName: string) {
  const { data } = await api.getStoreByCity({ ...all, deptName, needCityId: true })
  return without((data?.list ?? []).map(ofDepartment), me.employeeDept)
}

/**
 * The object is truthy although its id is empty, so choosing it satisfies the check for a missing
 * recruiter.
 */
export const nobody: Unit = { id: '', name: '无' }

export async function recruiters({ role }: Change, searchText: string, page: PageQuery) {
  const { data } = await api.getEmployee({ ...page, searchText, needCityId: true })
  // `nobody` heads page 1 only, or it would come up again with each further page.
  return {
    list: [...(role === moves.recruiter && page.index === 1 ? [nobody] : []), ...(data?.list ?? []).map(ofNamed)],
    hasNextPage: data?.hasNextPage,
  }
}

export const stores = (change: Change, words: string) =>
  findTeam(words, { layer: storeLayer }, change.role === moves.store || isType(change, deputy) ? change.me.deptId2 : undefined)

export function teams(change: Change, choices: Choices, words: string) {
  const { role, me, target } = change
  if (role === moves.team) return findTeam(words, { name: words, master: '' }, me.deptId3)
  // An agent whose target is no agent role still finds his present team in the list; for the
  // others `me.deptId3` is filtered out.
  const mayStay = isType(change, independentAgent, freeAgent) && !isAgentRole(target)
  return childUnits(
    words,
    isType(change, deputy) ? { departId: choices.store?.id } : { type: departmentTypes.team },
    mayStay ? undefined : me.deptId3,
  )
}

/** Who chooses no team first sees the stores of his own, and searches the whole city. */
export function franchises(change: Change, choices: Choices, words: string) {
  const { deptId3, employeeDept } = change.me
  const where = isType(change, deputy, director)
    ? { departId: choices.team?.id }
    : { type: departmentTypes.franchiseStore, departId: words ? undefined : deptId3 }
  // Agents keep their present department among the results, while the others can't pick the one
  // they are in.
  return childUnits(words, where, isType(change, independentAgent, freeAgent) ? undefined : employeeDept)
}

export async function companies(searchText: string) {
  return ((await api.getCompanyList({ ...all, searchText })).data?.list ?? []).map(ofNamed)
}

export async function branchCompanies(searchText: string) {
  const { data } = await api.getCityCompany({
    cityId: store.userCityId,
    searchText,
    needCityId: true,
    pageSize: 10,
    index: 1,
  })
  // The cut holds the list to ten even if the answer brings more than `pageSize`.
  return (data ?? []).slice(0, 10).map(ofNamed)
}

export async function replaceable(change: Change) {
  return ((await api.selectAllTeamListByDeptId({ deptId: ownUnit(change) })).data ?? []).map(ofDepartment)
}
