/*
 * Declares the feature's screens, each under its full path with a loader for its view, a title and
 * a list of short names. Every loader is a function around `import()`, so a view's code is fetched
 * when the loader is called, not when this table is read. Apart from `personCenter`, the short
 * name repeats the last part of the path, while the component is often called something else.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * The paths are object keys and have to be unique. Titles need not be: `roleReversal` and
 * `processSteps` share one.
 */
export default screens({
  '/pages/index/mine': { view: () => import('./centre/PersonCenter.vue'), title: '个人中心', names: ['personCenter'] },
  '/pages/index/pages/information': { view: () => import('./profile/Information.vue'), title: '个人资料', names: ['information'] },
  '/pages/index/pages/infoDetail': { view: () => import('./profile/InfoDetail.vue'), title: '编辑资料', names: ['infoDetail'] },
  '/pages/index/pages/changePwd': { view: () => import('./profile/ChangePassword.vue'), title: '修改密码', names: ['changePwd'] },
  '/pages/index/pages/headImg': { view: () => import('./profile/Badge.vue'), title: '工牌头像', names: ['headImg'] },
  '/pages/index/pages/personalInformation': {
    view: () => import('./stars/WorkPoints.vue'),
    title: '星级与工分',
    names: ['personalInformation'],
  },
  '/pages/index/pages/salaryScoreManagement': {
    view: () => import('./stars/PayPoints.vue'),
    title: '工分薪酬',
    names: ['salaryScoreManagement'],
  },
  '/pages/index/pages/liftingRecord': { view: () => import('./stars/LiftingRecord.vue'), title: '升降级记录', names: ['liftingRecord'] },
  '/pages/index/pages/understand': { view: () => import('./stars/Ratios.vue'), title: '星级提成', names: ['understand'] },
  '/pages/index/pages/changeRole': { view: () => import('./changes/ChangeRole.vue'), title: '角色变更', names: ['changeRole'] },
  '/pages/index/pages/roleReversal': { view: () => import('./changes/RoleReversal.vue'), title: '异动申请', names: ['roleReversal'] },
  '/pages/index/pages/processSteps': { view: () => import('./changes/ProcessSteps.vue'), title: '异动申请', names: ['processSteps'] },
  '/pages/index/pages/freedom': { view: () => import('./members/Members.vue'), title: '代理异动', names: ['freedom'] },
  '/pages/index/pages/agencyTransaction': {
    // Not to be confused with `changeRole`, whose title is similar but whose view is in `changes`.
    view: () => import('./members/AgentChange.vue'),
    title: '角色异动',
    names: ['agencyTransaction'],
  },
  '/pages/index/pages/franchiseStore': { view: () => import('./members/FranchiseStores.vue'), title: '加盟店', names: ['franchiseStore'] },
  '/pages/index/pages/franchiseStoreDetail': {
    view: () => import('./members/EndStore.vue'),
    title: '解除加盟店',
    names: ['franchiseStoreDetail'],
  },
})
