/*
 * Adds the menu entries for sole agencies, one for field staff and one for management, each
 * opening a list of its own.
 */
import { fieldStaff, management } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '单边代理', icon: 'file-check', opens: 'unilateralAgentList', places: { second: 100 }, types: fieldStaff },
  {
    desc: '部门单边',
    icon: 'files',
    opens: 'unilaterAgentForManager',
    places: { contracts: 50, personalCenter: 290, second: 270 },
    types: management,
  },
])
