import { inspectionAnswers } from '../../../src/api/codes/inspection'
import { houseFacts } from '../../../src/api/codes/listings'
import { personOf, persons } from '../../common/people/persons'
import { landlords, landlordsOf, type HouseListing, type Landlord } from '../../common/records/listings'
import { answer, doing, refuse, type Call } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { maySignAgency, record } from '../listing/listing-work'
import { seesOwners, worksOn } from '../listing/listing.view'
import { findingsOf, inspectionOf, type IdCard } from './inspections'
import { listingFact } from './sent'
import { entrustedListing } from './title'

/** An owner whose ID card is on file goes by the name on it. */
function personalFacts(listing: HouseListing, landlord: Landlord) {
  const { owner } = findingsOf(listing)
  const met = owner?.landlordId === landlord.id ? owner : undefined
  const card = persons.find(({ phone }) => phone === landlord.phone) ?? met?.card
  const [frontUrl = '', backUrl = ''] = card?.urls ?? []
  return {
    landlordName: card?.name || landlord.landlordName,
    idCard: card?.identityNumber ?? '',
    frontUrl,
    backUrl,
    career: met?.career ?? null,
    gender: met?.gender ?? null,
    birthday: met?.birthday ?? null,
  }
}

const ownerRow = (listing: HouseListing, { id, landlordName, phone, describe }: Landlord) => ({
  id,
  houseId: listing.id,
  landlordName,
  phone,
  describe,
  idCard: '',
  frontUrl: '',
  backUrl: '',
  marry: listing.maritalStatus ? Number(listing.maritalStatus === '已婚') : null,
  signAble: listing.signAble ? (listing.signAble === houseFacts.yes ? '是' : '否') : null,
  sellReason: listing.sellReason ?? null,
})

/** Known by his phone or his name, he is brought up to date; anybody else joins the room's owners. Either way he is the last, whom the form shows. */
function enterOwner(listing: HouseListing, sent: Call): Landlord {
  const [landlordName, phone] = [sent.need('name', '请填写业主姓名'), sent.text('phone')]
  const owners = landlordsOf(listing.houseId)
  const known = owners.find((one) => phone && one.phone === phone) ?? owners.find((one) => one.landlordName === landlordName)
  if (phone && phone !== known?.phone) record(listing.id, 'ownerPhone', doing(sent), '修改了业主电话')
  if (!known) return landlords.add({ dictionariesHouseId: listing.houseId, landlordName, phone, describe: '', callNumber: 0 })
  landlords.remove(known.id)
  return landlords.add({ ...known, landlordName, phone: phone || known.phone })
}

/** The form knows only married or not: "离异" and "丧偶" stay. */
function maritalStatus(married: boolean, known: string | undefined): string {
  if (married) return '已婚'
  return known && known !== '已婚' ? known : '未婚'
}

answer({
  /** The card is only for those who need it for the listing. */
  houseOwnerInfo(call) {
    const listing = askedListing(call)
    if (!seesOwners(listing, call.me)) refuse('您不能查看该房源的业主')
    const needsCards = worksOn(listing, call.me) || maySignAgency(listing, call.me)
    return landlordsOf(listing.houseId).map((landlord) => ({
      ...ownerRow(listing, landlord),
      ...(needsCards && personalFacts(listing, landlord)),
    }))
  },

  saveHouseOwnerInfo(call) {
    const sent = call.records('houseLandlords').at(-1) ?? refuse('请填写业主信息')
    const listing = entrustedListing(sent)
    const { id: landlordId, landlordName: name, phone } = enterOwner(listing, sent)
    const card: IdCard = { name, identityNumber: sent.text('idCard'), urls: [sent.text('frontUrl'), sent.text('backUrl')] }
    // The form also takes the name of a chat account.
    const hasNumber = /^\d{11}$/.test(phone)
    if (hasNumber) Object.assign(personOf(phone), card)
    inspectionOf(listing).owner = {
      landlordId,
      card: hasNumber ? undefined : card,
      career: sent.text('career'),
      gender: sent.number('gender'),
      birthday: sent.day('birthday'),
    }
    listing.maritalStatus = maritalStatus(sent.number('marry') === inspectionAnswers.yes, listing.maritalStatus)
    listing.sellReason = sent.text('sellReason')
    if (sent.text('signAble')) listing.signAble = listingFact(sent.text('signAble') === '是')
  },
})
