import { listings } from '../../../server/features/listing/listings'
import type { Openings } from '../../../test/openings'

const listed = (tradeType: string) => () => ({ id: listings.find((one) => one.tradeType === tradeType && !one.hidden)!.id })

export default {
  '/pages/house/secondHouseDetailNew/secondHouseDetailNew': { params: listed('出售') },
  '/pages/house/rent-house/index': { params: listed('出租') },
} satisfies Openings
