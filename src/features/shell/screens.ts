import { screens } from '@/runtime/declared'

export default screens({
  '/pages/login/login': { view: () => import('./LoginScreen.vue'), signedOut: true },
  '/pages/mine/mine': { view: () => import('./SettingsScreen.vue') },
  '/pages/signin/signin': { view: () => import('./SignInScreen.vue') },
  '/pages/personalCenter/detailsCenter': { view: () => import('./PointsScreen.vue') },
  '/pages/agreement/privacyPolicy': { view: () => import('./PolicyScreen.vue'), signedOut: true },
  '/pages/vebview/vebView': { view: () => import('./WebScreen.vue') },
  '/pages/houseInspection/createPricingReport/webView': { view: () => import('./ReportScreen.vue') },
  '/pages/index/components/chatDetail/chooseFile': { view: () => import('./ChooseFile.vue'), title: '文件选择' },
  '/pages/read': { view: () => import('./ReadScreen.vue'), names: ['editor'], title: 'Domvio商学院' },
  '/components/camera/camera1': { view: () => import('./ClockInCamera.vue') },
  '/components/face/firstFace': { view: () => import('./FirstFace.vue') },
})
