/*
 * Puts two entries into the personal centre: personal data and role changes.
 */
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '个人资料', icon: 'id-card', opens: 'information', places: { personalCenter: 50 } },
  { desc: '角色变更', icon: 'repeat', opens: 'changeRole', places: { personalCenter: 60 } },
])
