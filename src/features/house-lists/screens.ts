import { screens } from '@/runtime/navigation/declared'

const view = () => import('./HouseNew.vue')

export default screens({
  '/pages/houseNew/houseNew': { view, names: ['houseNew'], title: '房源' },
  '/pages/index/house': { view, names: ['houseTab'], title: '房源' },
  '/pages/index/pages/newSecondHouseResourceSearch': {
    view: () => import('./search/HouseSearch.vue'),
    title: '搜索',
    names: ['newSecondHouseResourceSearch'],
  },
})
