import { completeness, groupStates } from '../../../../src/api/codes/estates'
import { duty } from '../../../common/approvals/duties'
import { todoKinds } from '../../../common/approvals/todos'
import { weekOf } from '../../../common/figures/figures'
import { ridgepolePlates } from '../estates'
import { writeOf } from '../facts/completeness'
import { estatesOfGroup } from './groups'

/** What a department has applied to care for waits until everything is known of its estates. */
duty(
  todoKinds.completeEstates,
  ({ employeeDept }, now) =>
    ridgepolePlates
      .where(({ deptId3, status }) => deptId3 === employeeDept && status === groupStates.incomplete)
      .filter((group) => estatesOfGroup(group).some((estate) => writeOf(estate) === completeness.lacking))
      .map(({ id, name }) => ({
        content: `完善小区信息：${name}`,
        pagePath: '/pages/specifyRealEstateManagement/mySpecifyRealEstate/mySpecifyRealEstate',
        importance: 'C',
        timeLimitDate: weekOf(now).to,
        about: id,
      })),
  ({ about }) => ridgepolePlates.get(about)?.status !== groupStates.free,
)
