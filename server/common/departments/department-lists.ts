/*
 * Answers the requests by which screens pick or browse departments: by city, by parent, by
 * employee or by name. The searches share one path: `inCity` or `childrenOf` selects departments,
 * `named` narrows them, `rowOf` shapes them and `page` cuts the result last, so that pages are cut
 * from the matches. The handlers in the last block answer without a login and therefore read
 * nothing from `call.me`.
 */
import { openStore } from '../../../src/api/codes/joining'
import { departmentTypes, employeeTypes, storeLayer } from '../../../src/api/codes/people'
import { cityWide } from '../../../src/api/codes/type-groups'
import type { FieldOf } from '../../../src/api/requests'
import { answer, page, type Call } from '../../core'
import { colleagues, employees, headOf } from '../people/people'
import { childrenOf, departments, departmentsBelow, hierarchyOf, levelOf, type Department } from './organisation'

/** A department as lists answer it; screens differ in what they call its number and name. */
const rowOf = ({ id, deptName, deptType, cityId }: Department) => ({ id, deptId: id, deptName, name: deptName, deptType, cityId })

/** An ended store is found no more. */
const named = (rows: Department[], words: string) => rows.filter((one) => !one.mergedInto && one.deptName.includes(words))

/**
 * A `cityId` of 0 lifts the city filter. The kind is compared with undefined, not tested for
 * truth, because 0 is itself a kind, the franchise store.
 */
const inCity = (cityId: number, deptType?: number) =>
  departments.where((one) => (!cityId || one.cityId === cityId) && (deptType === undefined || one.deptType === deptType))

/** The departments of the kind that was asked for in the city. */
const ofKind = (call: Call<FieldOf<'getStoreInfoByCityId'>>) =>
  inCity(call.cityId, call.text('type') ? call.number('type') : departmentTypes.store).map(rowOf)

/**
 * One level down only. A `deptId` of 0 gives the cities, whose `parentDeptId` is 0.
 */
const children = (call: Call<FieldOf<'selectChildren'>>) => childrenOf(call.number('deptId')).map(rowOf)

/**
 * Undefined for a city without a department, as the head office is after seeding, so callers have
 * to allow for that.
 */
const cityDept = (cityId: number) => inCity(cityId, departmentTypes.city)[0]

interface Node {
  id: number
  label: string
  children?: Node[]
}

/**
 * Calls itself for each child. At a leaf `below.length` is 0, and spreading 0 adds nothing, so the
 * node has no `children` key rather than an empty list.
 */
function tree(dept: Department): Node {
  const below = childrenOf(dept.id)
  return { id: dept.id, label: dept.deptName, ...(below.length && { children: below.map(tree) }) }
}

answer({
  findDeptByCityId: (call) => cityDept(call.cityId)?.id,
  getStoreInfoByCityId: ofKind,
  getStoreInfo: ofKind,
  getDepartmentCity: () => inCity(0, departmentTypes.city).map(rowOf),
  getLogDepartmentDetail: (call) => inCity(call.cityId).map(rowOf),
  getAllPost: (call) => named(inCity(call.number('cityId')), call.text('searchName')).map(rowOf),
  getDeptByCityNew: (call) => page(named(inCity(call.cityId, departmentTypes.store), call.text('searchName')).map(rowOf), call.data),

  queryChildDeptInfo: children,
  selectChildren: children,
  selectChildDepartment(call) {
    // A `departId` wins: its direct children are listed whatever their kind, and city and `type`
    // count only without it.
    const rows = call.text('departId') ? childrenOf(call.number('departId')) : inCity(call.cityId, call.number('type'))
    return page(named(rows, call.text('searchText')).map(rowOf), call.data)
  },

  getEmployeeDeptHierarchy(call) {
    // An id that matches no employee falls back to the caller.
    const employee = employees.get(call.number('employeeId')) ?? call.me
    return hierarchyOf(employee.employeeDept).map(rowOf)
  },
  /** What somebody may look into: his own department and everything below it, for a manager the city that he works in, or all. */
  getDeptTreeByEmpId(call) {
    const employee = employees.get(call.number('empId')) ?? call.me
    // One tree for each city department; a `cityId` of 0 gives those of all cities.
    if (employee.isManager) return inCity(call.number('cityId'), departmentTypes.city).map(tree)
    // The city is the employee's own, not the one in the request. Without a department there is no
    // root, and the answer is an empty list.
    const top = cityWide.includes(employee.type) ? cityDept(employee.cityId) : departments.get(employee.employeeDept)
    return top ? [tree(top)] : []
  },

  selectStoreManager(call) {
    // Walks up from the team: 锦江一队 leads to 锦江店 and its head. An id with no store at or above it
    // gives an empty list.
    const store = levelOf(call.number('teamId'), departmentTypes.store)
    return store ? [{ storeName: store.deptName, shopKeeperName: headOf(store.id)?.name }] : []
  },
  getDeptNameByGroupId(call) {
    // The set holds the asked id too, so asking for a franchise store finds that store itself.
    const below = departmentsBelow(call.number('id'))
    const stores = inCity(0, departmentTypes.franchiseStore).filter((one) => below.has(one.id))
    return named(stores, call.text('name')).map((one) => {
      const head = headOf(one.id)
      const { deptName: dept_name } = one
      return { id: one.id, dept_name, internship: head?.internship, shop_keeper_name: head?.name, status: openStore }
    })
  },
})

/** People who apply to join choose their place before they have a login. */
answer(
  {
    // `flatMap` puts all franchise stores before the teams, and paging keeps that order.
    getStoreByCity: (call) =>
      page(
        named(
          [departmentTypes.franchiseStore, departmentTypes.team].flatMap((type) => inCity(call.number('cityId'), type)),
          call.text('deptName'),
        ).map(rowOf),
        call.data,
      ),

    findTeam(call) {
      // Any `layer` other than `storeLayer` searches teams.
      const rows = inCity(call.number('city'), call.number('layer') === storeLayer ? departmentTypes.store : departmentTypes.team)
      return page(
        named(rows, call.text('teamName')).map(({ id, deptName }) => ({ teamId: id, teamName: deptName })),
        call.data,
      )
    },

    /** Channel companies and rent and sale centres are franchise stores with a head of that kind. */
    channelFranchisee(call) {
      // Whatever is not 租售中心 counts as a channel company.
      const type = call.text('type') === '租售中心' ? employeeTypes.centreAgent : employeeTypes.channelOwner
      const heads = colleagues(call.cityId).filter((one) => one.type === type)
      // Goes from heads to departments, so the city filter applies to the head, and one who heads
      // two departments gives two rows. The recruiter shown is the head's own.
      const rows = heads.flatMap((head) =>
        named(
          departments.where((one) => one.managerId === head.id),
          call.text('deptName'),
        ).map((one) => ({
          ...rowOf(one),
          recruitmentAgent: head.masterId,
          recruitmentAgentName: employees.get(head.masterId)?.name,
        })),
      )
      return page(rows, call.data)
    },
  },
  { anyone: true },
)
