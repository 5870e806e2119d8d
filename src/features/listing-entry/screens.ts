/*
 * Declares the screens for entering and keeping up listings as one table: the key is the path, the
 * value holds the title, the short names and a function that imports the view. Since the imports
 * stand inside functions, no view is loaded until its function is called. The tests open screens
 * by their names; the change history has none and is declared by its path alone.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/inputHouseByCode/inputHouseByCode': {
    view: () => import('./form/InputHouseByCode.vue'),
    title: '房源录入',
    names: ['inputHouseByCode'],
  },
  '/pages/house/addHouse': { view: () => import('./form/AddHouse.vue'), title: '录入房源', names: ['addHouse'] },
  '/pages/house/scanImages': { view: () => import('./share-code/ScanImages.vue'), title: '扫码导入图片', names: ['scanImages'] },
  '/pages/house/uploadCredentials': {
    view: () => import('./papers/UploadCredentials.vue'),
    title: '房源备件',
    names: ['uploadCredentials'],
  },
  '/pages/house/uploadSolids': { view: () => import('./pictures/UploadSolids.vue'), title: '实勘图片', names: ['uploadSolids'] },
  '/pages/house/houseInformNew/houseInformNew': {
    view: () => import('./report/HouseInformNew.vue'),
    title: '房源举报',
    names: ['houseInformNew'],
  },
  '/pages/house/roomEvaluation/index': { view: () => import('./upkeep/RoomEvaluation.vue'), title: '写房评', names: ['roomEvaluation'] },
  '/pages/house/maintenanceManage/index': {
    view: () => import('./upkeep/MaintenanceManage.vue'),
    title: '房源维护',
    names: ['maintenanceManage'],
  },
  '/pages/house/rent-house/maintenance': {
    // Has the same title as the sale form above, so path and name tell the two apart. The tests
    // open it as mainTenanceRent, with the capital T in the middle.
    view: () => import('./upkeep/RentalMaintenance.vue'),
    title: '房源维护',
    names: ['mainTenanceRent'],
  },
  '/pages/houseStatusChangeConfirm/houseStatusChangeConfirm': {
    view: () => import('./status/HouseStatusChangeConfirm.vue'),
    title: '状态确认',
    names: ['houseStatusChangeConfirm'],
  },
  '/pages/houseStatusChangeConfirm/changeHistory/changeHistory': { view: () => import('./status/ChangeHistory.vue'), title: '变更记录' },
  '/pages/house/appointVrTask': { view: () => import('./vr/AppointVrTask.vue'), title: 'VR拍摄', names: ['appointVrTask'] },
  '/pages/house/vrHouse/vrHouseViewing': { view: () => import('./vr/VrHouseViewing.vue'), title: 'VR看房', names: ['vrHouseViewing'] },
  '/pages/houseQualityWallet/houseQualityWallet': {
    view: () => import('./deposit/HouseQualityWallet.vue'),
    title: '房源品质金',
    names: ['houseQualityWallet'],
  },
})
