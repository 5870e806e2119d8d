/*
 * Runs the approval by which a department takes on a group of estates. A request is checked for
 * its reviewer and for complete estates, then filed; the registered handlers move the group's
 * status as the application is filed, passed or refused. The status lives on the group, while the
 * application keeps a copy of the names for display.
 */
import { groupStates } from '../../../../src/api/codes/estates'
import { departmentTypes } from '../../../../src/api/codes/people'
import { application, type Application } from '../../../common/approvals/application-kinds'
import { file, type Filing } from '../../../common/approvals/applications'
import { deptName, levelOf } from '../../../common/departments/organisation'
import { headOf, leaderOf, nameOf, type Employee } from '../../../common/people/people'
import { answer, refuse } from '../../../core'
import { ridgepolePlates, type RidgepolePlate } from '../estates'
import { isComplete } from '../facts/completeness'
import { appliedFor, estatesOfGroup } from './groups'

export const groupApproval = '组对盘审批'

/** The names are those of the day it was filed: the group may change or go afterwards. */
interface About {
  /**
   * The handlers find the group by this id; the names beside it are only shown.
   */
  groupId: number
  ridgepoleArea: string
  estateList: { estateId: number; estateName: string }[]
}

/**
 * Takes the target status and returns the handler for it.
 */
const moveTo =
  (status: RidgepolePlate['status']) =>
  ({ about }: Application<About>) => {
    const group = ridgepolePlates.get(about.groupId)
    // A group removed while its application was waiting is passed over, so the decision can still
    // be taken.
    if (group) group.status = status
  }

// A refusal puts the group back to incomplete, not to free.
application<About>(groupApproval, {
  steps: ['head'],
  filed: moveTo(groupStates.inReview),
  passed: moveTo(groupStates.kept),
  refused: moveTo(groupStates.incomplete),
  detail: ({ about, applyEmployeeId, applyTime }) => ({
    detailList: { data: { ...about, applyPeople: nameOf(applyEmployeeId), applyTime } },
  }),
})

/** The deputy who heads the applicant's store; for himself, his own head. */
function reviewerFor(applicant: Employee): Employee {
  const deputy = headOf(levelOf(applicant.employeeDept, departmentTypes.store)?.id)
  // A head of store can't review himself, so his own leader steps in. If neither is found the
  // request is refused.
  return (deputy?.id === applicant.id ? leaderOf(applicant) : deputy) ?? refuse('没有找到审批人')
}

/**
 * Builds the filing without storing it. The reviewer is worked out again here from the applicant,
 * not taken from the request.
 */
export function filingOf(group: RidgepolePlate, applicant: Employee): Filing<About> {
  const estateList = estatesOfGroup(group).map(({ id, name }) => ({ estateId: id, estateName: name }))
  return {
    about: { groupId: group.id, ridgepoleArea: group.name, estateList },
    showData: { 组对盘: group.name, 维护组: deptName(group.deptId3), 关联小区: estateList.map(({ estateName }) => estateName).join('、') },
    reviewers: [reviewerFor(applicant).id],
  }
}

answer({
  getDeputyGeneralManager(call) {
    const { id, name, photoUrl } = reviewerFor(call.me)
    return { id, name, url: photoUrl }
  },

  maintainPlateApply(call) {
    const group = appliedFor(call, 'ridgepoleAreaId')
    // The page shows the reviewer beforehand and sends the id back; if it no longer matches,
    // nothing is filed.
    if (call.number('firstApprovalId') !== reviewerFor(call.me).id) refuse('审批人不正确')
    const held = estatesOfGroup(group)
    // The length is tested as well, because every is true for an empty list and a group without
    // estates would pass.
    if (!held.length || !held.every(isComplete)) refuse('请先完善小区信息')
    file(groupApproval, call.me, filingOf(group, call.me), call.now)
  },
})
