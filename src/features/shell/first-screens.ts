/*
 * Declares the login screen, whose view is imported when first asked for.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/login/login': { view: () => import('./login/LoginScreen.vue'), names: ['login'], signedOut: true },
})
