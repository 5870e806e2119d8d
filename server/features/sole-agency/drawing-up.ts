import { answer, refuse } from '../../core'
import { askedListing, doing } from '../listing/listing-detail'
import { maySignAgency } from '../listing/listing-work'
import { previewOf } from '../rental-contracts/signing/papers'
import { agencyPaper } from './agency-paper'
import { checkFree, drawUp } from './agency-work'
import { completeForm, typedForm } from './sent-form'

answer({
  houseUnilateral: (call) => checkFree(askedListing(call)),

  viewUnilateralContract: (call) => previewOf(agencyPaper(typedForm(call))),

  initiateSigningUnilateral(call) {
    const listing = askedListing(call)
    if (!maySignAgency(listing, call.me)) refuse('您无权为该房源签订单边代理')
    drawUp(listing, completeForm(call), doing(call))
  },
})
