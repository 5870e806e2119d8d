/*
 * Builds the JSON text from which the chat draws the poster, out of the listing, its photos and
 * the agent.
 */
import { agentOf } from '../../common/people/people.view'
import type { HouseListing } from '../../common/records/listings'
import { mediaOf } from '../listing/listing-records'
import { placeOf } from '../listing/listing.view'

/** The text message that the chat shows as the poster of a signed listing. */
export function posterText(listing: HouseListing, employeeId: number): string {
  const { employeeName, employeeDept, employeePhone, employeeAvatar } = agentOf(employeeId)
  const { estateName, ridgepole, unitName } = placeOf(listing)
  // Videos are dropped before the first four are taken, so they use up no place. A listing with
  // two photos gives two, and one with none an empty list.
  const photos = mediaOf(listing.id).filter((one) => !one.videoUrl)
  return JSON.stringify({
    title: '单边签约图片',
    content: {
      photoUrl: photos.slice(0, 4).map((one) => one.photoUrl),
      estateName,
      ridgepoleInfo: ridgepole + unitName,
      propertyNo: listing.propertyNo,
      avatarUrl: employeeAvatar,
      employeeInfo: `${employeeName} ${employeeDept}`,
      phoneNumber: employeePhone,
    },
  })
}
