/*
 * Gives each employee but the free agent account a certificate dated to the day of joining, and
 * makes one independent agent of the main city a former owner who can open the old store again.
 */
import { employeeTypes } from '../../../../src/api/codes/people'
import { mainCity } from '../../../../src/api/codes/places'
import { colleagues, employees } from '../../../common/people/people'
import { accounts } from '../../../common/seeding/accounts'
import { certificates } from './certificates'
import { formerStores } from './posts'

const freeAgent = accounts.freeAgent

certificates.seed(() =>
  employees.where(({ id }) => id !== freeAgent).map(({ idCard, joinDate }) => ({ idCard, time: `${joinDate} 09:00:00` })),
)

formerStores.seed(() => {
  const { id, masterId } = colleagues(mainCity).findLast((one) => one.type === employeeTypes.independentAgent)!
  return [{ employeeId: id, deptName: '望江加盟店', recruiterId: masterId }]
})
