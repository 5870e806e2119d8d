/*
 * Gathers what a sale contract needs to know of a house: its address and areas, its maintainer,
 * the customer's agent, its condition and the things that stay in it. The pieces are separate
 * functions because the views of applications use some of them too, while the request at the end
 * joins them into one answer. That answer holds back certificates and owners' phones by what the
 * caller may see of the listing.
 */
import { pieceFates, pieceKinds } from '../../../src/api/codes/inspection'
import { fitmentList } from '../../../src/features/sale-contracts/contract/record'
import { houseConditions } from '../../../src/features/sole-agency/form/form'
import { certificates } from '../../common/files/recognition'
import { employees } from '../../common/people/people'
import { agentOf } from '../../common/people/people.view'
import { houseSideOf, landlordsOf, type HouseListing } from '../../common/records/listings'
import { answer } from '../../core'
import { furnitureOf, type Furniture } from '../inspection/inspections'
import { askedListing } from '../listing/listing-detail'
import { mediaOf } from '../listing/listing-records'
import { placeOf, seesOwners, worksOn } from '../listing/listing.view'
import { agencyOf } from '../sole-agency/agencies'

/** Those that came with the listing, with its inspection or with its sole agency. */
export const certificateRows = (listing: HouseListing) =>
  certificates
    .where(({ houseId }) => houseId === listing.id)
    .map(({ id, certificateNumber, url, location }) => ({ propertyCertificateId: id, certificateNumber, url, location }))

/** What stays in the house, as its inspection has found it. */
const piecesOf = ({ id }: HouseListing, kind: Furniture['type']) =>
  furnitureOf(id)
    .filter((one) => one.type === kind && one.isRetention === pieceFates.stays && one.count > 0)
    .map(({ name, count, brand }) => ({ name, count, brand }))

/** In the words of the contract; nothing while nobody has noted it. */
function fitmentOf(listing: HouseListing): string | null {
  // Both lists are matched by position, so they must keep the same order and length. A condition
  // at index 2 gives the third entry of fitmentList. One that isn't found, or a listing without an
  // agency, gives -1 and falls through to the next sources.
  const agreed = houseConditions.indexOf(agencyOf(listing)?.form.houseCondition ?? '')
  if (agreed >= 0) return fitmentList[agreed]!
  // The inspection comes before the listing's own decoration: one appliance that stays is enough
  // to settle the answer.
  if (piecesOf(listing, pieceKinds.appliance).length) return '有装修有家电'
  // Without a decoration nothing is known, so the answer is null rather than a guess.
  if (!listing.decoration) return null
  return listing.decoration === '毛坯' ? '清水房' : '有装修无家电'
}

/** What a contract says of the house. */
export function houseFacts(listing: HouseListing) {
  // An internal area of 0 or none becomes null, so that it doesn't read as a measured size.
  const { estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
  const { propertyNo, floor, square, internalSquare, cityId } = listing
  return {
    propertyNo,
    estateName,
    ridgepole,
    unitName,
    roomNo: roomNumber,
    floor,
    coveredArea: square,
    houseArea: internalSquare || null,
    cityId,
  }
}

/**
 * The maintainer is worked out from the listing on each call, so a change of maintainer shows at
 * once.
 */
export function maintainerOf(listing: HouseListing) {
  const id = houseSideOf(listing)
  const { employeeName, employeePhone, employeeDept } = agentOf(id)
  return { employeeUuid: id, employeeName, employeePhone, employeeDept, employeeDeptId: employees.get(id)?.employeeDept }
}

export function customerAgentOf(id: number) {
  // For an unknown id this returns undefined, and spreading that into the answer simply leaves out
  // the agent's fields.
  const agent = employees.get(id)
  return (
    agent && {
      delPeople: id,
      delEmpName: agent.name,
      delEmpPhone: agent.phoneNumber,
      delDeptName: agentOf(id).employeeDept,
      delDeptId: agent.employeeDept,
    }
  )
}

/**
 * Owners are kept by the house, not by the listing, hence houseId and not id.
 */
export const ownerPhones = ({ houseId }: HouseListing) => landlordsOf(houseId).map(({ phone }) => phone)

answer({
  getHouseInfoById(call) {
    const listing = askedListing(call)
    // A caller without the right still gets an answer, with an empty list of certificates or an
    // empty text of phones. Several owners' phones are joined by commas, and media with a video
    // are left out of the images.
    return {
      ...houseFacts(listing),
      ...maintainerOf(listing),
      ...customerAgentOf(call.number('delEmpId')),
      sellPrice: listing.sellPrice,
      propertyList: worksOn(listing, call.me) ? certificateRows(listing) : [],
      partyAPhone: seesOwners(listing, call.me) ? ownerPhones(listing).join(',') : '',
      partyBPhone: call.text('customerPhone'),
      fitment: fitmentOf(listing),
      furniture: piecesOf(listing, pieceKinds.furniture),
      homeAppliances: piecesOf(listing, pieceKinds.appliance),
      images: mediaOf(listing.id).flatMap(({ photoUrl, videoUrl }) => (videoUrl ? [] : photoUrl)),
    }
  },
})
