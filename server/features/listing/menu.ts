/*
 * Adds three entries to the shared menus; places gives a number per menu, and types narrows only
 * the first entry.
 */
import { fieldStaff } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '我的房源', icon: 'house', opens: 'myHouseForSecond', places: { second: 20, rent: 20 }, types: fieldStaff },
  { desc: '我的收藏', icon: 'star', opens: 'myCollectionHouse', places: { second: 30, rent: 30 } },
  { desc: '房贷计算', icon: 'calculator', opens: 'calculator', places: { second: 200 } },
])
