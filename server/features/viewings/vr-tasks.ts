/*
 * Answers the requests about VR shooting tasks and offers the page on which a shooting is marked
 * as finished. The handlers find the task and check who is asking, then leave the change of state
 * to vr-work.ts, which refuses what the task's state does not allow. A task goes from the pool to
 * a photographer to done, or is hidden when cancelled. The list and the page share `taskRow`, so a
 * task looks the same in both.
 */
import { html } from 'hono/html'
import { employeeTypes } from '../../../src/api/codes/people'
import { vrCompany, vrTaskStates } from '../../../src/api/codes/viewings'
import type { FieldOf } from '../../../src/api/requests'
import { newestRows } from '../../common/outside/rows'
import { nameOf } from '../../common/people/people'
import { vrTasks, type VrTask } from '../../common/records/keys'
import { listings } from '../../common/records/listings'
import { answer, doing, newest, outside, outsideButton, pageOf, refuse, type Call } from '../../core'
import { estates, houseModels } from '../estates/estates'
import { askedListing } from '../listing/listing-detail'
import { placeOf } from '../listing/listing.view'
import { bookShooting, cancelShooting, finishShooting, isOpen, subjectOf, takeShooting } from './vr-work'

/**
 * The task's own estate comes first, then that of its listing, then that of its house type. The
 * result is undefined when none of them leads to a known estate.
 */
export const estateOf = ({ houseId, houseModelId, estateId }: VrTask) =>
  estates.get(estateId || (listings.get(houseId) ?? houseModels.get(houseModelId))?.estateId)

/** A task of a house type or an estate has no listing number; its `houseId` only serves to take it. */
function taskRow(task: VrTask) {
  const listing = listings.get(task.houseId)
  const model = houseModels.get(task.houseModelId)
  const place = listing && placeOf(listing)
  // The listing's values win over those of the house type. A task for a whole estate has neither,
  // so its room fields are null and only the estate's name tells what it is.
  return {
    id: task.id,
    houseId: subjectOf(task),
    propertyUuid: listing?.propertyUuid ?? null,
    propertyNo: listing?.propertyNo ?? null,
    estateName: estateOf(task)?.name ?? '',
    buildingName: place?.ridgepole ?? model?.name ?? null,
    unitName: place?.unitName ?? null,
    roomNo: place?.roomNumber ?? null,
    countRoom: listing?.countRoom ?? model?.countF ?? null,
    countHall: listing?.countHall ?? model?.countT ?? null,
    countToilet: listing?.countToilet ?? model?.countW ?? null,
    countBalcony: listing?.countBalcony ?? model?.countY ?? null,
    appointName: nameOf(task.appointEmployeeId),
    employeeName: nameOf(task.employeeId),
    isAccompany: task.isAccompany,
    appointTime: task.createTime,
    appointStartTime: task.appointStartTime || null,
    appointEndTime: task.appointEndTime || null,
    createTime: task.createTime,
    finishTime: task.finishTime || null,
  }
}

/** The pool of the city, or the caller's own tasks. Those that are done count on the day they were shot. */
function getVrTaskList(call: Call<FieldOf<'getVrTaskList'>>) {
  const [status, words] = [call.number('status'), call.text('searchText').toUpperCase()]
  // Moments are text that sorts by time, so a missing end date becomes `9999`, which is later than
  // any of them.
  const [from, to] = [call.day('startDate'), call.day('endDate') || '9999']
  const moment = status === vrTaskStates.done ? 'finishTime' : 'createTime'
  // The pool is filtered by the caller's city, every other status by the caller himself. The
  // search ignores case: `ab1` finds the number `AB12`. Empty words match any task that has an
  // estate name or a listing number.
  const found = vrTasks
    .where((one) => !one.hidden && one.status === status && one[moment] >= from && one[moment] <= to)
    .filter((one) => (status === vrTaskStates.public ? estateOf(one)?.cityId === call.cityId : one.employeeId === call.me.id))
    .filter((one) => [estateOf(one)?.name, listings.get(one.houseId)?.propertyNo].some((text) => text?.toUpperCase().includes(words)))
  // Reversing before the stable sort puts the later added of two tasks with the same moment first.
  return pageOf(found.reverse().sort(newest(moment)), call.data, taskRow)
}

/**
 * A cancelled task stays in the table as hidden, so it must be treated here like one that does not
 * exist.
 */
function askedTask(call: Call): VrTask {
  const task = vrTasks.get(call.number('taskId'))
  return task && !task.hidden ? task : refuse('该拍摄任务不存在或已取消')
}

answer({
  getVrTaskList,
  saveVrTask: (call) => void bookShooting({ houseId: askedListing(call).id }, doing(call)),
  saveEstateVrTask(call) {
    const estate = estates.get(call.number('estateId')) ?? refuse('该小区不存在')
    bookShooting({ estateId: estate.id }, doing(call))
  },
  dispatchVrTask(call) {
    // Finds the task by its subject's number, the `houseId` that `taskRow` sends, and not by the
    // task's id. Tasks already taken are found too, so that `takeShooting` can give the fitting
    // refusal.
    const task = vrTasks.find((one) => isOpen(one) && subjectOf(one) === call.number('houseId')) ?? refuse('该拍摄任务不存在或已取消')
    takeShooting(task, call.me.id)
  },

  /** Whoever booked or holds it; the staff function also keeps the pool in order. */
  cancelVrTask(call) {
    const task = askedTask(call)
    const { id, type } = call.me
    // For office staff the right ends once a task is taken: from then on only the one who booked
    // it and the one who holds it may cancel.
    if (task.appointEmployeeId !== id && task.employeeId !== id && !(task.status === vrTaskStates.public && type === employeeTypes.office))
      refuse('该任务您不可操作')
    cancelShooting(task)
  },

  changeAccompanyStatus(call) {
    const task = askedTask(call)
    const isAccompany = call.number('isAccompany')
    if (task.employeeId !== call.me.id) refuse('该任务您不可操作')
    // Only came or missed can be chosen; a task cannot be set back to unknown.
    task.isAccompany = isAccompany === vrCompany.came || isAccompany === vrCompany.missed ? isAccompany : refuse('请选择是否陪同')
  },
})

outside({
  title: 'VR拍摄',
  show() {
    // Includes tasks still in the pool, so one can be finished that nobody has taken.
    const open = vrTasks.where(isOpen).reverse().sort(newest('createTime')).map(taskRow)
    if (!open.length) return html`<p class="soft">没有等待拍摄的任务。</p>`
    return newestRows(
      open.map(
        ({ id, estateName, propertyNo, buildingName, employeeName }) =>
          html`<tr>
            <td>${estateName} ${propertyNo ?? buildingName}<br /><small>${employeeName || '公共任务'}</small></td>
            <td>${outsideButton('finishVrTask', '完成拍摄', { id })}</td>
          </tr>`,
      ),
    )
  },
  actions: {
    finishVrTask({ id }, now) {
      const task = vrTasks.get(id)
      // The page may be older than the task's state: it can have been finished or cancelled since
      // the button was drawn.
      if (!task || !isOpen(task)) return '这个任务已不在等待拍摄'
      finishShooting(task, now)
      return `${estateOf(task)?.name ?? ''}的VR已拍摄完成`
    },
  },
})
