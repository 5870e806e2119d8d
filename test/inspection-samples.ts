import { mainAgent } from '../server/common/seeding/accounts'
import { rooms } from '../server/features/estates/estates'
import { listings, type HouseListing } from '../server/features/listing/listings'

/** For tests: a sale of the main agent that stands at a step of the service. */
export const atStep = (step: number, hasHouseType = true): HouseListing =>
  listings.find(
    ({ processStatus, employeeUuid, tradeType, houseId }) =>
      processStatus === step && employeeUuid === mainAgent && tradeType === '出售' && rooms.get(houseId)!.houseModelId > 0 === hasHouseType,
  )!

export const photo = (name = 'photo.png') => new File(['picture'], name, { type: 'image/png' })
