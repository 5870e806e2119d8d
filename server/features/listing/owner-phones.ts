import { ownerPhones } from '../../../src/api/codes/listings'
import { colleagues } from '../../common/people/people'
import { landlords, listingsOfRoom } from '../../common/records/listings'
import { answer, doing, refuse } from '../../core'
import { record } from './listing-work'

answer({
  isEmployee(call) {
    const phoneNumber = call.secret('phoneNumber') || refuse('请输入电话号码')
    return colleagues().some((one) => one.phoneNumber === phoneNumber) ? ownerPhones.colleagues : ownerPhones.possible
  },

  /** A call from a list of rooms. The room's open listings remember it, as they do a call from their detail. */
  callLandlordPhoneNumber(call) {
    const owner = landlords.get(call.number('houseLandlordId')) ?? refuse('该业主不存在')
    owner.callNumber++
    for (const listing of listingsOfRoom(owner.dictionariesHouseId))
      if (listing.tradeStatus === '有效' && !listing.hidden)
        record(listing.id, 'phoneViewed', doing(call), `查看了业主${owner.landlordName}的电话`)
  },
})
