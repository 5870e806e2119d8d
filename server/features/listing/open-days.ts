/*
 * Sets up, moves, cancels and reports the open days of a listing, and records the groups that come
 * to them. A series is made whole from one Wednesday; afterwards its days are separate rows, each
 * with its own cancelled and closed state. The calls that change days first check the maintainer
 * through askedDay or maintainedListing, while the two record calls only read. An event cancels
 * the coming days of a listing that is gone.
 */
import { fileTypes } from '../../../src/api/codes/files'
import { openDayStates, serviceSteps } from '../../../src/api/codes/listings'
import { agentOf } from '../../common/people/people.view'
import { listings } from '../../common/records/listings'
import { addDays, answer, dayText, on, refuse, timeText, toDate, type Call, type Doing } from '../../core'
import { limits } from '../../limits'
import { askedListing, maintainedListing } from './listing-detail'
import { openDays, openDaysOf, openHouseVisits, visitsOf, type OpenDay, type OpenHouseVisit } from './listing-records'
import { refuseIfGone } from './listing-work'

const wednesday = 3

interface Attachments {
  pictures: string[]
  videos?: string[]
}

/** The days of a series that begins on a Wednesday. */
export const seriesFrom = (first: Date): string[] => limits.openDays.map((later) => dayText(addDays(first, later)))

/** Counts a group for today's open day, if the listing has one that takes place. */
export function receiveGroup(houseId: number, evaluate: string, { pictures, videos = [] }: Attachments, { by, now }: Doing): void {
  // An open day's lookTime is a bare day, so it is matched against dayText(now), while the visit
  // added below stores a full time. Without a match nothing is recorded and nothing is refused.
  const day = openDaysOf(houseId).find(({ lookTime, isCancel }) => lookTime === dayText(now) && isCancel === openDayStates.on)
  const url = [
    ...pictures.map((one) => ({ url: one, type: fileTypes.picture })),
    ...videos.map((one) => ({ url: one, type: fileTypes.video })),
  ]
  if (day) openHouseVisits.add({ openDayId: day.id, employeeId: by, lookTime: timeText(now), evaluate, url })
}

function askedSeries(call: Call): string[] {
  const day = call.day('lookTime') || refuse('请选择日期')
  if (toDate(day).getDay() !== wednesday) refuse('OPEN HOUSE只在周三开放')
  // Today passes if it is a Wednesday, but askedDay then counts that day as begun, so it can't be
  // moved or cancelled any more.
  if (day < call.today) refuse('不能选择已经过去的日期')
  return seriesFrom(toDate(day))
}

/** A day that its maintainer can still change. */
function askedDay(call: Call, name: string): OpenDay {
  const day = openDays.get(call.number(name)) ?? refuse('该场次不存在')
  if (listings.get(day.houseId)?.employeeUuid !== call.me.id) refuse('您不是该房源的维护人，无法操作')
  if (day.lookTime <= call.today) refuse('该场次已经开始，不能修改')
  return day
}

/**
 * Any number other than the on state is taken as off.
 */
const stateIn = (call: Call, name: string) => (call.number(name) === openDayStates.on ? openDayStates.on : openDayStates.off)

function visitRow({ id, employeeId, lookTime, evaluate, url }: OpenHouseVisit) {
  const { employeeName, employeeAvatar } = agentOf(employeeId)
  return { id, name: employeeName, headSculpture: employeeAvatar, lookTime, evaluate, url }
}

on('listing.gone', ({ listing, now }) => {
  // Today's open day stays on, so receiveGroup can still count groups for it.
  for (const day of openDaysOf(listing.id)) if (day.lookTime > dayText(now)) day.isCancel = openDayStates.off
})

answer({
  houseOpenHouseRecord: (call) => ({ data: openDaysOf(askedListing(call).id).map((day) => ({ ...day, count: visitsOf(day.id).length })) }),
  /** The days that have come, the last one first. */
  houseOpenHouseRecordInfo: (call) =>
    openDaysOf(askedListing(call).id)
      .filter(({ lookTime }) => lookTime <= call.today)
      .map(({ id }) => ({ data: visitsOf(id).map(visitRow) }))
      .reverse(),

  houseOpenHouse(call) {
    const listing = maintainedListing(call)
    const { id, processStatus } = listing
    refuseIfGone(listing, '举办OPEN HOUSE')
    if (processStatus < serviceSteps.openHouse) refuse('请先完成房屋美化')
    // Cancelled days remain as rows and count here too, so a cancelled series is not replaced by a
    // new one.
    if (openDaysOf(id).length) refuse('该房源已经设置了OPEN HOUSE')
    for (const lookTime of askedSeries(call)) openDays.add({ houseId: id, lookTime, isCancel: openDayStates.on, isClose: openDayStates.on })
  },
  /** The later days move with the first. */
  updateOpenHouse(call) {
    const first = askedDay(call, 'id')
    const days = openDaysOf(first.houseId)
    // Compares the row objects themselves, so openDays.get and openDaysOf must hand out the same
    // object for one day.
    if (days[0] !== first) refuse('只能修改第一次的日期')
    const dates = askedSeries(call)
    // Rows and dates are paired by index, so a series may not have more rows than limits.openDays
    // has entries. The refusals all come before this step, and a cancelled day stays cancelled on
    // its new date.
    days.forEach((day, index) => (day.lookTime = dates[index]!))
  },
  // Works in both directions: depending on type, a cancelled day is also put back on.
  cancelOpenHouse: (call) => void (askedDay(call, 'cancelId').isCancel = stateIn(call, 'type')),
  openOrCloseOpenHouse(call) {
    const days = openDaysOf(maintainedListing(call).id)
    if (!days.length) refuse('请先设置开始日期')
    for (const day of days) day.isClose = stateIn(call, 'isClose')
  },
})
