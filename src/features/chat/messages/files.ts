import type { Payloads } from '@/runtime/chat'
import { mayOpen } from '@/runtime/network/web-address'
import { downloadFile } from '@/runtime/phone/download'
import { toast } from '@/runtime/questions/notices'

/** Hands a file that was sent to the phone's viewer. It may lie on any host, as long as that has https. */
export function openFile({ fileUrl = '', fileName }: Partial<Payloads['TIMFileElem']>): void {
  if (!/doc|xls|ppt|pdf|csv/i.test(fileUrl)) toast('抱歉，文件类型不支持')
  else if (!mayOpen(fileUrl)) toast('无法打开该链接')
  else void downloadFile(fileUrl, { name: fileName, busy: '处理中' })
}
