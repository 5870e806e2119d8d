import { defineAsyncComponent } from 'vue'

/** `<SwiperList :estate-id>`: an estate's buildings, units and rooms to look at. Taps on its cards reach what it stands in. */
export const SwiperList = defineAsyncComponent(() => import('./cards/SwiperList.vue'))
export type { HouseModel } from './house-types/house-type'
export { showHouseTypeVr, showVrPage } from './house-types/vr'
