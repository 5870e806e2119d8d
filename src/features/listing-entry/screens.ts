import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/inputHouseByCode/inputHouseByCode': { view: () => import('./form/InputHouseByCode.vue'), title: '房源录入' },
  '/pages/house/addHouse': { view: () => import('./form/AddHouse.vue'), title: '录入房源' },
  '/pages/house/scanImages': { view: () => import('./share-code/ScanImages.vue'), title: '扫码导入图片' },
  '/pages/house/uploadCredentials': { view: () => import('./papers/UploadCredentials.vue'), title: '房源备件' },
  '/pages/house/uploadSolids': { view: () => import('./pictures/UploadSolids.vue'), title: '实勘图片' },
  '/pages/house/houseInformNew/houseInformNew': { view: () => import('./report/HouseInformNew.vue'), title: '房源举报' },
  '/pages/house/roomEvaluation/index': { view: () => import('./upkeep/RoomEvaluation.vue'), title: '写房评' },
  '/pages/house/maintenanceManage/index': { view: () => import('./upkeep/MaintenanceManage.vue'), title: '房源维护' },
  '/pages/house/rent-house/maintenance': { view: () => import('./upkeep/MainTenanceRent.vue'), title: '房源维护' },
  '/pages/houseStatusChangeConfirm/houseStatusChangeConfirm': {
    view: () => import('./status/HouseStatusChangeConfirm.vue'),
    title: '状态确认',
  },
  '/pages/houseStatusChangeConfirm/changeHistory/changeHistory': { view: () => import('./status/ChangeHistory.vue'), title: '变更记录' },
  '/pages/house/appointVrTask': { view: () => import('./vr/AppointVrTask.vue'), title: 'VR拍摄' },
  '/pages/house/vrHouse/vrHouseViewing': { view: () => import('./vr/VrHouseViewing.vue'), title: 'VR看房' },
  '/pages/houseQualityWallet/houseQualityWallet': { view: () => import('./deposit/HouseQualityWallet.vue'), title: '房源品质金' },
})
