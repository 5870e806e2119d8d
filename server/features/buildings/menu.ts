import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '房本', icon: 'notebook-text', opens: 'floorb', places: { second: 80 } }])
