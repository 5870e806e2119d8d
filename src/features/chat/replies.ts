/*
 * Merges the chat's entries into the shared `Replies` interface, giving each request name the type
 * of data that its reply carries. These are types only and check nothing at run time, so where a
 * type includes `null`, the caller has to handle it.
 */
import type { PageReply } from '@/controls/lists/load'
import type { phrases } from './compose/phrases'
import type { QuickSessionEntry } from './conversations/quick-sessions'
import type { ColleagueImAccount, GroupMemberRow } from './groups/people'
import type { ImHistoryRecord } from './history/history'
import type { OfficeNotice } from './notices/notices'
import type { Colleague } from './partners'
import type { EmployeeFacts } from './profile/contact'

declare module '@/api/replies' {
  interface Replies {
    getAllEmp: Page<Colleague> | null
    getImAccountIdByName: Page<ColleagueImAccount> | null
    getImInfoByEmIdOrUserId: { id?: string | number | null } | null
    getTopBarQuickSessionList: QuickSessionEntry[] | null
    imretrieval: PageReply<ImHistoryRecord>
    inFormCount: number
    inFormInfo: OfficeNotice | null
    inFormList: { list: OfficeNotice[] }
    loginMessages: EmployeeFacts | null
    /**
     * Without `null`, unlike its neighbours: `kvImSendCustomerMsg` puts this text straight behind
     * `C2C` to form a conversation id.
     */
    getImIdByEmployeePhone: string
    getMyEmoji: { id: number; url: string | null }[] | null
    getPoster: string
    isVRroom: boolean | null
    getNoDisturbing: string[] | null
    getUserSig: { timLoginNumber: string; timLoginSig: string }
    linKing: Partial<typeof phrases> | null
    searchGroupMemberByName: Page<GroupMemberRow> | null
    imageshistory: { content: string }[] | null
  }
}
