/*
 * Enters viewings, keys and VR tasks in the menus, the viewings for field staff alone.
 */
import { fieldStaff } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '带看', icon: 'footprints', opens: 'toTakeLookAt', places: { second: 40, rent: 40 }, types: fieldStaff },
  { desc: '钥匙管理', icon: 'key-round', opens: 'keyList', places: { second: 50, rent: 50 } },
  { desc: 'VR任务', icon: 'rotate-3d', opens: 'vrTaskList', places: { second: 60 } },
])
