import { screens } from '@/runtime/declared'

const view = () => import('./ListingDetail.vue')

export default screens({
  '/pages/house/secondHouseDetailNew/secondHouseDetailNew': { view },
  '/pages/house/rent-house/index': { view },
})
