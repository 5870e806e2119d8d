/*
 * Declares the screens of this feature for the navigation. The key is the screen's address, and
 * `names` holds the short names by which other code opens it, such as 'webView2' for reports in
 * `navigateToWeb`. Renaming an entry therefore breaks its callers.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * Views are functions around `import()`, so a screen's code is loaded when it is first needed and
 * not at the start. The privacy policy alone is marked `signedOut`.
 */
export default screens({
  '/pages/mine/mine': { view: () => import('./settings/SettingsScreen.vue'), title: '设置', names: ['mine'] },
  '/pages/signin/signin': { view: () => import('./sign-in/SignInScreen.vue'), bar: 'none', names: ['signin'] },
  '/pages/personalCenter/detailsCenter': { view: () => import('./points/PointsScreen.vue'), title: '工分详细', names: ['detailsCenter'] },
  '/pages/agreement/privacyPolicy': { view: () => import('./web/PolicyScreen.vue'), signedOut: true, names: ['privacyPolicy'] },
  '/pages/vebview/vebView': { view: () => import('./web/WebScreen.vue'), names: ['vebView'] },
  '/pages/houseInspection/createPricingReport/webView': { view: () => import('./web/ReportScreen.vue'), names: ['webView2'] },
  '/pages/index/components/chatDetail/chooseFile': {
    view: () => import('./documents/ChooseFile.vue'),
    title: '文件选择',
    names: ['chooseImFile'],
  },
  '/pages/read': { view: () => import('./web/ReadScreen.vue'), names: ['editor'], title: 'Domvio商学院' },
  '/components/camera/camera1': { view: () => import('./photos/ClockInCamera.vue'), bar: 'none', names: ['camera1'] },
  '/components/face/firstFace': { view: () => import('./photos/FirstFace.vue'), bar: 'none', names: ['firstFace'] },
})
