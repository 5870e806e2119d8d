/*
 * Carries an estate through the long form: modificationOf turns the loaded detail into editable
 * texts and lists, rulesByTab checks them tab by tab, and bodyOf builds what is sent. The list
 * sentFacts ties the first and last step together, since it names both the facts whose stored
 * zeros are blanked and the facts that go out. The rows at the end describe the input fields, and
 * propertyRows also feeds the range check. None of the functions changes the detail or the form it
 * is given.
 */
import { about, type Rule } from '@/controls/forms/check'
import type { Positioned } from '@/runtime/places/points'
import { isFilled } from '@/runtime/text/values'
import type { Company } from '../companies/companies'
import type { EstateDetail } from '../estate'
import { rangeRules, supplies, type FactRow } from '../facts/rows'
import { isCount, isMissing, textsOf, type Texts } from '../facts/working-copy'

/** What the long form edits. */
interface Modification extends Texts {
  id: number | undefined
  tags: string[]
  kinds: string[]
  propertyCompanies: Company[]
  developerCompanies: Company[]
  /** Where the map starts; it isn't sent. */
  position: Positioned
}

/**
 * A fact that is missing here can be shown and edited but never reaches the server. The literal
 * types let each key index the texts without a cast.
 */
const sentFacts = [
  'name',
  'site',
  'afforestRate',
  'cubage',
  'undergroundCarport',
  'floorCarport',
  'waterType',
  'electricityType',
  'propertyRightType',
  'propertyPrice',
  'getLandDate',
  'itemsDate',
  'deliveryDate',
  'desc',
] as const

/** A stored zero was never filled in, unless it counts parking spaces. */
export function modificationOf(detail: Partial<EstateDetail> = {}): Modification {
  const facts = textsOf(detail)
  // With afforestRate 0 and undergroundCarport 0, the rate becomes '' and the count stays, because
  // a count is blanked on null alone. The blank is what later makes isFilled complain.
  for (const key of sentFacts) if (isCount(key) ? facts[key] === null : isMissing(facts[key])) facts[key] = ''
  // The spread comes first so that the fields below win over facts of the same name. Lists that
  // are null or absent become empty, which the length checks in the rules rely on.
  return {
    ...facts,
    id: detail.id,
    tags: [...(detail.label ?? [])],
    kinds: detail.houseType ?? [],
    propertyCompanies: detail.propertyId ?? [],
    developerCompanies: detail.developersId ?? [],
    position: { longitude: detail.longitude, latitude: detail.latitude },
  }
}

/** By the tabs on which their fields stand. */
export const rulesByTab = (form: Modification, given?: Partial<Modification>): Rule[][] => [
  [
    !!form.id || '缺少小区ID!',
    about('name', isFilled(form.name) || '请填写小区名称!'),
    about('site', isFilled(form.site) || '缺少小区详细地址!'),
    about('desc', isFilled(form.desc) || '请填写小区描述!'),
  ],
  [
    about('kinds', form.kinds.length > 0 || '请选择房屋类型!'),
    about('propertyRightType', !isMissing(form.propertyRightType) || '请填写小区产权年限!'),
    about('afforestRate', isFilled(form.afforestRate) || '请填写小区绿化率!'),
    about('cubage', isFilled(form.cubage) || '请填写小区容积率!'),
    about('undergroundCarport', isFilled(form.undergroundCarport) || '请填写地下车位数!'),
    about('floorCarport', isFilled(form.floorCarport) || '请填写地面车位数!'),
    about('waterType', isFilled(form.waterType) || '请选择小区用水类型!'),
    about('electricityType', isFilled(form.electricityType) || '请选择小区用电类型!'),
  ],
  [
    about('companies', form.propertyCompanies.length > 0 || '请选择物业公司!'),
    about('propertyPrice', !isMissing(form.propertyPrice) || '请填写物业价格!'),
    ...rangeRules(propertyRows, form, given),
  ],
  [about('companies', form.developerCompanies.length > 0 || '请选择开发商!')],
]

/**
 * Leaves position out, and sends companies as ids beside the estate rather than inside it.
 */
export function bodyOf(form: Modification) {
  const { id, tags, kinds, propertyCompanies, developerCompanies } = form
  // The texts are normalised once more because the user may have typed a unit behind a price since
  // the form was filled.
  const texts = textsOf(form)
  // The tags go out as a plain array but the kinds as a JSON string: ['住宅', 'loft'] is sent as
  // '["住宅","loft"]'.
  return {
    developersId: developerCompanies.map((one) => one.id),
    propertyId: propertyCompanies.map((one) => one.id),
    estate: { id, ...Object.fromEntries(sentFacts.map((key) => [key, texts[key]])), label: tags, type: JSON.stringify(kinds) },
  }
}

const placeholder = '请输入'

export const nameRows: FactRow[] = [{ key: 'name', label: '小区名称', placeholder }]

export const buildingRows: FactRow[] = [
  { key: 'propertyRightType', label: '产权', placeholder, unit: '年' },
  { key: 'afforestRate', label: '绿化率', input: 'decimal', unit: '%' },
  { key: 'cubage', label: '容积率', input: 'decimal', unit: '%' },
  { key: 'undergroundCarport', label: '地下车位数', input: 'count', unit: '个' },
  { key: 'floorCarport', label: '地面车位数', input: 'count', unit: '个' },
  { key: 'waterType', label: '用水类型', input: supplies },
  { key: 'electricityType', label: '用电类型', input: supplies },
]

/**
 * rulesByTab stands above this constant and may still use it, because it reads it when called and
 * not while the module loads.
 */
export const propertyRows: FactRow[] = [{ key: 'propertyPrice', label: '物业单价', placeholder, input: 'range', unit: '元/㎡/月' }]

/**
 * No rule asks for these dates, so the form can be sent with them blank.
 */
export const developerRows: FactRow[] = [
  { key: 'itemsDate', label: '开盘时间', input: 'date' },
  { key: 'deliveryDate', label: '交房时间', input: 'date' },
  { key: 'getLandDate', label: '拿地时间', input: 'date' },
]
