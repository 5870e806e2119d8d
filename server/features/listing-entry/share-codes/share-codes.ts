/*
 * Plays the outside platform behind a share link: one call reads the page of a shared house, a
 * second is polled for its pictures. The two share the polls counter on the OutsideListing, which
 * reading the page sets to 0, so a fresh read starts the wait again. The share codes are also put
 * on show through outside.
 */
import { outsideCodes } from '../../../common/outside/codes'
import { answer, outside, refuse } from '../../../core'
import { estates } from '../../estates/estates'
import { outsideListings, sharedAt, shareLinkOf, type OutsideListing } from './outside-listings'
import bedroom from './photos/bedroom.jpg?inline'
import diningCorner from './photos/dining-corner.jpg?inline'
import kitchen from './photos/kitchen.jpg?inline'
import livingRoom from './photos/living-room.jpg?inline'
import plan from './photos/plan.jpg?inline'

/** These travel as JPEG inside the reply, so they can't be drawn on demand like all other pictures. */
const photos = [
  ['客厅', livingRoom],
  ['客厅', diningCorner],
  ['卧室', bedroom],
  ['厨房', kitchen],
  ['户型图', plan],
].map(([type, address = '']) => ({ type, imgBase64: address.split(',')[1] ?? '' }))

answer({
  getHouseInfoByShareUrl(call) {
    const shared = sharedAt(call.need('url')) ?? refuse('该分享链接已失效')
    shared.polls = 0
    const { cityId } = estates.the(Number(shared.facts.estateId))
    return {
      ...shared.facts,
      cityId,
      hsId: shared.id,
      panorama: JSON.stringify(shared.panorama),
      ...(shared.readyAt === 0 && { imgInfo: photos }),
    }
  },

  getNoWatermarkImgList(call) {
    const shared = outsideListings.get(call.number('hsId')) ?? refuse('该分享链接已失效')
    // Has to come before the count: -1 is below any number of polls, so the comparison would give
    // the photos at once.
    if (shared.readyAt < 0) refuse('外网图片暂时无法获取')
    // With readyAt 3 the first two polls give null and the third the photos.
    return ++shared.polls >= shared.readyAt ? photos : null
  },
})

const shareCode = (shared: OutsideListing) => ({
  text: shareLinkOf(shared),
  title: String(shared.facts.estateName),
  caption: shared.caption,
})

outside({
  title: '外网房源分享码',
  place: 'codes',
  show: () => outsideCodes('在“录入房源”里选“扫码录入”', outsideListings.all().map(shareCode)),
})
