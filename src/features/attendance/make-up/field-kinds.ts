import { fieldWork, halvesOfDay, type HalfOfDay } from '@/api/codes/attendance'
import type { Positioned } from '@/runtime/places/points'

type Told = 'customerName' | 'customerPhone' | 'empName' | 'locationName' | 'estateName' | 'houseNumber'
type Time = 'confirmVisitTime' | 'signContactTime' | 'reviewTime' | 'signingTime'
type Picture = 'waterMarkPhotoPath' | 'visitEvidencePath' | 'url'

/** Work of today that kept somebody from punching. Each list fills what its kind shows. */
export type FieldRecord = { id: number } & Positioned & Partial<Record<Told | Time | Picture, string | null>>
/** It stands for the half of the day that it was listed for. */
export type ChosenRecord = FieldRecord & { flag: HalfOfDay }

export interface FieldKind {
  menuText: string
  name: string
  list: 'getReportRecord' | 'getReTakeLookRecord' | 'getSignRecord' | 'getTakeLookRecord' | 'getAfterSalesRecord'
  title: Told[]
  /** In the picker, where that differs. */
  shortTitle?: Told[]
  time?: [label: string, field: Time]
  /** The record's own pictures are the evidence: no photo is taken. */
  ownPictures?: true
  /** It has types of its own, and can be sent from anywhere. */
  afterSales?: true
}

const atProject: Told[] = ['empName', 'locationName']

/** Their numbers count from 1. */
export const fieldKinds: FieldKind[] = [
  {
    menuText: '新房带看补卡',
    name: '新房带看',
    list: 'getReportRecord',
    title: atProject,
    time: ['到场时间：', 'confirmVisitTime'],
    ownPictures: true,
  },
  { menuText: '新房复看补卡', name: '复看', list: 'getReTakeLookRecord', title: atProject },
  { menuText: '新房签约补卡', name: '签约', list: 'getSignRecord', title: atProject, time: ['签约时间：', 'signContactTime'] },
  {
    menuText: '二手带看补卡',
    name: '二手带看',
    list: 'getTakeLookRecord',
    title: ['estateName'],
    time: ['签约时间：', 'reviewTime'],
    ownPictures: true,
  },
  {
    menuText: '售后服务补卡',
    name: '售后服务',
    list: 'getAfterSalesRecord',
    title: ['estateName', 'houseNumber'],
    shortTitle: ['houseNumber'],
    time: ['签约时间：', 'signingTime'],
    afterSales: true,
  },
]

export const afterSalesTypes = [
  { label: '贷款', value: fieldWork.loan },
  { label: '过户', value: fieldWork.transfer },
  { label: '交房', value: fieldWork.handover },
]

const withPhoto: number[] = [fieldWork.revisit, fieldWork.newHouseSigning, fieldWork.loan]
export const needsPhoto = (makeCardType: number): boolean => withPhoto.includes(makeCardType)

/** The afternoon begins at 13:00. */
export const halfOfDay = (now: Date): HalfOfDay => (now.getHours() < 13 ? halvesOfDay.morning : halvesOfDay.afternoon)
