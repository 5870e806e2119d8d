/*
 * Declares the cooperation mode screen, loaded on demand and marked as signedOut.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/entryApply/cooperationMode': { view: () => import('./CooperationMode.vue'), names: ['cooperationMode'], signedOut: true },
})
