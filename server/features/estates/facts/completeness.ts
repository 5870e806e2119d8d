/*
 * Judges from the stored record whether an estate or a building has all its facts filled in. The
 * estate check walks a fixed list of keys and then asks for car park numbers and a picture;
 * writeOf turns its result into the code that lists show.
 */
import { completeness } from '../../../../src/api/codes/estates'
import { picturesOf, type Estate, type Ridgepole } from '../estates'

const needed = [
  ['name', 'areaId', 'address', 'site', 'community', 'longitude', 'latitude', 'type'],
  ['buildDate', 'close', 'used', 'afforestRate', 'floor', 'architecture', 'cubage', 'carport'],
  ['propertyIds', 'propertyPhone', 'waterType', 'electricityType', 'monitoring'],
  ['waterPrice', 'electricPrice', 'carportPrice', 'propertyPrice'],
  ['developerIds', 'getLandDate', 'deliveryDate'],
].flat() as (keyof Estate)[]

/**
 * For anything but a list Number() decides: undefined, "" and 0 end as 0 and count as empty, while
 * 是 becomes NaN, which differs from 0 and so counts as filled.
 */
const isFilled = (value: unknown) => (Array.isArray(value) ? value.length > 0 : Number(value ?? 0) !== 0)

/** Whether all five steps of the editor would pass. */
export const isComplete = (estate: Estate): boolean =>
  needed.every((key) => isFilled(estate[key])) &&
  (estate.carport !== '是' || (estate.undergroundCarport !== undefined && estate.floorCarport !== undefined)) &&
  picturesOf(estate.id).length > 0

export const writeOf = (estate: Estate) => (isComplete(estate) ? completeness.complete : completeness.lacking)

const isYes = (word: string) => word === '是' || word === '有'

/** Whether the building form would pass it. */
export function isBuildingComplete(one: Ridgepole): boolean {
  const always = [one.unitName, one.status, one.towerType, one.architecture, one.architectureType, one.architectureDate]
  const running = [one.dealHouseDate, one.purpose, one.duration, one.hotWater, one.hotWaterPrice]
  const questions = [
    [one.ridgeAlias, one.cargoElevator],
    [one.heating, one.heatingPrice],
    [one.fuelGas, one.fuelGasPrice],
    [one.reclaimedWater, one.reclaimedWaterPrice],
  ] as const
  // Each question needs an answer, but its detail is needed only after 是 or 有: 否 without a price
  // passes, 有 without one fails.
  return [...always, ...running].every(Boolean) && questions.every(([answer, detail]) => answer && (detail || !isYes(answer)))
}
