import { management } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  // Free and channel agents have no data page at home, and set their week all the same.
  { desc: '目标管理', icon: 'target', opens: 'target', places: { dataCenter: 10, personalCenter: 42 } },
  { desc: '目标数据', icon: 'goal', opens: 'targetDate', places: { dataCenter: 40 }, types: management },
])
