import { listings, type HouseListing } from '../server/common/records/listings'
import { mainAgent } from '../server/common/seeding/accounts'
import { estates, rooms } from '../server/features/estates/estates'

const isInKnownEstate = ({ estateId }: HouseListing) => Boolean(estates.the(estateId).developerIds?.length)
const hasHouseType = ({ houseId }: HouseListing) => rooms.the(houseId).houseModelId > 0

/** A sale of the main agent that stands at a step of the service, in an estate whose facts are known if there is one. */
export function atStep(step: number, withHouseType = true): HouseListing {
  const sales = listings.where((one) => one.processStatus === step && one.employeeUuid === mainAgent && one.tradeType === '出售')
  const fitting = sales.filter((one) => hasHouseType(one) === withHouseType)
  return fitting.find(isInKnownEstate) ?? fitting[0]!
}

export const photo = (name = 'photo.png') => new File(['picture'], name, { type: 'image/png' })
