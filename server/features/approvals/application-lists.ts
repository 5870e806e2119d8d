/*
 * Answers the paged list of applications and the detail of a single one. For the list, asked
 * chooses whose applications are meant, found filters and sorts them, and rowOf shapes those of
 * the page. The detail joins what the kind of application adds with the fields that all kinds
 * share.
 */
import { applicationLists, applicationStates, stepStates } from '../../../src/api/codes/approvals'
import { applicationKinds, type Application } from '../../common/approvals/application-kinds'
import { applications, askedApplication, isAuditable, stepOf } from '../../common/approvals/applications'
import { timelineOf } from '../../common/approvals/timeline'
import { deptName } from '../../common/departments/organisation'
import { nameOf } from '../../common/people/people'
import { answer, newest, pageOf, type Call } from '../../core'

const states = {
  [applicationStates.waiting]: '审批中',
  [applicationStates.passed]: '审批通过',
  [applicationStates.refused]: '审批不通过',
  [applicationStates.cancelled]: '已撤销',
}

/**
 * The client gets showData as a JSON string, here as in the detail, and has to parse it.
 */
const rowOf = ({ id, type, title, status, treat, deptId, applyEmployeeId, showData }: Application) => ({
  id,
  type,
  title,
  status,
  statusStr: states[status],
  treat,
  deptId,
  applyEmployeeId,
  showData: JSON.stringify(showData),
})

/** The applications that wait for the one who asks , that he decided, or that he filed himself. */
function asked(call: Call): Application[] {
  const { me } = call
  // The owner's flag comes first, so the status is not looked at for his own applications.
  if (call.text('isOwner') === '1') return applications.where((one) => one.applyEmployeeId === me.id)
  if (call.number('status') === applicationLists.waiting) return applications.where((one) => isAuditable(one, me))
  // One decided step is enough: an application that he agreed to appears here even while a later
  // reviewer still has it.
  return applications.where(({ steps }) =>
    steps.some((step) => step.approveEmployeeId === me.id && step.approveStatus !== stepStates.waiting),
  )
}

function found(call: Call): Application[] {
  const words = call.text('searchText')
  // Days are compared as text. Without an end day '9999' stands in, which sorts after the
  // applyTime of any present year. The type 'myLunch' filters nothing out.
  const [type, from, to] = [call.text('type'), call.day('startTime'), call.day('endTime') || '9999']
  // An applyTime is cut to its day for the upper bound, or one at 18:00 on the end day would drop
  // out. The filters have made a new array, so reverse and sort leave the stored order alone. As
  // sort is stable, reversing first puts the later filed of two equal times in front.
  return asked(call)
    .filter((one) => !type || type === 'myLunch' || one.type === type)
    .filter(({ applyTime }) => applyTime >= from && applyTime.slice(0, 10) <= to)
    .filter(({ title, showData }) => !words || [title, ...Object.values(showData)].some((text) => text.includes(words)))
    .reverse()
    .sort(newest('applyTime'))
}

function detailOf(call: Call) {
  const application = askedApplication(call, 'id')
  const { id, recordId, type, status, applyEmployeeId, newcomer, deptId, applyTime, currentStep, steps, showData } = application
  // A kind without a detail of its own adds nothing. The fields it does add are spread first, so
  // the shared ones win over the same name; within showData it is the kind that wins.
  const own: { showData?: object } = applicationKinds().get(type)?.detail?.(application, call) ?? {}
  return {
    ...own,
    id: recordId ?? id,
    processApplyId: id,
    status,
    statusStr: states[status],
    applyEmployeeName: newcomer?.name ?? nameOf(applyEmployeeId),
    applyEmployeeDeptName: deptName(deptId),
    applyTime,
    currentStep,
    currentStepName: stepOf(application)?.stepName,
    stepCount: steps.length,
    auditable: isAuditable(application, call.me) ? 1 : 0,
    showData: JSON.stringify({ ...showData, ...own.showData }),
    applyStep: { processStep: timelineOf(application) },
  }
}

answer({
  getApproveProcessApplyList: (call) => pageOf(found(call), call.data, rowOf),
  getReimbursementDetail: detailOf,
})
