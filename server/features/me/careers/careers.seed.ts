import { colleagues, employees } from '../../../common/people/people'
import { accountIds } from '../../../common/seeding/accounts'
import { certificates } from './certificates'
import { formerStores } from './posts'

const freeAgent = accountIds[6]

certificates.seed(() =>
  employees.where(({ id }) => id !== freeAgent).map(({ idCard, joinDate }) => ({ idCard, time: `${joinDate} 09:00:00` })),
)

formerStores.seed(() => {
  const { id, masterId } = colleagues(35).findLast((one) => one.type === 4)!
  return [{ employeeId: id, deptName: '望江加盟店', recruiterId: masterId }]
})
