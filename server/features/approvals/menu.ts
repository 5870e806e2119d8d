/*
 * Adds two entries to the personal centre, at places 9 and 10.
 */
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '我的待办', icon: 'list-todo', opens: 'toDo', places: { personalCenter: 9 } },
  { desc: '审批', icon: 'check-check', opens: 'submitAccountList', places: { personalCenter: 10 } },
])
