/*
 * Registers the screens for buildings, units, rooms, house types and the house book. Each path is
 * tied to a view, a title and the short names by which other code can open it, as `showVrPage`
 * does with `vrTaskPreview`. The views are imported inside functions, so registering a screen
 * doesn't load its code.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/estateDictionary/estateManage/estateDetail2': {
    // The import runs when `view` is called. A static import at the top would pull the view into
    // whatever loads this table.
    view: () => import('./lists/EstateDictionary.vue'),
    title: '楼栋单元房号',
    names: ['estateDetail2'],
  },
  '/pages/estateDictionary/estateManage/components/addPage': {
    view: () => import('./cards/AddPage.vue'),
    title: '栋座单元房屋管理',
    names: ['addPage'],
  },
  '/pages/estateDictionary/estateManage/components/storiedBuilding/storiedBuildingModify/storiedBuildingModify': {
    // The same path serves adding and changing: with an `id` among its parameters it is opened for
    // an existing building, although the title given here speaks of adding.
    view: () => import('./forms/single/StoriedBuildingModifyOrAdd.vue'),
    title: '新增楼栋',
    names: ['storiedBuildingModifyOrAdd'],
  },
  '/pages/estateDictionary/estateManage/components/unitAbout/unitModifyOrAdd/unitModifyOrAdd': {
    view: () => import('./forms/single/UnitModifyOrAdd.vue'),
    title: '新增单元',
    names: ['unitModifyOrAdd'],
  },
  '/pages/estateDictionary/estateManage/components/houseAbout/houseAddOrMofify/houseAddOrMofify': {
    // The short name isn't the last part of the path, here or on several other screens. Neither
    // can be derived from the other, so both have to be kept as they are written.
    view: () => import('./forms/single/HouseModifyOrAdd.vue'),
    title: '新增房号',
    names: ['houseModifyOrAdd'],
  },
  '/pages/estateDictionary/estateManage/components/storiedBuilding/batchAddRidgepole/batchAddRidgepole': {
    // The three batch forms are opened with an estate's id alone, as they have no single record to
    // change.
    view: () => import('./forms/batch/BatchAddRidgepole.vue'),
    title: '批量新增楼栋',
    names: ['batchAddRidgepole'],
  },
  '/pages/estateDictionary/estateManage/components/unitAbout/batchAddUnit/batchAddUnit': {
    view: () => import('./forms/batch/BatchAddUnit.vue'),
    title: '批量新增单元',
    names: ['batchAddUnit'],
  },
  '/pages/estateDictionary/estateManage/components/houseAbout/batchAddHouse/batchAddHouse': {
    view: () => import('./forms/batch/BatchAddHouse.vue'),
    title: '批量新增房号',
    names: ['batchAddHouse'],
  },
  '/pages/estateDictionary/biulding/index': {
    // The older forms stand beside the newer ones under paths and names of their own, so a change
    // to one set doesn't reach the other.
    view: () => import('./forms/older/OlderBuilding.vue'),
    title: '修改/新增栋座',
    names: ['biulding'],
  },
  '/pages/estateDictionary/unit/index': { view: () => import('./forms/older/OlderUnit.vue'), title: '修改/新增单元', names: ['unit'] },
  '/pages/estateDictionary/house/index': { view: () => import('./forms/older/OlderRoom.vue'), title: '修改/新增房号', names: ['house'] },
  '/pages/estateHouseType/estateHouseType': {
    view: () => import('./house-types/EstateHouseType.vue'),
    title: '全部户型',
    names: ['estateHouseType'],
  },
  '/pages/estateHouseType/houseTypeManagement': {
    view: () => import('./house-types/HouseTypeManagement.vue'),
    title: '户型管理',
    names: ['houseTypeManagement'],
  },
  '/pages/estateHouseType/houseTypeAdd': {
    // Opened with `estateId` alone it starts a new house type; with `houseModelId` as well it is
    // for an existing one.
    view: () => import('./house-types/entry/HouseTypeAdd.vue'),
    title: '新增户型',
    names: ['houseTypeAdd'],
  },
  '/pages/estateHouseType/chooseRoom': {
    view: () => import('./house-types/entry/ChooseRoom.vue'),
    title: '关联房号',
    names: ['chooseRoom'],
  },
  '/pages/estateHouseType/houseTypeDetail': {
    // This screen gets the house type's id as `houseTypeId`, whereas the entry screens get it as
    // `houseModelId`.
    view: () => import('./house-types/detail/HouseTypeDetail.vue'),
    title: '户型信息',
    names: ['houseTypeDetail'],
  },
  '/pages/estateHouseType/vrTaskPreview': {
    // The address isn't passed as a parameter: `showVrPage` puts it into `store.vrTaskPreviewUrl`
    // before opening. Whoever opens this screen by another way has to set it first.
    view: () => import('./house-types/VrTaskPreview.vue'),
    title: 'VR预览',
    names: ['vrTaskPreview'],
  },
  '/pages/floortest/floortest': { view: () => import('./house-book/HouseBook.vue'), title: '房本', names: ['floorb'] },
  '/pages/floortest/archives/archives': {
    view: () => import('./house-book/HouseHistoryArchives.vue'),
    title: '历史档案',
    names: ['houseHistoryArchives'],
  },
  '/pages/floortest/details/details': { view: () => import('./house-book/HouseDetail.vue'), title: '房间详情', names: ['houseDetail'] },
})
