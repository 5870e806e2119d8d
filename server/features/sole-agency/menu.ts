import { menuEntries } from '../../common/menus/entries'
import { fieldStaff, management } from '../../common/people/type-groups'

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
