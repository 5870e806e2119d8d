import { projectRoles } from '@/api/codes/new-houses'
import { employeeTypes } from '@/api/codes/people'
import type { Slide } from '@/controls/media/slides'
import type { Positioned } from '@/runtime/places/points'
import type { Value } from '@/runtime/text/values'

export interface Contact {
  /** Only colleagues have one. */
  id?: number | null
  name: string | null
  phoneNumber: string | null
  url?: string | null
  type: number | null
}

export type WorkRuleTexts = Partial<Record<'reportRule' | 'visitRule' | 'notice', string | null>>

export const workRulesOf = ({ reportRule, visitRule, notice }: WorkRuleTexts): [string, string | null | undefined][] => [
  ['报备规则', reportRule],
  ['带看规则', visitRule],
  ['其他注意事项', notice],
]

export interface ProjectVideo {
  url: string | null
  name?: string | null
  coverUrl?: string | null
}

type Texts =
  | 'name'
  | 'status'
  | 'address'
  | 'areaName'
  | 'secondAreaName'
  | 'decoration'
  | 'houseModel'
  | 'sellDate'
  | 'deliveryDate'
  | 'developers'
  | 'propertyCompany'
  | 'salesPitch'
  | 'introduction'
  | 'transactionSubmission'
  | 'commissionConditions'
  | 'reportPhoneRule'
  | 'channelName'
  | 'channelPhone'

/** A developer's project, as its detail answers it. */
export interface NewHouse extends Positioned, WorkRuleTexts, Record<Texts, string | null> {
  id: number
  grade: number | null
  /** 元 for a square metre */
  price: Value
  minSquare: Value
  maxSquare: Value
  commissionPoint: Value
  /** Joined by ",". */
  characteristicTag: string | null
  buildTypeList: { buildType: string | null }[] | null
  imageList: { categoryCnName: string | null; url: string | null }[] | null
  videoList: ProjectVideo[] | null
  agentList: Contact[] | null
  newHouseMangerList: Contact[] | null
  /** JSON text of a list. */
  buyersConsultant: string | null
}

export type ProjectFile = Record<'url' | 'name', string | null>
export type Activity = Record<'title' | 'content' | 'startTime' | 'endTime', string | null>

/** What to mind from the subscription to the payment. */
export type ProjectNotes = Record<
  'name' | 'subscriptionMatters' | 'signContractMatters' | 'transactionSubmission' | 'commissionConditions',
  string | null
>

export interface Panorama {
  url: string | null
  aerialPhotographyUrl: string | null
}

const categories = ['效果图', '实景图', '样板间', '户型图', '区位图', '鸟瞰图']

/** The panoramas, and then the pictures by category. The cover is none of them. */
export function galleryOf(images: NewHouse['imageList'] | undefined, panoramas: Panorama[], show: (page: string) => void): Slide[] {
  return [
    ...panoramas.map(({ url, aerialPhotographyUrl: page }) => ({
      picture: url,
      kind: '全景图',
      open: page ? () => show(page) : undefined,
    })),
    ...categories.flatMap((kind) => (images ?? []).filter((one) => one.categoryCnName === kind).map(({ url }) => ({ picture: url, kind }))),
  ]
}

export const tagsOf = ({ characteristicTag }: NewHouse): string[] => (characteristicTag ?? '').split(',').filter(Boolean).slice(0, 5)

/** Of several managers of one type, the last counts. */
export const managerOf = <T extends { type: number | null }>(managers: T[] | null | undefined, type: number): T | undefined =>
  managers?.findLast((one) => Number(one.type) === type)

/** Whom an employee of this type can call: the report officer, the channel, the project's first agent, the manager. */
export function contactsOf(
  project: Pick<NewHouse, 'newHouseMangerList' | 'agentList' | 'channelName' | 'channelPhone'>,
  employeeType: unknown,
): Contact[] {
  const { newHouseMangerList: managers, agentList, channelName, channelPhone } = project
  const channel =
    employeeType !== employeeTypes.freeAgent && channelPhone
      ? { name: channelName, phoneNumber: channelPhone, type: projectRoles.channel }
      : undefined
  return [managerOf(managers, projectRoles.officer), channel, agentList?.[0], managerOf(managers, projectRoles.manager)].filter(
    (one): one is Contact => Boolean(one?.name),
  )
}

export const noReportOfficer = '该楼盘还未设置报备负责人，请联系客发设置！'
