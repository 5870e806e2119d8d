import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/estateDictionary/estateManage/components/addPage': { view: () => import('./cards/AddPage.vue'), title: '栋座单元房屋管理' },
  '/pages/estateHouseType/vrTaskPreview': { view: () => import('./house-types/VrTaskPreview.vue'), title: 'VR预览' },
})
