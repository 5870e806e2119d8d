import { heads, menuEntries, office } from '../../common/menus/entries'

menuEntries([
  { desc: '楼盘字典', icon: 'book-open', opens: 'estateList', places: { second: 70, rent: 60 } },
  { desc: '区域板块', icon: 'map', opens: 'cityAreaModular', places: { second: 120 } },
  { desc: '楼盘维护', icon: 'wrench', opens: 'estateMaintenanceNew', places: { second: 130 }, types: heads },
  { desc: '维护盘', icon: 'building-2', opens: 'maintainPark', places: { second: 140 }, types: office },
  { desc: '组盘维护', icon: 'boxes', opens: 'groupMaintenance', places: { second: 150 }, types: office },
  { desc: '指定楼盘', icon: 'map-pin-house', opens: 'specifyRealEstateManagement', places: { second: 160 }, types: heads },
  { desc: '租售中心', icon: 'warehouse', opens: 'rentSaleCenter', places: { second: 180 } },
])
