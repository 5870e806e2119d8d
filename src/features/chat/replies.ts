import type { PageReply } from '@/controls/lists/load'
import type { QuickSessionEntry } from './conversations/quick-sessions'
import type { ImHistoryRecord } from './history/history'
import type { OfficeNotice } from './notices/notices'
import type { EmployeeFacts } from './profile/contact'

declare module '@/api/replies' {
  interface Replies {
    getImInfoByEmIdOrUserId: { id?: string | number | null } | null
    getTopBarQuickSessionList: QuickSessionEntry[] | null
    imretrieval: PageReply<ImHistoryRecord>
    inFormCount: number
    inFormInfo: OfficeNotice | null
    inFormList: { list: OfficeNotice[] }
    loginMessages: EmployeeFacts | null
    getImIdByEmployeePhone: string
    getMyEmoji: { id: number; url: string | null }[] | null
    getPoster: string
    isVRroom: boolean | null
    getNoDisturbing: string[] | null
    imageshistory: { content: string }[] | null
  }
}
