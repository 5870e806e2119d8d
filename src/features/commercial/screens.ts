/*
 * Declares the commercial pages by path, each with its title, its short names and the view that
 * draws it. A view is imported only when its `view` function is called, so none is loaded along
 * with this table. The tests open pages by the short names, which therefore have to stay as they
 * are.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/business/shopMange/shopMange': { view: () => import('./list/CommercialList.vue'), title: '商业房源', names: ['shopMange'] },
  '/pages/business/bussnessDetial/index': {
    view: () => import('./detail/CommercialDetail.vue'),
    bar: 'picture',
    title: '商业详情',
    names: ['bussnessDetial'],
  },
  '/pages/business/shopGet/index': { view: () => import('./entry/ShopEntry.vue'), title: '新增商铺', names: ['shopGet'] },
  '/pages/business/addWritingBuiding/index/index': {
    view: () => import('./entry/OfficeEntry.vue'),
    title: '新增写字楼',
    names: ['addWritingBuiding'],
  },
  '/pages/business/bussnessCheckReal/index': {
    view: () => import('./upkeep/VerifyOwner.vue'),
    title: '商业房源验真',
    names: ['bussnessCheckReal'],
  },
  '/pages/business/houseEvaluate/index': { view: () => import('./upkeep/WriteReview.vue'), title: '写房评', names: ['houseEvaluate'] },
  '/pages/business/weihu/weihu': { view: () => import('./upkeep/EditTags.vue'), title: '商业维护', names: ['weihu'] },
})
