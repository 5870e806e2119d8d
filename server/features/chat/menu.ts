/*
 * Adds the address book to the personal centre's menu, where it opens `moreSearchChat`.
 */
import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '通讯录', icon: 'contact-round', opens: 'moreSearchChat', places: { personalCenter: 45 } }])
