import { applicationStates, decisions, stepStates } from '../../../src/api/codes/approvals'
import { emit, refuse, table, timeText, type Call } from '../../core'
import { hierarchyOf } from '../departments/organisation'
import { employees, type Employee } from '../people/people'
import { applicationKinds, type Applicant, type Application, type ApplicationStep, type Attachment } from './application-kinds'
import { processOf, stepsFor, type Process } from './processes'

declare module '../../core/events' {
  interface Events {
    /** It waits for the reviewer of its current step: after it was filed, and after each step that agreed. */
    'application.waiting': { application: Application; reviewer: Employee; now: Date }
    /** The last step agreed, or one refused. */
    'application.decided': { application: Application; now: Date }
  }
}

export const applications = table<Application>('applications', { from: 640_001 })

/** The applications of one kind, whose `about` is what that kind files. */
export const applicationsOf = <About>(type: string) => applications.where((one) => one.type === type) as Application<About>[]

/** Those of them that still wait for a reviewer. */
export const waitingApplications = <About>(type: string) =>
  applicationsOf<About>(type).filter(({ status }) => status === applicationStates.waiting)

export interface Filing<About> {
  about: About
  showData: Record<string, string>
  treat?: Application['treat']
  /** One of the kind's processes; the first when missing. */
  processId?: number
  /** Reviewers by step, where the applicant chose them. */
  reviewers?: (number | undefined)[]
  /** In place of the names that the process gives its steps. */
  stepNames?: string[]
  recordId?: number
}

/** An application as it is on the day it is filed. */
export function draftOf(type: string, applicant: Applicant, filing: Filing<unknown>, applyTime: string): Omit<Application, 'id'> {
  const { about, showData, treat, processId, recordId } = filing
  return {
    type,
    title: `${applicant.name}发起的${type}`,
    treat,
    status: applicationStates.waiting,
    recordId,
    applyEmployeeId: applicant.id ?? 0,
    newcomer: applicant.id === undefined ? applicant : undefined,
    deptId: applicant.employeeDept,
    applyTime,
    currentStep: 1,
    steps: waitingSteps(processOf(type, processId), applicant, filing),
    showData: { ...showData, 申请时间: applyTime },
    about,
  }
}

function waitingSteps(process: Process, applicant: Applicant, { reviewers = [], stepNames = [] }: Filing<unknown>): ApplicationStep[] {
  const above = hierarchyOf(applicant.employeeDept)
  return stepsFor(process, applicant).map(({ stepName, approveEmployeeId: proposed }, index) => {
    const approveEmployeeId = reviewers[index] || proposed || refuse('请选择审批人')
    return {
      stepName: stepNames[index] ?? stepName,
      approveEmployeeId,
      headOf: above.find(({ managerId }) => managerId === approveEmployeeId)?.deptType,
      approveStatus: stepStates.waiting,
      approveOpinion: '',
      attachment: [],
      approveTime: '',
    }
  })
}

/** Puts an application before its first reviewer: `file('升降', call.me, { about, showData }, call.now)`. */
export function file<About>(type: string, applicant: Applicant, filing: Filing<About>, now: Date): Application {
  const application = applications.add(draftOf(type, applicant, filing, timeText(now)))
  applicationKinds().get(type)?.filed?.(application, now)
  tellReviewer(application, now)
  return application
}

export const stepOf = ({ steps, currentStep }: Application) => steps[currentStep - 1]

/** Whether the current step is his to decide. */
export const isAuditable = (application: Application, { id }: Employee) =>
  application.status === applicationStates.waiting && stepOf(application)?.approveEmployeeId === id

export function tellReviewer(application: Application, now: Date): void {
  const reviewer = employees.get(stepOf(application)?.approveEmployeeId)
  if (reviewer) emit('application.waiting', { application, reviewer, now })
}

type Decision = Pick<ApplicationStep, 'approveStatus' | 'approveOpinion' | 'attachment'>

/** Decides the current step. After the last one, or a refusal, what the kind says comes about. */
export function decide(application: Application, decision: Decision, now: Date): void {
  Object.assign(stepOf(application)!, decision, { approveTime: timeText(now) })
  const agreed = decision.approveStatus === stepStates.passed
  if (agreed && application.currentStep < application.steps.length) {
    application.currentStep++
    return tellReviewer(application, now)
  }
  application.status = agreed ? applicationStates.passed : applicationStates.refused
  applicationKinds().get(application.type)?.[agreed ? 'passed' : 'refused']?.(application, now)
  emit('application.decided', { application, now })
}

/** The application whose number was sent under `field`. Only its applicant and its reviewers may read it. */
export function askedApplication<About>(call: Call, field: string, type?: string): Application<About> {
  const application = applications.get(call.need(field))
  if (!application || (type && application.type !== type)) refuse('没有这条审批')
  const readers = [application.applyEmployeeId, ...application.steps.map((step) => step.approveEmployeeId)]
  return readers.includes(call.me.id) ? (application as Application<About>) : refuse('您不能查看这条审批')
}

/** Takes the decision that a request brings, if it is the caller's to take. */
export function decideAsAsked(application: Application, call: Call): void {
  const step = call.number('step')
  if (application.status === applicationStates.cancelled) refuse('该申请已撤销')
  if (application.status !== applicationStates.waiting || (step && step !== application.currentStep)) refuse('该审批已处理，请刷新后查看')
  if (!isAuditable(application, call.me)) refuse('当前步骤不由您审批')
  const status = call.number('status')
  if (!Object.values(decisions).some((one) => one === status)) refuse('请选择同意或拒绝')
  const approveStatus = status === decisions.refused ? stepStates.refused : stepStates.passed
  const approveOpinion = call.text('opinion') || (approveStatus === stepStates.passed ? '同意' : '拒绝')
  decide(application, { approveStatus, approveOpinion, attachment: attachmentsOf(call) }, call.now)
}

function decideOneOf(types: string[], call: Call): void {
  const application = applications.get(call.number('processApplyId') || call.number('id')) ?? refuse('没有这条审批')
  if (!types.includes(application.type)) refuse(`“${application.type}”不在这里审批`)
  decideAsAsked(application, call)
}

/** The answer to an operation that decides these kinds. All are sent these fields, and some a few more. */
export const decision =
  (...types: string[]) =>
  (call: Call<'processApplyId' | 'status' | 'step'>): void =>
    decideOneOf(types, call)

/** Some screens send a fixed text that holds no attachments. */
export const attachmentsOf = (call: Call) => (call.text('attachment').startsWith('[{') ? call.listIn<Attachment>('attachment') : [])
