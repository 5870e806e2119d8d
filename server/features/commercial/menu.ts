/*
 * Adds three menu entries for commercial property: its listings, a new shop and a new office.
 */
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '商业房源', icon: 'store', opens: 'shopMange', places: { second: 110 } },
  { desc: '新增商铺', icon: 'shopping-bag', opens: 'shopGet', places: { second: 111 } },
  { desc: '新增写字楼', icon: 'building', opens: 'addWritingBuiding', places: { second: 112 } },
])
