import type { EmployeeType } from './people'

/** Screens test the ids 8, 12, 36, 54, 11140 and 11142. */
export const roles = [
  { id: 8, name: '总经理' },
  { id: 12, name: '业务副总' },
  { id: 54, name: '总监' },
  { id: 20, name: '加盟店东' },
  { id: 21, name: '独立经纪人' },
  { id: 22, name: '自由经纪人' },
  { id: 23, name: '渠道经纪人' },
  { id: 24, name: '渠道店东' },
  { id: 25, name: '租售中心' },
  { id: 36, name: '签约专员' },
  { id: 11140, name: '培训专员' },
  { id: 11142, name: '活动专员' },
]

export const rolesByType: Record<EmployeeType, number[]> = {
  [-1]: [8],
  0: [36, 11140, 11142],
  1: [12],
  2: [54],
  3: [20],
  4: [21],
  5: [22],
  6: [23],
  7: [24],
  8: [25],
}
