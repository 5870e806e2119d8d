import { screens } from '@/runtime/declared'

export default screens({
  '/pages/login/login': { view: () => import('./LoginScreen.vue'), signedOut: true },
})
