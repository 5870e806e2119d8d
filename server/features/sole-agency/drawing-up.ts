/*
 * Answers the app while an agency is drawn up: whether the listing is free, how the paper would
 * look, and the start of signing.
 */
import { previewOf } from '../../common/signing/papers'
import { answer, doing, refuse } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { maySignAgency } from '../listing/listing-work'
import { agencyPaper } from './agency-paper'
import { checkFree, drawUp } from './agency-work'
import { completeForm, typedForm } from './sent-form'

answer({
  houseUnilateral: (call) => checkFree(askedListing(call)),

  // Takes the form unchecked, so a half-filled one can be previewed.
  viewUnilateralContract: (call) => previewOf(agencyPaper(typedForm(call))),

  initiateSigningUnilateral(call) {
    const listing = askedListing(call)
    if (!maySignAgency(listing, call.me)) refuse('您无权为该房源签订单边代理')
    drawUp(listing, completeForm(call), doing(call))
  },
})
