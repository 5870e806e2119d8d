import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '商业房源', icon: 'store', opens: 'shopMange', places: { second: 110 } }])
