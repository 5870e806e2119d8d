/*
 * Turns an employee's record into groups of labelled facts, and finds the chat account that
 * belongs to an employee id. A fact that doesn't apply to the person is `false` in its group, so
 * whoever shows the groups has to pass over such entries.
 */
import { api } from '@/api'
import { employeeTypes } from '@/api/codes/people'
import type { Fact } from '@/controls/records/facts'
import { joined, withUnit } from '@/runtime/text/values'

/** What anybody may know of a colleague. An account that is no employee's has no `id`. */
export interface EmployeeFacts {
  id?: number | null
  type?: number | null
  star?: number | null
  phoneNumber?: string | null
  nickName?: string | null
  gender?: string | null
  cityName?: string | null
  storeName?: string | null
  teamName?: string | null
  deptName?: string | null
  employeeNo?: string | null
  joinDate?: string | null
  /** Who recruited him. */
  masterName?: string | null
  leaderName?: string | null
}

/**
 * Gives `undefined` when the reply has no data or no id; a failed request rejects instead. The id
 * is made a string whatever type it comes in.
 */
export async function chatIdOf(employeeId: string): Promise<string | undefined> {
  const { data } = await api.getImInfoByEmIdOrUserId({ emId: employeeId, userId: '' })
  return data?.id ? String(data.id) : undefined
}

/** The person, his place in the agency, and those above him. */
export function factGroups(employee: EmployeeFacts): (Fact | false)[][] {
  const { star, cityName, storeName, teamName, deptName } = employee
  // A missing type becomes `NaN`, which equals no employee type, so the star row is then left out.
  const type = Number(employee.type)
  // Each name brings its own dashes, so a level that is missing leaves none behind: 成都, 一店, no
  // team and 二组 give 成都--一店--二组.
  const above = [cityName, storeName, teamName].map((name) => withUnit(name, '--'))
  // An independent agent has the star row even without a star, and it then reads just 星. A free
  // agent has it only with a star that is neither missing nor 0.
  return [
    [
      (type === employeeTypes.independentAgent || (type === employeeTypes.freeAgent && Boolean(star))) && ['星级', `${star ?? ''}星`],
      ['手机号', employee.phoneNumber, { call: true }],
      ['花名', employee.nickName],
      ['性别', employee.gender],
    ],
    [
      ['所属架构', joined([...above, deptName], '')],
      ['工号', employee.employeeNo],
      ['入职时间', employee.joinDate],
    ],
    [
      ['招募人', employee.masterName],
      ['上级', employee.leaderName],
    ],
  ]
}
