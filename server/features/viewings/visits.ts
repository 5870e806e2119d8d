/*
 * Records two kinds of visit to a house: one with a customer on an open day, and an empty look by
 * the agent alone. Both check the request first, then recognise a repeated one by its first
 * picture, and only after that store anything. An open-day visit is planned and finished as a
 * viewing in one go, while an empty look gets its own row and event. Whatever belongs to an open
 * house is also passed to `receiveGroup` and filed as an application for approval.
 */
import { emptyLookKinds, viewingTrades } from '../../../src/api/codes/viewings'
import type { FieldOf } from '../../../src/api/requests'
import { file } from '../../common/approvals/applications'
import { files } from '../../common/files/files'
import { metres } from '../../common/places/surroundings'
import { forSale, type HouseListing } from '../../common/records/listings'
import { takeLooks } from '../../common/records/viewings'
import { answer, doing, emit, refuse, type Call, type Doing } from '../../core'
import { limits } from '../../limits'
import { askedCustomer } from '../customers/customer-detail'
import { estates } from '../estates/estates'
import { askedListing } from '../listing/listing-detail'
import { emptyLooks, emptyLooksOf, type EmptyLook } from '../listing/listing-records'
import { nameOfListing } from '../listing/listing.view'
import { receiveGroup } from '../listing/open-days'
import { addressesOf, finishViewing, planViewing } from './viewing-work'
import { customerOf } from './viewing.view'

declare module '../../core/events' {
  interface Events {
    /** An agent looked at a house without a customer. */
    'viewing.empty': Doing & { look: EmptyLook }
  }
}

/** A visit with a customer on an open day is a viewing that is done at once. Sent again, it is known by its pictures. */
function saveOpenHouseTakeLooks(call: Call<FieldOf<'saveOpenHouseTakeLooks'>>): number {
  const listing = askedListing(call, 'houseId1')
  const pictures = addressesOf(call.list('evidenceIds'))
  if (!pictures.length) refuse('请上传水印照片')
  // Only rows with a `visitor` are compared, so an ordinary viewing that holds the same picture
  // does not count as this visit. The known id is returned before anything is planned, finished or
  // filed again.
  const known = takeLooks.find((one) => !!one.visitor && one.phones.includes(pictures[0]!))
  if (known) return known.id
  // A visitor who is no customer yet leaves `customerId` at 0 and is kept by name and phone. Start
  // and end are the same moment, since the visit is reported when it is over.
  const look = planViewing(
    {
      customerId: call.text('customerId') ? askedCustomer(call).id : 0,
      visitor: { name: call.text('name'), phoneNumber: call.text('phoneNumber') },
      trade: forSale(listing) ? viewingTrades.buy : viewingTrades.rent,
      cityId: listing.cityId,
      lookDate: call.today,
      startTime: call.moment,
      endTime: call.moment,
      houseIds: [listing.id],
      phones: pictures,
      remark: call.text('remark'),
    },
    doing(call),
  )
  finishViewing(look, doing(call))
  receiveGroup(listing.id, look.remark, { pictures }, doing(call))

  // The listing's code names its maintainer, who then decides in place of the agent's head; nobody else can be named.
  const maintainer = listing.employeeUuid
  // With maintainer 7 and caller 5, sending 7 gives `[7]`, while sending 5 or nothing gives an
  // empty list. A caller who maintains the listing himself cannot be his own reviewer.
  const reviewers = call.number('approvalEmpList') === maintainer && maintainer !== call.me.id ? [maintainer] : []
  const showData = { 房源: nameOfListing(listing), 客户: customerOf(look).customerName || '未填写', 带看评价: look.remark || '无' }
  const about = { houseId: listing.id, takeLookId: look.id, description: look.remark, pictures }
  file('openHouse带看审批', call.me, { about, showData, reviewers }, call.now)
  return look.id
}

/**
 * Expects longitude before latitude, separated by a comma. Empty text turns into 0 and other
 * unreadable text into NaN, and both are refused. An estate without a stored longitude skips the
 * distance check, and a distance of exactly the limit still passes.
 */
function checkAtEstate({ estateId }: HouseListing, selfLocation: string): void {
  const [longitude, latitude] = selfLocation.split(',').map(Number)
  if (!longitude || !latitude) refuse('请上传完整数据')
  const estate = estates.get(estateId)
  if (estate?.longitude && metres(estate, { longitude, latitude }) > limits.emptyLookMetres) refuse('空看距离大于100米，无法打空看')
}

function addHouseEmptyLook(call: Call<FieldOf<'addHouseEmptyLook'>>): void {
  const listing = askedListing(call)
  checkAtEstate(listing, call.text('selfLocation'))
  const ids = call.list('files')
  const isVideo = (id: unknown) => files.get(id)?.type.startsWith('video/')
  // An id without a known file is not a video, so it goes with the pictures.
  const [pictures, videos] = [addressesOf(ids.filter((id) => !isVideo(id))), addressesOf(ids.filter(isVideo))]
  const openHouse = call.number('isOpenHouse') === emptyLookKinds.openHouse
  if (openHouse && !videos.length) refuse('请上传视频')
  if (!pictures.length) refuse('请上传图片')
  // Whose answer was lost sends the same pictures again.
  if (emptyLooksOf(listing.id).some((one) => one.file.includes(pictures[0]!))) return

  const seen = { houseId: listing.id, emptyLookEmp: call.me.id, accompanyWatchEmp: 0, createTime: call.moment }
  const look = emptyLooks.add({ ...seen, evaluate: call.text('evaluate'), file: pictures })
  // Raised for ordinary empty looks and open-house ones alike, so it has to come before the return
  // below.
  emit('viewing.empty', { ...doing(call), look })
  if (!openHouse) return
  receiveGroup(listing.id, look.evaluate, { pictures, videos }, doing(call))
  const showData = { 房源: nameOfListing(listing), 金额: `${limits.openHouseReward}元`, 发起人: call.me.name }
  // No reviewers are named here, unlike for a visit with a customer.
  file('openHouse空看审批', call.me, { about: { houseId: listing.id, pictures, videos }, showData }, call.now)
}

answer({ saveOpenHouseTakeLooks, addHouseEmptyLook })
