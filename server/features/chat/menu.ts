import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '通知公告', icon: 'megaphone', opens: 'information', places: { personalCenter: 50 } }])
