import { api } from '@/api'
import type { Code } from '@/api/codes/code'
import type { completeness } from '@/api/codes/estates'
import type { Positioned } from '@/runtime/places/points'
import { listIn } from '@/runtime/text/lists'
import type { Value } from '@/runtime/text/values'
import type { Company } from './companies/companies'

/** What is typed or chosen of an estate, each as one text. */
export const textFacts = [
  'name',
  'alias',
  'address',
  'administrativeAddress',
  'site',
  'desc',
  'buildDate',
  'close',
  'used',
  'afforest',
  'afforestRate',
  'floor',
  'architecture',
  'cubage',
  'carport',
  'undergroundCarport',
  'floorCarport',
  'propertyName',
  'propertyPhone',
  'propertyAddress',
  'waterType',
  'electricityType',
  'waterPrice',
  'electricPrice',
  'propertyPrice',
  'carportPrice',
  'monitoring',
  'propertyRightType',
  'developers',
  'itemsName',
  'addressDesc',
  'getLandDate',
  'itemsDate',
  'deliveryDate',
] as const
export type TextFact = (typeof textFacts)[number]

/** What all replies about an estate share. Prices may carry their units. */
export interface EstateFacts extends Partial<Record<Exclude<TextFact, 'name'>, Value>>, Positioned {
  id: number
  name: string | null
  areaId?: number | null
  areaName?: string | null
  cityName?: string | null
  houseCount?: number | null
  averagePrice?: Value
}

/** As the steps and the older detail get it: lists are texts. */
export interface Estate extends EstateFacts {
  label: string | null
  type: string | null
  community: string | null
  school: string | null
  transport: string | null
  park: string | null
  shopCenter: string | null
  hospitolCenter: string | null
  maintenanceEmployeeInfo: { photoUrl: string | null; name: string | null; deptName: string | null }[] | null
}

export interface EstateListRow extends EstateFacts {
  coverImageUrl: string | null
  tagList: string[] | null
  community: string | null
  /** Only of one's own estates. */
  write?: Code<typeof completeness> | null
}

export interface EstatePicture {
  id: number
  /** One address, or several joined by commas. */
  fileUrl: string | null
  /** Its category. */
  remark: string | null
  fileName: string | null
}

export interface EstateFile {
  url: string | null
  fileId: number
  categoryCnName: string | null
  /** Of a video. */
  coverUrl?: string | null
  coverUrlId?: number | null
}

interface Panorama {
  id: number
  /** Its page. */
  url: string | null
  picture: string | null
}

export interface EstateDetail extends EstateFacts {
  plateName: string | null
  label: string[] | null
  tag2: string[] | null
  houseType: string[] | null
  countOfCarport: Value
  houseSum: Value
  propertyId: Company[] | null
  developersId: Company[] | null
  photoUrl: EstateFile[] | null
  videoUrl: EstateFile[] | null
  aerialPhotography: Panorama[] | null
}

export const loadEstate = async (id: Value) => (await api.getEstateById({ id })).data
export const loadDetail = async (estateId: Value) => (await api.getEstateDetailInfoByEstateId({ estateId: Number(estateId) })).data
export const loadPictures = async (id: Value) => (await api.getImagesByEstateId({ id })).data ?? []

export const addressesOf = ({ fileUrl }: EstatePicture): string[] => fileUrl?.split(',').filter(Boolean) ?? []

/** "科华路", "红星路三段": an estate may keep its road without the last word, which the form writes behind it. */
export const roadText = (address: Value): string => String(address ?? '').replace(/^[^路街道巷段]+$/, '$&路')

/** "2.3元/月/㎡": the server writes the unit otherwise. */
export const feeText = (price: Value): string => String(price ?? '').replace('m²', '㎡')

/** The names in a list that travels as JSON text, or joined by commas. */
export function namesIn(text: string | null | undefined): string[] {
  const listed = listIn<string>(text)
  const names = listed.length ? listed : (text ?? '').replace(/^\[|\]$|"/g, '').split(',')
  return names.flatMap((name) => name.trim() || [])
}
