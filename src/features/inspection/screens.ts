/*
 * Maps route paths under /pages/houseInspection/ to their screens and hands the map to the
 * navigation runtime. An entry gives a title, the names by which other code opens the screen, and
 * a view function. Because the view is a dynamic import, a screen's code is loaded when that
 * function is called and not when this map is read.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/houseInspection/houseInspection': {
    view: () => import('./wizard/InspectionWizard.vue'),
    title: '验房',
    names: ['houseInspection'],
  },
  '/pages/houseInspection/interfunction/interfunction': {
    view: () => import('./decoration/FunctionRooms.vue'),
    title: '功能间管理',
    names: ['interfunction'],
  },
  '/pages/houseInspection/interfunction/list': {
    // As in the last entry, the name can't be read off the path: this one ends in `list` but is
    // named interfunctionList. Renaming it therefore means changing whoever opens it by name.
    view: () => import('./decoration/DecorationScreen.vue'),
    title: '装修问题',
    names: ['interfunctionList'],
  },
  '/pages/houseInspection/interfunction/furnitureAndHouseholdAppliances': {
    view: () => import('./furniture/FurnitureScreen.vue'),
    title: '家具家电清单',
    names: ['furnitureAndHouseholdAppliances'],
  },
  '/pages/houseInspection/interfunction/houseInspectionPublicity': {
    view: () => import('./publicity/Publicity.vue'),
    title: '验房服务',
    names: ['houseInspectionPublicity'],
  },
  '/pages/houseInspection/houseGrade/houseGrade': {
    view: () => import('./grading/HouseGrade.vue'),
    title: '房源评级',
    names: ['houseGrade'],
  },
  '/pages/houseInspection/createPricingReport/createPricingReport': {
    view: () => import('./pricing/Pricing.vue'),
    title: '合理定价',
    names: ['createPricingReport'],
  },
  '/pages/houseInspection/houseBeautification/houseBeautification': {
    view: () => import('./beautification/Beautification.vue'),
    title: '美化报告录入',
    names: ['houseBeautification'],
  },
  '/pages/houseInspection/serviceFollowUp/serviceFollowUp': {
    view: () => import('./open-house/ServiceFollowUp.vue'),
    title: '服务跟进',
    names: ['serviceFollowUp'],
  },
  '/pages/houseInspection/houseShare/promotionalMaterial': {
    view: () => import('./open-house/PromotionalMaterial.vue'),
    title: '推广素材',
    names: ['promotionalMaterial'],
  },
  '/pages/houseInspection/houseShare/index': { view: () => import('./posters/HouseShare.vue'), title: 'Open House', names: ['houseShare'] },
})
