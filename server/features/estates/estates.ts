import type { Code } from '../../../src/api/codes/code'
import type { CareLayer, groupStates } from '../../../src/api/codes/estates'
import { refuse, table, type Row } from '../../core'
import { here } from '../../core/pictures'

type YesNo = '是' | '否'

/** A residential estate of the dictionary. Prices and areas are texts, as they were typed. */
export interface Estate extends Row {
  name: string
  alias: string
  cityId: number
  areaId: number
  /** Its sub-area; 0 for none. */
  citySecondAreaId: number
  community: string
  /** Road and house number. */
  address: string
  administrativeAddress: string
  /** Address of the mark on the map. */
  site: string
  /** Both 0 until somebody has marked it. */
  longitude: number
  latitude: number
  desc: string
  label: string[]
  type: string[]
  status: '有效' | '无效'
  /** Kilometres from the estate within which photos on site are taken. */
  emptyLookDistance: number
  newHouseId?: number
  createdId?: number
  createTime?: string
  modifierId?: number

  buildDate?: string
  close?: YesNo
  used?: YesNo
  afforest?: string
  afforestRate?: string
  floor?: string
  architecture?: string
  cubage?: string
  carport?: YesNo
  undergroundCarport?: number
  floorCarport?: number

  propertyIds?: number[]
  propertyPhone?: string
  propertyAddress?: string
  waterType?: '民用' | '商用'
  electricityType?: '民用' | '商用'
  waterPrice?: string
  electricPrice?: string
  propertyPrice?: string
  carportPrice?: string
  monitoring?: YesNo
  propertyRightType?: string

  developerIds?: number[]
  itemsName?: string
  addressDesc?: string
  getLandDate?: string
  itemsDate?: string
  deliveryDate?: string
}

export interface EstateMedia extends Row {
  estateId: number
  /** "正门图", "效果图", "实景图", "鸟瞰图", "总平图", "视频" or "全景图". */
  remark: string
  /** The picture, the film, or the cover of a panorama. */
  fileUrl: string
  /** Only a panorama that was shot has none. */
  fileId?: number
  /** Still of a video, and its file. */
  coverUrl?: string
  coverUrlId?: number
  /** The page of a panorama. */
  link?: string
}

/** A building: its name and the word that follows it. What nobody has filled in is "" or 0. */
export interface Ridgepole extends Row {
  estateId: number
  ridgepole: string
  unitName: string
  status: string
  towerType: string
  architecture: string
  architectureType: string
  /** Year of construction. */
  architectureDate: string
  dealHouseDate: string
  /** Whether the building has lifts: the server's name for it. */
  ridgeAlias: string
  cargoElevator: string
  heating: string
  heatingPrice: string
  /** Yes is 有 or 是, by the form that wrote it. */
  fuelGas: string
  fuelGasPrice: string
  reclaimedWater: string
  reclaimedWaterPrice: string
  hotWater: string
  hotWaterPrice: string
  purpose: string
  duration: number
  principal?: number
}

export interface BuildingUnit extends Row {
  estateId: number
  ridgeId: number
  unitNumber: string
  unitName: string
  status: string
  orientation: string
  floorUp: number
  floorDown: number
  totalTier: number
  /** Number of lifts. */
  elevator: number
  /** Yes is 有 or 是, by the form that wrote it. */
  entranceGuard: string
  guestCommodity: string
}

/** A room that listings point to. */
export interface DictionaryHouse extends Row {
  estateId: number
  ridgeId: number
  unitId: number
  floorHeight: number
  /** A text where it is no number, such as "A101". */
  houseNumber: number | string
  status: string
  /** Its house type, -1 for none. */
  houseModelId: number
}

export interface HouseModel extends Row {
  estateId: number
  newHouseId?: number
  name: string
  /** Rooms, halls, baths and balconies. */
  countF: number
  countT: number
  countW: number
  countY: number
  direction: string
  buildSqure: number
  houseArea: number
  sharedArea: number
  freeArea: number
  /** The plan. */
  fileUrl: string
  fileId?: number
  evaluate: string
  /** Yuan for a square metre. */
  price?: number
  /** A picture of its VR view, once that is shot. */
  vrUrl: string
}

/** An estate in the care of a store or a team. */
export interface MaintainPlate extends Row {
  deptId: number
  estateId: number
  layer: CareLayer
  /** The house types that a team mainly sells there. */
  mainModelIds?: number[]
}

/** Buildings that a store gives into the care of one of its franchise stores. */
export interface RidgepolePlate extends Row {
  name: string
  ridgeIds: number[]
  /** The store that owns the group and the department that has applied for it or keeps it (-1: none). */
  deptId: number
  deptId3: number
  status: Code<typeof groupStates>
}

export const estates = table<Estate>('estates', { from: 15_001 })
export const estateMedia = table<EstateMedia>('estateMedia', { from: 15_501 })
export const ridgepoles = table<Ridgepole>('ridgepoles', { from: 16_001 })
export const units = table<BuildingUnit>('units', { from: 17_001 })
export const houseModels = table<HouseModel>('houseModels', { from: 18_001 })
export const rooms = table<DictionaryHouse>('rooms', { from: 20_001 })
export const maintainPlates = table<MaintainPlate>('maintainPlates', { from: 19_001 })
export const ridgepolePlates = table<RidgepolePlate>('ridgepolePlates', { from: 19_501 })

export const mediaOfEstate = estateMedia.by((one) => one.estateId)
export const ridgepolesOf = ridgepoles.by((one) => one.estateId)
export const unitsOf = units.by((one) => one.ridgeId)
export const roomsOf = rooms.by((one) => one.unitId)
export const houseModelsOf = houseModels.by((one) => one.estateId)

/** "3栋", "1单元": how buildings and units are named wherever a place is told. */
export const buildingName = (one: Ridgepole | undefined) => (one ? one.ridgepole + one.unitName : '')
export const unitName = (one: BuildingUnit | undefined) => (one ? one.unitNumber + one.unitName : '')

export const pictureKinds = ['正门图', '实景图', '鸟瞰图', '总平图', '效果图']

export const picturesOf = (estateId: number) => mediaOfEstate(estateId).filter(({ remark }) => pictureKinds.includes(remark))

/** The gate, else any picture. */
export function coverOf(estateId: number): string {
  const pictures = picturesOf(estateId)
  return (pictures.find(({ remark }) => remark === '正门图') ?? pictures[0])?.fileUrl ?? ''
}

export const panoramaPageOf = (estateId: number) => `${here}/pages/panorama/${estateId}`

export const estateNamed = (id: unknown): Estate => estates.get(id) ?? refuse('该小区不存在')

/** Who cares for an estate at a level. */
export const careOf = (estateId: number, layer: CareLayer) => maintainPlates.find((one) => one.estateId === estateId && one.layer === layer)

/** Estates that the departments care for at their level. */
export const caredFor = (deptIds: ReadonlySet<number>, layer: CareLayer) =>
  new Set(maintainPlates.where((one) => one.layer === layer && deptIds.has(one.deptId)).map((one) => one.estateId))

/** Most keep their road without its 路, which the form writes behind it; some were typed whole, as "红星路三段". */
export const roadOf = ({ address }: Estate): string => (/[路街道巷段]/.test(address) ? address : `${address}路`)
