/*
 * Holds the form for a listing's physical facts, the rules that decide whether it is complete, and
 * its conversion for sending. A stored record is laid over the blank form, edited as text, checked
 * for the estate alone or for estate and house together, and then turned into numbers and ids. The
 * field lists drive both the checks and the conversion, so a new field usually has to be entered
 * in one of them.
 */
import { inspectedYears, inspectionAnswers } from '@/api/codes/inspection'
import { about, type Rule } from '@/controls/forms/check'
import type { Company } from '@/features/estates'
import { isFilled, type Value } from '@/runtime/text/values'

/** What is typed is held as text, and becomes a number only on sending. */
export const blankPhysics = () => ({
  estateId: '',
  propertyPrice: '',
  buildDate: '',
  propertyId: '',
  propertyName: '',
  trafficVolume: '无',
  chemicalIndustry: '无',
  radiation: '无',
  psychology: '无',
  locationSet: '',
  site: '',
  houseType: '',
  buyTime: '',
  dHouseId: '',
  plateId: '',
  houseArea: '',
  floorHeight: '',
  bedroom: '',
  hall: '',
  toilet: '',
  unitId: '',
  elevator: '',
  hInfoId: '',
  schoolArea: '',
  fullYearDesc: inspectedYears.less as number,
  advantage: '',
  content: '',
  inferiority: '',
  death: inspectionAnswers.no as number,
  fire: inspectionAnswers.no as number,
  explosion: inspectionAnswers.no as number,
  developers: [] as Company[],
  sharedArea: '',
  houseModelId: '',
  onlyHouse: inspectionAnswers.yes as number,
  updateBy: '',
})
export type PhysicsInfo = ReturnType<typeof blankPhysics>
/**
 * Every field may be missing or null in a stored record, so it has to be merged into a blank form
 * before the rules can read it.
 */
export type PhysicsRecord = Partial<Record<Exclude<keyof PhysicsInfo, 'developers'>, Value>> & { developers?: Company[] | null }

export const nuisances = [
  { field: 'trafficVolume', label: '噪音', choices: ['无', '机场', '高速', '铁路'] },
  { field: 'chemicalIndustry', label: '化工', choices: ['无', '加油站', '化工厂', '废水场'] },
  { field: 'radiation', label: '辐射', choices: ['无', '变电站', '高压电力线', '发射台'] },
  { field: 'psychology', label: '心理', choices: ['无', '墓地', '殡仪馆', '监狱'] },
] as const

const ids = ['estateId', 'propertyId', 'dHouseId', 'unitId', 'hInfoId', 'houseModelId'] as const
/** None of them can be 0. */
const neededNumbers = [...ids, 'buildDate', 'floorHeight', 'bedroom', 'hall', 'toilet'] as const
/**
 * `plateId` and `elevator` are converted too, but stay out of the needed ones: an empty one may
 * leave as 0.
 */
const numbers = [...neededNumbers, 'plateId', 'elevator'] as const

type Needed = [field: keyof PhysicsInfo, label: string][]
const neededOfEstate: Needed = [
  ['propertyPrice', '物业费'],
  ['propertyName', '物业公司'],
  ['developers', '开发商'],
  ['buildDate', '建成年限'],
  ...nuisances.map(({ field, label }): Needed[number] => [field, label]),
]
const neededOfHouse: Needed = [
  ['site', '位置'],
  ['houseType', '房屋结构'],
  ['buyTime', '买房时间'],
  ['houseArea', '面积'],
  ['sharedArea', '公摊面积'],
  ['floorHeight', '楼层'],
  ['bedroom', '几室几厅几卫'],
  ['hall', '几室几厅几卫'],
  ['toilet', '几室几厅几卫'],
  ['advantage', '区域/板块优势'],
  ['content', '房源点评'],
  ['inferiority', '房源劣势分析'],
]

/**
 * `String` makes an empty developer list "", so it counts as missing like an empty text. A
 * property price of 0 becomes "0" and passes.
 */
export const estateRules = (form: PhysicsInfo, where = ''): Rule[] =>
  neededOfEstate.map(([field, label]) => about(field, isFilled(String(form[field])) || `请填写${where}${label}`))

/** The second tab is the one that saves, so it asks for everything. */
export function houseRules(form: PhysicsInfo): Rule[] {
  // A hall of "0" is filled in as text but still missing, because `hall` is among the needed
  // numbers; so is anything that isn't a number.
  const isMissing = (field: keyof PhysicsInfo) =>
    !isFilled(String(form[field])) || (neededNumbers.some((number) => number === field) && !Number(form[field]))
  // The order decides which complaint comes first. A build year of "0" passes the estate rules and
  // is caught by the line after them. The house model is also one of `ids`, but is asked for
  // earlier, so its absence gets the more helpful message.
  return [
    ...estateRules(form, '小区信息中的'),
    Number(form.buildDate) > 0 || '请填写小区信息中的建成年限',
    ...neededOfHouse.map(([field, label]) => about(field, !isMissing(field) || `请填写${label}`)),
    Number(form.houseModelId) > 0 || '请先关联户型',
    ids.every((id) => Number(form[id])) || '该房源的楼盘资料不全，请联系楼盘维护人',
  ]
}

/**
 * The order of the spreads matters: numbers and developer ids replace the form's own values.
 * "1998" leaves as 1998 and "" as 0, while fields outside `numbers`, such as `houseArea`, leave as
 * they are held.
 */
export const sentPhysics = (form: PhysicsInfo) => ({
  ...form,
  ...Object.fromEntries(numbers.map((field) => [field, Number(form[field]) || 0])),
  developers: form.developers.map(({ id }) => id),
})
