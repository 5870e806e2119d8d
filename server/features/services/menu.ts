/*
 * Registers the menu entries of the service features in a single call when the module loads. Each
 * names what it opens and the places where it stands, with a number for each place; 兼职推客 stands in
 * two.
 */
import { agents, fieldStaff, management } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

// An entry with `types` names the staff it is meant for. 宝妈管理 uses the same `management` list that
// `mustManage` checks in baby-moms.ts, so the two should change together.
menuEntries([
  { desc: '兼职推客', icon: 'user-plus', opens: 'parttimeList', places: { customers: 50, personalCenter: 240 }, types: fieldStaff },
  { desc: '招募奖励', icon: 'gift', opens: 'recruitmentReward', places: { personalCenter: 90 }, types: agents },
  { desc: '物资商城', icon: 'shopping-bag', opens: 'productShow', places: { personalCenter: 110 } },
  { desc: '宝妈申请', icon: 'baby', opens: 'babyMom', places: { personalCenter: 120 }, types: agents },
  { desc: '宝妈管理', icon: 'baby', opens: 'daddyManagement', places: { personalCenter: 130 }, types: management },
  { desc: '推广码', icon: 'qr-code', opens: 'generalize', places: { personalCenter: 160 } },
  { desc: '兼职海报', icon: 'image', opens: 'parttimePromote', places: { personalCenter: 170 } },
  { desc: '推广活动', icon: 'party-popper', opens: 'pellow', places: { personalCenter: 180 } },
  { desc: '规则', icon: 'scale', opens: 'roule', places: { personalCenter: 210 } },
  { desc: '相册', icon: 'images', opens: 'albumAgent', places: { personalCenter: 220 } },
  { desc: '小助手', icon: 'circle-question-mark', opens: 'littleHelpe', places: { personalCenter: 230 } },
])
