/*
 * Adds three menu entries for listing work; entering a listing names no staff types, while the
 * other two carry fieldStaff.
 */
import { fieldStaff } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '录入房源', icon: 'house-plus', opens: 'inputHouseByCode', places: { second: 10, rent: 10 } },
  { desc: '状态确认', icon: 'list-checks', opens: 'houseStatusChangeConfirm', places: { second: 35, rent: 35 }, types: fieldStaff },
  { desc: '品质金', icon: 'shield-check', opens: 'houseQualityWallet', places: { personalCenter: 140 }, types: fieldStaff },
])
