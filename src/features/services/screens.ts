import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/creditScore/creditScore': { view: () => import('./credit/CreditScore.vue'), title: '信用分' },
  '/pages/creditScore/creditdetails': { view: () => import('./credit/CreditRecords.vue'), title: '信用分记录' },
  '/pages/creditScore/creditRankList': { view: () => import('./credit/CreditRanking.vue'), title: '信用分列表' },
  '/pages/roule/index': { view: () => import('./rules/RuleList.vue'), title: 'Kestrol规则' },
  '/pages/roule/detail': { view: () => import('./rules/RuleDetail.vue'), title: '规则详情' },
  '/pages/littleHelpe/index': { view: () => import('./help/HelpHome.vue'), title: 'Domvio小助手' },
  '/pages/littleHelpe/components/searchHelpe': { view: () => import('./help/HelpSearch.vue'), title: '搜索问题' },
  '/pages/littleHelpe/components/answerHelp': { view: () => import('./help/HelpAnswer.vue'), title: '问题详情' },
  '/pages/Album/index': { view: () => import('./album/Album.vue'), title: '相册' },
  '/pages/killAppNumber/index': { view: () => import('./account/CancelAccount.vue'), title: '注销账号' },
  '/pages/pellow/index': { view: () => import('./recruiting/Campaign.vue'), title: '推广活动' },
  '/pages/pellow/record': { view: () => import('./recruiting/PromotionRecords.vue'), title: '推广记录' },
  '/pages/generalize/index': { view: () => import('./recruiting/PromotionCodes.vue'), title: '我的推广码' },
  '/pages/parttime/parttimeList': { view: () => import('./part-time/PartTimers.vue'), title: '我的兼职管理' },
  '/pages/parttime/parttimePromote': { view: () => import('./part-time/PartTimePoster.vue'), title: '兼职海报' },
  '/pages/babyMom/babyMom': { view: () => import('./baby-mom/ApplyForRole.vue'), title: '宝妈申请' },
  '/pages/babyMom/daddyManagement': { view: () => import('./baby-mom/RoleHolders.vue'), title: '宝爸/宝妈管理' },
  '/pages/productShow/productShow': { view: () => import('./shop/Shop.vue'), title: '物品展示' },
  '/pages/productShow/goodsDetail/goodsDetail': { view: () => import('./shop/GoodsDetail.vue'), title: '商品详情' },
  '/pages/productShow/goodsDetail/goodsApprove': { view: () => import('./shop/GoodsApproval.vue'), title: '物资出库审批' },
})
