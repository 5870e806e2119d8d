/*
 * Tells with which parameters each page of listing entry can be opened in tests. The parameters
 * are functions, so a sample listing or room is looked up when a page is opened and not when the
 * module loads.
 */
import { placeOf } from '../../../server/features/listing/listing.view'
import { freeRoom, ownListing, roomParams } from '../../../test/listing-samples'
import type { Openings } from '../../../test/openings'

const sale = () => ({ id: ownListing('出售').id })
const rental = () => ({ id: ownListing('出租').id })
const room = () => roomParams(freeRoom().id)

function survey() {
  const { id, propertyUuid } = ownListing('出租')
  return { id, propertyUuid }
}

/**
 * Takes a sale without VR data. `empId` gets the agent's `employeeUuid`, not a numeric id.
 */
function shooting() {
  const listing = ownListing('出售', ({ vrDataUrl }) => !vrDataUrl)
  return { houseId: listing.id, propertyNo: listing.propertyNo, estateName: placeOf(listing).estateName, empId: listing.employeeUuid }
}

/**
 * A list stands for several ways into one page, such as empty, with a listing to edit or with a
 * free room; `{}` opens it without parameters. `satisfies` checks the entries but keeps their
 * exact type.
 */
export default {
  '/pages/inputHouseByCode/inputHouseByCode': [{}, { params: sale }, { params: room }],
  '/pages/house/addHouse': [{ params: room }, { params: rental }],
  '/pages/house/scanImages': { params: rental },
  '/pages/house/uploadCredentials': { params: sale },
  '/pages/house/uploadSolids': { params: survey },
  '/pages/house/houseInformNew/houseInformNew': { params: () => ({ houseId: sale().id }) },
  '/pages/house/roomEvaluation/index': { params: sale },
  '/pages/house/maintenanceManage/index': { params: () => ({ ...sale(), tradeType: '出售' }) },
  '/pages/house/rent-house/maintenance': { params: rental },
  '/pages/houseStatusChangeConfirm/houseStatusChangeConfirm': {},
  '/pages/houseStatusChangeConfirm/changeHistory/changeHistory': {},
  '/pages/house/appointVrTask': { params: shooting },
  '/pages/house/vrHouse/vrHouseViewing': { params: () => ({ propertyNo: ownListing('出售', ({ vrDataUrl }) => vrDataUrl).propertyNo }) },
  '/pages/houseQualityWallet/houseQualityWallet': {},
} satisfies Openings
