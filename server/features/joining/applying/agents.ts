/*
 * Takes applications from agents and franchisees and lets reviewers read and decide them. Both
 * ways of applying check the person, the recruiter and the unit, then hand a candidate to apply,
 * which stores him and files his application. Reviewers reach the applicant through that
 * application, and their changes are made to his record before the decision is carried out.
 */
import { decisions } from '../../../../src/api/codes/approvals'
import { departmentTypes, employeeTypes } from '../../../../src/api/codes/people'
import { askedApplication, decideAsAsked, isAuditable } from '../../../common/approvals/applications'
import { partyOf } from '../../../common/departments/companies'
import { departments, deptName } from '../../../common/departments/organisation'
import { nameOf } from '../../../common/people/people'
import { answer, refuse, type Call } from '../../../core'
import { holdsCertificate } from '../../me/careers/certificates'
import { chosenUnit } from '../../me/careers/filing'
import { isAgent } from '../../me/careers/posts'
import {
  applicantOf,
  apply,
  approvalStatusOf,
  askedApplicant,
  checkDevice,
  freeName,
  joinings,
  kinds,
  sentPerson,
  sentPicture,
  sentRecruiter,
  type Applicant,
  type Joining,
} from './applicants'

/**
 * The names of form fields that are kept together in told and spread into the reviewer's record
 * under the same names.
 */
const contactFields = ['linkManName', 'contactsRelation', 'linkManTel']
const companyFields = ['business', 'franchiseeName', 'partyBManager', 'partyBManagerPhone', 'partyBPlace']

/**
 * Independent agents and store owners must already hold a certificate under the ID number they
 * send; free and other agents go through sentPerson alone.
 */
function sentFullTimer(call: Call) {
  const person = sentPerson(call, { encrypted: true })
  return holdsCertificate(person.idCard) ? person : refuse('请先获得资格证书')
}

/** What reviewers read of anybody. */
function recordOf({ id, type, name, phoneNumber, idCard, gender, nationality, idCardFrontImg, idCardBackImg, told }: Applicant) {
  // The told fields are spread first, so that a form field of the same name could not replace the
  // applicant's own id, type or name.
  return { ...told, id, type, name, phoneNumber, idCard, gender, nationality, idCardFrontImg, idCardBackImg }
}

/** The reviewer may have taken the card's photos anew. What the request leaves out stays. */
function correct(applicant: Applicant, call: Call): void {
  const { name, idCard, gender, nationality } = applicant
  // An empty text or picture falls back to the present value. The told fields are merged, so the
  // contacts and company details given in the application survive a change of business.
  Object.assign(applicant, {
    name: call.text('name') || name,
    idCard: call.text('idCard').toUpperCase() || idCard,
    gender: call.text('gender') || gender,
    nationality: call.text('nationality') || nationality,
    idCardFrontImg: sentPicture(call, 'idCardFront') || applicant.idCardFrontImg,
    idCardBackImg: sentPicture(call, 'idCardBack') || applicant.idCardBackImg,
    told: { ...applicant.told, ...call.texts(['business']) },
  })
}

answer(
  {
    saveEmployeesApproval(call) {
      const type = call.number('type')
      if (!isAgent(type)) refuse('请选择申请的角色')
      const person = type === employeeTypes.independentAgent ? sentFullTimer(call) : sentPerson(call, { encrypted: true })
      const deviceUuid = call.text('deviceUuid')
      // The applicant's own number is left out of the device's count, because apply cancels his
      // waiting application anyway; otherwise he could be kept from replacing it.
      checkDevice(deviceUuid, person.phoneNumber)
      const place = {
        masterId: sentRecruiter(call, 'masterId').id,
        deptId: chosenUnit(call, 'deptId', Object.values(departmentTypes), '部门不能为空').id,
      }
      // Only independent agents have to give a nickname; for the other roles it is stored empty,
      // whatever was sent.
      const nickName = type === employeeTypes.independentAgent ? call.need('nickName', '请填写花名') : ''
      apply({ ...person, ...place, type, nickName, deviceUuid, told: call.texts(contactFields) }, call.now)
    },

    franchiseeApply(call) {
      const person = sentFullTimer(call)
      const place = {
        masterId: sentRecruiter(call, 'recruitmentAgent').id,
        deptId: chosenUnit(call, 'teamId', [departmentTypes.team], '所属团队不能为空').id,
      }
      // The phone number goes along so that a name held by the applicant's own waiting application
      // does not count as taken when he applies again.
      const founds = freeName(call.need('deptName', '加盟商名称不能为空'), person.phoneNumber)
      apply(
        { ...person, ...place, type: employeeTypes.storeOwner, founds, told: call.texts([...companyFields, ...contactFields]) },
        call.now,
      )
    },
  },
  { anyone: true },
)

answer({
  getEmployeesByUuid(call) {
    const filed = joinings().find(({ about }) => about.applicantId === call.number('id'))
    // An unknown applicant and a caller who is no reviewer get the same answer. Being named in one
    // of the steps is enough, whichever step is due.
    if (!filed?.steps.some((step) => step.approveEmployeeId === call.me.id)) refuse('您不能查看这条申请')
    const applicant = applicantOf(filed)
    const { masterId, deptId, nickName = '', star = 0 } = applicant
    const place = { masterId, masterName: nameOf(masterId), deptId, deptName: deptName(deptId) }
    return { list: [{ ...recordOf(applicant), ...place, nickName, star, approvalStatus: approvalStatusOf(filed) }] }
  },

  approvalAdmin2(call) {
    const filed = askedApplication<Joining>(call, 'processApplyId')
    // Free and independent agents share the kind 经纪人入职, so this test admits both of them and
    // office staff. The other kinds are refused here.
    if (filed.type !== kinds[employeeTypes.independentAgent] && filed.type !== kinds[employeeTypes.office])
      refuse(`“${filed.type}”不在这里审批`)
    const applicant = applicantOf(filed)
    // A star is asked for only when a free agent is not being refused and the caller may decide
    // now. It must be exactly 1 to 5, so 0 or 2.5 is refused, and it is set first so that the
    // decision finds it on the applicant.
    if (applicant.type === employeeTypes.freeAgent && call.number('status') !== decisions.refused && isAuditable(filed, call.me))
      applicant.star = [1, 2, 3, 4, 5].find((star) => star === call.number('star')) ?? refuse('请设置星级')
    decideAsAsked(filed, call)
  },

  findNoAuthenticationFranchisee(call) {
    const applicant = askedApplicant(call, 'id', kinds[employeeTypes.storeOwner])
    const { masterId, founds, name } = applicant
    const team = departments.the(applicant.deptId)
    // The label and value of the party are renamed for the form, and its remaining fields are
    // passed on as they are. The empty object lets a team without a party through with these
    // fields undefined.
    const { label: partyA, value: partyAId, ...ofPartyA } = partyOf(team.id) ?? {}
    const place = { recruitmentAgent: masterId, recruitmentAgentName: nameOf(masterId), teamId: team.id, teamName: team.deptName }
    return { list: [{ ...recordOf(applicant), ...place, ...ofPartyA, partyA, partyAId, deptName: founds, legal: name }] }
  },

  approvalFranchisee2(call) {
    const filed = askedApplication<Joining>(call, 'processApplyId', kinds[employeeTypes.storeOwner])
    // Corrections are made only for a caller who may decide, and before the decision, so that it
    // works with the corrected applicant.
    if (isAuditable(filed, call.me)) correct(applicantOf(filed), call)
    decideAsAsked(filed, call)
  },
})
