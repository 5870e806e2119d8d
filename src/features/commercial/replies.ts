import type { Data } from '@/api'
declare module '@/api/replies' {
  interface Replies {
    getImgByShopId: { fileUrl: string | null }[] | null
    getOfficeBuildingImg: { photoUrl: string | null }[] | null
    repetitionShop: { id: number } | null
    stickUpForShopEcho: Data | null
  }
}
