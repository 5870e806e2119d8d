import { screens } from '@/runtime/navigation/declared'

const partnerForm = () => import('./applying/channel/PartnerApplication.vue')

export default screens({
  '/pages/entryApply/entryApply': { view: () => import('./applying/agent/EntryApply.vue'), title: '独立经纪人', signedOut: true },
  '/pages/entryApply/agreement': { view: () => import('./applying/agent/Agreement.vue'), title: '合作协议', signedOut: true },
  '/pages/entryApply/franchiseeCertification': {
    view: () => import('./applying/franchisee/FranchiseeCertification.vue'),
    title: '加盟商认证',
    signedOut: true,
  },
  '/pages/entryApply/leaseSale': { view: () => import('./applying/centre/LeaseSale.vue'), title: '租售中心', signedOut: true },
  '/pages/entryApply/generalPeole': { view: () => import('./applying/channel/ChannelAgent.vue'), title: '渠道经纪人', signedOut: true },
  '/pages/entryApply/channelManger': { view: partnerForm, title: '渠道商', signedOut: true },
  '/pages/entryApply/generalManager': { view: partnerForm, title: '副总', signedOut: true },
  '/pages/qualificationCertificate/index': { view: () => import('./certificates/SignUp.vue'), title: '培训报名', signedOut: true },
  '/pages/qualificationCertificate/list': { view: () => import('./certificates/SignUps.vue'), title: '资格证书' },
  '/pages/entryApply/info': { view: () => import('./staff/PersonalInfo.vue'), title: '补充个人信息' },
  '/pages/questionnaire/questionnaire': { view: () => import('./staff/Questionnaire.vue'), title: '新员工问卷' },
  '/pages/data/recruitmentReward': { view: () => import('./staff/Rewards.vue'), title: '招募奖励' },
  '/pages/data/myStore': { view: () => import('./store/MyStore.vue'), title: '我的加盟店' },
  '/pages/data/mylegal': { view: () => import('./store/MyLegal.vue'), title: '法人信息' },
  '/pages/data/businessdetail': { view: () => import('./store/LicenceForm.vue'), title: '营业执照' },
  '/pages/schedule': { view: () => import('./store/guide/PaymentGuide.vue'), title: '支付宝办理指南' },
  '/pages/data/terminationAndRenewal': { view: () => import('./store/ExpiryNotice.vue'), title: '续约与解约' },
  '/pages/data/terminaTion': { view: () => import('./store/Termination.vue'), title: '解约' },
})
