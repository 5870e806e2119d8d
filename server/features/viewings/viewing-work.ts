import { isTaken } from '../../../src/api/codes/listings'
import { viewingOutcomes, viewingStates } from '../../../src/api/codes/viewings'
import { notify } from '../../common/chat/chat'
import { fileUrl } from '../../common/files/files'
import { nameOf } from '../../common/people/people'
import { tellGone, type HouseListing } from '../../common/records/listings'
import { isDone, isToDo, sheetsWith, takeLooks, takeLooksOf, type TakeLook } from '../../common/records/viewings'
import { dayText, emit, on, passing, refuse, timeText, type Doing } from '../../core'
import { staysFor } from '../listing/listing-work'

declare module '../../core/events' {
  interface Events {
    'viewing.finished': Doing & { look: TakeLook }
  }
}

type Plan = Pick<TakeLook, 'customerId' | 'trade' | 'cityId' | 'lookDate' | 'startTime' | 'endTime' | 'houseIds'> & Partial<TakeLook>

export function planViewing(plan: Plan, doing: Doing): TakeLook {
  return takeLooks.add({
    accompanyId: 0,
    remark: '',
    phones: [],
    follows: [],
    ...plan,
    employeeId: doing.by,
    STATUS: viewingStates.toDo,
    businessType: '',
    prewarning: '',
    submitTime: timeText(doing.now),
    finishTime: '',
  })
}

function checkToDo(look: TakeLook): void {
  if (!isToDo(look)) refuse(isDone(look) ? '该带看已完成' : '该带看已取消或已超时')
}

export function dropListing(look: TakeLook, houseId: number): void {
  checkToDo(look)
  if (!look.houseIds.includes(houseId)) refuse('该房源不在本次带看中')
  if (look.houseIds.length === 1) refuse('至少保留一套房源哦')
  look.houseIds = look.houseIds.filter((id) => id !== houseId)
}

export const addressesOf = (fileIds: unknown[]) => fileIds.map((id) => fileUrl(id) || refuse('图片不存在，请重新上传'))

/** A picture that is sent again stays one picture. */
export function addPictures(look: TakeLook, fileIds: unknown[]): void {
  if (look.STATUS === viewingStates.notDone) checkToDo(look)
  if (!fileIds.length) refuse('请上传图片')
  look.phones = [...new Set([...look.phones, ...addressesOf(fileIds)])]
}

/** What was noted for the viewing stays above what its agent says at its end. */
const withRemark = (look: TakeLook, added: string) => [look.remark, added].filter(Boolean).join('\n')

export function cancelViewing(look: TakeLook, why: string): void {
  checkToDo(look)
  Object.assign(look, {
    remark: withRemark(look, why),
    STATUS: viewingStates.notDone,
    businessType: viewingOutcomes.cancelledByAgent,
    prewarning: '',
  })
}

export function finishViewing(look: TakeLook, { remark = '', accompanyId = look.accompanyId, ...doing }: Doing & Partial<TakeLook>): void {
  checkToDo(look)
  // Customers come early.
  if (look.lookDate > dayText(doing.now)) refuse('带看还没有开始，不能完成')
  Object.assign(look, {
    remark: withRemark(look, remark),
    accompanyId,
    STATUS: viewingStates.done,
    businessType: viewingOutcomes.unrated,
    prewarning: '',
    finishTime: timeText(doing.now),
  })
  emit('viewing.finished', { ...doing, look })
}

/** What is booked with a customer goes with him to his new keeper. */
on('customer.moved', ({ customer, from, by, now }) => {
  const keeper = customer.employeeId
  for (const look of keeper ? takeLooksOf(customer.id).filter((one) => isToDo(one) && one.employeeId === from) : []) {
    look.employeeId = keeper
    const text = `${nameOf(by)}将客户${customer.name}转给了您，${look.startTime.slice(0, 16)}的带看由您进行。`
    notify(keeper, { title: '带看提醒', text, open: 'toTakeLookAt' }, timeText(now))
  }
})

const toComeWith = ({ id }: HouseListing) => sheetsWith(id).filter((one) => isToDo(one) && one.houseIds.includes(id))

staysFor((listing) => toComeWith(listing).length > 0)

on('listing.gone', ({ listing, from, by, now }) => {
  // What follows the sale, such as its deal report, is no news.
  if (isTaken(from)) return
  for (const look of toComeWith(listing).filter((one) => one.employeeId !== by)) {
    const text = `${tellGone(listing)}，请调整${look.startTime.slice(0, 16)}的带看。`
    notify(look.employeeId, { title: '带看提醒', text, open: 'toTakeLookAt' }, timeText(now))
  }
})

/** Nobody is back before the hour ends, so a viewing can be finished for the rest of its day, or of the day on which it was entered. */
const lastDayOf = ({ endTime, submitTime }: TakeLook) => (endTime > submitTime ? endTime : submitTime).slice(0, 10)

/** A viewing whose hour is over warns; after its last day it is lost. */
passing('minute', (now) => {
  const moment = timeText(now)
  for (const look of takeLooks.all()) {
    if (!isToDo(look)) continue
    if (lastDayOf(look) < dayText(now))
      Object.assign(look, { STATUS: viewingStates.notDone, businessType: viewingOutcomes.timedOut, prewarning: '' })
    else look.prewarning = look.endTime <= moment ? 1 : ''
  }
})
