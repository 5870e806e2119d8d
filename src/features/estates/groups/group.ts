import { api, type Data } from '@/api'

export interface GroupEstate {
  id: number
  name: string | null
  /** 1 while its facts are incomplete. */
  write: number | null
}

/** Buildings that one department of a store cares for. */
export interface RidgepolePlate {
  id: number
  name: string | null
  manager: string | null
  /** "可申请", "待完善", "审批中", "维护中": requests name them by their codes. */
  status: string | null
  /** The department that has applied for it, or holds it. */
  deptId3: number | null
  estateList: GroupEstate[] | null
}

export const stateCodes = { 可申请: 1, 待完善: 4 }

export interface LinkedBuilding {
  id: number
  estateName: string | null
  ridgepole: string | null
  /** The group that it belongs to already. */
  ridgepolePlateName?: string | null
}

export const loadGroups = async (query: Data) => (await api.getShopRidgepolePlate(query)).data

export type Action = '申请' | '取消申请' | '提交审批' | '完善小区信息' | '去完善'

/** What somebody of the department `deptId` can do with a group. */
export function actionsOf({ status, deptId3, estateList }: RidgepolePlate, deptId: number | undefined): Action[] {
  if (status === '可申请') return ['申请']
  if (status === '维护中') return ['去完善']
  if (status !== '待完善' || !deptId || Number(deptId3) !== deptId) return []
  const isReady = !!estateList?.length && estateList.every(({ write }) => write !== 1)
  return ['取消申请', isReady ? '提交审批' : '完善小区信息']
}

export const buildingText = ({ estateName, ridgepole }: LinkedBuilding) => `${estateName ?? ''}-${ridgepole ?? ''}`

/** Each building once, in the order in which it was first linked. */
export const withBuildings = (linked: LinkedBuilding[], more: LinkedBuilding[]): LinkedBuilding[] => [
  ...new Map([...linked, ...more].map((building) => [building.id, building])).values(),
]
