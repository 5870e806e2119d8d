import { addDays, timeText } from '../../core'
import { limits } from '../../limits'
import { changeStatus } from '../listing/listing-work'
import { listings } from '../listing/listings'
import { application } from './application-kinds'

interface AboutListing {
  houseId: number
}

application<AboutListing>('精选好房审批', {
  steps: ['head'],
  filed: ({ about }) => choice(about, 1),
  passed: ({ about }, now) => choice(about, 2, timeText(addDays(now, limits.choiceDays))),
  refused: ({ about }) => choice(about, 0),
})

function choice({ houseId }: AboutListing, isHot: 0 | 1 | 2, expirationTime = ''): void {
  const listing = listings.get(houseId)
  if (listing) Object.assign(listing, { isHot, expirationTime })
}

/** A listing that was reported with reason is taken off the market by its maintainer's head. */
application<AboutListing>('虚假房源信息处罚', {
  steps: ['head'],
  choice: true,
  passed({ about }, now) {
    const listing = listings.get(about.houseId)
    if (listing) changeStatus(listing, '暂缓', { by: listing.employeeUuid, now })
  },
})

application('openHouse带看审批', { steps: ['head'] })
application('openHouse空看审批', { steps: ['head'] })
