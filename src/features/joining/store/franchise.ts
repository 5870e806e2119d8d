/*
 * Loads what is known of the user's store and joins it into one record. The store's own data, its
 * legal person and the employee's to-dos come from three separate requests; `record` merges the
 * first two, and `due` picks a to-do for today from the third. Before a step that depends on
 * stored data, `isCurrent` waits for both halves and tells whether they loaded. `editLicence` then
 * passes the licence part of a record on to its form.
 */
import { computed } from 'vue'
import { api } from '@/api'
import { canBePutOff } from '@/api/codes/joining'
import { asStored } from '@/controls/lists/as-stored'
import { told, useLoad } from '@/controls/lists/load'
import { open } from '@/runtime/navigation/stack'
import { agencyNow } from '@/runtime/text/agency-time'
import { dateText, type Value } from '@/runtime/text/values'
import { store } from '@/store/fields'

/**
 * Each text may be missing, null or empty, so readers have to cope with all three.
 */
type Texts<Name extends string> = Partial<Record<Name, string | null>>

export type FranchiseHalf = Texts<
  'deptName' | 'parentDeptName' | 'cityPartnerName' | 'deputyGeneralManagerName' | 'storefrontAscriptionName'
> &
  Texts<'businessUrl' | 'creditCode' | 'companyName' | 'registeredCapital' | 'companyType' | 'establishDate' | 'legal'> &
  Texts<'businessTerm' | 'natureBusiness' | 'place' | 'bank' | 'bankCard' | 'customerId' | 'viewpdfUrl' | 'persionalUrl'> & {
    deptId?: number
    internalId?: number
    status?: number | null
    autoType?: number | null
    contractId?: number
    persionalContractId?: number
  }

/**
 * Serves as a type and as a run-time list: a name added here joins `LegalHalf` and also counts in
 * `hasLegalPerson`.
 */
const legalFields = [
  'legalName',
  'legalIdcard',
  'legalGender',
  'legalNationality',
  'legalPhone',
  'email',
  'fontUrl',
  'backUrl',
  'type',
] as const
export type LegalHalf = Texts<Exclude<(typeof legalFields)[number], 'type'> | 'accountBookId' | 'compantName' | 'describe'> & {
  type?: Value
}

export type FranchiseeMessage = FranchiseHalf & LegalHalf

/**
 * One filled field is enough. Null, an empty text and 0 count as not filled, and `accountBookId`,
 * `compantName` and `describe` aren't looked at.
 */
const hasLegalPerson = (legal: LegalHalf | null | undefined) => legalFields.some((field) => legal?.[field])

/**
 * `timeLimit` is compared with the day as text, so both need the same form, such as "2026-05-20".
 */
interface StoreTodo {
  empTodoId: number
  type: number | null
  /** A day. */
  timeLimit?: string | null
}

/** The last of a store's to-dos that is due on that day. */
export const dueTodo = (todos: StoreTodo[], day: string) => todos.findLast((one) => canBePutOff(one) && one.timeLimit === day)

/** The user's store, asked for again whenever the screen comes up. */
export function useFranchise() {
  const legal = useLoad(async () => (await told(api.legalMessage())).data, { fresh: true })
  const franchise = useLoad(async () => (await told(api.myFranchiseeMessage())).data ?? {}, { fresh: true })
  const todos = useLoad(async () => (await api.getEmployeeTodoList({ employeeId: store.employeeId })).data, { fresh: true })

  const record = computed<FranchiseeMessage>(() => {
    const { accountBookId, compantName, describe } = legal.data ?? {}
    // Without a legal person the spread of `false` adds nothing. The last three fields are set
    // apart, since they can be there before any legal person is.
    return { ...franchise.data, ...(hasLegalPerson(legal.data) && legal.data), accountBookId, compantName, describe }
  })
  // If the to-dos fail to load, none is due; the record and `isCurrent` aren't affected.
  const due = computed(() => (todos.error ? undefined : dueTodo(todos.data?.list ?? [], dateText(agencyNow()))))
  /** What is asked for next goes by what is stored by now. */
  async function isCurrent() {
    // The errors are read only after both have settled, as they could otherwise belong to an
    // earlier load.
    await Promise.all([asStored(franchise), asStored(legal)])
    return !franchise.error && !legal.error
  }
  return { franchise, record, due, hasLegal: computed(() => hasLegalPerson(legal.data)), isCurrent }
}

/**
 * The form gets its values under single letters, with `j` for the nature of business and `h` for
 * the place. `id` is the record's `internalId`, not its `deptId`.
 */
export const editLicence = (record: FranchiseeMessage) =>
  open('businessdetail', {
    a: record.creditCode,
    b: record.companyName,
    c: record.registeredCapital,
    d: record.companyType,
    e: record.establishDate,
    f: record.legal,
    j: record.natureBusiness,
    h: record.place,
    id: record.internalId,
  })
