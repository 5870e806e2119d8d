import { serviceSteps } from '../../../src/api/codes/listings'
import type { HouseListing, ListingFacts } from '../../common/records/listings'
import { own, timeText } from '../../core'
import { findingsOf, type Inspection } from '../inspection/inspections'
import { tagName } from '../listing/listing.view'

/** What was true of the seller and of how he owned it. All other facts are the house's. */
const sellersFacts = [
  'fullYearDesc',
  'onlyHouse',
  'initialPrice',
  'originalReceipt',
  'mortgage',
  'household',
  'propertyRight',
  'certificateStatus',
  'isOwner',
  'maritalStatus',
  'signAble',
  'sellReason',
  'expectedSellTime',
  'paymentDemand',
  'houseState',
  'sellVisitTime',
  'rentVisitTime',
] as const satisfies (keyof ListingFacts)[]

/** What an inspection found out about him and about his price. Its rooms and their state are the house's. */
const sellersFindings = ['titles', 'loan', 'owner', 'pricing', 'answers', 'plan'] as const satisfies (keyof Inspection)[]

/** Tags that promise for how many years it has been its owner's. */
const yearsPromised: Record<string, number> = { 满两年: 2, 满五唯一: 5 }

const yearsBefore = (time: string, years: number) => Number(time.slice(0, 4)) - years + time.slice(4)

/** Leaves a listing the facts of the house, for those who have `bought` it. The service to its owner begins anew. */
export function forgetSeller(listing: HouseListing, bought: string, now: Date): void {
  for (const fact of sellersFacts) delete listing[fact]
  const findings = findingsOf(listing)
  for (const finding of sellersFindings) delete findings[finding]
  if (findings.physical) findings.physical.buyTime = ''
  delete listing.houseInspectionReportUrl
  delete listing.houseChangeRatio
  Object.assign(listing, {
    ownerComments: '',
    level: '',
    processStatus: serviceSteps.inspection,
    tags: listing.tags.filter((tag) => bought <= yearsBefore(timeText(now), own(yearsPromised, tagName(tag)) ?? 0)),
  })
}
