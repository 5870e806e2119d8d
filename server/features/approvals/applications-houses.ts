/*
 * Registers the applications that concern houses: to make a listing a choice listing, to punish a
 * false one, and two for an openHouse. Their hooks run as an application is filed, passed or
 * refused. The first kind writes its state to the listing through choice; endChoice takes that
 * state back and cancels what still waits, both when a listing is gone and when a report against
 * it is upheld.
 */
import type { Code } from '../../../src/api/codes/code'
import { fileTypes } from '../../../src/api/codes/files'
import { choiceStates } from '../../../src/api/codes/listings'
import { application } from '../../common/approvals/application-kinds'
import { waitingApplications } from '../../common/approvals/applications'
import { notify } from '../../common/chat/chat'
import { listings, tellGone, type HouseListing } from '../../common/records/listings'
import { addDays, on, timeText } from '../../core'
import { limits } from '../../limits'
import { choiceListing, falseReport } from '../listing/listing-service'
import { detailOf, suspend } from '../listing/listing-work'
import { placeOf } from '../listing/listing.view'
import { bookCredit } from '../services/credit/credits'
import { depositChange, deposits, falseListingPenalty, reportReward } from '../wallet/deposits'
import { cancelApplication } from './cancelling'

interface AboutListing {
  houseId: number
}

application<AboutListing>(choiceListing, {
  steps: ['head'],
  detail({ about }) {
    const listing = listings.get(about.houseId)
    // For a listing that cannot be found the detail shows just the fields that all kinds share.
    if (!listing) return {}
    const { id, propertyNo, countRoom, countHall, countToilet, countBalcony, square, tradeType, sellPrice, rentPrice, rentPriceUnit } =
      listing
    const layout = { countRoom, countHall, countToilet, countBalcony, square }
    const prices = { tradeType, sellPrice, sellPriceUnit: '万元', rentPrice, rentPriceUnit }
    return { detailList: { id, propertyNo, ...placeOf(listing), ...layout, ...prices } }
  },
  // The state is set on filing already, so the listing shows that it is in review. Only passing
  // gives it an expiration time, limits.choiceDays from then.
  filed: ({ about }) => choice(about, choiceStates.inReview),
  passed: ({ about }, now) => choice(about, choiceStates.choice, timeText(addDays(now, limits.choiceDays))),
  refused: ({ about }) => choice(about, choiceStates.ordinary),
})

/**
 * Without an expirationTime the old one is emptied, so a listing that is in review or ordinary
 * again keeps no leftover date. A listing that is not found is passed over.
 */
function choice({ houseId }: AboutListing, isHot: Code<typeof choiceStates>, expirationTime = ''): void {
  const listing = listings.get(houseId)
  if (listing) Object.assign(listing, { isHot, expirationTime })
}

/**
 * Resetting the listing is not enough: a request that still waits would make it a choice listing
 * again once it passed.
 */
function endChoice({ id: houseId }: HouseListing, why: string, now: Date): void {
  choice({ houseId }, choiceStates.ordinary)
  for (const waiting of waitingApplications<AboutListing>(choiceListing).filter(({ about }) => about.houseId === houseId))
    cancelApplication(waiting, why, now)
}

/** Nothing that is gone is a choice listing, nor becomes one. */
on('listing.gone', ({ listing, now }) => endChoice(listing, tellGone(listing), now))

export interface FalseListing extends AboutListing {
  typeName: string
  /** The penalty. */
  amount: number
  /** The maintainer; 0 for a public listing. */
  reportedId: number
  reason: string
  images: string[]
}

/**
 * A listing that was reported with reason is taken off the market by its maintainer's head. The maintainer pays, the
 * reporter is paid: once, however many have reported it.
 */
application<FalseListing>(falseReport, {
  steps: ['head'],
  choice: true,
  detail: ({ about: { typeName, amount, reportedId, reason, images }, showData }) => ({
    detailList: {
      data: {
        type: typeName,
        amount,
        reportedId: reportedId || '无可举报人',
        reportedReason: reason,
        image: images.map((url) => ({ url })),
        houseName: showData.房源,
      },
    },
  }),
  passed({ type, about: { houseId, reportedId, amount, typeName, reason }, applyEmployeeId, steps }, now) {
    const listing = listings.get(houseId)
    // Without the listing nothing is booked at all, neither the penalty nor the reward.
    if (!listing) return
    // This kind has a single step, so the last reviewer is the head who has just agreed.
    suspend(listing, `${type}已通过`, { by: steps.at(-1)!.approveEmployeeId, now })
    endChoice(listing, `房源${listing.propertyNo}被举报属实`, now)
    // Other reports on the same listing are withdrawn, because each would charge the maintainer
    // and pay a reporter again if it passed.
    for (const other of waitingApplications<FalseListing>(falseReport).filter(({ about }) => about.houseId === houseId))
      cancelApplication(other, `房源${listing.propertyNo}已因另一份举报受到处罚`, now)
    // For a public listing reportedId is 0: nobody is charged or told, but the reporter still gets
    // his reward below.
    if (reportedId) {
      // The tradeStatus is read after suspend has run, as the message tells the maintainer which
      // state his listing is in now.
      const { propertyNo, tradeStatus } = listing
      // An empty part is dropped together with its colon, so a report without a reason shows the
      // typeName alone.
      const why = [typeName, reason].filter(Boolean).join('：')
      const { score } = bookCredit(reportedId, '虚假房源', `房源${propertyNo}${why}`, now)
      // The amount is held as a positive number and booked as a negative one: 200 becomes -200 and
      // replaces any amount in falseListingPenalty. The message gives it without the sign, and
      // turns the sign of the score for the same purpose.
      deposits.add(depositChange(reportedId, { ...falseListingPenalty, amount: -amount }, propertyNo, now))
      const text = `房源${propertyNo}被举报属实（${why}），从品质金扣除${amount}元，信用分扣${-score}分，房源状态为“${tradeStatus}”。请核实后修改。`
      notify(reportedId, { title: type, text, open: detailOf(listing) }, timeText(now))
    }
    // Who reports a listing that he maintains himself pays the penalty but earns no reward.
    if (applyEmployeeId !== reportedId) deposits.add(depositChange(applyEmployeeId, reportReward, listing.propertyNo, now))
  },
})

application<{ description: string; pictures: string[] }>('openHouse带看审批', {
  steps: ['head'],
  detail: ({ type, about: { description, pictures } }) => ({
    showData: { 审批类型: type },
    detailList: { openHouseInfo: { description }, fileInfo: pictures.map((url) => ({ url })) },
  }),
})

application<{ pictures: string[]; videos: string[] }>('openHouse空看审批', {
  steps: ['head'],
  detail({ type, about, showData }) {
    // Pictures and videos go into one list, pictures first, so each entry carries its type to be
    // told apart.
    const media = [
      ...about.pictures.map((url) => ({ type: fileTypes.picture, url })),
      ...about.videos.map((url) => ({ type: fileTypes.video, url })),
    ]
    return { showData: { 审批类型: type }, detailList: { data: { houseNumber: showData.房源, applyEmp: showData.发起人, url: media } } }
  },
})
