/*
 * Makes a to-do of each listing that an employee still has to verify. duty is given one function
 * that lists the open items of an employee and another that tells from an item's about whether it
 * is done.
 */
import { verifications } from '../../../src/api/codes/listings'
import { duty } from '../../common/approvals/duties'
import { todoKinds } from '../../common/approvals/todos'
import { forSale, listings, type HouseListing } from '../../common/records/listings'

/**
 * tradeStatus is widened to any string, so rows with statuses of their own fit as well.
 */
type Verifiable = Pick<HouseListing, 'id' | 'propertyNo' | 'checkReal' | 'checkRealTime' | 'createBy' | 'hidden'> & { tradeStatus: string }

/** A listing on offer is verified by its maintainer; while it has none, by whoever entered it. */
export const isToBeVerifiedBy = (employeeId: number, maintainer: number, { checkReal, createBy, hidden, tradeStatus }: Verifiable) =>
  !checkReal && (maintainer || createBy) === employeeId && !hidden && (tradeStatus === '有效' || tradeStatus === '暂缓')

/**
 * The deadline is cut by position: “2026-05-21 09:00:00” gives the date 2026-05-21 and the time
 * 09:00.
 */
export const verifyTodo = ({ id, propertyNo, checkRealTime }: Verifiable, pagePath: string) => ({
  content: `验真房源${propertyNo}`,
  pagePath,
  importance: 'A' as const,
  timeLimitDate: checkRealTime.slice(0, 10),
  timeLimit: checkRealTime.slice(11, 16),
  about: id,
})

const saleDetail = '/pages/house/secondHouseDetailNew/secondHouseDetailNew'
const rentalDetail = '/pages/house/rent-house/index'

duty(
  todoKinds.verify,
  ({ id: employeeId }) =>
    listings
      .where((one) => isToBeVerifiedBy(employeeId, one.employeeUuid, one))
      .map((one) => verifyTodo(one, `${forSale(one) ? saleDetail : rentalDetail}?id=${one.id}`)),
  ({ about }) => listings.get(about)?.checkReal === verifications.done,
)
