export interface NewHouseComment {
  /** The author's photo. */
  url: string | null
  employeeName: string | null
  type: number | null
  updateTime: string | null
  comment: string | null
  fileList: { url: string | null }[] | null
}

/** In the order in which they are offered. */
export const typeMap = new Map([
  [2, '销售信息'],
  [3, '最新活动'],
  [4, '价格变动'],
  [5, '优惠信息'],
  [6, '楼盘资讯'],
  [7, '施工进度'],
  [9, '项目合作'],
  [1, '经纪人带看评论'],
  [8, '其他'],
])
