import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/estateDictionary/estateManage/estateList': { view: () => import('./list/EstateList.vue'), title: '小区列表' },
  '/pages/estateDictionary/estateManage/estateEdit': { view: () => import('./steps/EstateEdit.vue'), title: '编辑小区' },
  '/pages/estateDictionary/estateManage/estateDetail': { view: () => import('./detail/EstateDetail.vue'), title: '小区详情' },
  '/pages/estateDictionary/estateManage/pages/estateDetailNew': { view: () => import('./detail/EstateDetailNew.vue'), title: '小区详情' },
  '/pages/estateDictionary/estateManage/pages/houseTypePreview': { view: () => import('./detail/HouseTypePreview.vue'), title: '户型' },
  '/pages/estateDictionary/estateManage/pages/detailManage': { view: () => import('./detail/DetailManage.vue'), title: '小区管理' },
  '/pages/estateDictionary/estateManage/pages/estateModifyView': { view: () => import('./modify/EstateModifyView.vue'), title: '小区信息' },
  '/pages/estateDictionary/estateManage/pages/picAndVideoManage': {
    view: () => import('./media/PicAndVideoManage.vue'),
    title: '图片视频信息',
  },

  '/pages/mapdetail/index': { view: () => import('./map/MapDetail.vue'), title: '位置及周边' },
  '/pages/cityAreaModular/cityAreaModular': { view: () => import('./blocks/CityAreaModular.vue'), title: '区域板块' },
  '/pages/cityAreaModular/cityAreaInfo': { view: () => import('./blocks/CityAreaInfo.vue'), title: '板块详情' },
  '/pages/rentSaleCenter/list': { view: () => import('./centre/RentSaleCenter.vue'), title: '租售中心' },
  '/pages/rentSaleCenter/detail': { view: () => import('./centre/RentSaleCenterDetail.vue'), title: '小区详情' },
  '/pages/house/houseKeeper/index': { view: () => import('./areas/HouseKeeper.vue'), title: '区域管理' },

  '/pages/maintainPark/index': { view: () => import('./care/MaintainPark.vue'), title: '维护盘' },
  '/pages/estateMaintenanceNew/estateMaintenanceNew': { view: () => import('./care/EstateMaintenance.vue'), title: '楼盘维护' },
  '/pages/estateMaintenanceNew/addSpecifyEstateView/addSpecifyEstateView': {
    view: () => import('./care/AssignToStore.vue'),
    title: '添加店对盘',
  },
  '/pages/estateMaintenanceNew/groupMaintenance/groupMaintenance': { view: () => import('./care/AssignToTeam.vue'), title: '团队关联小区' },
  '/pages/estateMaintenanceNew/teamPlateDeatail/teamPlateDeatail': { view: () => import('./care/TeamPlateDetail.vue'), title: '团队对盘' },
  '/pages/estateMaintenanceNew/changeMainHouseType/changeMainHouseType': {
    view: () => import('./care/ChangeMainHouseType.vue'),
    title: '主力户型',
  },

  '/pages/estateMaintenanceNew/specifyNewEstateView/specifyNewEstateView': {
    view: () => import('./groups/GroupEditor.vue'),
    title: '新增组对盘',
  },
  '/pages/specifyRealEstateManagement/specifyRealEstateManagement': { view: () => import('./groups/GroupMenu.vue'), title: '指定楼盘' },
  '/pages/specifyRealEstateManagement/mySpecifyRealEstate/mySpecifyRealEstate': {
    view: () => import('./groups/MyGroups.vue'),
    title: '组对盘',
  },
  '/pages/specifyRealEstateManagement/specifyRealEstateApply/specifyRealEstateApply': {
    view: () => import('./groups/GroupApply.vue'),
    title: '提交审批',
  },
  '/pages/specifyRealEstateManagement/specifyRealEstateApply/specifyRealEstateApplyDetail': {
    view: () => import('./groups/GroupApplyDetail.vue'),
    title: '组对盘审批',
  },
})
