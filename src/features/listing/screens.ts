import { screens } from '@/runtime/navigation/declared'

const view = () => import('./ListingDetail.vue')

export default screens({
  '/pages/house/secondHouseDetailNew/secondHouseDetailNew': { view },
  '/pages/house/rent-house/index': { view },
})
