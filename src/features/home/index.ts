import { defineAsyncComponent } from 'vue'

export const Broadcast = defineAsyncComponent(() => import('./rankings/Broadcast.vue'))
export { promotionLink } from './scanning/codes'
export { scaning } from './scanning/scaning'
export { checkVersion } from './version'
