/*
 * Fetches what the joining pickers offer, one page per search, and reduces most rows to an id and
 * a name. The finders take the search text and the page, and send needCityId with both. Recruiters
 * pass through whole, while other rows go through mapped.
 */
import { api } from '@/api'
import type { PageQuery, PageReply } from '@/controls/lists/load'
import { loadChoices } from '@/controls/pickers/load-choices'
import { pick } from '@/runtime/questions'

/** What the pickers of the joining forms offer. Nobody is logged in, so no city of a user goes along. */

export interface Named {
  /**
   * Empty where named got no usable number, such as a missing id, 0 or text that isn't numeric.
   */
  id: number | ''
  name: string | null
}

export interface Recruiter extends Named {
  photoUrl?: string | null
  phone?: string | null
  deptId?: number
  deptName?: string | null
  deptType?: number | null
}

export interface Company extends Named {
  recruiter?: Recruiter
}

export interface Department {
  id: number
  deptName: string | null
  recruitmentAgent?: number | null
  recruitmentAgentName?: string | null
}

/**
 * A bare array counts as the last page, and a missing page becomes an empty list whose hasNextPage
 * is undefined.
 */
function mapped<Row, T>(page: PageReply<Row>, choice: (row: Row) => T): PageReply<T> {
  const { list, hasNextPage } = Array.isArray(page) ? { list: page, hasNextPage: false } : (page ?? {})
  return { list: (list ?? []).map(choice), hasNextPage }
}

/** A choice that a stored record names. */
export const named = (name: unknown, id?: unknown): Named | undefined => (name ? { id: Number(id) || '', name: String(name) } : undefined)

export const findRecruiters = async (searchText: string, page: PageQuery) =>
  (await api.getEmployee({ ...page, searchText, needCityId: true })).data

export async function findDepartments(deptName: string, page: PageQuery) {
  const { data } = await api.getStoreByCity({ ...page, deptName, needCityId: true })
  return mapped(data, (one): Named => ({ id: one.id, name: one.deptName }))
}

export async function findTeams(teamName: string, page: PageQuery) {
  const { data } = await api.findTeam({ ...page, teamName, needCityId: true })
  return mapped(data, (one): Named => ({ id: one.teamId, name: one.teamName }))
}

/**
 * Type and city are fixed first, so the function for the picker has to be made anew when the city
 * changes.
 */
export const findCompanies = (type: '租售中心' | '渠道', cityId: Named['id']) => async (deptName: string, page: PageQuery) => {
  const { data } = await api.channelFranchisee({ ...page, deptName, cityId, type, needCityId: true })
  return mapped(data, (one): Company => ({
    id: one.id,
    name: one.deptName,
    recruiter: named(one.recruitmentAgentName, one.recruitmentAgent),
  }))
}

/** Asks for one of the cities in which the agency takes partners. */
export async function pickPartnerCity(current?: Named): Promise<Named | undefined> {
  const nodes = await loadChoices(async () => (await api.getSecondLevelCity()).data)
  if (!nodes) return undefined
  // Takes the first child of each node at most: two nodes with three and no children give one
  // city.
  const cities = nodes.flatMap(({ children }) => children?.slice(0, 1) ?? []).map(({ label, value }) => ({ text: label ?? '', value }))
  // A picker closed without a choice ends as undefined, as does a city without a label, since
  // named needs a name.
  const [city] = (await pick(cities, { title: '合作城市', value: current && [current.id] })) ?? []
  return city && named(city.text, city.value)
}
