import { screens } from '@/runtime/declared'

export default screens({
  '/pages/index/chat': { view: () => import('./ChatTab.vue'), title: '微聊', tab: 1 },
  '/pages/index/components/chatDetail/index': {
    view: () => import('./ChatScreen.vue'),
    title: '聊天详情',
    names: ['chatDetails', 'reportConversation', 'workConversation'],
  },
  '/pages/index/components/tuiChat/moreSessionEntry': { view: () => import('./QuickSessionScreen.vue') },
  '/pages/notify/list': { view: () => import('./notices/NoticeListScreen.vue'), title: '通知', names: ['notifyList'] },
  '/pages/notify/detail': { view: () => import('./notices/NoticeScreen.vue'), title: '通知详情' },
})
