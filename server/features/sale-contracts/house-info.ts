import { certificates } from '../../common/files/recognition'
import { employees } from '../../common/people/people'
import { agentOf } from '../../common/people/people.view'
import { landlordsOf, type HouseListing } from '../../common/records/listings'
import { answer } from '../../core'
import { certificatesOf } from '../listing/listing-certificates'
import { askedListing } from '../listing/listing-detail'
import { mediaOf } from '../listing/listing-records'
import { placeOf, seesOwners, worksOn } from '../listing/listing.view'

/** For a public listing whoever entered it stands on the house side. */
export const houseSideOf = ({ employeeUuid, createBy }: HouseListing) => employeeUuid || createBy

export const certificateRows = ({ id }: HouseListing) =>
  certificatesOf(id).map(({ certificateId }) => {
    const { certificateNumber, url, location } = certificates.the(certificateId)
    return { propertyCertificateId: certificateId, certificateNumber, url, location }
  })

/** What a contract says of the house. */
export function houseFacts(listing: HouseListing) {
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

export function maintainerOf(listing: HouseListing) {
  const id = houseSideOf(listing)
  const { employeeName, employeePhone, employeeDept } = agentOf(id)
  return { employeeUuid: id, employeeName, employeePhone, employeeDept, employeeDeptId: employees.get(id)?.employeeDept }
}

export function customerAgentOf(id: number) {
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

export const ownerPhones = ({ houseId }: HouseListing) => landlordsOf(houseId).map(({ phone }) => phone)

answer({
  getHouseInfoById(call) {
    const listing = askedListing(call)
    return {
      ...houseFacts(listing),
      ...maintainerOf(listing),
      ...customerAgentOf(call.number('delEmpId')),
      sellPrice: listing.sellPrice,
      propertyList: worksOn(listing, call.me) ? certificateRows(listing) : [],
      partyAPhone: seesOwners(listing, call.me) ? ownerPhones(listing).join(',') : '',
      partyBPhone: call.text('customerPhone'),
      images: mediaOf(listing.id).flatMap(({ photoUrl, videoUrl }) => (videoUrl ? [] : photoUrl)),
    }
  },
})
