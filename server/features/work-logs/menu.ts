import { menuEntries } from '../../common/menus/entries'
import { management } from '../../common/people/type-groups'

menuEntries([{ desc: '工作日志', icon: 'notebook-pen', opens: 'logsList', places: { personalCenter: 40 }, types: management }])
