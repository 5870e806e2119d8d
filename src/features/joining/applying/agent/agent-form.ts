/*
 * Holds the form of an agent's application and turns it into the flat record that the server
 * keeps, and back. useAgentLookups fills in what is known while the form is being completed: a
 * full phone number or a read ID card may yield a recruiter, who is then locked, and a recruiter
 * may yield a department. Since answers can come late, they are compared with the form again
 * before they are used.
 */
import { reactive, watch } from 'vue'
import { api, type Data } from '@/api'
import { departmentTypes, employeeTypes } from '@/api/codes/people'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { cardFields, cardIn, emptyCard, emptyContact, filledFrom } from '../applicant'
import { recruiterOfTraining, useCertificate } from '../certificate'
import { findRecruiters, named, type Named, type Recruiter } from '../lists'

/** Only the office files these; the form shows them to its reviewer. */
const noStaffPost = () => ({ lables: '', value: '', leaderId: '', leaderName: '', roleName: '', workAddress: '', post: '', address: '' })

/** An `EntryApplication` as the server keeps it. */
export type AgentRecord = Data & {
  id: number
  type: number | null
  approvalStatus: number | null
}

/** `type` is the employee type applied for: an agent, or a staff function. */
export const emptyAgentForm = (type: number) => ({
  type,
  recruiter: undefined as Recruiter | undefined,
  department: undefined as Named | undefined,
  card: emptyCard(),
  phoneNumber: '',
  nickName: '',
  contact: emptyContact(),
  star: 0,
  staff: noStaffPost(),
})
export type AgentForm = ReturnType<typeof emptyAgentForm>

/**
 * The nested parts lie flat in the record. They come after the first spread and replace what it
 * gives under their names. A null type falls back to independentAgent.
 */
export const agentFormOf = (record: AgentRecord): AgentForm => ({
  ...filledFrom(emptyAgentForm(employeeTypes.independentAgent), record),
  recruiter: named(record.masterName, record.masterId),
  department: named(record.deptName, record.deptId),
  card: cardIn(record),
  contact: filledFrom(emptyContact(), record),
  staff: filledFrom(noStaffPost(), record),
})

export const entryApplicationOf = ({ recruiter, department, card, contact, staff, ...typed }: AgentForm) => ({
  ...typed,
  ...cardFields(card),
  ...contact,
  ...staff,
  masterId: recruiter?.id,
  masterName: recruiter?.name,
  deptId: department?.id,
  deptName: department?.name,
  roleList: '',
  masterDeptName: '',
})

/** What the server already knows of an applicant, put into his form while he fills it in. */
export function useAgentLookups(form: AgentForm) {
  // Two flags, because a change of the phone number takes back its own lock but must not lift the
  // one that came from the training.
  const lockedBy = reactive({ training: false, phone: false })
  const certificate = useCertificate(() => ({
    idCard: form.card.idCard,
    telPhone: form.phoneNumber,
    name: form.card.name,
    deptId: form.department?.id,
    masterId: form.recruiter?.id,
  }))
  const checkCertificate = () => void (form.type === employeeTypes.independentAgent && certificate.lookAhead().catch(report))

  watch(
    () => form.phoneNumber,
    async (phoneNumber) => {
      lockedBy.phone = false
      if (phoneNumber.length !== 11) return
      const known = await api.whetherWhole({ phoneNumber }).catch(report)
      const recruiter = named(known?.data?.masterName, known?.data?.masterId)
      // The number may have been edited during the request; an answer for the former one is
      // dropped.
      if (!recruiter || phoneNumber !== form.phoneNumber) return
      toast('检测到您是Domvio用户,已自动获取招募人')
      lockedBy.phone = true
      form.recruiter = recruiter
    },
  )

  function recruiterChosen({ deptType, deptId, deptName }: Recruiter) {
    if (deptType === departmentTypes.franchiseStore) form.department = named(deptName, deptId)
    checkCertificate()
  }

  async function takeRecruiter(recruiter: Named) {
    lockedBy.training = true
    // Compared before the assignment below, which would make it true every time. The same
    // recruiter with a department already set needs no search.
    const isKnown = form.recruiter?.id === recruiter.id
    form.recruiter = recruiter
    const { department } = form
    if (isKnown && department) return
    const found = await findRecruiters(recruiter.name ?? '', { index: 1, pageSize: 50 }).catch(() => toast('获取招募人失败'))
    const listed = found?.list?.find(({ id, name }) => id === recruiter.id && name === recruiter.name)
    // During the search another recruiter or department may have been chosen; that choice then
    // wins over the one found.
    const isLate = form.recruiter?.id !== recruiter.id || form.department !== department
    if (listed?.deptName && !isLate) form.department = named(listed.deptName, listed.deptId)
  }

  async function cardRead(idCard: string) {
    if (form.type !== employeeTypes.independentAgent) return
    const recruiter = await recruiterOfTraining(idCard)
    if (recruiter && idCard === form.card.idCard) await takeRecruiter(recruiter)
    // Comes after takeRecruiter, so that the certificate is looked up with the recruiter and
    // department it may have set.
    checkCertificate()
  }

  return {
    isLocked: () => lockedBy.training || lockedBy.phone,
    isCertified: async () => form.type !== employeeTypes.independentAgent || certificate.allows('请先获得资格证书'),
    recruiterChosen,
    checkCertificate,
    cardRead,
  }
}
