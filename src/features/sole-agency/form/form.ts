import { mainCity } from '@/api/codes/places'
import type { Share } from '@/controls/money/shares'
import { emptyCertificate, type Certificate } from '@/controls/papers/certificates'
import type { HouseChoice } from '@/controls/pickers/houses/houses'
import type { Value } from '@/runtime/text/values'

export interface Owner {
  landlordName: string
  phone: string
  idCard: string
  /** The side of his ID card with the portrait. */
  frontUrl: string
}

export type HouseSummary = Partial<Omit<HouseChoice, 'id'>>

/** What belongs to one house, and goes when another is picked. */
export interface HousePapers {
  idcardFontList: Owner[]
  propertyList: Certificate[]
  /** One for the whole contract, however many certificates it has. */
  area: Value
  landlordIdCardUrl: string
  agentType: '业主本人' | '委托人'
  /** The person whom the owners have authorised. */
  firstAgent: string
  firstAgentPhone: string
  firstAgentIdCard: string
  firstAgenturl: string
  /** The first is the one that the form shows. */
  authorizationUrlList: string[]
}

/** What the screen shows and a draft keeps. It is flat, since a draft is stored field by field. */
export interface ContractForm extends HousePapers {
  unilateralType: string
  houseId: number | ''
  curHouseObj: HouseSummary
  /** The house that the papers are of. A refused pick empties `houseId`, and leaves this. */
  papersOf: number | ''
  /** 万元 */
  sellPrice: Value
  houseCondition: string
  cooperatorList: Share[]
  /** 元 */
  deposit: Value
  /** In percent: the fee for a sale on this platform. */
  ratioOfThis: Value
  /** The fee for a sale elsewhere: the first in 普通代理, the second in the other modes. */
  commissionOfOther: Value
  beyondAmount: Value
  /** "2026-05-31" */
  startTime: string
  endTime: string
}

export const houseConditions = ['清水房', '含装修无家具家电', '含装修状态及家具家电']
export const usualRate = 2
export const largestDeposit = 50_000

export const emptyOwner = (): Owner => ({ landlordName: '', phone: '', idCard: '', frontUrl: '' })

export const noPapers = (): HousePapers => ({
  idcardFontList: [],
  propertyList: [emptyCertificate()],
  area: '',
  landlordIdCardUrl: '',
  agentType: '业主本人',
  firstAgent: '',
  firstAgentPhone: '',
  firstAgentIdCard: '',
  firstAgenturl: '',
  authorizationUrlList: [''],
})

export const emptyForm = (unilateralType: string): ContractForm => ({
  ...noPapers(),
  unilateralType,
  houseId: '',
  curHouseObj: {},
  papersOf: '',
  sellPrice: '',
  houseCondition: '',
  cooperatorList: [],
  deposit: unilateralType === '风险代理' ? 1000 : 0,
  ratioOfThis: usualRate,
  commissionOfOther: 1,
  beyondAmount: 1,
  startTime: '',
  endTime: '',
})

/** In 成都 the fee for a sale on this platform is fixed, except in 眉山. */
export const isRateLocked = (cityId: Value, areaName: string | undefined): boolean => Number(cityId) === mainCity && areaName !== '眉山'
