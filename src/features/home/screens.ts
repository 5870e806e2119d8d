/*
 * Declares the home screen with its path, name and tab; its view is imported only when asked for.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/index/home': { view: () => import('./HomeScreen.vue'), title: '首页', names: ['home'], tab: 2 },
})
