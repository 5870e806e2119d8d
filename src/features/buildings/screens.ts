import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/estateDictionary/estateManage/estateDetail2': { view: () => import('./lists/EstateDetail2.vue'), title: '楼栋单元房号' },
  '/pages/estateDictionary/estateManage/components/addPage': { view: () => import('./cards/AddPage.vue'), title: '栋座单元房屋管理' },
  '/pages/estateDictionary/estateManage/components/storiedBuilding/storiedBuildingModify/storiedBuildingModify': {
    view: () => import('./forms/single/StoriedBuildingModifyOrAdd.vue'),
    title: '新增楼栋',
  },
  '/pages/estateDictionary/estateManage/components/unitAbout/unitModifyOrAdd/unitModifyOrAdd': {
    view: () => import('./forms/single/UnitModifyOrAdd.vue'),
    title: '新增单元',
  },
  '/pages/estateDictionary/estateManage/components/houseAbout/houseAddOrMofify/houseAddOrMofify': {
    view: () => import('./forms/single/HouseModifyOrAdd.vue'),
    title: '新增房号',
  },
  '/pages/estateDictionary/estateManage/components/storiedBuilding/batchAddRidgepole/batchAddRidgepole': {
    view: () => import('./forms/batch/BatchAddRidgepole.vue'),
    title: '批量新增楼栋',
  },
  '/pages/estateDictionary/estateManage/components/unitAbout/batchAddUnit/batchAddUnit': {
    view: () => import('./forms/batch/BatchAddUnit.vue'),
    title: '批量新增单元',
  },
  '/pages/estateDictionary/estateManage/components/houseAbout/batchAddHouse/batchAddHouse': {
    view: () => import('./forms/batch/BatchAddHouse.vue'),
    title: '批量新增房号',
  },
  '/pages/estateDictionary/biulding/index': { view: () => import('./forms/older/OlderBuilding.vue'), title: '修改/新增栋座' },
  '/pages/estateDictionary/unit/index': { view: () => import('./forms/older/OlderUnit.vue'), title: '修改/新增单元' },
  '/pages/estateDictionary/house/index': { view: () => import('./forms/older/OlderRoom.vue'), title: '修改/新增房号' },
  '/pages/estateHouseType/estateHouseType': { view: () => import('./house-types/EstateHouseType.vue'), title: '全部户型' },
  '/pages/estateHouseType/houseTypeManagement': { view: () => import('./house-types/HouseTypeManagement.vue'), title: '户型管理' },
  '/pages/estateHouseType/houseTypeAdd': { view: () => import('./house-types/entry/HouseTypeAdd.vue'), title: '新增户型' },
  '/pages/estateHouseType/chooseRoom': { view: () => import('./house-types/entry/ChooseRoom.vue'), title: '关联房号' },
  '/pages/estateHouseType/houseTypeDetail': { view: () => import('./house-types/detail/HouseTypeDetail.vue'), title: '户型信息' },
  '/pages/estateHouseType/vrTaskPreview': { view: () => import('./house-types/VrTaskPreview.vue'), title: 'VR预览' },
  '/pages/floortest/floortest': { view: () => import('./house-book/HouseBook.vue'), title: '房本' },
  '/pages/floortest/archives/archives': { view: () => import('./house-book/HouseHistoryArchives.vue'), title: '历史档案' },
  '/pages/floortest/details/details': { view: () => import('./house-book/HouseDetail.vue'), title: '房间详情' },
})
