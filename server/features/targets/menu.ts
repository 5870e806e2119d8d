import { menuEntries, office } from '../../common/menus/entries'

menuEntries([
  { desc: '目标管理', icon: 'target', opens: 'target', places: { dataCenter: 10 } },
  { desc: '目标数据', icon: 'goal', opens: 'targetDate', places: { dataCenter: 40 }, types: office },
])
