import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/takeLookAt/takeLookAt': { view: () => import('./list/ViewingList.vue'), title: '带看记录' },
  '/pages/takeLookAt/addLookList': { view: () => import('./sheet/NewViewing.vue'), title: '新增带看' },
  '/pages/takeLookAt/lookDetail': { view: () => import('./detail/ViewingDetail.vue'), title: '带看详情' },
  '/pages/takeLookAt/comformlook': { view: () => import('./on-site/FinishViewing.vue'), title: '完成带看' },
  '/pages/takeLookAt/openHouse': { view: () => import('./on-site/OpenHouse.vue'), title: 'Open House' },
  '/pages/emptyLook/addEmpty': { view: () => import('./on-site/EmptyLook.vue'), title: '空看房源' },
  '/pages/vrManage/vrTaskList': { view: () => import('./vr/VrTaskList.vue'), title: 'VR任务列表' },
  '/pages/keyManage/keyList': { view: () => import('./keys/KeyList.vue'), title: '钥匙管理' },
  '/pages/keyManage/keyEdit': { view: () => import('./keys/EditKey.vue'), title: '登记钥匙' },
  '/pages/keyManage/keyDtail': { view: () => import('./keys/KeyDetail.vue'), title: '钥匙详情' },
})
