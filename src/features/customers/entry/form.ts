import { customerStates, customerTrades } from '@/api/codes/customers'
import { words, type Customer, type Wishes } from '../customer'

/** What an agent writes down about a customer. Ranges are in 万元 and ㎡; yes and no are "1" and "0". */
export const emptyForm = () => ({
  name: '',
  phoneNumber: '',
  gender: '男',
  intentionPriceMin: '',
  intentionPriceMax: '',
  intentionAreaMin: '',
  intentionAreaMax: '',
  trade: customerTrades.buy as number,
  grade: '',
  status: customerStates.valid as number | '',
  permanentResidence: '',
  age: '',
  houseOwnNumber: '',
  payIntention: '',
  usage: '',
  source: '',
  /** The wished-for district, and its name. */
  intentionCityAreaId: '' as number | '',
  region: '',
  intention: '',
  intentionIsNearSchool: '',
  decorationSituation: '',
  customerBedRoomNu: '',
  hasParkPos: '',
  isMarried: 0 as number | string,
  remark: '',
  hasElevator: '',
  intentionBlock: '',
})

export type CustomerForm = ReturnType<typeof emptyForm>
export type CustomerDetails = Partial<Customer & Wishes>

/** The form for a known customer: what isn't known of him stands as in an empty form. */
export function formOf(details: CustomerDetails): CustomerForm {
  const known = { ...details, region: details.intentionLocation }
  return Object.fromEntries(
    Object.entries(emptyForm()).map(([key, usual]) => {
      const value = known[key as keyof CustomerForm]
      return [key, value === undefined || value === null || value === '' ? usual : value]
    }),
  ) as CustomerForm
}

const coded = (text: string, first = 1) => text.split(' ').map((label, index) => ({ label, value: String(index + first) }))
const yesOrNo = (yes: string, no: string) => [
  { label: yes, value: '1' },
  { label: no, value: '0' },
]

export const choices = {
  gender: words('男 女'),
  trade: [
    { label: '求购', value: customerTrades.buy },
    { label: '求租', value: customerTrades.rent },
  ],
  grade: words('A B C D'),
  status: [
    { label: '有效', value: customerStates.valid },
    { label: '无效', value: customerStates.invalid },
    { label: '已购', value: customerStates.boughtElsewhere },
    { label: '已租', value: customerStates.rentedElsewhere },
  ],
  payIntention: coded('全款 商业贷款 公积金贷款 组合贷款'),
  usage: words('商铺 写字楼 别墅 公寓 住宅'),
  source: words('转介绍 亲戚朋友 Domvio 58同城 安居客 抖音 扫街 门店 名单 其他'),
  intention: words('刚需 急迫 改善 投资 其他'),
  intentionIsNearSchool: yesOrNo('是', '否'),
  decorationSituation: words('毛坯房 清水房 简装 精装'),
  hasParkPos: yesOrNo('有', '无'),
  isMarried: coded('未婚 已婚', 0),
}

const mobile = /^1(3\d|4[014-9]|5[0-35-9]|6[2567]|7[0-8]|8\d|9[0-35-9])\d{8}$/
export const isMobileNumber = (text: string): boolean => mobile.test(text)

const isPlainNumber = (text: string): boolean => /^\d+(\.\d+)?$/.test(text)

/** What is wrong with an end of a range in 万元 or ㎡: prices are easily typed in yuan. */
export function faultOfEnd(end: string | number, unit: string): string {
  const text = String(end)
  if (text === '') return ''
  if (!isPlainNumber(text)) return '请填写正确的数字'
  return text.length > 4 ? `最多填写4位，单位为${unit}` : ''
}

/** Only the digits before the point count, and an open end is no fault. */
export const isReversed = (min: string, max: string) => isPlainNumber(min) && isPlainNumber(max) && parseInt(min) > parseInt(max)
