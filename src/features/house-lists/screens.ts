/*
 * Declares the house list and search screens by address. Views load through dynamic imports when
 * asked for, and two addresses share the list view.
 */
import { screens } from '@/runtime/navigation/declared'

const view = () => import('./HouseNew.vue')

export default screens({
  '/pages/houseNew/houseNew': { view, bar: 'search', names: ['houseNew'], title: '房源' },
  '/pages/index/house': { view, bar: 'search', names: ['houseTab'], title: '房源' },
  '/pages/index/pages/newSecondHouseResourceSearch': {
    view: () => import('./search/HouseSearch.vue'),
    bar: 'search',
    title: '搜索',
    names: ['newSecondHouseResourceSearch'],
  },
})
