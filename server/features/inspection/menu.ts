import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '验房服务', icon: 'clipboard-check', opens: 'houseInspectionPublicity', places: { second: 190 } }])
