import { applicationStates } from '../../../../src/api/codes/approvals'
import { joiningStates } from '../../../../src/api/codes/joining'
import { departmentTypes, employeeTypes } from '../../../../src/api/codes/people'
import type { Application, Newcomer } from '../../../common/approvals/application-kinds'
import { applications, askedApplication, file, stepOf, type Filing } from '../../../common/approvals/applications'
import { finishTodos, todoKinds } from '../../../common/approvals/todos'
import { departments, deptName, levelOf, type Department } from '../../../common/departments/organisation'
import { fileNamed, files, fileUrl } from '../../../common/files/files'
import { checkCode, mobileNumber, sendCode } from '../../../common/outside/messages'
import { employees, employeeWith, nameOf, type Employee, type EmployeeType } from '../../../common/people/people'
import { answer, refuse, table, type Call, type Row } from '../../../core'
import { limits } from '../../../limits'
import { roleName } from '../../me/careers/posts'

/** Somebody under review. No list, figure or login knows him until he is passed. */
export interface Applicant extends Row, Pick<Employee, 'type' | 'name' | 'phoneNumber' | 'idCard' | 'gender' | 'masterId'> {
  /** Where he wants to work; the team above, where he founds a store or a centre. */
  deptId: number
  nationality: string
  idCardFrontImg: string
  idCardBackImg: string
  nickName?: string
  star?: number
  deviceUuid?: string
  /** The name of his own store or centre. */
  founds?: string
  /** Those that a new centre wants to look after. */
  estateIds?: number[]
  /** What only his reviewers read, under the names of the form. */
  told?: Record<string, string>
}

export type Candidate = Omit<Applicant, 'id'>
export interface Joining {
  applicantId: number
}

export const applicants = table<Applicant>('applicants', { from: 3_100_001 })

const { office, storeOwner, independentAgent, freeAgent, channelAgent, centreAgent } = employeeTypes
export const kinds = {
  [office]: '职能入职',
  [storeOwner]: '加盟商认证',
  [independentAgent]: '经纪人入职',
  [freeAgent]: '经纪人入职',
  [channelAgent]: '渠道经纪人入职',
  [centreAgent]: '租售中心认证',
} as const
export const kindOf = (type: EmployeeType) => kinds[type as keyof typeof kinds]

export const isJoining = (application: Application): application is Application<Joining> =>
  Object.values<string>(kinds).includes(application.type)
export const applicantOf = ({ about }: Application<Joining>) => applicants.the(about.applicantId)
export const joinings = () => applications.all().filter(isJoining)
export const lastJoiningOf = (phoneNumber: string) => joinings().findLast((one) => applicantOf(one).phoneNumber === phoneNumber)

export const newcomerOf = ({ name, phoneNumber, deptId }: Applicant): Newcomer => ({
  name,
  phoneNumber,
  employeeDept: deptId,
  cityId: departments.the(deptId).cityId,
})

export const filingOf = ({ id, type, name, phoneNumber, deptId, masterId, founds }: Applicant): Filing<Joining> => ({
  about: { applicantId: id },
  showData: {
    入职信息: `${name}，${phoneNumber}`,
    入职岗位: roleName(type),
    所在部门: founds ? `${deptName(deptId)}-${founds}` : deptName(deptId),
    招募人: nameOf(masterId) || '无',
    employeeId: String(id),
  },
})

/** Somebody has one application at a time: a new one takes the place of the one that waits. */
export function withdraw(phoneNumber: string): void {
  for (const earlier of joinings().filter(
    (one) => one.status === applicationStates.waiting && applicantOf(one).phoneNumber === phoneNumber,
  )) {
    earlier.status = applicationStates.cancelled
    finishTodos(({ type, about }) => type === todoKinds.review && about === earlier.id)
  }
}

export function apply(candidate: Candidate, now: Date): void {
  withdraw(candidate.phoneNumber)
  const applicant = applicants.add(candidate)
  file(kindOf(applicant.type), newcomerOf(applicant), filingOf(applicant), now)
}

/** The applicant of an application that the caller may read. */
export const askedApplicant = (call: Call, field: string, type: string) => applicantOf(askedApplication<Joining>(call, field, type))

/** The address of a stored picture, if the caller sent it, or somebody without a login; else "". */
export function ownPicture({ who }: Call, id: unknown): string {
  const stored = files.get(id)
  return stored && [0, who?.id].includes(stored.employeeId) ? fileUrl(id) : ''
}

/** Forms name a picture by its id or by its address. */
export const sentPicture = (call: Call, idField: string, addressField = '') =>
  ownPicture(call, call.number(idField) || fileNamed(call.text(addressField).split('/').at(-1)!)?.id)

export const idNumber = /^(\d{15}|\d{17}[\dX])$/

interface Manner {
  /** Phone number and code travel encrypted. */
  encrypted?: boolean
  withoutPictures?: boolean
  /** Employees of these types may apply, too. */
  openTo?: EmployeeType[]
}

/** Who applies, once he has proved that the number is his. */
export function sentPerson(call: Call, { encrypted, withoutPictures, openTo = [] }: Manner = {}) {
  const read = (name: string) => (encrypted ? call.secret(name) : call.text(name))
  const phoneNumber = read('phoneNumber')
  if (!mobileNumber.test(phoneNumber)) refuse('请输入正确的手机号码')
  checkCode(read('verificationCode'))
  const known = employeeWith(phoneNumber)
  if (known?.status === '在职' && !openTo.includes(known.type)) refuse('该手机号已是在职员工，请直接登录')
  const idCard = call.text('idCard').toUpperCase()
  if (!idNumber.test(idCard)) refuse('请输入正确的身份证号')
  const [idCardFrontImg, idCardBackImg] = [sentPicture(call, 'idCardFront', 'fontUrl'), sentPicture(call, 'idCardBack', 'backUrl')]
  if (!withoutPictures && !(idCardFrontImg && idCardBackImg)) refuse('请上传身份证')
  const gender: Employee['gender'] = call.text('gender') === '女' ? '女' : '男'
  return {
    name: call.need('name', '请输入姓名'),
    phoneNumber,
    idCard,
    gender,
    nationality: call.text('nationality'),
    idCardFrontImg,
    idCardBackImg,
  }
}

export function sentRecruiter(call: Call, field: string): Employee {
  const recruiter = employees.get(call.number(field))
  return recruiter?.status === '在职' ? recruiter : refuse('请选择招募人')
}

/** The name for a new store, centre or company: no department has it, and nobody else waits for it. */
export function freeName(name: string, phoneNumber: string): string {
  const wanted = joinings().some(
    (one) => one.status === applicationStates.waiting && applicantOf(one).founds === name && applicantOf(one).phoneNumber !== phoneNumber,
  )
  return wanted || departments.find((one) => one.deptName === name && !one.mergedInto) ? refuse(`“${name}”已被使用，请换一个名称`) : name
}

/** Where a new centre or company goes: into its recruiter's team, else into the first of the city. */
export function teamFor(cityId: number, recruiter?: Employee): Department {
  const team = levelOf(recruiter?.employeeDept, departmentTypes.team)
  return team?.cityId === cityId
    ? team
    : (departments.find((one) => one.deptType === departmentTypes.team && one.cityId === cityId) ?? refuse('该城市暂未开放合作'))
}

export function checkDevice(deviceUuid: string, exceptFor?: string): void {
  const waiting = joinings()
    .filter((one) => one.status === applicationStates.waiting)
    .map(applicantOf)
  const fromHere = waiting.filter((one) => deviceUuid && one.deviceUuid === deviceUuid && one.phoneNumber !== exceptFor)
  if (fromHere.length >= limits.applicationsPerDevice) refuse(`该设备已有${fromHere.length}条申请正在审核，请等待审核结果`)
}

answer(
  {
    franchiseeApplySendMessage: (call) => sendCode(call.secret('phoneNumber'), '提交合作申请', call.moment),

    getDevice: (call) => checkDevice(call.text('deviceUuid')),

    whetherWhole(call) {
      const known = employeeWith(call.text('phoneNumber'))
      const recruiter = known?.status === '离职' ? employees.get(known.masterId) : undefined
      return recruiter?.status === '在职' ? { masterId: recruiter.id, masterName: recruiter.name } : null
    },

    getApprovalStatus(call) {
      const phoneNumber = call.secret('phoneNumber')
      const last = lastJoiningOf(phoneNumber)
      if (!last || last.status === applicationStates.cancelled) return null
      const reviewer = employees.get(stepOf(last)?.approveEmployeeId)
      const type = roleName(applicantOf(last).type)
      return { type, approvalName: reviewer?.name, phoneNumber: reviewer?.phoneNumber, approval_status: approvalStatusOf(last) }
    },
  },
  { anyone: true },
)

/** As the joining forms count. */
export function approvalStatusOf({ status }: Application) {
  if (status === applicationStates.waiting) return joiningStates.waiting
  return status === applicationStates.passed ? joiningStates.passed : joiningStates.refused
}
