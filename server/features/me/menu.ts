import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '角色变更', icon: 'repeat', opens: 'changeRole', places: { personalCenter: 60 } }])
