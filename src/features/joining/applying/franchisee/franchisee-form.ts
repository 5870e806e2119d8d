import { ref } from 'vue'
import { api, messageOf, type Data } from '@/api'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { cardFields, cardIn, emptyCard, emptyContact, filledFrom } from '../applicant'
import { recruiterOfTraining, useCertificate } from '../certificate'
import { named, type Named, type Recruiter } from '../lists'

/** The company that signs for the agency, as the lookups answer it. */
export interface PartyA {
  label?: string | null
  value?: number | null
  fistPhoneNumber?: string | null
  legalPerson?: string | null
  address?: string | null
}

const noCompany = () => ({ franchiseeName: '', partyBManager: '', partyBManagerPhone: '', partyBPlace: '' })

export const emptyFranchiseeForm = () => ({
  recruiter: undefined as Recruiter | undefined,
  /** Of the store that is applied for. */
  deptName: '',
  team: undefined as Named | undefined,
  partyA: undefined as PartyA | undefined,
  phoneNumber: '',
  /** Whether he has a registered company: "是", "否" or "". */
  business: '',
  company: noCompany(),
  card: emptyCard('女'),
  contact: emptyContact(),
})
export type FranchiseeForm = ReturnType<typeof emptyFranchiseeForm>

/** What was typed of a company stays in sight, whatever is answered afterwards. */
export const namesCompany = (business: unknown, partyBPlace: unknown) => business === '是' || partyBPlace !== ''

export const franchiseeFormOf = (record: Data): FranchiseeForm => ({
  ...filledFrom(emptyFranchiseeForm(), record),
  recruiter: named(record.recruitmentAgentName, record.recruitmentAgent),
  team: named(record.teamName, record.teamId),
  partyA: { label: named(record.partyA)?.name },
  company: filledFrom(noCompany(), record),
  card: cardIn(record),
  contact: filledFrom(emptyContact(), record),
})

export const franchiseeApplicationOf = ({ recruiter, team, partyA, company, card, contact, ...typed }: FranchiseeForm) => ({
  ...typed,
  ...company,
  ...cardFields(card),
  ...contact,
  recruitmentAgent: recruiter?.id,
  recruitmentAgentName: recruiter?.name,
  teamId: team?.id,
  teamName: team?.name,
  deptId: team?.id,
  partyA: partyA?.label ?? '',
  partyAId: partyA?.value ?? '',
  partyAManager: partyA?.legalPerson ?? '',
  partyAManagerPhone: partyA?.fistPhoneNumber ?? '',
  partyAPlace: partyA?.address ?? '',
  partyB: '',
  legal: '',
  partyCompany: '',
  partyCompanyId: '',
  contractCustomerId: '',
  parentName: '',
})

const given = (fields: Data, record: Data): Data =>
  Object.fromEntries(Object.entries(fields).filter(([name, value]) => value !== '' || record[name]))

/** The stored record as it goes back with a decision, with what its reviewer can correct. What it lacked it lacks still. */
export const reviewedRecord = (record: Data, { card, business }: FranchiseeForm): Data => ({
  ...record,
  ...given(cardFields(card), record),
  business,
  partyB: record.franchiseeName || record.legal,
  partyAManagerPhone: record.fistPhoneNumber || record.partyAManagerPhone,
  partyAManager: record.legalPerson || record.partyAManager,
  partyAPlace: record.address || record.partyAPlace,
})

function sayWhy(error: unknown): void {
  report(error)
  toast(messageOf(error))
}

/** Recruiter, team and party A follow from one another. An answer to an earlier choice changes nothing. */
export function useFranchiseeLookups(form: FranchiseeForm) {
  const locked = ref(false)
  const certificate = useCertificate(() => ({
    idCard: form.card.idCard,
    telPhone: form.phoneNumber,
    name: form.card.name,
    deptId: form.team?.id,
    masterId: form.recruiter?.id,
  }))
  let teamChanges = 0

  async function teamChanged(team?: Named) {
    const mine = ++teamChanges
    form.partyA = undefined
    const reply = team && (await api.getRecruitAgentByTeam({ teamId: team.id }).catch(sayWhy))
    if (mine === teamChanges) form.partyA = reply?.data ?? undefined
  }

  async function recruiterChosen({ id: agentId }: Named) {
    const before = teamChanges
    const reply = await api.getTeamAndRecruitAgent({ agentId }).catch(sayWhy)
    // Whoever stands above all teams brings none, and leaves the chosen one as it is.
    const team = named(reply?.data?.deptName, reply?.data?.deptId)
    if (team && before === teamChanges && agentId === form.recruiter?.id) {
      teamChanges++
      Object.assign(form, { team, partyA: reply?.data })
    }
    await certificate.lookAhead().catch(sayWhy)
  }

  async function cardRead(idCard: string) {
    const recruiter = await recruiterOfTraining(idCard)
    const known = recruiter?.id === form.recruiter?.id
    if (recruiter && idCard === form.card.idCard) {
      locked.value = true
      form.recruiter = recruiter
      // Whoever was chosen already has brought his team, and another may have taken its place.
      if (!known) return recruiterChosen(recruiter)
    }
    await certificate.lookAhead().catch(sayWhy)
  }

  return { locked, isCertified: certificate.allows, teamChanged, recruiterChosen, cardRead }
}
