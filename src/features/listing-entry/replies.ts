/*
 * Adds the replies of the listing-entry endpoints to the `Replies` interface of the API by
 * declaration merging, so that a call by name gets its type. Nothing here exists at run time or
 * checks what the server sends.
 */
import type { PageReply } from '@/controls/lists/load'
import type { Value } from '@/runtime/text/values'
import type { RentalDuplicate } from './duplicates/RentalDuplicates.vue'
import type { SaleDuplicate } from './duplicates/SaleDuplicateBox.vue'
import type { SavedListing } from './form/saved-listing'
import type { Stored } from './papers/attachments'
import type { ReportedItem } from './report/false-report'
import type { SharedListing } from './share-code/share-import'
import type { TranscribedImage } from './share-code/transcribed'
import type { HouseResourceStatusTodo } from './status/StatusRequestCard.vue'
import type { HouseRentInfo } from './upkeep/rental-facts'
import type { MaintenanceInfo } from './upkeep/sale-facts'

/**
 * The keys must equal the endpoint names passed to the API, and a key declared elsewhere with
 * another type is a compile error.
 */
declare module '@/api/replies' {
  interface Replies {
    getRepeatHouse: SaleDuplicate | null
    houseRentGetRepeatHouse: { list: RentalDuplicate[] | null; flag: boolean | null } | null
    houseResourceStatusTodoList: PageReply<HouseResourceStatusTodo>
    getHouseIdByDictionariesHouseId: Value
    getHouseInfoByShareUrl: SharedListing
    getMaintenanceInfo: MaintenanceInfo | null
    getNoWatermarkImgList: TranscribedImage[] | null
    returnByHouseId: HouseRentInfo | null
    /**
     * Partial, since a field may be absent: `store` in `save.ts` then falls back to null, and to
     * the id that was sent.
     */
    saveHouseResource: Partial<SavedListing> | null
    getAttachmentById: Stored | null
    isEmployee: number | null
    getHouseVrInfo: HouseVrInfo | null
    getReportedItems: { list: ReportedItem[] | null } | null
  }
}

/**
 * Describes the shooting task of a listing together with the user's own account for it.
 */
export interface HouseVrInfo {
  /** There is a task. */
  isVr: boolean | number | null
  finishTime: string | null
  taskId: Value
  createBy: Value
  empName: string | null
  /** When the task's protection ends. */
  cancelDate: string | null
  /** The user's account in the app that shoots VR. */
  name: string | null
  password: string | null
}
