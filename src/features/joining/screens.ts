/*
 * Declares the feature's screens by address, each with its view, title and short names. Views are
 * given as functions around a dynamic import, so a screen's code is fetched when its function is
 * called and not with this table. The short names serve to open a screen: `editLicence` calls
 * `open('businessdetail', …)`. Screens for applicants are marked `signedOut`; those for staff and
 * stores aren't.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * Shared by two addresses, which differ only in title and name, so both lead to the same
 * component.
 */
const partnerForm = () => import('./applying/channel/PartnerApplication.vue')

/**
 * Addresses and names are matched as text, so odd spellings such as `generalPeole`,
 * `channelManger` and `terminaTion` have to stay the same wherever they are used, as in
 * openings.ts.
 */
export default screens({
  '/pages/entryApply/entryApply': {
    // Applicants and reviewers both come here. openings.ts gives applicants a numeric `type`, and
    // reviewers an application's `id` with its kind as a text.
    view: () => import('./applying/agent/EntryApply.vue'),
    title: '独立经纪人',
    signedOut: true,
    names: ['entryApply'],
  },
  '/pages/entryApply/agreement': {
    view: () => import('./applying/agent/Agreement.vue'),
    title: '合作协议',
    signedOut: true,
    names: ['agreement'],
  },
  '/pages/entryApply/franchiseeCertification': {
    // Can be opened without parameters by an applicant, or with an application's `id` by its
    // reviewer.
    view: () => import('./applying/franchisee/FranchiseeCertification.vue'),
    title: '加盟商认证',
    signedOut: true,
    names: ['franchiseeCertification'],
  },
  '/pages/entryApply/leaseSale': {
    view: () => import('./applying/centre/LeaseSale.vue'),
    title: '租售中心',
    signedOut: true,
    names: ['leaseSale'],
  },
  '/pages/entryApply/generalPeole': {
    view: () => import('./applying/channel/ChannelAgent.vue'),
    title: '渠道经纪人',
    signedOut: true,
    names: ['generalPeole'],
  },
  '/pages/entryApply/channelManger': { view: partnerForm, title: '渠道商', signedOut: true, names: ['channelManger'] },
  '/pages/entryApply/generalManager': { view: partnerForm, title: '副总', signedOut: true, names: ['generalManager'] },
  '/pages/qualificationCertificate/index': {
    view: () => import('./certificates/SignUp.vue'),
    title: '培训报名',
    signedOut: true,
    names: ['qualificationCertificate'],
  },
  '/pages/qualificationCertificate/list': {
    // Unlike the sign-up form above, the list isn't marked `signedOut`, and it is the one entry
    // here that sets `bar`.
    view: () => import('./certificates/SignUps.vue'),
    bar: 'search',
    title: '资格证书',
    names: ['qualificationCertificatelist'],
  },
  '/pages/entryApply/info': { view: () => import('./staff/PersonalInfo.vue'), title: '补充个人信息', names: ['info'] },
  '/pages/questionnaire/questionnaire': { view: () => import('./staff/Questionnaire.vue'), title: '新员工问卷', names: ['questionnaire'] },
  '/pages/data/recruitmentReward': { view: () => import('./staff/Rewards.vue'), title: '招募奖励', names: ['recruitmentReward'] },
  '/pages/data/myStore': { view: () => import('./store/MyStore.vue'), title: '我的加盟店', names: ['myStore'] },
  '/pages/data/mylegal': { view: () => import('./store/MyLegal.vue'), title: '法人信息', names: ['mylegal'] },
  '/pages/data/businessdetail': { view: () => import('./store/LicenceForm.vue'), title: '营业执照', names: ['businessdetail'] },
  '/pages/schedule': { view: () => import('./store/guide/PaymentGuide.vue'), title: '支付宝办理指南', names: ['schedule'] },
  '/pages/data/terminationAndRenewal': {
    view: () => import('./store/ExpiryNotice.vue'),
    title: '续约与解约',
    names: ['terminationAndRenewal'],
  },
  '/pages/data/terminaTion': { view: () => import('./store/Termination.vue'), title: '解约', names: ['terminaTion'] },
})
