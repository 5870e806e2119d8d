/** Titles of the screens that are still to be built. A screen that is built has its title in its `screens.ts`. */
export const titles: Record<string, string> = {
  '/pages/roule/index': 'Kestrol规则',
  '/pages/roule/detail': '规则详情',
  '/pages/generalize/index': '我的推广码',
  '/pages/Album/index': '相册',
  '/pages/killAppNumber/index': '注销账号',
}
