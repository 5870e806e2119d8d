/*
 * Tells an employee how a listing stands with VR shooting, along with his account for the shooting
 * app. Name and password are worked out from the employee number, which seeds Random, so nothing
 * about them is stored here.
 */
import { nameOf } from '../../common/people/people'
import { vrTasks } from '../../common/records/keys'
import { addDays, answer, Random, timeText, toDate } from '../../core'
import { limits } from '../../limits'
import { askedListing } from '../listing/listing-detail'
import { isOpen } from '../viewings/vr-work'

/** An employee's account in the app that shoots VR. */
const accountOf = (employeeNo: string) => ({
  name: `vr${employeeNo}`,
  password: String(new Random(employeeNo).between(10_000_000, 99_999_999)),
})

answer({
  /** The listing's last task that was not cancelled. */
  getHouseVrInfo(call) {
    const { id } = askedListing(call)
    // Without such a task isVr is false, and taskId, createBy and the dates are null; cancelDate
    // is given just while the task is open.
    const task = vrTasks.where((one) => one.houseId === id && !one.hidden).at(-1)
    return {
      ...accountOf(call.me.employeeNo),
      isVr: task !== undefined,
      taskId: task?.id ?? null,
      createBy: task?.appointEmployeeId ?? null,
      empName: nameOf(task?.appointEmployeeId),
      finishTime: task?.finishTime || null,
      cancelDate: task && isOpen(task) ? timeText(addDays(toDate(task.createTime), limits.vrProtectionDays)) : null,
    }
  },
})
