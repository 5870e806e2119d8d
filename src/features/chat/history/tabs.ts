import type { MessageType } from '@/runtime/chat'

/** What the history of a chat is searched for. The place in this list is the screen's `tabCurrent`. */
export const historyTabs: { title: string; messageType: MessageType[] }[] = [
  { title: '消息', messageType: ['TIMTextElem'] },
  { title: '文件', messageType: ['TIMFileElem'] },
  { title: '图片/视频', messageType: ['TIMImageElem', 'TIMVideoFileElem'] },
  { title: '链接', messageType: ['TIMCustomElem'] },
]
