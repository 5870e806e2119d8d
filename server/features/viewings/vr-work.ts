/*
 * Holds the rules by which a VR shooting is booked, taken, cancelled and finished, for the request
 * handlers and for listings that go away. The state lives in `status` and `hidden` of the stored
 * task, which these functions change in place. Finishing also puts the result where the subject
 * keeps it: on the listing, on the house type or among the estate's media.
 */
import { vrCompany, vrTaskStates } from '../../../src/api/codes/viewings'
import { vrTasks, type VrTask } from '../../common/records/keys'
import { listings } from '../../common/records/listings'
import { on, picture, refuse, timeText, type Doing } from '../../core'
import { here } from '../../core/pictures'
import { estateMedia, panoramaPageOf, houseModels } from '../estates/estates'
import { record } from '../listing/listing-work'

/** A listing, a house type or a whole estate. */
type Subject = Partial<Pick<VrTask, 'houseId' | 'houseModelId' | 'estateId'>>

/**
 * The first number that is not 0 wins, in the order listing, house type, estate; without any it is
 * 0.
 */
export const subjectOf = ({ houseId, houseModelId, estateId }: Subject) => houseId || houseModelId || estateId || 0

/**
 * Pooled and taken tasks both count as open, so either one blocks a second booking of its subject.
 */
export const isOpen = ({ status, hidden }: VrTask) => status !== vrTaskStates.done && !hidden

/** Whoever books it shoots it himself, unless it is `pooled` for any photographer to take. */
export function bookShooting(subject: Subject, { by, now }: Doing, { pooled = false } = {}): VrTask {
  if (vrTasks.find((one) => isOpen(one) && subjectOf(one) === subjectOf(subject))) refuse('已有未完成的拍摄任务，请勿重复创建')
  // `houseId` starts at 0 and is overwritten when the subject is a listing, so the order of the
  // two lines matters.
  return vrTasks.add({
    houseId: 0,
    ...subject,
    appointEmployeeId: by,
    employeeId: pooled ? 0 : by,
    status: pooled ? vrTaskStates.public : vrTaskStates.taken,
    createTime: timeText(now),
    appointStartTime: '',
    appointEndTime: '',
    finishTime: '',
    isAccompany: vrCompany.unknown,
  })
}

export function takeShooting(task: VrTask, by: number): void {
  if (task.status !== vrTaskStates.public) refuse('该任务已被领取')
  Object.assign(task, { status: vrTaskStates.taken, employeeId: by })
}

export function cancelShooting(task: VrTask): void {
  if (task.status === vrTaskStates.done) refuse('该任务已完成拍摄，不能取消')
  // The row is kept and no longer counts as open, which frees the subject for a new booking.
  task.hidden = true
}

/** What was shot has its panorama from now on. */
export function finishShooting(task: VrTask, now: Date): void {
  // A task finished straight from the pool has an `employeeId` of 0 and is credited to whoever
  // booked it. This must come before the record below, which names that employee.
  Object.assign(task, { status: vrTaskStates.done, finishTime: timeText(now), employeeId: task.employeeId || task.appointEmployeeId })
  const listing = listings.get(task.houseId)
  const model = houseModels.get(task.houseModelId)
  const panorama = picture('room', `vr${task.id}`)
  if (listing) {
    listing.vrDataUrl = `${here}/vr?propertyNo=${listing.propertyNo}`
    record(listing.id, 'survey', { by: task.employeeId, now }, '完成了VR拍摄')
  } else if (model) model.vrUrl = panorama
  else if (task.estateId)
    estateMedia.add({ estateId: task.estateId, remark: '全景图', fileUrl: panorama, link: panoramaPageOf(task.estateId) })
}

on('listing.gone', ({ listing }) => {
  // Finished tasks are left out, since `cancelShooting` would refuse them and break off the loop.
  for (const task of vrTasks.where((one) => one.houseId === listing.id && isOpen(one))) cancelShooting(task)
})
