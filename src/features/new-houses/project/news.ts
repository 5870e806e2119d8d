/*
 * Describes a comment on a project and gives each type of news its label; a Map keeps the order of
 * its entries, where an object would sort numeric keys.
 */
import { newsTypes } from '@/api/codes/new-houses'
export interface NewHouseComment {
  /** The author's photo. */
  url: string | null
  employeeName: string | null
  /**
   * A key of typeMap; null has no label there.
   */
  type: number | null
  updateTime: string | null
  comment: string | null
  fileList: { url: string | null }[] | null
}

/** In the order in which they are offered. */
export const typeMap = new Map<number, string>([
  [newsTypes.sales, '销售信息'],
  [newsTypes.campaign, '最新活动'],
  [newsTypes.prices, '价格变动'],
  [newsTypes.discounts, '优惠信息'],
  [newsTypes.project, '楼盘资讯'],
  [newsTypes.construction, '施工进度'],
  [newsTypes.cooperation, '项目合作'],
  [newsTypes.visit, '经纪人带看评论'],
  [newsTypes.other, '其他'],
])
