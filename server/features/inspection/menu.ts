/*
 * Registers four menu entries for inspection work, each with the page it opens and its position,
 * 190 to 196, under second.
 */
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '验房服务', icon: 'clipboard-check', opens: 'houseInspectionPublicity', places: { second: 190 } },
  { desc: '家具家电', icon: 'sofa', opens: 'furnitureAndHouseholdAppliances', places: { second: 192 } },
  { desc: '装修问题', icon: 'paint-roller', opens: 'interfunctionList', places: { second: 194 } },
  { desc: '评级试算', icon: 'award', opens: 'houseGrade', places: { second: 196 } },
])
