/*
 * Registers the menu entries for estates as soon as it is imported. Each entry names its label,
 * its icon, the screen it opens and a number for each menu that holds it; some also list the types
 * of people they are meant for.
 */
import { cityWide, heads, management } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

/** The general manager and the staff function belong to no store: they pick one under 维护盘. */
const headsInStores = heads.filter((type) => !cityWide.includes(type))

// 楼盘字典 is the one entry placed in both the second and the rent menu, with a number of its own in
// each.
menuEntries([
  { desc: '楼盘字典', icon: 'book-open', opens: 'estateList', places: { second: 70, rent: 60 } },
  { desc: '区域板块', icon: 'map', opens: 'cityAreaModular', places: { second: 120 } },
  { desc: '楼盘维护', icon: 'wrench', opens: 'estateMaintenanceNew', places: { second: 130 }, types: headsInStores },
  { desc: '维护盘', icon: 'building-2', opens: 'maintainPark', places: { second: 140 }, types: management },
  { desc: '指定楼盘', icon: 'map-pin-house', opens: 'specifyRealEstateManagement', places: { second: 160 }, types: heads },
  { desc: '片区申请', icon: 'land-plot', opens: 'houseKeeper1', places: { second: 170 } },
  { desc: '租售中心', icon: 'warehouse', opens: 'rentSaleCenter', places: { second: 180 } },
])
