import { applicationStates } from '../../../../src/api/codes/approvals'
import { applications, file, type Filing } from '../../../common/approvals/applications'
import { departments, deptName, type Department } from '../../../common/departments/organisation'
import type { Employee } from '../../../common/people/people'
import { refuse, type Call } from '../../../core'
import { exchangeText } from './kinds'

/** Each of these gives its applicant another post, so two of them can't wait side by side. */
const ownPost = ['个人异动', '升降', '职位顶替', '解约加盟']

const changesPost = (type: string, about: unknown) => ownPost.includes(type) && (type !== '解约加盟' || 'stepsDownTo' in (about as object))

/** A head ends a store below him: that touches neither his own post nor his own unit. */
const endsAnother = (type: string, about: unknown, { employeeDept }: Employee) =>
  type === '解约加盟' && (about as { oldDeptId: number }).oldDeptId !== employeeDept

/** Files for the caller, unless an application of his that it would cross still waits. */
export function fileOnce<About>(call: Call, type: string, filing: Filing<About>): void {
  const waiting = applications.find(
    (one) =>
      one.status === applicationStates.waiting &&
      one.applyEmployeeId === call.me.id &&
      !endsAnother(one.type, one.about, call.me) &&
      (one.type === type || (changesPost(type, filing.about) && changesPost(one.type, one.about))),
  )
  if (waiting) refuse(`您已有一条${waiting.type}申请正在审批中，请勿重复提交`)
  file(type, call.me, filing, call.now)
}

/** To change places with the head of a unit. */
export function fileExchange(call: Call, unit: Department, reason: string): void {
  const showData = {
    之前部门: deptName(call.me.employeeDept),
    顶替部门: unit.deptName,
    顶替说明: exchangeText(call.me, unit),
    申请说明: reason,
  }
  fileOnce(call, '职位顶替', { about: { deptId: unit.id }, showData })
}

/** The unit whose id was sent, if it is of a kind that is wanted and still stands. */
export function chosenUnit(call: Call, field: string, kinds: Department['deptType'][], missing: string): Department {
  const unit = departments.get(call.number(field))
  return unit && kinds.includes(unit.deptType) && !unit.mergedInto ? unit : refuse(missing)
}
