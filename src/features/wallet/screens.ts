/*
 * Declares the wallet's screens: under each path its component, its title and mostly the names by
 * which other code opens it. The names are a contract with the callers of the navigation, so they
 * have to stay as they are spelled here, even where they differ from the path.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/wallet/wallet': { view: () => import('./balance/Wallet.vue'), title: '钱包', names: ['wallet'] },
  '/pages/wallet/alipayPwdEnter': {
    // A function, so the component is fetched when it is called and not together with this table.
    view: () => import('./password/EnterPassword.vue'),
    bar: 'white',
    title: '',
    names: ['alipayPwdEnter'],
  },
  '/pages/wallet/alipayPwdSetNew': {
    // `finishReset` comes here by name, with the reason `reset`.
    view: () => import('./password/NewPassword.vue'),
    bar: 'white',
    title: '',
    names: ['alipayPwdSetNew'],
  },
  '/pages/wallet/alipayPwdSet': { view: () => import('./password/PasswordForm.vue'), title: '设置交易密码', names: ['alipayPwdSet'] },
  '/pages/wallet/alipayPwdThaw': { view: () => import('./password/Frozen.vue'), bar: 'white', title: '', names: ['alipayPwdThaw'] },
  '/pages/wallet/alipayPwdResetVertify': {
    // `startReset` chooses this one for an account without `haveFaceUrl`.
    view: () => import('./password/CodeCheck.vue'),
    bar: 'white',
    title: '',
    names: ['alipayPwdResetVertify'],
  },
  '/pages/wallet/resetPwdByface': {
    // The name isn't the end of the path: `startReset` asks for `pwdResetByFace`, while the path
    // has `resetPwdByface`.
    view: () => import('./password/FaceCheck.vue'),
    bar: 'none',
    title: '人脸验证',
    names: ['pwdResetByFace'],
  },
  '/pages/giving/index': { view: () => import('./donations/Statistics.vue'), title: '乐捐数据', names: ['giving'] },
  '/pages/giving/detail': { view: () => import('./donations/Fund.vue'), title: '提现记录', names: ['givingDetail'] },
  '/pages/giving/sehnpi': { view: () => import('./donations/WithdrawFund.vue'), title: '乐捐提现审批', names: ['lejuanShenPi'] },
  '/pages/manualDonation/index': {
    // This list has a name, but the form for adding, declared next, has none and is opened by its
    // path.
    view: () => import('./donations/ManualDonations.vue'),
    title: '手动乐捐列表',
    names: ['manualDonation'],
  },
  '/pages/manualDonation/add': { view: () => import('./donations/AddDonation.vue'), title: '新增乐捐' },
  '/pages/salaryForScoreWallet/salaryForScoreWallet': {
    view: () => import('./salary/Salaries.vue'),
    title: '我的薪酬',
    names: ['salaryForScoreWallet'],
  },
  '/pages/salaryForScoreToConfirm/salaryForScoreToConfirm': {
    view: () => import('./salary/ConfirmSalary.vue'),
    title: '薪酬确认',
    names: ['salaryForScoreToConfirm'],
  },
  '/pages/joinSubsidies/joinActivity/joinActivity': {
    view: () => import('./subsidies/Subsidies.vue'),
    title: '加盟补贴',
    names: ['joinActivity'],
  },
  '/pages/joinSubsidies/joinActivity/jionActivityDetail': {
    view: () => import('./subsidies/ActivityDetail.vue'),
    title: '活动详情',
    names: ['jionActivityDetail'],
  },
})
