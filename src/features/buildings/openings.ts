/*
 * Supplies what each buildings screen needs to be opened in a test: parameters for most of them, a
 * store value for the VR preview, and nothing for the house book. A path with an array is opened
 * once for each entry, typically for adding and for changing. The ids come from the first records
 * of the server's collections, so those collections must not be empty.
 */
import { settings } from '@/settings'
import { listings } from '../../../server/common/records/listings'
import { estates, houseModels, ridgepoles, rooms, units } from '../../../server/features/estates/estates'
import type { Openings } from '../../../test/openings'

/**
 * These are functions and not constants, so the record is looked up when an opening is used and
 * not when the module loads.
 */
const estateId = () => estates.all()[0]!.id
const houseType = () => houseModels.all()[0]!
/**
 * Mind the two ids below: `DHouseId` takes the listing's `houseId`, which is its room, while
 * `houseId` takes the listing's own id.
 */
const listing = () => listings.all()[0]!

const inEstate = { params: () => ({ estateId: estateId() }) }
const ofHouseType = { params: () => ({ estateId: estateId(), houseModelId: houseType().id }) }
/**
 * The first opening has no `id` and so adds; the second names an existing record and so changes
 * it. Only `all()` is required of `records`, which lets buildings, units and rooms share this.
 */
const addingAndChanging = (records: { all: () => { id: number }[] }) => [
  inEstate,
  { params: () => ({ estateId: estateId(), id: records.all()[0]!.id }) },
]

export default {
  '/pages/estateDictionary/estateManage/estateDetail2': { params: () => ({ id: estateId() }) },
  '/pages/estateDictionary/estateManage/components/addPage': { params: () => ({ id: estateId() }) },
  '/pages/estateDictionary/estateManage/components/storiedBuilding/storiedBuildingModify/storiedBuildingModify':
    addingAndChanging(ridgepoles),
  '/pages/estateDictionary/estateManage/components/unitAbout/unitModifyOrAdd/unitModifyOrAdd': addingAndChanging(units),
  '/pages/estateDictionary/estateManage/components/houseAbout/houseAddOrMofify/houseAddOrMofify': addingAndChanging(rooms),
  '/pages/estateDictionary/estateManage/components/storiedBuilding/batchAddRidgepole/batchAddRidgepole': inEstate,
  '/pages/estateDictionary/estateManage/components/unitAbout/batchAddUnit/batchAddUnit': inEstate,
  '/pages/estateDictionary/estateManage/components/houseAbout/batchAddHouse/batchAddHouse': inEstate,
  '/pages/estateDictionary/biulding/index': addingAndChanging(ridgepoles),
  '/pages/estateDictionary/unit/index': addingAndChanging(units),
  '/pages/estateDictionary/house/index': addingAndChanging(rooms),
  '/pages/estateHouseType/estateHouseType': inEstate,
  '/pages/estateHouseType/houseTypeManagement': inEstate,
  '/pages/estateHouseType/houseTypeAdd': [inEstate, ofHouseType],
  '/pages/estateHouseType/chooseRoom': [inEstate, ofHouseType],
  '/pages/estateHouseType/houseTypeDetail': {
    // `curHouseVal` is the `countF` of the same house type whose id is passed, so the two have to
    // come from one record.
    params: () => ({ estateId: estateId(), houseTypeId: houseType().id, curHouseVal: houseType().countF }),
  },
  '/pages/estateHouseType/vrTaskPreview': {
    // This screen takes its address from the store. The address has the form that
    // `showHouseTypeVr` builds: id 7 ends in `hid=houseModel7`.
    store: () => ({ vrTaskPreviewUrl: `${settings.policyHost}/vrHouse/?hid=houseModel${houseType().id}` }),
  },
  '/pages/floortest/floortest': {},
  '/pages/floortest/archives/archives': { params: () => ({ DHouseId: listing().houseId }) },
  '/pages/floortest/details/details': { params: () => ({ DHouseId: listing().houseId, houseId: listing().id }) },
} satisfies Openings
