/*
 * Registers the wallet's menu entries, each with its place and the employee types that see it.
 */
import { heads, management, storeOwners } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'
import { paidByPoints, salariesOf } from './salaries/salaries'

menuEntries([
  { desc: '乐捐数据', icon: 'hand-heart', opens: 'giving', places: { dataCenter: 140 }, types: heads },
  { desc: '手动乐捐', icon: 'hand-coins', opens: 'manualDonation', places: { dataCenter: 150 }, types: management },
  { desc: '加盟补贴', icon: 'badge-dollar-sign', opens: 'joinActivity', places: { personalCenter: 80 }, types: storeOwners },
  {
    desc: '工分薪酬',
    icon: 'wallet-cards',
    opens: 'salaryForScoreToConfirm',
    places: { personalCenter: 150 },
    types: paidByPoints,
    // Whoever is no longer paid by points keeps the entry while he has salary records, so that he
    // can still reach them.
    alsoFor: (id) => salariesOf(id).length > 0,
  },
])
