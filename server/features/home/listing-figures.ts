import type { Code } from '../../../src/api/codes/code'
import { careLayers } from '../../../src/api/codes/estates'
import { verifications } from '../../../src/api/codes/listings'
import { hierarchyOf } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { forRent, forSale, listings, type HouseListing } from '../../common/records/listings'
import { measure } from '../../core'
import { maintainPlates } from '../estates/estates'

const entered = { of: listings, at: (one: HouseListing) => one.createTime, who: (one: HouseListing) => one.createBy }

measure('saleIn', { ...entered, when: forSale })
measure('rentIn', { ...entered, when: forRent })

/** Listings held are those of now, so their figures are asked for without days. */
const held = { of: listings, at: (one: HouseListing) => one.createTime, who: (one: HouseListing) => one.employeeUuid }
const isHeld = (one: HouseListing) => one.tradeStatus === '有效' && one.employeeUuid > 0 && !one.hidden

/** What the search finds. A public listing stands with whoever entered it. */
const onOffer = { ...held, who: (one: HouseListing) => one.employeeUuid || one.createBy }
const isOnOffer = (one: HouseListing) => one.tradeStatus === '有效' && one.checkReal === verifications.done && !one.hidden

measure('saleHeld', { ...onOffer, when: (one) => isOnOffer(one) && forSale(one) })
measure('rentHeld', { ...onOffer, when: (one) => isOnOffer(one) && forRent(one) })

const platesOf = maintainPlates.by((plate) => plate.estateId)

/** Whether a department above the maintainer is among those that care for the place. */
const caredByHis = ({ employeeUuid }: HouseListing, deptIds: number[]) =>
  hierarchyOf(employees.get(employeeUuid)?.employeeDept).some((dept) => deptIds.includes(dept.id))

const atLayer = (layer: Code<typeof careLayers>) => (one: HouseListing) =>
  isHeld(one) &&
  caredByHis(
    one,
    platesOf(one.estateId)
      .filter((plate) => plate.layer === layer)
      .map((plate) => plate.deptId),
  )

measure('storeCare', { ...held, when: atLayer(careLayers.store) })
measure('teamCare', { ...held, when: atLayer(careLayers.team) })
