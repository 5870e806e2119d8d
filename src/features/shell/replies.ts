import type { Login } from '@/store/session'

declare module '@/api/replies' {
  interface Replies {
    accountLogin: Partial<Login> | null
    userLoginphoneNumber: { Authorization: string | null; user: { phoneNumber: string | null } | null } | null
    codeLogin: string | null
    getHousePointsRecordList: { list?: HousePoints[] }
  }
}

/** What people who look after a group of buildings get instead. */
export interface HousePoints {
  id: number
  changePoints: number | null
  createTime: string | null
  category: string | null
  remark: string | null
}
