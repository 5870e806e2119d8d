import type { Data } from '@/api'
import type { DictionaryPage } from './entry/dictionary'
import type { CommercialListingDetail, CommercialListRow, Owner, Review } from './listing'

declare module '@/api/replies' {
  interface Replies {
    // Lists and details of shops and offices
    getAllShopResource: Page<CommercialListRow> | null
    getAllBuildingResource: Page<CommercialListRow> | null
    getShopDetailsById: CommercialListingDetail | null
    getBuildingDetailsById: CommercialListingDetail | null
    getImgByShopId: { fileUrl: string | null }[] | null
    getOfficeBuildingImg: { photoUrl: string | null }[] | null

    // Entering one: a loaded listing goes back with all its fields, whatever they are
    getShopResourceById: Data | null
    getBuildingResourceById: Data | null
    saveShopResource: { id: number }
    saveBuildingResource: { id: number }
    /** The listing that a shop or a room of the dictionary has already. */
    repetitionShop: { id: number } | null
    repetitionBuilding: { id: number } | null
    isGrabPublicShop: number | null

    // The dictionaries of places
    getBusinessByAreaId: DictionaryPage
    getBusinessShopByBusinessId: DictionaryPage
    getOfficeBuildingByAreaId: DictionaryPage
    getOfficeRidgepoleByOfficeBuildingId: DictionaryPage
    getOfficeUnitByOfficeBuildingId: DictionaryPage
    getBuildingMessage: DictionaryPage

    // What the maintainer does
    getProprietor: Owner | null
    getBuildingProprietor: Owner | null
    writingRoomReviewEcho: Review | null
    stickUpForShopEcho: Data | null
  }
}
