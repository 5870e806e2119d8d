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
  fullYearDesc: 0,
  advantage: '',
  content: '',
  inferiority: '',
  death: 0,
  fire: 0,
  explosion: 0,
  developers: [] as Company[],
  sharedArea: '',
  houseModelId: '',
  onlyHouse: 1,
  updateBy: '',
})
export type PhysicsInfo = ReturnType<typeof blankPhysics>
export type PhysicsRecord = Partial<Record<Exclude<keyof PhysicsInfo, 'developers'>, Value>> & { developers?: Company[] | null }

export const nuisances = [
  { field: 'trafficVolume', label: '噪音', choices: ['无', '机场', '高速', '铁路'] },
  { field: 'chemicalIndustry', label: '化工', choices: ['无', '加油站', '化工厂', '废水场'] },
  { field: 'radiation', label: '辐射', choices: ['无', '变电站', '高压电力线', '发射台'] },
  { field: 'psychology', label: '心理', choices: ['无', '墓地', '殡仪馆', '监狱'] },
] as const

const estateTexts = ['propertyPrice', 'buildDate', 'propertyName', ...nuisances.map(({ field }) => field)] as const
const houseTexts = ['site', 'houseType', 'buyTime', 'houseArea', 'sharedArea', 'advantage', 'content', 'inferiority'] as const
const ids = ['estateId', 'propertyId', 'dHouseId', 'unitId', 'hInfoId', 'houseModelId'] as const
/** None of them can be 0. */
const neededNumbers = [...ids, 'buildDate', 'floorHeight', 'bedroom', 'hall', 'toilet'] as const
const numbers = [...neededNumbers, 'plateId', 'elevator'] as const

export const isEstateComplete = (form: PhysicsInfo): boolean =>
  estateTexts.every((field) => isFilled(form[field])) && form.developers.length > 0

/** The second tab is the one that saves, so it asks for everything. */
export const isHouseComplete = (form: PhysicsInfo): boolean =>
  isEstateComplete(form) && houseTexts.every((field) => isFilled(form[field])) && neededNumbers.every((field) => Number(form[field]))

export const sentPhysics = (form: PhysicsInfo) => ({
  ...form,
  ...Object.fromEntries(numbers.map((field) => [field, Number(form[field]) || 0])),
  developers: form.developers.map(({ id }) => id),
})
