import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/wallet/wallet': { view: () => import('./balance/Wallet.vue'), title: '钱包' },
  '/pages/wallet/alipayPwdEnter': { view: () => import('./password/EnterPassword.vue'), title: '' },
  '/pages/wallet/alipayPwdSetNew': { view: () => import('./password/NewPassword.vue'), title: '' },
  '/pages/wallet/alipayPwdSet': { view: () => import('./password/PasswordForm.vue'), title: '设置交易密码' },
  '/pages/wallet/alipayPwdThaw': { view: () => import('./password/Frozen.vue'), title: '' },
  '/pages/wallet/alipayPwdResetVertify': { view: () => import('./password/CodeCheck.vue'), title: '' },
  '/pages/wallet/resetPwdByface': { view: () => import('./password/FaceCheck.vue'), title: '人脸验证' },
  '/pages/giving/index': { view: () => import('./donations/Statistics.vue'), title: '乐捐数据' },
  '/pages/giving/detail': { view: () => import('./donations/Fund.vue'), title: '提现记录' },
  '/pages/giving/sehnpi': { view: () => import('./donations/WithdrawFund.vue'), title: '乐捐提现审批' },
  '/pages/manualDonation/index': { view: () => import('./donations/ManualDonations.vue'), title: '手动乐捐列表' },
  '/pages/manualDonation/add': { view: () => import('./donations/AddDonation.vue'), title: '新增乐捐' },
  '/pages/salaryForScoreWallet/salaryForScoreWallet': { view: () => import('./salary/Salaries.vue'), title: '我的薪酬' },
  '/pages/salaryForScoreToConfirm/salaryForScoreToConfirm': { view: () => import('./salary/ConfirmSalary.vue'), title: '薪酬确认' },
  '/pages/joinSubsidies/joinActivity/joinActivity': { view: () => import('./subsidies/Subsidies.vue'), title: '加盟补贴' },
  '/pages/joinSubsidies/joinActivity/jionActivityDetail': { view: () => import('./subsidies/ActivityDetail.vue'), title: '活动详情' },
})
