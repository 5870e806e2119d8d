import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/index/chat': { view: () => import('./conversations/ChatTab.vue'), title: '微聊', tab: 1 },
  '/pages/index/components/chatDetail/index': {
    view: () => import('./ChatScreen.vue'),
    title: '聊天详情',
    names: ['chatDetails', 'reportConversation', 'workConversation'],
  },
  '/pages/index/components/tuiChat/moreSessionEntry': {
    view: () => import('./conversations/QuickSessionScreen.vue'),
    title: '更多快捷会话',
  },
  '/pages/VR/vr_client': { view: () => import('./VrViewing.vue'), title: 'VR带看' },
  '/pages/notify/list': { view: () => import('./notices/NoticeListScreen.vue'), title: '通知', names: ['notifyList'] },
  '/pages/notify/detail': { view: () => import('./notices/NoticeScreen.vue'), title: '通知详情' },
})
