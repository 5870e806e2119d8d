import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '审批', icon: 'check-check', opens: 'submitAccountList', places: { personalCenter: 10 } }])
