/*
 * Gives the answers of the listing calls their types by adding an entry for each to the `Replies`
 * interface. It exists for the type checker alone, so no answer is compared with it at run time.
 * The row types stay with the code that reads them and are only imported here.
 */
import type { PageReply } from '@/controls/lists/load'
import type { Found } from '@/features/house-lists'
import type { HouseListing } from './listing'
import type { HouseMedia } from './media/media'
import type { MyPremises } from './mine/my-houses'
import type { HouseFollow } from './records/follows'
import type { HistorySummary, HouseRecord } from './records/history'
import type { HouseEmptyLookRow, HouseTakeLookRow, VisitorGroup } from './records/looks'
import type { OpenDay } from './sale/service/open-days'
import type { HouseScoreItem } from './sale/work/score'

/**
 * Merges into the existing interface because the imports above make this a module.
 */
declare module '@/api/replies' {
  interface Replies {
    getAllBuildingResourceNew: Found<MyPremises>
    getAllShopResourceNew: Found<MyPremises>
    getHouseDetailInfoById: HouseListing | null
    getSecondHouseDetailInfoById: HouseListing | null
    /**
     * Both the reply and its list may be null, which is why `loadFollows` falls back to [].
     */
    getHouseFollowList: { list: HouseFollow[] | null } | null
    getHouseRecordByCondition: PageReply<HouseRecord>
    /**
     * All kinds at once, grouped by code; the call above answers page by page.
     */
    getHouseRecordByHouseId: HistorySummary | null
    getHouseScoreRecord: HouseScoreItem[] | null
    houseEmptyLookList: { list: HouseEmptyLookRow[] | null } | null
    houseOpenHouseRecordInfo: { data: VisitorGroup[] | null }[] | null
    houseOpenHouseRecord: { data: OpenDay[] | null } | null
    getHouseImage: HouseMedia[] | null
    getHouseImageByDHouseId: Record<'url' | 'image', string | null>[] | null
    getHouseTakeLookList: { list: HouseTakeLookRow[] | null } | null
  }
}
