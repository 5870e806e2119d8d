import { departmentTypes } from '../../../../src/api/codes/people'
import { departments } from '../../../common/departments/organisation'
import type { Licence } from '../../../common/files/recognition'
import { headOf } from '../../../common/people/people'
import { newKey } from '../../../common/signing/papers'
import { addDays, dayText, refuse, table, toDate, type Call, type Row } from '../../../core'
import { here } from '../../../core/pictures'
import { limits } from '../../../limits'

export const licenceFields = [
  'creditCode',
  'companyName',
  'registeredCapital',
  'companyType',
  'establishDate',
  'legal',
  'businessTerm',
  'natureBusiness',
  'place',
] as const satisfies (keyof Licence)[]

export type LegalPerson = Record<
  'legalName' | 'legalIdcard' | 'legalGender' | 'legalNationality' | 'legalPhone' | 'email' | 'fontUrl' | 'backUrl',
  string
>

/** The papers of a franchise store or a channel company. Its id is the company's `internalId`. */
export interface Store extends Row {
  deptId: number
  /** Of its pages at the signing service. */
  key: string
  /** The last day of the franchise. */
  endTime: string
  licence?: Licence & { businessUrl: string }
  legalPerson?: LegalPerson
  account?: { bank: string; accountName: string; bankCard: string }
  verified?: true
  signsAutomatically?: true
  /** Between the agency and the owner himself. */
  personalContractId?: number
  /** Between the agency and his company. Once it is signed, the payment account is bound. */
  contractId?: number
  renewalId?: number
}

/** Whether the licence names whoever's ID card is there. While it doesn't, the company is not certified. */
export const namesOneLegalPerson = ({ licence, legalPerson }: Store): boolean =>
  Boolean(licence && legalPerson) && licence?.legal === legalPerson?.legalName

export const isCertified = (store: Store): boolean => store.verified === true && namesOneLegalPerson(store)

export const stores = table<Store>('franchiseStores', { from: 3_120_001 })

export const termFrom = (day: Date) => dayText(addDays(day, limits.franchiseDays))

/** A store has no papers until somebody asks for them. */
export const storeAt = (deptId: number): Store =>
  stores.find((one) => one.deptId === deptId) ?? stores.add({ deptId, key: newKey(), endTime: termFrom(toDate(headOf(deptId)!.joinDate)) })

export function ownStore({ me }: Call): Store {
  const dept = departments.get(me.employeeDept)
  return dept?.deptType === departmentTypes.franchiseStore && dept.managerId === me.id ? storeAt(dept.id) : refuse('您没有加盟店')
}

export const pageAddress = ({ key }: Store, page: 'verify' | 'authorise') => `${here}/pages/store/${key}/${page}`
