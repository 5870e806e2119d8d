/*
 * Answers whom the caller has recruited in the asked time, as numbers and as lists. recruitsOf
 * does the work for both handlers: it fetches the recruits once and sorts them into three groups
 * of people and two of departments. The handlers then only count or page those five groups, so the
 * numbers match the lists.
 */
import { recruitKinds } from '../../../src/api/codes/dashboards'
import { employeeTypes, departmentTypes } from '../../../src/api/codes/people'
import { departments, type Department } from '../../common/departments/organisation'
import { nameOf, type Employee } from '../../common/people/people'
import { answer, counted, groupBy, newest, pageOf, type Call } from '../../core'
import { ownRange } from './units'

/** Whom the caller has recruited. A franchise store or a team counts for whoever recruited its head, from the day he came. */
function recruitsOf(call: Call) {
  // Sorted before the split, since filter and flatMap keep the order and all five lists then come
  // newest first.
  const people = counted<Employee>('recruited', ownRange(call)).sort(newest('joinDate'))
  const units = (deptType: Department['deptType']) =>
    people.flatMap(({ id, employeeDept, joinDate }) => {
      const unit = departments.get(employeeDept)
      // Only a recruit who is the manager of the very department he sits in brings a unit. Its
      // `createTime` is the day he joined, not the day the unit was founded.
      return unit?.managerId === id && unit.deptType === deptType ? { name: unit.deptName, createTime: joinDate } : []
    })
  // The three lists of people share nobody and together hold every recruit. The units come on top:
  // a recruit who heads a team is counted among the people and again under `team`.
  return {
    wholeAgent: people.filter(({ type }) => type === employeeTypes.channelAgent),
    freeAgent: people.filter(({ type }) => type === employeeTypes.freeAgent),
    aloneAgent: people.filter(({ type }) => type !== employeeTypes.freeAgent && type !== employeeTypes.channelAgent),
    franchisee: units(departmentTypes.franchiseStore),
    team: units(departmentTypes.team),
  }
}

/** Here `masterId` is a name, and `avatarId` an address. */
const recruitRow = ({ photoUrl, name, type, star, masterId, joinDate, phoneNumber }: Employee) => ({
  avatarId: photoUrl,
  empName: name,
  roleType: type,
  star,
  masterId: nameOf(masterId),
  joinDate,
  phoneNumber,
})

answer({
  /** Those who work on their own come in one row for each of their roles. */
  queryRecruitment(call) {
    const { wholeAgent, freeAgent, aloneAgent, franchisee, team } = recruitsOf(call)
    // Three recruits of one role and two of another give two rows of the same `type`, with 3 and
    // 2. With nobody in that group there is no such row, while the four kinds below come even with
    // a count of 0.
    return [
      ...[...groupBy(aloneAgent, ({ type }) => type).values()].map(({ length }) => ({
        type: recruitKinds.independentAgents,
        count: length,
      })),
      { type: recruitKinds.freeAgents, count: freeAgent.length },
      { type: recruitKinds.channelAgents, count: wholeAgent.length },
      { type: recruitKinds.franchiseStores, count: franchisee.length },
      { type: recruitKinds.teams, count: team.length },
    ]
  },

  queryRecruitmentRecord(call) {
    const { wholeAgent, freeAgent, aloneAgent, franchisee, team } = recruitsOf(call)
    // All five lists are paged by the same request data, so they turn their pages together.
    return {
      wholeAgent: pageOf(wholeAgent, call.data, recruitRow),
      freeAgent: pageOf(freeAgent, call.data, recruitRow),
      aloneAgent: pageOf(aloneAgent, call.data, recruitRow),
      franchisee: pageOf(franchisee, call.data, ({ name, createTime }) => ({ deptName: name, createTime })),
      team: pageOf(team, call.data, ({ name, createTime }) => ({ teamName: name, createTime })),
    }
  },
})
