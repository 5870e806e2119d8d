import { type Code } from '../../../../src/api/codes/code'
import { commissionTypes } from '../../../../src/api/codes/new-houses'
import { percentOf, rounded } from '../../../../src/runtime/text/money'
import { table, type Row } from '../../../core'

interface Named {
  name: string
  url: string
}

/** What only the detail of a project tells. */
export interface Dossier extends Row {
  newHouseId: number
  developers: string
  propertyCompany: string
  deliveryDate: string
  /** What to tell customers. */
  salesPitch: string
  introduction: string
  /** Whether `commissionRatio` of the price counts, or `commissionAmount` for a house. */
  commissionType: Code<typeof commissionTypes>
  commissionRatio: number
  commissionAmount: number
  subscriptionMatters: string
  signContractMatters: string
  transactionSubmission: string
  commissionConditions: string
  channelName: string
  channelPhone: string
  consultants: { name: string; phone: string }[]
  agentIds: number[]
  videoList: (Named & { coverUrl: string })[]
  documents: Named[]
  /** Pictures, each the still of a panorama. */
  panoramas: string[]
  activities: { title: string; content: string; startTime: string; endTime: string }[]
}

export const dossiers = table<Dossier>('newHouseDossiers', { from: 1_428_001 })

const byProject = dossiers.by((one) => one.newHouseId)
export const dossierOf = (newHouseId: number): Dossier | undefined => byProject(newHouseId)[0]

/** What the developer pays for a house of this price. */
export function commissionOf(newHouseId: number, totalPrice: number): number {
  const terms = dossierOf(newHouseId)
  return terms?.commissionType === commissionTypes.fixed ? terms.commissionAmount : rounded(percentOf(totalPrice, terms?.commissionRatio))
}
