/*
 * Declares the screens of the estates: under the path of a page stand the component that draws it,
 * its title, and mostly one short name by which it can be opened. The components are given as
 * functions around a dynamic import, so declaring a screen doesn't load it. The paths are the same
 * keys that openings.ts uses, and the names are what callers pass when they open a screen, so both
 * are fixed points that can't be changed here alone.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * The result of screens() is the default export, so a new screen is added by one more entry here.
 */
export default screens({
  '/pages/estateDictionary/estateManage/estateList': {
    view: () => import('./list/EstateList.vue'),
    title: '小区列表',
    names: ['estateList'],
  },
  '/pages/estateDictionary/estateManage/estateEdit': {
    // The tests in steps.test.ts open this screen as estateEdit and pass the estate as id.
    view: () => import('./steps/EstateEdit.vue'),
    title: '编辑小区',
    names: ['estateEdit'],
  },
  '/pages/estateDictionary/estateManage/estateDetail': {
    view: () => import('./detail/EstateDetail.vue'),
    title: '小区详情',
    names: ['estateDetail'],
  },
  '/pages/estateDictionary/estateManage/pages/estateDetailNew': {
    // Shares its title with estateDetail above and the detail of the rent and sale centre, so path
    // and name tell them apart, not the title. It also sets a bar of its own kind.
    view: () => import('./detail/EstateDetailNew.vue'),
    bar: 'picture',
    title: '小区详情',
    names: ['estateDetailNew'],
  },
  '/pages/estateDictionary/estateManage/pages/houseTypePreview': {
    view: () => import('./detail/HouseTypePreview.vue'),
    title: '户型',
    names: ['houseTypePreview'],
  },
  '/pages/estateDictionary/estateManage/pages/detailManage': {
    view: () => import('./detail/DetailManage.vue'),
    title: '小区管理',
    names: ['detailManage'],
  },
  '/pages/estateDictionary/estateManage/pages/estateModifyView': {
    // Opened as estateModifyView with estateId, unlike estateEdit, which edits the same estates
    // but takes id.
    view: () => import('./modify/EstateModifyView.vue'),
    title: '小区信息',
    names: ['estateModifyView'],
  },
  '/pages/estateDictionary/estateManage/pages/picAndVideoManage': {
    view: () => import('./media/PicAndVideoManage.vue'),
    title: '图片视频信息',
    names: ['picAndVideoManage'],
  },

  '/pages/mapdetail/index': { view: () => import('./map/MapDetail.vue'), title: '位置及周边', names: ['mapdetail'] },
  '/pages/cityAreaModular/cityAreaModular': {
    view: () => import('./blocks/CityAreaModular.vue'),
    title: '区域板块',
    names: ['cityAreaModular'],
  },
  '/pages/cityAreaModular/cityAreaInfo': { view: () => import('./blocks/CityAreaInfo.vue'), title: '板块详情' },
  '/pages/rentSaleCenter/list': {
    // One of the few entries with a bar; those without one leave the choice to the code that reads
    // the declaration.
    view: () => import('./centre/RentSaleCenter.vue'),
    bar: 'search',
    title: '租售中心',
    names: ['rentSaleCenter'],
  },
  '/pages/rentSaleCenter/detail': {
    view: () => import('./centre/RentSaleCenterDetail.vue'),
    bar: 'picture',
    title: '小区详情',
    names: ['rentSaleCenterDetail'],
  },
  '/pages/house/houseKeeper/index': { view: () => import('./areas/HouseKeeper.vue'), title: '区域管理', names: ['houseKeeper1'] },

  '/pages/maintainPark/index': { view: () => import('./care/MaintainPark.vue'), title: '维护盘', names: ['maintainPark'] },
  '/pages/estateMaintenanceNew/estateMaintenanceNew': {
    view: () => import('./care/EstateMaintenance.vue'),
    title: '楼盘维护',
    names: ['estateMaintenanceNew'],
  },
  '/pages/estateMaintenanceNew/addSpecifyEstateView/addSpecifyEstateView': {
    // The component is named after the task, while path and name keep their own wording. Look
    // screens up here rather than searching for a file by its path.
    view: () => import('./care/AssignToStore.vue'),
    title: '添加店对盘',
    names: ['addSpecifyEstateView'],
  },
  '/pages/estateMaintenanceNew/groupMaintenance/groupMaintenance': {
    view: () => import('./care/AssignToTeam.vue'),
    title: '团队关联小区',
    names: ['groupMaintenance'],
  },
  '/pages/estateMaintenanceNew/teamPlateDeatail/teamPlateDeatail': {
    // Path and name are spelt differently from the component. The same spelling is a key in
    // openings.ts, so the two have to change together.
    view: () => import('./care/TeamPlateDetail.vue'),
    title: '团队对盘',
    names: ['teamPlateDeatail'],
  },
  '/pages/estateMaintenanceNew/changeMainHouseType/changeMainHouseType': {
    view: () => import('./care/ChangeMainHouseType.vue'),
    title: '主力户型',
    names: ['changeMainHouseType'],
  },

  '/pages/estateMaintenanceNew/specifyNewEstateView/specifyNewEstateView': {
    // Opened without a buildingId for a new group and with one for an existing group, as the
    // openings show, although the title speaks of a new one.
    view: () => import('./groups/GroupEditor.vue'),
    title: '新增组对盘',
    names: ['specifyNewEstateView'],
  },
  '/pages/specifyRealEstateManagement/specifyRealEstateManagement': {
    view: () => import('./groups/GroupMenu.vue'),
    title: '指定楼盘',
    names: ['specifyRealEstateManagement'],
  },
  '/pages/specifyRealEstateManagement/mySpecifyRealEstate/mySpecifyRealEstate': {
    view: () => import('./groups/MyGroups.vue'),
    title: '组对盘',
    names: ['mySpecifyRealEstate'],
  },
  '/pages/specifyRealEstateManagement/specifyRealEstateApply/specifyRealEstateApply': {
    // The form that hands a group in for approval. It is given the id and the name of the group.
    view: () => import('./groups/GroupApply.vue'),
    title: '提交审批',
    names: ['specifyRealEstateApply'],
  },
  '/pages/specifyRealEstateManagement/specifyRealEstateApply/specifyRealEstateApplyDetail': {
    // Shows the application itself, so the id it is opened with is that of an application and not
    // of a group.
    view: () => import('./groups/GroupApplyDetail.vue'),
    title: '组对盘审批',
    names: ['specifyRealEstateApplyDetail'],
  },
})
