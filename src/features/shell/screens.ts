import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/mine/mine': { view: () => import('./settings/SettingsScreen.vue'), title: '设置' },
  '/pages/signin/signin': { view: () => import('./sign-in/SignInScreen.vue') },
  '/pages/personalCenter/detailsCenter': { view: () => import('./points/PointsScreen.vue'), title: '工分详细' },
  '/pages/agreement/privacyPolicy': { view: () => import('./web/PolicyScreen.vue'), signedOut: true },
  '/pages/vebview/vebView': { view: () => import('./web/WebScreen.vue') },
  '/pages/houseInspection/createPricingReport/webView': { view: () => import('./web/ReportScreen.vue') },
  '/pages/index/components/chatDetail/chooseFile': { view: () => import('./documents/ChooseFile.vue'), title: '文件选择' },
  '/pages/read': { view: () => import('./web/ReadScreen.vue'), names: ['editor'], title: 'Domvio商学院' },
  '/components/camera/camera1': { view: () => import('./photos/ClockInCamera.vue') },
  '/components/face/firstFace': { view: () => import('./photos/FirstFace.vue') },
})
