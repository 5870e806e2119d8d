/*
 * Derives the posts of a department from its kind and works out which one an employee holds. The
 * ids are calculated, so the order of `names` decides them.
 */
import { departmentTypes, employeeTypes } from '../../../src/api/codes/people'
import { departments, type Department } from '../../common/departments/organisation'
import type { Employee } from '../../common/people/people'
import { answer } from '../../core'

/** By the kind of department; its head holds the first. */
const names: Record<Department['deptType'], string[]> = {
  [departmentTypes.city]: ['总经理', '职能专员'],
  [departmentTypes.store]: ['店长', '店务助理'],
  [departmentTypes.team]: ['总监', '团队助理'],
  [departmentTypes.franchiseStore]: ['店长', '经纪人', '见习经纪人'],
}

/**
 * Department 12 gives the ids 120, 121 and so on; an unknown one has no posts.
 */
export function postsOf(deptId: unknown): { id: number; name: string }[] {
  const dept = departments.get(deptId)
  return dept ? names[dept.deptType].map((name, index) => ({ id: dept.id * 10 + index, name })) : []
}

export function postOf({ id, type, employeeDept }: Employee): number | undefined {
  // Where there is no third post, `trainee` is the same as `staff`.
  const [head, staff, trainee = staff] = postsOf(employeeDept)
  return (departments.get(employeeDept)?.managerId === id ? head : type === employeeTypes.freeAgent ? trainee : staff)?.id
}

answer({ getPostInformation: (call) => postsOf(call.number('deptId')) })
