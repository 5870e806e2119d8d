import { api } from '@/api'
import type { Code } from '@/api/codes/code'
import { completeness, groupWords } from '@/api/codes/estates'
import type { DataFor } from '@/api/requests'

export interface GroupEstate {
  id: number
  name: string | null
  write: Code<typeof completeness> | null
}

/** Buildings that one department of a store cares for. */
export interface RidgepolePlate {
  id: number
  name: string | null
  manager: string | null
  status: Code<typeof groupWords> | null
  /** The department that has applied for it, or holds it. */
  deptId3: number | null
  estateList: GroupEstate[] | null
}

export interface LinkedBuilding {
  id: number
  estateName: string | null
  ridgepole: string | null
  /** The group that it belongs to already. */
  ridgepolePlateName?: string | null
}

export const loadGroups = async (query: DataFor<'getShopRidgepolePlate'>) => (await api.getShopRidgepolePlate(query)).data

export type Action = '申请' | '取消申请' | '提交审批' | '完善小区信息' | '去完善'

/** What somebody of the department `deptId` can do with a group. */
export function actionsOf({ status, deptId3, estateList }: RidgepolePlate, deptId: number | undefined): Action[] {
  if (status === groupWords.free) return ['申请']
  if (status === groupWords.kept) return ['去完善']
  if (status !== groupWords.incomplete || !deptId || Number(deptId3) !== deptId) return []
  const isReady = !!estateList?.length && estateList.every(({ write }) => write !== completeness.lacking)
  return ['取消申请', isReady ? '提交审批' : '完善小区信息']
}

export const buildingText = ({ estateName, ridgepole }: LinkedBuilding) => `${estateName ?? ''}-${ridgepole ?? ''}`

/** Each building once, in the order in which it was first linked. */
export const withBuildings = (linked: LinkedBuilding[], more: LinkedBuilding[]): LinkedBuilding[] => [
  ...new Map([...linked, ...more].map((building) => [building.id, building])).values(),
]
