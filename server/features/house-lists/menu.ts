/*
 * Registers the menu entry that opens the house list page.
 */
import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '房源列表', icon: 'list', opens: '/pages/index/house', places: { dataCenter: 160 } }])
