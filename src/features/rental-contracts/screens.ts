import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/myContract/components/toContractDetail/toContractDetail': { view: () => import('./papers/SigningScreen.vue'), title: '在线签约' },
})
