/*
 * Describes the sale upkeep form as data, and prepares the record behind it. saleSections lists
 * the rows for a kind of trade, built from the small row helpers; saleRecord takes the field names
 * from the same list and fills them from the stored facts. So a row that is added to a section
 * also becomes a key of the record.
 */
import { houseFacts, yearsHeld } from '@/api/codes/listings'
import { pickDate, pickYear } from '@/runtime/questions'
import { asOptions } from '@/runtime/text/lists'
import type { Value } from '@/runtime/text/values'
import { shown, yesNo, type Row, type Section } from '../fields/rows'

export type MaintenanceInfo = Record<string, Value>

/**
 * Returns a marked copy and leaves the given row as it is.
 */
const required = (row: Row): Row => ({ ...row, required: true })
const list = (field: string, label: string, soleCode: string, placeholder = `请选择${label}`): Row => ({
  kind: 'list',
  field,
  label,
  soleCode,
  placeholder,
})
const yesOrNo = (field: string, label: string, placeholder?: string): Row => ({ kind: 'choice', field, label, options: yesNo, placeholder })
const lines = (field: string, label: string): Row => ({ kind: 'lines', field, label, placeholder: label })
const amount = (field: string, label: string, unit: string): Row => ({ kind: 'amount', field, label, unit, placeholder: label })

const yearChoices = [
  { label: '不满', value: yearsHeld.less },
  { label: '满二', value: yearsHeld.two },
  { label: '满五', value: yearsHeld.five },
]

const parking = [
  { label: '有', value: houseFacts.yes },
  { label: '无', value: houseFacts.noParking },
]

/** A day is asked for, and its year is kept. */
const yearOfDay = async ({ title, value }: { title?: string; value: string }) =>
  (await pickDate({ title, value: value && `${value}-01-01`, from: 1950 }))?.slice(0, 4)

/**
 * The kind of trade decides the viewing times: '出售' gives sellVisitTime, '出租' rentVisitTime, '租售'
 * both, and no kind neither. Both rows carry the same label, so the field tells them apart.
 */
export const saleSections = (tradeType = ''): Section[] => [
  {
    title: '看房信息',
    rows: shown(
      list('dealType', '交易权属', 'biulding_deal'),
      ['出售', '租售'].includes(tradeType) &&
        required(list('sellVisitTime', '常规看房时间', 'biulding_sellVisitTime', '请填写售房看房时间')),
      ['出租', '租售'].includes(tradeType) &&
        required(list('rentVisitTime', '常规看房时间', 'biulding_rentVisitTime', '请填写租房看房时间')),
      required(list('houseState', '房屋现状', 'biulding_house_state', '请填写房屋现状')),
    ),
  },
  {
    title: '价格信息',
    rows: [
      required({ kind: 'choice', field: 'fullYearDesc', label: '满N年', options: yearChoices, placeholder: '满N年' }),
      required(yesOrNo('onlyHouse', '是否唯一', '是否唯一')),
      required(lines('paymentDemand', '付款要求')),
      yesOrNo('purchaseLimit', '是否限购', '是否限购'),
      amount('initialPrice', '原购价格', '万'),
      amount('guidancePrice', '指导价', '元/㎡'),
      required(yesOrNo('originalReceipt', '是否提供原始税票')),
    ],
  },
  {
    title: '业主信息',
    rows: [
      required(lines('sellReason', '售房原因')),
      required(list('household', '户口情况', 'form_household')),
      required(list('mortgage', '抵押情况', 'form_mortgage')),
      required(yesOrNo('signAble', '是否随时可签')),
      lines('expectedSellTime', '期望出售周期'),
      required(yesOrNo('propertyRight', '产权是否共有')),
      required(yesOrNo('isOwner', '联系人是否为业主')),
      { kind: 'choice', field: 'maritalStatus', label: '婚姻状况', options: asOptions(['已婚', '未婚', '离异', '丧偶']) },
      required(list('certificateStatus', '证件状态', 'form_certificate_status')),
    ],
  },
  {
    title: '特色信息',
    rows: [
      required(list('schoolArea', '学区名额', 'form_school_area')),
      {
        kind: 'choice',
        field: 'parkingPlace',
        label: '有无车位',
        options: parking,
        // A stored no may be the general one or the one for parking. The options know the latter,
        // so the former is mapped to it; Number lets a text match too.
        read: (stored) => (Number(stored) === houseFacts.no ? houseFacts.noParking : stored),
      },
      required(list('decoration', '装修情况', 'biulding_decoration_house', '请选择')),
      required({ kind: 'asked', field: 'decorationYear', label: '装修时间', ask: pickYear }),
      amount('freeSquare', '赠送面积', '㎡'),
      amount('decorationCost', '装修成本', '万'),
      { kind: 'asked', field: 'deliveryTime', label: '交房时间', ask: yearOfDay },
    ],
  },
]

/** The record to edit and send: every field of the form, shown or not, and the further keys that the server left empty. */
export function saleRecord(id: Value, stored: MaintenanceInfo): MaintenanceInfo {
  // '租售' yields both viewing times, so neither is missing from the record when the form shows just
  // one.
  const fields = saleSections('租售').flatMap(({ rows }) => rows.map(({ field }) => field))
  // Parking starts as none rather than empty; a stored value replaces it below.
  const record: MaintenanceInfo = { ...Object.fromEntries(fields.map((field) => [field, ''])), parkingPlace: houseFacts.noParking }
  // { fullYearDesc: 3, empty: null, filled: 'x' } gives fullYearDesc 3 and empty '', while filled
  // is left out. A form field takes the stored value as it is, even null.
  for (const [key, value] of Object.entries(stored)) {
    if (fields.includes(key)) record[key] = value
    else if (value === null) record[key] = ''
  }
  // The given id comes last, so a stored one can't replace it.
  return { ...record, id }
}
