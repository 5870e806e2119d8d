import { customerStates } from '@/api/codes/customers'
import { agencies } from '@/api/codes/listings'
import { asOptions } from '@/runtime/text/lists'

/** What a customer looks for. */
export interface Wishes {
  /** Name of the wished-for district. */
  intentionLocation: string | null
  /** 万元 */
  intentionPriceMin: string | null
  intentionPriceMax: string | null
  /** ㎡ */
  intentionAreaMin: string | null
  intentionAreaMax: string | null
  usage: string | null
  intention: string | null
  /** How many houses he is interested in. */
  totalIntentioned: number | null
}

/** A customer as lists, the detail and the form read him. */
export interface Customer {
  id: number
  name: string | null
  gender: string | null
  /** One number, or several joined by ",". */
  phoneNumber: string | null
  grade: string | null
  trade: number | '' | null
  status: number | '' | null
  source: string | null
  usage: string | null
  age: string | null
  remark: string | null
  customerBedRoomNu: string | null
  permanentResidence: string | null
  houseOwnNumber: string | null
  payIntention: string | null
  /** The wished-for district. */
  intentionCityAreaId: number | '' | null
  intentionIsNearSchool: string | null
  decorationSituation: string | null
  hasParkPos: string | null
  isMarried: number | string | null
  hasElevator: string | null
  intentionBlock: string | null
  /** ㎡ and 万元, as a row of a list tells them. */
  intentionArea: string | null
  idealPrice: string | null
  /** The latest follow-up. */
  followInfo: string | null
  enterTime: string | null
  maintainTime: string | null
  /** Who keeps him. */
  employeeId: number
  isShare: number | null
  /** The one colleague he is shared with. */
  sharedEmployeeId: number | string | null
  unilateralFlag: number | null
}

/** The note of one contact with a customer. */
export interface CustomerFollow {
  customerId: number
  customerName: string | null
  /** Who wrote it, and his portrait. */
  employeeName: string | null
  url: string | null
  followTime: string | null
  followType: string | null
  content: string | null
}

export const isSoleAgency = ({ unilateralFlag }: Customer): boolean => unilateralFlag === agencies.sole

/** Choices that travel as the words that people read. */
export const words = (text: string) => asOptions(text.split(' '))

/** The states that an agent sets himself. */
export const statusChoices = [
  { label: '有效', value: customerStates.valid },
  { label: '已购', value: customerStates.boughtElsewhere },
  { label: '已租', value: customerStates.rentedElsewhere },
  { label: '无效', value: customerStates.invalid },
]

export const bedRooms = ['套一', '套二', '套三', '套四', '套五'].map((label, index) => ({ label, value: String(index + 1) }))
