/*
 * Supplies the parameters that the pages of this feature are opened with, keyed by page address.
 * The contract form has three cases: filled from a listing, blank but for its type, and reopened
 * from a contract that exists already. Where parameters depend on seeded records they come from a
 * function, so the records are looked up when it is called and not on import.
 */
import { serviceSteps } from '@/api/codes/listings'
import { employees } from '../../../server/common/people/people'
import { listings } from '../../../server/common/records/listings'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { contractNumbers } from '../../../server/common/signing/contracts'
import { placeOf } from '../../../server/features/listing/listing.view'
import { ownerAgencies } from '../../../server/features/sole-agency/agencies'
import type { Openings } from '../../../test/openings'

/** As the listing detail opens the form, for the `nth` of the main agent's listings that are due for a contract. */
export function fromListing(type: string, nth = 0) {
  // At least `nth` + 1 listings must match, as the `!` only quiets the type checker: with fewer,
  // the destructuring below throws.
  const listing = listings.where(
    (one) =>
      one.employeeUuid === mainAgent &&
      one.tradeType === '出售' &&
      one.tradeStatus === '有效' &&
      one.processStatus === serviceSteps.soleAgency,
  )[nth]!
  const { id, sellPrice, countRoom, countHall, countToilet, countBalcony } = listing
  const { areaName, estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
  const house = { estateName, ridgepole, unitName, roomNumber, countRoom, countHall, countToilet, countBalcony }
  // The listing's id travels on its own, while address and room counts go as one JSON string.
  return { type, areaName, houseIdByRouter: id, sellPrice, curHouseObjByRouter: JSON.stringify(house) }
}

function sent() {
  // The record number is computed from the contract's id, so the two belong together.
  const { id, houseId } = ownerAgencies().find((one) => one.employeeId === mainAgent && one.form.unilateralType === '风险代理')!
  return { fddUnilateralRecordId: contractNumbers.fddUnilateralRecordId.of(id), contractId: id, houseId }
}

/**
 * `join()` puts commas between the four addresses, the form that `posterPictures` splits again.
 */
const poster = {
  estateName: '春熙阁',
  ridgepoleInfo: '3栋1单元',
  propertyNo: 'CD0050005',
  employeeInfo: '李思琪 春熙加盟店',
  phoneNumber: '13800001005',
  photoUrl: [1, 2, 3, 4].map((room) => `/api/pictures/room/${room}.png`).join(),
}

export default {
  '/pages/unilateralAgentList/unilateralAgentList': {},
  '/pages/unilateralAgentList/unilateralHistoryList/unilateralHistoryList': {},
  '/pages/unilateralAgentList/unilateralContract/unilateralContract': [
    { params: () => fromListing('风险代理') },
    { params: () => ({ type: '普通代理' }) },
    { params: sent },
  ],
  '/pages/unilateralAgentList/unilaterAgentForManager/unilaterAgentForManager': { as: '1003' },
  '/pages/unilateralAgentList/unilaterAgentListForManager/unilaterAgentListForManager': {
    as: '1003',
    // A JSON array even for a single department.
    params: () => ({ idArr: JSON.stringify([employees.the(mainAgent).employeeDept]), title: '春熙加盟店' }),
  },
  '/pages/unilateralAgentList/posterCard/posterCard': { params: () => ({ ...poster, avatarUrl: employees.the(mainAgent).photoUrl }) },
} satisfies Openings
