/*
 * Declares the screens for viewings, empty looks, VR tasks and keys by handing one table to
 * `screens`. Each address is tied to a title, to the names by which it can be opened and to a view
 * behind a dynamic import, so a component is loaded only once its function is called.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * The addresses are keys in the openings too, so their spelling has to stay equal in both places.
 * A name need not match its address: `emptyLook` opens `addEmpty`.
 */
export default screens({
  '/pages/takeLookAt/takeLookAt': { view: () => import('./list/ViewingList.vue'), title: '带看记录', names: ['toTakeLookAt'] },
  '/pages/takeLookAt/addLookList': { view: () => import('./sheet/NewViewing.vue'), title: '新增带看', names: ['addLookList'] },
  '/pages/takeLookAt/lookDetail': { view: () => import('./detail/ViewingDetail.vue'), title: '带看详情', names: ['lookDetail'] },
  '/pages/takeLookAt/comformlook': { view: () => import('./on-site/FinishViewing.vue'), title: '完成带看', names: ['comformlook'] },
  '/pages/takeLookAt/openHouse': { view: () => import('./on-site/OpenHouse.vue'), title: 'Open House', names: ['openHouse'] },
  '/pages/emptyLook/addEmpty': { view: () => import('./on-site/EmptyLook.vue'), title: '空看房源', names: ['emptyLook'] },
  '/pages/vrManage/vrTaskList': { view: () => import('./vr/VrTaskList.vue'), title: 'VR任务列表', names: ['vrTaskList'] },
  '/pages/keyManage/keyList': { view: () => import('./keys/KeyList.vue'), title: '钥匙管理', names: ['keyList'] },
  '/pages/keyManage/keyEdit': { view: () => import('./keys/EditKey.vue'), title: '登记钥匙', names: ['keyEdit'] },
  '/pages/keyManage/keyDtail': { view: () => import('./keys/KeyDetail.vue'), title: '钥匙详情', names: ['keyDtail'] },
})
