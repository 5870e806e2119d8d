/*
 * Registers what has to happen for each kind of joining application: how many steps it takes, and
 * what follows once it has passed. The kinds share `admit`, which hires the applicant; an owner's
 * store is then opened, and a centre agent's department is entered at its estates. While an
 * application waits, the listener at the end gives the reviewer a to-do that leads to the right
 * form.
 */
import { todoStates } from '../../../../src/api/codes/approvals'
import { employeeTypes } from '../../../../src/api/codes/people'
import { application, type Application } from '../../../common/approvals/application-kinds'
import { stepOf } from '../../../common/approvals/applications'
import { todoKinds, todos } from '../../../common/approvals/todos'
import { own, on } from '../../../core'
import { centreEstates } from '../../estates/centre/centre'
import { openStore } from '../stores/store-work'
import { dueIn } from '../todos'
import { applicantOf, isJoining, kinds, type Joining } from './applicants'
import { hire } from './hiring'

const { office, storeOwner, independentAgent, channelAgent, centreAgent } = employeeTypes

/**
 * Keeps the new employee's id on the application, and hands the employee on to kinds that have
 * more to do after hiring.
 */
function admit(filed: Application<Joining>, now: Date) {
  const employee = hire(applicantOf(filed), now)
  filed.applyEmployeeId = employee.id
  return employee
}

for (const type of [kinds[office], kinds[independentAgent], kinds[channelAgent]])
  application<Joining>(type, { steps: ['head'], passed: admit })

// `admit` has to come first, since the store is opened for the employee it returns.
application<Joining>(kinds[storeOwner], { steps: ['head'], passed: (filed, now) => openStore(admit(filed, now), now) })

application<Joining>(kinds[centreAgent], {
  steps: ['head', 'head'],
  passed(filed, now) {
    const { id: employeeId, employeeDept } = admit(filed, now)
    // Somebody who joins an existing centre has no `estateIds`, so nothing is entered. An estate
    // that is already served gets one more department; otherwise it gets a record of its own.
    for (const estateId of applicantOf(filed).estateIds ?? []) {
      const served = centreEstates.find((one) => one.estateId === estateId)
      if (served) served.deptIds.push(employeeDept)
      else centreEstates.add({ estateId, recommend: '', linkman: [], deptIds: [employeeDept], employeeId })
    }
  },
})

/**
 * Kinds that aren't listed here lead to the general entry form, which also takes the applicant's
 * id.
 */
const forms = {
  [kinds[storeOwner]]: '/pages/entryApply/franchiseeCertification',
  [kinds[channelAgent]]: '/pages/submitAccount/channelBroker',
  [kinds[centreAgent]]: '/pages/entryApply/leaseSale',
}

/** Leads the reviewer of the current step to the applicant's form. */
export function reviewTodo(waiting: Application<Joining>, now: Date) {
  const { id, type } = waiting
  const applicant = applicantOf(waiting)
  const form = own(forms, type)
  return dueIn(1, now, {
    employeeId: stepOf(waiting)!.approveEmployeeId,
    type: todoKinds.review,
    content: `审批${applicant.name}的${type}`,
    pagePath: form ? `${form}?id=${id}&type=${type}` : `/pages/entryApply/entryApply?id=${id}&type=${type}&employeeId=${applicant.id}`,
    about: id,
  })
}

on('application.waiting', ({ application: waiting, reviewer, now }) => {
  // One open to-do per reviewer and application is enough. A completed one doesn't count, so a
  // reviewer who also has the next step can be told again.
  const told = todos.find((one) => one.about === waiting.id && one.employeeId === reviewer.id && one.complete === todoStates.open)
  if (isJoining(waiting) && !told) todos.add(reviewTodo(waiting, now))
})
