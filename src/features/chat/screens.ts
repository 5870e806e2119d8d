/*
 * Declares the chat's screens by address, each with its title, the names it goes by and a loader
 * for its view. The loaders are dynamic imports, so the code of a view is fetched only when its
 * loader is called. Opening a screen by name leads to the address, as `searchChat` does to
 * `/pages/index/searchChat`.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/index/chat': { view: () => import('./conversations/ChatTab.vue'), title: '微聊', tab: 1, names: ['index'] },
  '/pages/index/components/chatDetail/index': {
    // Three names share this one screen, so the name doesn't tell which chat is meant; the
    // `conversationID` among the options does.
    view: () => import('./ChatScreen.vue'),
    title: '聊天详情',
    names: ['chatDetails', 'reportConversation', 'workConversation'],
  },
  '/pages/index/components/tuiChat/moreSessionEntry': {
    view: () => import('./conversations/QuickSessionScreen.vue'),
    title: '更多快捷会话',
    names: ['moreSessionEntry'],
  },
  '/pages/index/searchChat': { view: () => import('./search/SearchScreen.vue'), bar: 'search', title: '搜索', names: ['searchChat'] },
  '/pages/index/pages/moreSearchChat': {
    // Has the same `bar` as the search screen, but here typing alone leaves the list as it is:
    // only the search key searches anew.
    view: () => import('./search/AllFoundScreen.vue'),
    bar: 'search',
    title: '通讯录',
    names: ['moreSearchChat'],
  },
  '/pages/index/components/imUserDetail/imUserDetail': {
    // Both names must stay as long as anything opens the screen by either of them.
    view: () => import('./profile/ContactScreen.vue'),
    title: '资料详情',
    names: ['imUserDetail1', 'imUserDetail'],
  },
  '/pages/index/components/imUserDetail/imUserData': {
    view: () => import('./history/HistoryScreen.vue'),
    title: '聊天内容',
    names: ['imUserData'],
  },
  '/pages/index/components/tuiChat/groupList': {
    view: () => import('./groups/GroupListScreen.vue'),
    title: '我的群组',
    names: ['groupList'],
  },
  '/pages/index/components/tuiChat/groupInfo': { view: () => import('./groups/GroupScreen.vue'), title: '群聊信息', names: ['groupInfo'] },
  '/pages/index/components/tuiChat/editGroupName': {
    view: () => import('./groups/RenameScreen.vue'),
    title: '群名称修改',
    names: ['editGroupName'],
  },
  '/pages/index/components/tuiChat/allGroupMember': {
    view: () => import('./groups/MembersScreen.vue'),
    title: '群成员',
    names: ['allGroupMember'],
  },
  '/pages/index/components/chatDetailsPage/addFrends/addFrends': {
    view: () => import('./groups/AddMembersScreen.vue'),
    title: '添加群成员',
    names: ['addFrends'],
  },
  '/pages/VR/vr_client': { view: () => import('./VrViewing.vue'), title: 'VR带看', names: ['vr_client'] },
  '/pages/notify/list': { view: () => import('./notices/NoticeListScreen.vue'), title: '通知', names: ['notifyList'] },
  '/pages/notify/detail': { view: () => import('./notices/NoticeScreen.vue'), title: '通知详情' },
})
