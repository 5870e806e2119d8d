import { answer, refuse, type Call } from '../../core'
import { doing } from '../listing/listing-detail'
import { record } from '../listing/listing-work'
import { landlords, landlordsOf, type HouseListing, type Landlord } from '../listing/listings'
import { findingsOf, inspectionOf } from './inspections'
import { listingFact, sentRows } from './sent'
import { entrustedListing } from './title'

/** The one who was met at the inspection comes last. */
function ownerRows(listing: HouseListing) {
  const { landlordId, ...met } = findingsOf(listing).owner ?? {}
  const isMet = ({ id }: Landlord) => Number(id === landlordId)
  return landlordsOf(listing.houseId)
    .toSorted((one, other) => isMet(one) - isMet(other))
    .map((landlord) => ({
      houseId: listing.id,
      landlordName: landlord.landlordName,
      phone: landlord.phone,
      describe: landlord.describe,
      marry: listing.maritalStatus ? Number(listing.maritalStatus === '已婚') : null,
      signAble: listing.signAble ? (listing.signAble === 1 ? '是' : '否') : null,
      sellReason: listing.sellReason ?? null,
      ...(isMet(landlord) && met),
    }))
}

/** Known by his phone or his name, he is brought up to date; anybody else joins the room's owners. */
function enterOwner(listing: HouseListing, sent: Call): Landlord {
  const [landlordName, phone] = [sent.need('name', '请填写业主姓名'), sent.text('phone')]
  const owners = landlordsOf(listing.houseId)
  const known = owners.find((one) => phone && one.phone === phone) ?? owners.find((one) => one.landlordName === landlordName)
  if (phone && phone !== known?.phone) record(listing.id, 'ownerPhone', doing(sent), '修改了业主电话')
  if (known) return Object.assign(known, { landlordName, phone: phone || known.phone })
  return landlords.add({ dictionariesHouseId: listing.houseId, landlordName, phone, describe: '', callNumber: 0 })
}

/** The form knows only married or not: "离异" and "丧偶" stay. */
function maritalStatus(married: boolean, known: string | undefined): string {
  if (married) return '已婚'
  return known && known !== '已婚' ? known : '未婚'
}

answer({
  houseOwnerInfo: (call) => ownerRows(entrustedListing(call)),

  saveHouseOwnerInfo(call) {
    const sent = sentRows(call, 'houseLandlords').at(-1) ?? refuse('请填写业主信息')
    const listing = entrustedListing(sent)
    const landlordId = enterOwner(listing, sent).id
    inspectionOf(listing).owner = {
      landlordId,
      frontUrl: sent.text('frontUrl'),
      backUrl: sent.text('backUrl'),
      idCard: sent.text('idCard'),
      career: sent.text('career'),
      gender: sent.number('gender'),
      birthday: sent.day('birthday'),
    }
    listing.maritalStatus = maritalStatus(sent.number('marry') === 1, listing.maritalStatus)
    listing.sellReason = sent.text('sellReason')
    if (sent.text('signAble')) listing.signAble = listingFact(sent.text('signAble') === '是')
  },
})
