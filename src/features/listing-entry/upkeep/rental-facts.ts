/*
 * Describes the rental upkeep form as data and builds what it sends. The sections hold the fields,
 * labels and questions of the rows; rentalBody reads the field names back from them, so a row
 * added to a section is sent without further code.
 */
import { pickYear } from '@/runtime/questions'
import type { Value } from '@/runtime/text/values'
import { yesNo, type Row, type Section } from '../fields/rows'

export type HouseRentInfo = Record<string, Value>

const yesOrNo = (field: string, label: string): Row => ({ kind: 'choice', field, label, options: yesNo })

const list = (field: string, label: string, soleCode: string, placeholder: string, missing: string): Row => ({
  kind: 'list',
  field,
  label,
  soleCode,
  placeholder,
  missing,
  required: true,
})

/**
 * The keys are field names of the record, the values go into the labels; each pair becomes a
 * yes-or-no row.
 */
const furniture = {
  washer: '洗衣机',
  refrigerator: '冰箱',
  bed: '床',
  heater: '热水器',
  airConditioning: '空调',
  wardrobe: '衣柜',
  gas: '燃气灶',
  broadband: '宽带',
  TV: '电视',
}

export const rentalSections: Section[] = [
  {
    title: '看房信息',
    rows: [
      list('dealType', '交易权属', 'biulding_deal', '请选择交易权属', '请选择交易权属'),
      list('rentVisitTime', '常规看房时间', 'biulding_rentVisitTime', '请填写租房看房时间', '请选择常规看房时间'),
      list('houseState', '房屋现状', 'biulding_house_state', '请填写房屋现状', '请选择房屋状态'),
    ],
  },
  {
    title: '特色信息',
    rows: [
      {
        kind: 'line',
        field: 'paymentDemand',
        label: '付款要求',
        placeholder: '请输入付款要求(押一付三)',
        required: true,
        missing: '请输入付款方式',
      },
      yesOrNo('parkingPlace', '是否有无车位'),
      { ...yesOrNo('isOwner', '联系人是否为业主'), required: true },
      { kind: 'asked', field: 'decorationYear', label: '装修年份', placeholder: '请选择装修年份', ask: pickYear },
      list('decoration', '装修', 'biulding_decoration_house', '请选择', '请选择装修'),
    ],
  },
  { title: '家具家电', rows: Object.entries(furniture).map(([field, name]) => yesOrNo(field, `是否有${name}`)) },
]

/** Every field of the form and every further key of the stored record; what is empty, 0 or false goes as an empty text. */
export function rentalBody(houseId: Value, record: HouseRentInfo): HouseRentInfo {
  const fields = [...rentalSections.flatMap(({ rows }) => rows.map(({ field }) => field)), ...Object.keys(record)]
  // -1 is truthy and stays, while 0 becomes ''. houseId comes last, so it wins over one in the
  // record: a stored null with '7' given ends as '7'.
  return { ...Object.fromEntries(fields.map((field) => [field, record[field] || ''])), houseId }
}
