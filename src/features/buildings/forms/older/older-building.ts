/*
 * Defines the older building form as data: its rows grouped into four cards, the table of values
 * that it holds, and the rules for what must be filled in. What is needed depends on the answers
 * so far. `neededNow` decides that for both the stars and the checks, so a row with a star is also
 * one that is checked.
 */
import { about, type Rule } from '@/controls/forms/check'
import { isYes } from '../../dictionary'
import { carried, choice, text, yesNo, type FormFieldDefinition, type Values } from '../rows/definition'

/**
 * The label also forms the prompt: 燃气价格 with m³ gives 请填写燃气价格 and the note 元 / m³.
 */
const price = (key: string, label: string, per: string) => text(key, label, `请填写${label}`, { numeric: true, annotation: `元 / ${per}` })

/** What the server keeps: it goes along only with a photo. */
export const figures = ['tier', 'houseSum', 'house', 'unit']

/**
 * Gas is answered with 有 or 无 while other questions use `yesNo`; `isYes` accepts 有 as well as 是,
 * so the rules below work with both wordings.
 */
export const olderBuildingCards = {
  building: [
    text('ridgepole', '栋座名', '请输入栋座名字'),
    choice('unitName', '单位', '请选择单位', 'biulding_unit'),
    choice('status', '状态', '请填写状态', 'biulding_status', { value: '有效' }),
    choice('towerType', '楼层类型', '请选择楼层类型', 'biulding_tower_type'),
    choice('purpose', '用途', '用途', 'add_biulding_purpose'),
  ],
  construction: [
    choice('architecture', '建筑结构', '请选择建筑结构', 'biulding_architecture'),
    text('architectureDate', '建造年代', '请选择建造年代', { isSlot: 'year' }),
    choice('architectureType', '建筑类型', '建筑类型', 'biulding_architecture_type'),
    text('dealHouseDate', '交房时间', '请选择', { isSlot: 'month' }),
  ],
  supplies: [
    choice('fuelGas', '有无燃气', '有无燃气', ['有', '无']),
    price('fuelGasPrice', '燃气价格', 'm³'),
    yesNo('heating', '是否供暖', '是否供暖'),
    price('heatingPrice', '暖供价格', 'm³'),
    choice('hotWater', '热水类型', '请选择热水类型', 'biulding_hotWater'),
    price('hotWaterPrice', '热水价格', '吨'),
    yesNo('reclaimedWater', '是否有中水', '是否有中水'),
    price('reclaimedWaterPrice', '中水价格', '吨'),
  ],
  lifts: [yesNo('ridgeAlias', '是否有电梯', '是否有电梯'), yesNo('cargoElevator', '是否有客货梯标示', '是否有客货梯标示')],
}

/**
 * A field added to a card enters the table by itself. `duration` has no row on the cards and
 * starts at 70, which also satisfies its rule below; the carried keys have no row either.
 */
export const olderBuildingTable = [
  ...Object.values(olderBuildingCards).flat(),
  { key: 'duration', value: '70' },
  ...carried('id', 'estateId', 'architectureSource', ...figures),
]

/** In the order in which they are checked: the field, its name in the message, and the question whose yes asks for it. */
const needed: [key: string, name: string, askedBy?: string][] = [
  ['ridgepole', '栋座名'],
  ['unitName', '单位'],
  ['status', '状态'],
  ['towerType', '楼层类型'],
  ['architecture', '建筑结构'],
  ['ridgeAlias', '有无电梯'],
  ['cargoElevator', '有无客货梯标示', 'ridgeAlias'],
  ['dealHouseDate', '交房时间'],
  ['heating', '是否供暖'],
  ['heatingPrice', '暖供价格', 'heating'],
  ['fuelGas', '有无燃气'],
  ['fuelGasPrice', '燃气价格', 'fuelGas'],
  ['reclaimedWater', '是否有中水'],
  ['reclaimedWaterPrice', '中水价格', 'reclaimedWater'],
  ['hotWater', '热水类型'],
  ['hotWaterPrice', '热水价格'],
  ['purpose', '用途'],
  ['architectureDate', '建造年代'],
  ['architectureType', '建筑类型'],
  ['duration', '产权年代'],
]

/**
 * An entry without a question is needed at any time. With `fuelGas` at 有 its price is needed too;
 * with 无, or before an answer, it is not. The price of hot water has no such condition, because
 * `hotWater` asks for a kind and not for a yes.
 */
const neededNow = (values: Values) => needed.filter(([, , askedBy]) => !askedBy || isYes(values[askedBy]))

/** The rows of a card, with a star on those that are asked for by now. */
export const withStars = (card: FormFieldDefinition[], values: Values): FormFieldDefinition[] =>
  card.map((field) => ({ ...field, require: neededNow(values).some(([key]) => key === field.key) }))

/**
 * Spaces alone count as empty, while '0' passes because it is text. The rules keep the order of
 * `needed`, so moving an entry there changes which message comes first.
 */
export const olderBuildingRules = (values: Values): Rule[] =>
  neededNow(values).map(([key, name]) => about(key, Boolean(values[key]?.trim()) || `${name}不能为空`))
