import { agentOf } from '../../common/people/people.view'
import { placeOf } from '../listing/listing.view'
import { listings } from '../listing/listings'
import type { TakeLook } from './viewings'

/** A viewing as the customer's detail lists it: by its first listing. */
export function sheetOfCustomer({ id, employeeId, houseIds, submitTime, STATUS }: TakeLook) {
  const listing = listings.get(houseIds[0])
  const place = listing && placeOf(listing)
  return {
    takeLookId: id,
    estateName: place?.estateName ?? '',
    ridgepoleInfo: place ? [place.ridgepole, place.unitName, place.roomNumber].join('-') : '',
    employeeName: agentOf(employeeId).employeeName,
    submitTime,
    STATUS,
  }
}
