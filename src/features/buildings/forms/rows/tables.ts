/*
 * Declares the rows of the building and unit forms as plain data, each form in a version for one
 * record and a version for many. Rows that several forms share are constants which the forms
 * spread in, so a change to one of them reaches each form that uses it. Cards group rows for
 * display, and the flat definitions append fields without a type: shownRows leaves those out,
 * while startValues still gives them a value. Rows appear in the order of their array.
 */
import { carried, choice, required, text, yesNo, type FormFieldDefinition } from './definition'

/**
 * `of` is the start of the key and also the key of the yes/no row that shows this one: 'fuelGas'
 * gives fuelGasPrice, shown while fuelGas is a yes. A row with that key must be in the same table,
 * or the price never appears.
 */
const price = (of: string, label: string) => text(`${of}Price`, label, `请输入${label}`, { numeric: true, shownBy: of })
/**
 * Not `signed`, so -1 fails the check. An empty count passes unless `required` wraps the row.
 */
const count = (key: string, label: string) => text(key, label, `请输入${label}`, { numeric: true })

const status = choice('status', '是否有效', '请选择状态', 'biulding_status')
/**
 * `required` answers a copy of a field, so the building form can demand these rows while the batch
 * form leaves the same ones optional.
 */
const built = [
  choice('architecture', '建筑结构', '请输入建筑结构', 'biulding_architecture'),
  text('architectureDate', '建造年代', '请输入建造年代', { isSlot: 'year' }),
  choice('architectureType', '建筑类型', '请选择建筑类型', 'biulding_architecture_type'),
  text('dealHouseDate', '交房时间', '请输入交房时间', { isSlot: 'month' }),
]
const supplies = [
  yesNo('fuelGas', '是否有燃气', '是否有燃气'),
  price('fuelGas', '燃气价格'),
  yesNo('heating', '是否暖气', '请输入是否有暖气'),
  price('heating', '供暖价格'),
  choice('hotWater', '热水类型', '请选择热水类型', ['太阳能热水器', '燃气热水器', '电热水器', '集中供热']),
]
const purpose = choice('purpose', '用途', '请选择用途', 'add_biulding_purpose')
const reclaimedWater = [yesNo('reclaimedWater', '是否有中水', '请输入是否有中水'), price('reclaimedWater', '中水价格')]
/**
 * Where these are required, the second is demanded only while the first is a yes, because a hidden
 * row is not checked.
 */
const lifts = [
  yesNo('ridgeAlias', '有无电梯', '请输入有无电梯'),
  yesNo('cargoElevator', '有无客货梯', '请输入有无客货梯', { shownBy: 'ridgeAlias' }),
]

/** Card by card: the building, how it is built, water and gas, lifts. */
export const buildingCards: FormFieldDefinition[][] = [
  [
    ...[
      text('ridgepole', '栋座名', '请输入栋座名'),
      choice('unitName', '单位', '请选择单位', ['栋', '座', '幢', '号', '号楼']),
      status,
      choice('towerType', '楼层类型', '请输入楼层类型', 'biulding_tower_type'),
      purpose,
    ].map(required),
    text('houseSum', '总户数', '', { readonly: true, annotation: '户' }),
    /** The name of the `principal`: shown, and not sent. */
    text('userName', '负责人', '', { readonly: true }),
    text('unit', '单元', '', { readonly: true }),
  ],
  [...built, text('duration', '产权年限', '请输入产权年限', { annotation: '年' })].map(required),
  [...supplies, text('hotWaterPrice', '热水价格', '请输入热水价格', { numeric: true, annotation: '元/吨' }), ...reclaimedWater].map(
    required,
  ),
  lifts.map(required),
]
/**
 * The carried keys have no row, so valuesOf takes them from a loaded record only when they hold a
 * value.
 */
export const buildingFormDefinition = [...buildingCards.flat(), ...carried('principal', 'estateId', 'id')]

/** The same cards for many buildings at once. */
export const batchBuildingCards: FormFieldDefinition[][] = [
  [
    choice('suffix', '栋座名后缀', '请选择栋座名后缀', 'biulding_unit', { require: true, value: '栋' }),
    text('prefix', '栋座名前缀', '请输入栋座名前缀'),
    status,
    choice('towerType', '楼层类型', '请选择楼层类型', 'biulding_tower_type'),
    purpose,
  ],
  [...built, text('duration', '产权年限', '请输入产权年限')],
  [...supplies, ...reclaimedWater],
  lifts,
]
/**
 * The batch form has no row for hotWaterPrice, yet the key stays among its values, as '' unless
 * one is given.
 */
export const batchBuildingFormDefinition = [...batchBuildingCards.flat(), ...carried('hotWaterPrice', 'estateId')]

/**
 * The start value also fills in for a stored null: valuesOf then answers 单元.
 */
const unitName = text('unitName', '单位', '请输入单位', { value: '单元' })
const liftsAndFloors = [
  yesNo('guestCommodity', '是否客货分离', '请选择客货梯是否分离'),
  count('elevator', '电梯数量'),
  count('totalTier', '总层数'),
  count('floorDown', '地下层数'),
  count('floorUp', '地上层数'),
]

export const unitFormDefinition: FormFieldDefinition[] = [
  text('unitNumber', '单元号', '请输入单元号', { require: true }),
  unitName,
  status,
  choice('orientation', '朝向', '请选择朝向', ['东', '南', '西', '北', '东南', '西北', '西南', '东北']),
  ...liftsAndFloors,
  ...carried('ridgeId', 'estateId'),
]

/**
 * unitCount is both required and numeric, so an empty text and "abc" fail alike.
 */
export const batchUnitFormDefinition: FormFieldDefinition[] = [
  required(count('unitCount', '单元数')),
  unitName,
  status,
  yesNo('entranceGuard', '是否门禁', '请选择是否门禁'),
  ...liftsAndFloors,
  ...carried('storiedBuilding', 'estateId'),
]

/** What both unit forms send as numbers. */
export const unitNumberKeys = ['elevator', 'estateId', 'floorDown', 'floorUp', 'totalTier']
