/** What a customer looks for. */
export interface Wishes {
  /** Name of the wished-for district. */
  intentionLocation: string
  /** 万元 */
  intentionPriceMin: string
  intentionPriceMax: string
  /** ㎡ */
  intentionAreaMin: string
  intentionAreaMax: string
  usage: string
  intention: string
  /** How many houses he is interested in. */
  totalIntentioned: number
}

/** A customer as lists, the detail and the form read him. */
export interface Customer {
  id: number
  name: string
  gender: string
  /** One number, or several joined by ",". */
  phoneNumber: string
  grade: string
  /** 2 buys, 1 rents */
  trade: number | ''
  status: number | ''
  source: string
  usage: string
  age: string
  remark: string
  customerBedRoomNu: string
  /** ㎡ and 万元, as a row of a list tells them. */
  intentionArea: string
  idealPrice: string
  /** The latest follow-up. */
  followInfo: string
  enterTime: string
  maintainTime: string
  /** Who keeps him. */
  employeeId: number
  /** 1: shared with others */
  isShare: number
  /** The one colleague he is shared with. */
  sharedEmployeeId: number | ''
  /** 2: under a buyer-side sole agency */
  unilateralFlag: number
}

const statusNames = ['有效', '预定', '已购', '已租', '我购', '我租', '暂缓', '未知']

export const statusName = (status: number | ''): string => (status ? (statusNames[status - 1] ?? '无效') : '')
export const tradeName = (trade: number | ''): string => (trade ? (trade === 2 ? '求购' : '求租') : '')
export const gradeName = (grade: string): string => (grade ? `${grade}级` : '')
export const isSoleAgency = ({ unilateralFlag }: Customer): boolean => unilateralFlag === 2

/** Choices that travel as the words that people read. */
export const words = (text: string) => text.split(' ').map((word) => ({ label: word, value: word }))

/** The states that an agent sets himself. */
export const statusChoices = [
  { label: '有效', value: 1 },
  { label: '已购', value: 3 },
  { label: '已租', value: 4 },
  { label: '无效', value: 9 },
]

export const bedRooms = ['套一', '套二', '套三', '套四', '套五'].map((label, index) => ({ label, value: String(index + 1) }))
