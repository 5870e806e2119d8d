/*
 * Shows and saves a listing's papers: the pictures in propertyCertificateUrl and the property
 * certificates linked to it. Both calls look up the listing first and then ask worksOn; saving
 * replaces the whole set and does not add to it.
 */
import { certificates } from '../../common/files/recognition'
import { answerRequest, refuse } from '../../core'
import { addCertificate, certificatesOf, withdrawCertificates } from '../listing/listing-certificates'
import { askedListing } from '../listing/listing-detail'
import { worksOn } from '../listing/listing.view'

function certificateRow(id: number) {
  const { url, certificateNumber, location, buildingArea } = certificates.the(id)
  return { propertyCertificateId: id, url, certificateNumber, location, buildingArea }
}

answerRequest({
  getAttachmentById(call) {
    const listing = askedListing(call)
    if (!worksOn(listing, call.me)) return { propertyCertificateUrl: '*', propertyList: [] }
    return {
      propertyCertificateUrl: JSON.stringify(listing.propertyCertificateUrl),
      propertyList: certificatesOf(listing.id).map(({ certificateId }) => certificateRow(certificateId)),
    }
  },

  saveAttachment(call) {
    const listing = askedListing(call, 'id')
    if (!worksOn(listing, call.me)) refuse('您无权修改该房源的备件')
    const photos = call.listIn('propertyCertificateUrl').map(String)
    const sent = call.list('propertyCertificateIds').map((id) => certificates.get(id) ?? refuse('该产权证不存在'))
    // A houseId of 0 marks a certificate as free, so it passes.
    if (sent.some(({ houseId }) => houseId && houseId !== listing.id)) refuse('该产权证属于其他房源')

    // Nothing is changed until the checks above have passed. Withdrawing comes first because it
    // sets houseId to 0 on what was filed; adding then claims the sent ones, and those left out
    // stay free.
    withdrawCertificates(listing.id)
    for (const { id } of sent) addCertificate(listing.id, id)
    listing.propertyCertificateUrl = photos
  },
})
