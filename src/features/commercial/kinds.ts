import { api, type Data } from '@/api'
import { commercialTypes, type CommercialType } from '@/api/codes/commercial'
import type { FieldOf } from '@/api/requests'
import type { RouteName } from '@/runtime/navigation/names'
import type { Value } from '@/runtime/text/values'
import type { CommercialListingDetail } from './listing'

/** What differs between shops and offices on the screens that serve both. */
export interface Kind {
  type: CommercialType
  name: string
  /** The screen that enters, edits and takes over. */
  form: RouteName
  list: 'getAllShopResource' | 'getAllBuildingResource'
  /** The keys of the list's query that no control sets. They are sent all the same, empty. */
  unusedKeys: FieldOf<'getAllShopResource' | 'getAllBuildingResource'>[]
  detail: 'getShopDetailsById' | 'getBuildingDetailsById'
  owner: 'getProprietor' | 'getBuildingProprietor'
  /** The dictionary's shop or room, which the photos hang on. */
  placeOf: (listing: CommercialListingDetail) => Value
  photos: (placeId: Value) => Promise<(string | null)[] | undefined>
  upload: string
  uploadFields: (listing: CommercialListingDetail) => Data
}

const unusedByBoth: Kind['unusedKeys'] = [
  'maintainUuid',
  'myMaintainUuid',
  'floor',
  'finish',
  'enterMinDate',
  'enterMaxDate',
  'sellMinPrice',
  'sellMaxPrice',
  'rentMinPrice',
  'rentMaxPrice',
  'squareMin',
  'squareMax',
]

/** Among the photos of an office building, those of a room. */
const ofRoom = 4

export const shop: Kind = {
  type: commercialTypes.shop,
  name: '商铺',
  form: 'shopGet',
  list: 'getAllShopResource',
  unusedKeys: [...unusedByBoth, 'estateName', 'shopName', 'morphology', 'industry', 'subsidiaryFacilities', 'stateBusiness', 'stateShop'],
  detail: 'getShopDetailsById',
  owner: 'getProprietor',
  placeOf: ({ shopId }) => shopId,
  photos: async (shopId) => (await api.getImgByShopId({ shopId })).data?.map(({ fileUrl }) => fileUrl),
  upload: 'second/business/uploadShopFile',
  uploadFields: ({ shopId, id }) => ({ shopId, id }),
}

export const office: Kind = {
  type: commercialTypes.office,
  name: '写字楼',
  form: 'addWritingBuiding',
  list: 'getAllBuildingResource',
  unusedKeys: [...unusedByBoth, 'ridgepoleName', 'unitName', 'roomName', 'ridgepole', 'room'],
  detail: 'getBuildingDetailsById',
  owner: 'getBuildingProprietor',
  placeOf: ({ roomId }) => roomId,
  photos: async (id) => (await api.getOfficeBuildingImg({ id, type: ofRoom })).data?.map(({ photoUrl }) => photoUrl),
  upload: 'second/office/uploadOfficeBuildingImg',
  uploadFields: ({ roomId, id }) => ({ id: roomId, buildingId: id, type: ofRoom }),
}

/** The kind that a screen was opened for. */
export const kindOf = (type: string | undefined): Kind => (Number(type) === commercialTypes.shop ? shop : office)
