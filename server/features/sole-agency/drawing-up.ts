import { persons } from '../../common/people/persons'
import { answer, refuse } from '../../core'
import { askedListing, doing } from '../listing/listing-detail'
import { maySignAgency } from '../listing/listing-work'
import { seesOwners, worksOn } from '../listing/listing.view'
import { landlordsOf } from '../listing/listings'
import { previewOf } from '../rental-contracts/signing/papers'
import { agencyPaper } from './agency-paper'
import { checkFree, drawUp } from './agency-work'
import { completeForm, typedForm } from './sent-form'

answer({
  houseUnilateral: (call) => checkFree(askedListing(call)),

  /** An owner whose ID card is on file goes by the name on it. The card is only for those who need it for the listing. */
  houseOwnerInfo(call) {
    const listing = askedListing(call)
    if (!seesOwners(listing, call.me)) refuse('您不能查看该房源的业主')
    const needsCards = worksOn(listing, call.me) || maySignAgency(listing, call.me)
    return landlordsOf(listing.houseId).map(({ id, landlordName, phone, describe }) => {
      const known = needsCards ? persons.find((one) => one.phone === phone) : undefined
      const [frontUrl = '', backUrl = ''] = known?.urls ?? []
      return { id, landlordName: known?.name || landlordName, phone, describe, idCard: known?.identityNumber ?? '', frontUrl, backUrl }
    })
  },

  viewUnilateralContract: (call) => previewOf(agencyPaper(typedForm(call))),

  initiateSigningUnilateral(call) {
    const listing = askedListing(call)
    if (!maySignAgency(listing, call.me)) refuse('您无权为该房源签订单边代理')
    drawUp(listing, completeForm(call), doing(call))
  },
})
