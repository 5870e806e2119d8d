/*
 * Answers the calls around open days: saving a follow-up, deleting one, and choosing pictures for
 * a poster. Follow-ups share the houseRecords table with other records and are told apart by their
 * type, which deletion checks before it removes a row.
 */
import { historyKinds } from '../../../src/api/codes/listings'
import { listings } from '../../common/records/listings'
import { answer, refuse, timeText } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { houseRecords, mediaOf, openDays } from '../listing/listing-records'

const photosOnPoster = 6

answer({
  saveOpenHouseFeedbackRecord(call) {
    const houseId = askedListing(call).id
    const day = openDays.get(call.number('openHouseId'))
    // An unknown day and a day of another listing get the same refusal.
    if (day?.houseId !== houseId) refuse('该场次不存在')
    houseRecords.add({
      houseId,
      openHouseId: day.id,
      type: historyKinds.openHouse,
      employeeId: call.me.id,
      createTime: timeText(call.now),
      houseRecord: call.text('outShow'),
      url: JSON.stringify(call.listIn('url').map(String)),
    })
  },

  deleteOpenHouseFeedbackRecord(call) {
    const followUp = houseRecords.get(call.number('houseRecordId'))
    if (followUp?.type !== historyKinds.openHouse) refuse('该跟进记录不存在')
    // If the listing is gone, only the author remains in this list.
    const allowed = [followUp.employeeId, listings.get(followUp.houseId)?.employeeUuid]
    if (!allowed.includes(call.me.id)) refuse('只有跟进人或房源维护人可以删除')
    houseRecords.remove(followUp.id)
  },

  getPlacardPhotoUrl: (call) =>
    mediaOf(askedListing(call).id)
      .filter(({ noWatermark, videoUrl, subCategoryCnName }) => noWatermark && !videoUrl && subCategoryCnName !== '户型图')
      .slice(0, photosOnPoster)
      .map(({ noWatermark }) => noWatermark),
})
