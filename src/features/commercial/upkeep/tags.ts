import type { Data } from '@/api'
import { commercialTypes, type CommercialType } from '@/api/codes/commercial'

export interface TagRow {
  label: string
  /** The field of the record. The choice whether there is a property company has none: it only shows and hides rows. */
  field?: string
  /** Chosen from these, else typed. */
  options?: string[]
  several?: boolean
  placeholder?: string
  unit?: string
  /** With which choice of `propertyChoice` it is shown; "" before there is one. Missing: with any. */
  shownWith?: string[]
}

export const [withProperty, withoutProperty] = ['有物业', '没物业']
const propertyChoice = [withProperty, withoutProperty]
const yesOrNo = ['是', '否']

const finish = { label: '装修', field: 'finish', options: ['毛坯', '精装', '简装', '豪装'] }
const company = { label: '物业', field: 'propertyName', placeholder: '请输入物业公司' }
const fees = [
  { label: '物业费', field: 'propertyFee', placeholder: '请输入物业费', unit: '元/㎡/月', shownWith: [withProperty] },
  { label: '水费', field: 'waterPrice', placeholder: '请输入水费', unit: '元/吨' },
  { label: '电费', field: 'electricPrice', placeholder: '请输入电费', unit: '元/度' },
]
const signing = { label: '随时可签', field: 'signAble', options: ['随时可约', '需要预约'] }

export const tagRows: Record<CommercialType, TagRow[]> = {
  [commercialTypes.shop]: [
    { label: '附属', field: 'subsidiaryFacilities', several: true, options: ['上水', '下水', '燃气', '明火', '烟道', '外摆', '车位'] },
    { label: '状态', field: 'stateBusiness', options: ['营业中', '未营业'] },
    { label: '形态', field: 'morphology', options: ['社区底商', '临街店面', '档口摊位', '商业综合体', '写字楼配套'] },
    finish,
    { label: '物业', options: propertyChoice },
    { ...company, shownWith: [withProperty] },
    ...fees,
    { label: '行业', field: 'industry', several: true, options: ['餐饮', '美容美发', '休闲娱乐', '汽车服务', '零售', '批发', '宾馆租赁'] },
    { label: '状况', field: 'stateShop', options: ['新铺', '二手铺'] },
    signing,
    { label: '描述', field: 'shopDescribe', placeholder: '请输入描述' },
  ],
  [commercialTypes.office]: [
    finish,
    { label: '近地铁', field: 'subway', options: yesOrNo },
    { label: '停车位', field: 'carport', options: ['有', '没有'] },
    { label: '甲级写字楼', field: 'firstOffice', options: yesOrNo },
    { label: '房间', field: 'apartment', several: true, options: ['可注册公司', '带办公家具', '独立会议室'] },
    { label: '是否有物业', options: propertyChoice },
    { ...company, shownWith: ['', withProperty] },
    ...fees,
    signing,
    { label: '描述', field: 'buildingDescribe', placeholder: '请输入描述信息' },
  ],
}

/** By the field of each row: its text, or its ticks in the order of their options. They are saved as lists or joined by ",". */
export type Tags = Record<string, string | string[]>

export function readTags(rows: TagRow[], saved: Data): Tags {
  const texts = rows.flatMap(({ field, options = [], several }) => {
    if (!field) return []
    const text = [saved[field] ?? ''].flat().join(',')
    return [[field, several ? options.filter((name) => text.split(',').includes(name)) : text]]
  })
  return Object.fromEntries(texts)
}
