/*
 * Lists, for each page path, the parameters to open it with, to cover its cases. The three tests
 * pick seeded shops and offices; `bothKinds` and `allModes` turn them into openings. Records are
 * looked up only when `params` is called, so a missing match throws there and not on import.
 */
import { commercialTypes, entryModes } from '@/api/codes/commercial'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { offices, shops, type CommercialListing } from '../../../server/features/commercial/commercial'
import type { Openings } from '../../../test/openings'

type Test = (listing: CommercialListing) => boolean
const own: Test = (one) => one.maintainUuid === mainAgent
const nobodys: Test = (one) => !one.maintainUuid
const unverified: Test = (one) => !one.checkReal

/**
 * One opening for a shop and one for an office; the three tests of the detail page thus give six.
 */
const bothKinds = (test: Test) => [
  { params: () => ({ id: shops.find(test)!.id, type: commercialTypes.shop }) },
  { params: () => ({ id: offices.find(test)!.id, type: commercialTypes.office, officeBuildingId: offices.find(test)!.officeBuildingId }) },
]

/**
 * The empty opening has neither id nor mode; the others edit an own listing and grab one that
 * nobody maintains.
 */
const allModes = (table: typeof shops | typeof offices) => [
  {},
  { params: () => ({ id: table.find(own)!.id, type: entryModes.edit }) },
  { params: () => ({ id: table.find(nobodys)!.id, type: entryModes.grab }) },
]

export default {
  '/pages/business/shopMange/shopMange': {},
  '/pages/business/bussnessDetial/index': [own, nobodys, unverified].flatMap(bothKinds),
  '/pages/business/shopGet/index': allModes(shops),
  '/pages/business/addWritingBuiding/index/index': allModes(offices),
  '/pages/business/bussnessCheckReal/index': bothKinds((one) => own(one) && unverified(one)),
  '/pages/business/houseEvaluate/index': bothKinds(own),
  '/pages/business/weihu/weihu': bothKinds(own),
} satisfies Openings
