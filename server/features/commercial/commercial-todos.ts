import { commercialTypes } from '../../../src/api/codes/commercial'
import { verifications } from '../../../src/api/codes/listings'
import { duty } from '../../common/approvals/duties'
import { todoKinds } from '../../common/approvals/todos'
import { isToBeVerifiedBy, verifyTodo } from '../listing/listing-todos'
import { allCommercial, isShop, offices, shops } from './commercial'

const detail = '/pages/business/bussnessDetial/index'

duty(
  todoKinds.verify,
  ({ id: employeeId }) =>
    allCommercial()
      .filter((one) => isToBeVerifiedBy(employeeId, one.maintainUuid, one))
      .map((one) => verifyTodo(one, `${detail}?id=${one.id}&type=${commercialTypes[isShop(one) ? 'shop' : 'office']}`)),
  ({ about }) => (shops.get(about) ?? offices.get(about))?.checkReal === verifications.done,
)
