/*
 * Tells the type checker what the inspection endpoints answer with, by merging their types into
 * the shared `Replies` interface. It holds types alone and does nothing at runtime. Callers must
 * allow for null, as the loaders of rooms and losses do by falling back to an empty list.
 */
import type { CatalogueEntry, FunctionRoom, LossEntry } from './decoration/problems'
import type { FurnitureRow } from './furniture/furniture'
import type { Grade, Question } from './grading/grading'
import type { OwnerRecord } from './owner/owner'
import type { PhysicsRecord } from './physical/physics'
import type { Market } from './pricing/prices'
import type { TitleRecord } from './title/title'

/**
 * The imports above make this a module, so the block extends the existing declaration instead of
 * replacing it.
 */
declare module '@/api/replies' {
  interface Replies {
    competitorInquiry: Market | null
    getDecorationInfo: Record<'decoration' | 'decorationTime', string | null> | null
    getFunctionRooms: FunctionRoom[] | null
    getFurnitureList: FurnitureRow[] | null
    getHouseAnwserResult: (Grade & { hasMark: boolean | null }) | null
    getHouseInspectionParameters: CatalogueEntry[] | null
    getHouseQuestion: Question[] | null
    getLevel: Grade | null
    getPlacardPhotoUrl: string[] | null
    /**
     * `loss` can be null for a single room even when the list itself is there.
     */
    houseLossList: { id: number; name: string | null; loss: LossEntry[] | null }[] | null
    physicsInfo: PhysicsRecord | null
    /** A listing's own grade is asked for afterwards. */
    postHouseAnwser: null
    propertyCertificateInfo: TitleRecord[] | null
    selectDecorationCompanyByPage: { list: { deccmpId: number; deccmpName: string | null }[] | null } | null
    /**
     * The intersection makes these three fields required, though they may be null; in
     * `OwnerRecord` alone they are optional.
     */
    houseOwnerInfo: (OwnerRecord & Record<'phone' | 'idCard' | 'frontUrl', string | null>)[] | null
    selectByCompanyId: RepairItem[] | null
  }
}

export interface RepairItem {
  deccsDeccId: number
  deccsTypeId: number
  dectyName: string | null
  deccsPrice: number | null
  dectyWorkerType: string | null
  dectyDesc: string | null
}
