/*
 * Turns stored keys and the entries of their log into the rows that a client gets. Both kinds of
 * row take the place from doorOf, which gives listings, shops and offices one shape; a log entry
 * first goes back to its key and from there to the door. Agents' names come from agentOf. Nothing
 * here changes a record.
 */
import { agentOf } from '../../common/people/people.view'
import { houseKeys, type HouseKey, type KeyRecord } from '../../common/records/keys'
import { landlordsOf, listings } from '../../common/records/listings'
import { offices, shops, type Office, type Shop } from '../commercial/commercial'
import { officeNames, shopNames } from '../commercial/commercial.view'
import { placeOf } from '../listing/listing.view'

/**
 * A shop is known by its `businessId`. Without an estate name it stands under its business name,
 * and its shop name goes out as the room number.
 */
function placeOfPremises(premises: Shop | Office) {
  if ('businessId' in premises) {
    const { estateName, businessName, shopName } = shopNames(premises)
    return { estateName: estateName || businessName, ridgepole: premises.ridgepole, unitName: '', roomNumber: shopName }
  }
  const { buildingName, ridgepoleName, unitName, roomName } = officeNames(premises)
  return { estateName: buildingName, ridgepole: ridgepoleName, unitName, roomNumber: roomName }
}

/** What a key opens, told alike for listings, shops and offices. */
export function doorOf(id: number) {
  // The kind of the key isn't asked: listings come first, then shops, then offices, so an id must
  // not occur in two of these stores.
  const listing = listings.get(id)
  if (listing) {
    const { estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
    return {
      cityId: listing.cityId,
      maintainer: listing.employeeUuid,
      owners: landlordsOf(listing.houseId).map(({ landlordName, phone }) => ({ name: landlordName, phone })),
      place: { estateName, ridgepole, unitName, roomNumber, propertyNo: listing.propertyNo },
    }
  }
  const premises = shops.get(id) ?? offices.get(id)
  if (!premises) return undefined
  return {
    cityId: premises.cityId,
    maintainer: premises.maintainUuid,
    owners: [{ name: premises.proprietor, phone: premises.proprietorPhone }],
    place: { ...placeOfPremises(premises), propertyNo: premises.propertyNo },
  }
}

/** The link comes in as `houseId` whatever it leads to, and goes out under the name of its kind. */
export const linksOf = ({ mold, houseId }: HouseKey) => ({
  houseId: mold === '住宅' ? houseId : null,
  shopId: mold === '商铺' ? houseId : null,
  buildingId: mold === '写字楼' ? houseId : null,
})

/** Everything but the door password. */
export function keyRow(key: HouseKey) {
  // Names what must not go out with `...open`; another secret field in a key has to be listed here
  // too. The photos are taken out because they leave as JSON text.
  const { codedLock: _password, codeSentTo: _phone, photoUrl, ...open } = key
  const { employeeName, employeeDept } = agentOf(key.employeeUuid)
  // linksOf is spread after `open` and so overwrites the raw link: a shop's key with `houseId` 7
  // leaves with `houseId` null and `shopId` 7.
  const door = doorOf(key.houseId)
  return {
    ...open,
    ...linksOf(key),
    ...door?.place,
    propertyNo: door?.place.propertyNo,
    employeeName,
    employeeDept,
    houseEmp: door?.maintainer || null,
    house_uuid: listings.get(key.houseId)?.propertyUuid ?? null,
    photoUrl: JSON.stringify(photoUrl),
    firstPhotoUrl: photoUrl[0] ?? null,
  }
}

export function keyRecordRow({ id, keyId, type, record, recordTime, employeeId }: KeyRecord) {
  const { employeeName, employeeDept } = agentOf(employeeId)
  // Just the place is spread, which keeps the owners' names and phones that doorOf also returns
  // out of the log.
  return { id, type, record, recordTime, employeeName, employeeDept, ...doorOf(houseKeys.the(keyId).houseId)?.place }
}
