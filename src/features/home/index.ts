/*
 * Gathers what this folder offers to others; `Broadcast` is loaded when first rendered.
 */
import { defineAsyncComponent } from 'vue'

export const Broadcast = defineAsyncComponent(() => import('./rankings/Broadcast.vue'))
export { downloadPage, promotionLink } from './scanning/codes'
export { scaning } from './scanning/scaning'
export { checkVersion } from './version'
