/*
 * Lists the records behind the second-hand figures: listings, shops and offices entered, viewings,
 * follow-ups, keys and VR bookings. behind fetches them by the name of a measure for the
 * department and days asked for. Most kinds are then brought into the common shape of Work, which
 * workPage sorts, pages and turns into rows. Viewings have two people and a customer, and so go
 * through viewingRow instead.
 */
import type { FieldOf } from '../../../src/api/requests'
import { nameOf } from '../../common/people/people'
import type { HouseKey, VrTask } from '../../common/records/keys'
import type { HouseListing } from '../../common/records/listings'
import type { TakeLook } from '../../common/records/viewings'
import { answer, counted, newest, own, pageOf, refuse, type Call, type Row } from '../../core'
import type { CommercialListing } from '../commercial/commercial'
import type { HouseFollow } from '../listing/listing-records'
import { doorOf } from '../viewings/key.view'
import { seesPhone } from '../viewings/viewing-sheets'
import { customerOf } from '../viewings/viewing.view'
import { estateOf } from '../viewings/vr-tasks'
import { askedRange } from './asked'

/**
 * The measures carry the same names as in the figures, so a list shows what was counted there. T
 * is taken on trust: it has to fit the measure that is named.
 */
const behind = <T extends Row>(figure: string, call: Call) => counted<T>(figure, askedRange(call, 'departmentId'))

/** Who did something at a listing, a shop or an office, and when. */
interface Work {
  houseId: number
  employeeId: number
  createTime: string
  /** What its row tells beside that. */
  more?: object
}

/**
 * A house that doorOf can't find still gets its row, with the place left undefined. `more` comes
 * last and so can replace a field, as shooting does with estateName.
 */
function workRow({ houseId, employeeId, createTime, more }: Work) {
  const { estateName, ridgepole, unitName, roomNumber, propertyNo } = doorOf(houseId)?.place ?? {}
  return { employeeName: nameOf(employeeId), estateName, building: ridgepole, unitName, roomNumber, propertyNo, createTime, ...more }
}

/**
 * Sorted before the page is cut, so the newest come first across all pages. Just the rows are
 * returned, without the rest of what pageOf gives.
 */
const workPage = (call: Call, work: Work[]) => pageOf(work.sort(newest('createTime')), call.data, workRow).list

/** A listing that is for both trades counts for each, and so stands once under each. */
const enteredAs = (tradeType: string, figure: string, call: Call) =>
  behind<HouseListing>(figure, call).map(({ id, createBy, createTime }) => ({
    houseId: id,
    employeeId: createBy,
    createTime,
    more: { tradeType },
  }))

/**
 * Shops and offices have an enterDate, which takes the place of createTime so that workRow and the
 * sorting can treat them like the others.
 */
const premises = (figure: string) => (call: Call<FieldOf<'shopDetailOperationData'>>) =>
  workPage(
    call,
    behind<CommercialListing>(figure, call).map(({ id, createBy, enterDate }) => ({
      houseId: id,
      employeeId: createBy,
      createTime: enterDate,
    })),
  )

/** The shooting of a house type or of a whole estate has no room. */
const shooting = (task: VrTask): Work => ({
  houseId: task.houseId,
  employeeId: task.appointEmployeeId,
  createTime: task.createTime,
  more: { estateName: estateOf(task)?.name },
})

/** By `type`. */
const viewings: Record<string, string> = { 1: 'saleViewing', 2: 'rentViewing', 3: 'accompanied' }

/** A viewing counts once, and is told by its first listing. */
function viewingRow(look: TakeLook, accompanied: boolean, call: Call) {
  // A viewing without listings gets 0 as its house.
  const [houseId = 0] = look.houseIds
  const place = doorOf(houseId)?.place
  // In the list of accompanied viewings the companion comes first and the one who led it second;
  // in the others it is the reverse.
  const [first, second] = accompanied ? [look.accompanyId, look.employeeId] : [look.employeeId, look.accompanyId]
  const { customerName, customerPhone } = customerOf(look)
  // The phone is null for a reader whom seesPhone turns down, but the row and the name remain. The
  // three parts of the address are joined without a separator.
  return {
    takeLookId: look.id,
    houseId,
    takeName: nameOf(first),
    accpmpanyName: nameOf(second),
    estateName: place?.estateName,
    ridgepole: place && place.ridgepole + place.unitName + place.roomNumber,
    customerName,
    customerPhone: seesPhone(look, call) ? customerPhone : null,
    takeTime: look.finishTime,
  }
}

answer({
  // The two trades are joined before sorting, so they mix by time instead of standing in two
  // blocks.
  houseResourceDetailOperationData: (call) => workPage(call, [...enteredAs('出售', 'saleIn', call), ...enteredAs('出租', 'rentIn', call)]),
  shopDetailOperationData: premises('shopIn'),
  buildingDetailOperationData: premises('officeIn'),

  getTakeLookDateInfo(call) {
    const figure = own(viewings, call.text('type')) ?? refuse('没有这种带看')
    // A viewing is placed by when it finished, the same time that its row shows as takeTime.
    const looks = behind<TakeLook>(figure, call).sort(newest('finishTime'))
    return pageOf(looks, call.data, (look) => viewingRow(look, figure === 'accompanied', call))
  },

  // The time of the follow-up stands in for createTime, and its content travels in `more`.
  employeeCommentDetailOperationData: (call) =>
    workPage(
      call,
      behind<HouseFollow>('houseFollow', call).map(({ houseId, employeeId, followTime, content }) => ({
        houseId,
        employeeId,
        createTime: followTime,
        more: { content },
      })),
    ),
  keyDetailOperationData: (call) =>
    workPage(
      call,
      behind<HouseKey>('keyIn', call).map(({ houseId, employeeUuid, uploadTime }) => ({
        houseId,
        employeeId: employeeUuid,
        createTime: uploadTime,
      })),
    ),
  // The person shown is the one appointed to the task. The estate's name comes from the task, as a
  // shooting may have no room to look it up by.
  taskDetailOperationData: (call) => workPage(call, behind<VrTask>('vrBooked', call).map(shooting)),
})
