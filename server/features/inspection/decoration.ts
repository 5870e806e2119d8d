/*
 * Keeps the decoration of a listing, the problems found room by room, and the link to the
 * inspection report. The calls start from `askedListing` or `askedLoss`, and `sentProblem` reads a
 * problem alike for adding and updating. Problems are stored flat and grouped by room when the
 * list is asked for.
 */
import { lossLevels } from '../../../src/api/codes/inspection'
import { sentPhotos } from '../../common/files/files'
import { answer, refuse, type Call } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { findingsOf, finishStep, houseLosses, inspectionOf, lossesOf, type HouseLoss } from './inspections'
import { itemCatalogue } from './item-catalogue'
import { askedRoom, roomsOfListing } from './rooms'

/**
 * The photos go out twice: as records in `urls`, and in `url` as a JSON text of their ids, such as
 * "[4,9]", the field name under which `sentProblem` reads them.
 */
const lossRow = ({ id, photos, ...problem }: HouseLoss) => ({
  ...problem,
  houseLossId: id,
  urls: photos,
  url: JSON.stringify(photos.map((photo) => photo.id)),
})

const askedLoss = (call: Call) => houseLosses.get(call.number('id')) ?? refuse('该问题不存在或已被删除')

/**
 * Reads a whole problem and refuses it if the room, the description or the level is not valid. On
 * an update the photos already stored go along as `known`.
 */
const sentProblem = (call: Call, known?: HouseLoss) => ({
  functionRoomId: askedRoom(call, 'functionRoom').id,
  des: call.need('des', '请填写问题描述'),
  position: call.text('position'),
  suggestion: call.text('suggestion'),
  loss: Object.values(lossLevels).find((level) => level === call.number('loss')) ?? refuse('请选择受损程度'),
  photos: sentPhotos(call, call.list('url'), known?.photos),
})

const noProblem = { des: null, loss: null, position: null, suggestion: null, urls: null }

answer({
  getDecorationInfo(call) {
    const listing = askedListing(call)
    return { decoration: listing.decoration || null, decorationTime: findingsOf(listing).decorationTime ?? null }
  },

  saveDecorationInfo(call) {
    const listing = askedListing(call, 'id')
    // Both fields are checked before the first assignment takes effect, so a refused call leaves
    // the listing and its inspection as they were.
    const decorationTime = call.day('decorationTime') || refuse('请选择装修时间')
    listing.decoration = call.need('decoration', '请选择装修类型')
    inspectionOf(listing).decorationTime = decorationTime
  },

  getHouseInspectionParameters: () => itemCatalogue,

  /** A room without problems has one entry that only carries its `target`. */
  houseLossList(call) {
    const listing = askedListing(call)
    return roomsOfListing(listing, call.me.id).map(({ id, name, target }) => {
      // Runs for each room, so a room without a match still gets its entry with null fields and
      // its `target`.
      const problems = lossesOf(listing.id).filter(({ functionRoomId }) => functionRoomId === id)
      const entries = problems.length ? problems.map(lossRow) : [{ ...noProblem, functionRoomId: id }]
      return { id, name, loss: entries.map((entry) => ({ ...entry, target })) }
    })
  },

  addHouseLoss: (call) =>
    void houseLosses.add({ houseId: askedListing(call).id, problemDescription: call.text('problemDescription'), ...sentProblem(call) }),
  // `sentProblem` has finished before `Object.assign` writes, so a refusal changes nothing. The
  // listing and `problemDescription` are not part of what it returns and keep their values.
  updateHouseLoss: (call) => void Object.assign(askedLoss(call), sentProblem(call, askedLoss(call))),
  deleteHouseLoss: (call) => houseLosses.remove(askedLoss(call).id),

  saveHouseInspectionReport(call) {
    const listing = askedListing(call)
    listing.houseInspectionReportUrl = call.need('url')
    // The step comes after `need` has accepted the link; a refused call cannot move the listing
    // on.
    finishStep(listing, 'inspection')
  },
})
