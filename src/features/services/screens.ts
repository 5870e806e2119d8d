/*
 * Declares the screens of the services feature: each path is tied to its view, its title and the
 * names under which it can be opened. Navigation can thus open a screen by a short name and still
 * report its path, as the tests do with `parttimeList`. Names and paths are keys that others rely
 * on, so their spelling matters more than its looks.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * Each import sits inside a function, so a view's code is fetched when that function is called and
 * not when this table is read. A name need not repeat the end of its path: `/pages/pellow/record`
 * is opened as `tuirecord`.
 */
export default screens({
  '/pages/creditScore/creditScore': { view: () => import('./credit/CreditScore.vue'), title: '信用分', names: ['creditScore'] },
  '/pages/creditScore/creditdetails': { view: () => import('./credit/CreditRecords.vue'), title: '信用分记录', names: ['creditdetails'] },
  '/pages/creditScore/creditRankList': { view: () => import('./credit/CreditRanking.vue'), title: '信用分列表', names: ['creditRankList'] },
  '/pages/roule/index': { view: () => import('./rules/RuleList.vue'), title: 'Kestrol规则', names: ['roule'] },
  '/pages/roule/detail': { view: () => import('./rules/RuleDetail.vue'), title: '规则详情', names: ['rouleDetail'] },
  '/pages/littleHelpe/index': { view: () => import('./help/HelpHome.vue'), title: 'Domvio小助手', names: ['littleHelpe'] },
  '/pages/littleHelpe/components/searchHelpe': {
    // The one entry that sets `bar`; the others leave it out.
    view: () => import('./help/HelpSearch.vue'),
    bar: 'search',
    title: '搜索问题',
    names: ['searchHelpe'],
  },
  '/pages/littleHelpe/components/answerHelp': { view: () => import('./help/HelpAnswer.vue'), title: '问题详情', names: ['answerHelp'] },
  '/pages/Album/index': { view: () => import('./album/Album.vue'), title: '相册', names: ['albumAgent'] },
  '/pages/killAppNumber/index': { view: () => import('./account/CancelAccount.vue'), title: '注销账号', names: ['killAppNumber'] },
  '/pages/pellow/index': { view: () => import('./recruiting/Campaign.vue'), title: '推广活动', names: ['pellow'] },
  '/pages/pellow/record': { view: () => import('./recruiting/PromotionRecords.vue'), title: '推广记录', names: ['tuirecord'] },
  '/pages/generalize/index': { view: () => import('./recruiting/PromotionCodes.vue'), title: '我的推广码', names: ['generalize'] },
  '/pages/parttime/parttimeList': { view: () => import('./part-time/PartTimers.vue'), title: '我的兼职管理', names: ['parttimeList'] },
  '/pages/parttime/parttimePromote': {
    view: () => import('./part-time/PartTimePoster.vue'),
    title: '兼职海报',
    names: ['parttimePromote'],
  },
  '/pages/babyMom/babyMom': { view: () => import('./baby-mom/ApplyForRole.vue'), title: '宝妈申请', names: ['babyMom'] },
  '/pages/babyMom/daddyManagement': {
    view: () => import('./baby-mom/RoleHolders.vue'),
    title: '宝爸/宝妈管理',
    names: ['daddyManagement'],
  },
  '/pages/productShow/productShow': { view: () => import('./shop/Shop.vue'), title: '物品展示', names: ['productShow'] },
  '/pages/productShow/goodsDetail/goodsDetail': { view: () => import('./shop/GoodsDetail.vue'), title: '商品详情', names: ['goodsDetail'] },
  '/pages/productShow/goodsDetail/goodsApprove': {
    view: () => import('./shop/GoodsApproval.vue'),
    title: '物资出库审批',
    names: ['goodsApprove'],
  },
})
