import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '位置签到', icon: 'locate-fixed', opens: 'signin', places: { personalCenter: 200 } }])
