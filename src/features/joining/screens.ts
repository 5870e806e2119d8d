import { screens } from '@/runtime/declared'

export default screens({
  '/pages/entryApply/cooperationMode': { view: () => import('./CooperationMode.vue'), signedOut: true },
})
