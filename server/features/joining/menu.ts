/*
 * Registers the entries that lead from the personal centre to the pages of joining and promotion.
 * Both application entries open the same page and differ in its `type`: 1 for 副总申请, 2 for 总监申请.
 * 补充资料 is the one entry that names no employee types.
 */
import { employeeTypes } from '../../../src/api/codes/people'
import { management, storeOwners } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '我的加盟店', icon: 'store', opens: 'myStore', places: { personalCenter: 70 }, types: storeOwners },
  { desc: '资格证书', icon: 'award', opens: 'qualificationCertificatelist', places: { personalCenter: 100 }, types: management },
  { desc: '补充资料', icon: 'id-card', opens: 'info', places: { personalCenter: 190 } },
  {
    desc: '副总申请',
    icon: 'briefcase',
    opens: '/pages/entryApply/generalManager?type=1',
    places: { personalCenter: 192 },
    types: [employeeTypes.office],
  },
  {
    desc: '总监申请',
    icon: 'briefcase',
    opens: '/pages/entryApply/generalManager?type=2',
    places: { personalCenter: 194 },
    types: [employeeTypes.office],
  },
])
