/*
 * Turns an estate into rows of label, value and options for display. Three of the lists read the
 * older `Estate`, whose own lists are texts and have to be split into names first; `keyFactsOf`
 * reads `EstateDetail`, where the house types are an array already.
 */
import type { Fact } from '@/controls/records/facts'
import type { Value } from '@/runtime/text/values'
import { feeText, namesIn, type Estate, type EstateDetail } from '../estate'

/**
 * Named so that a row can say `{ wide }`. In `factsOf` twelve rows come before the wide ones and
 * make six pairs; a single row added there would shift the pairing.
 */
const wide = true

export const figuresOf = (estate: Estate): Fact[] => [
  ['建造时间', estate.buildDate, { unit: '年' }],
  ['建筑面积', estate.architecture, { unit: '㎡' }],
  ['绿化率', estate.afforestRate, { unit: '%' }],
]

/**
 * Both `["a","b"]` and "a,b" give "a、b"; null gives an empty text.
 */
const names = (text: string | null) => namesIn(text).join('、')
/**
 * Two counts share one text in `factsOf`, so the dash is put in here for each: null, 0 and words
 * give "—", "12" gives 12.
 */
const spaces = (count: Value) => Number(count) || '—'

/** Two to a line. */
export const factsOf = (estate: Estate): Fact[] => [
  ['社区：', names(estate.community)],
  ['所属社区：', names(estate.community)],
  ['物业公司：', estate.propertyName],
  ['封闭情况：', estate.close],
  ['容积率：', estate.cubage, { unit: '%' }],
  ['用水类型：', estate.waterType],
  ['占地面积：', estate.floor, { unit: '㎡' }],
  ['用电类型：', estate.electricityType],
  ['总户数：', estate.houseCount],
  ['物业价格：', feeText(estate.propertyPrice)],
  ['房屋类型：', names(estate.type)],
  ['停车服务费：', estate.carportPrice],
  ['楼盘标签：', names(estate.label), { wide }],
  ['车位信息：', `地面车位：${spaces(estate.floorCarport)}\n地下车位：${spaces(estate.undergroundCarport)}`, { wide }],
  ['地址：', estate.site, { wide }],
  ['小区描述：', estate.desc, { wide }],
]

export const facilitiesOf = (estate: Estate): Fact[] => [
  ['配套学校：', estate.school],
  ['配套交通：', estate.transport],
  ['配套公园：', estate.park],
  ['购物中心：', estate.shopCenter],
  ['医疗中心：', estate.hospitolCenter],
]

/**
 * `|| null` hands a count of 0 on as not filled in, instead of as a real zero with its unit.
 */
export const keyFactsOf = (detail: EstateDetail): Fact[] => [
  ['房屋类型：', detail.houseType?.join(',')],
  ['车位数量：', detail.countOfCarport || null, { unit: '个' }],
  ['用电类型：', detail.electricityType],
  ['用水类型：', detail.waterType],
  ['绿化率：', detail.afforestRate, { unit: '%' }],
  ['户数：', detail.houseSum || null, { unit: '户' }],
  ['容积率：', detail.cubage],
  ['产权：', detail.propertyRightType || null, { unit: '年' }],
]
