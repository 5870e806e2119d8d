/*
 * Describes the menus of the deal list as plain data: a title, the options and whether the choice
 * renames the menu. The values come from the shared codes, so labels can change without touching
 * what is sent.
 */
import { commissionStates, dealOrders, dealRelations, dealTypes } from '@/api/codes/deals'

/**
 * Options keep the order in which the labels are written, so moving a line moves the entry in the
 * menu.
 */
const optionsOf = (values: Record<string, number | ''>) => Object.entries(values).map(([label, value]) => ({ label, value }))

/** What the list can be narrowed to and ordered by. Some menus are then called by what was chosen. */
export const menus = {
  dealType: {
    title: '类型',
    namesChoice: true,
    options: optionsOf({
      不限: '',
      新房: dealTypes.newHouse,
      二手: dealTypes.secondHand,
      租赁: dealTypes.rental,
      成交奖: dealTypes.reward,
    }),
  },
  commissionStatus: {
    title: '佣金状态',
    namesChoice: false,
    options: optionsOf({ 不限: '', 待结佣: commissionStates.open, 已结佣: commissionStates.settled }),
  },
  order: {
    title: '排序',
    namesChoice: false,
    options: optionsOf({
      不限: '',
      签约时间降序: dealOrders.signedLast,
      签约时间升序: dealOrders.signedFirst,
      录入时间降序: dealOrders.filedLast,
      录入时间升序: dealOrders.filedFirst,
    }),
  },
  relation: { title: '相关人', namesChoice: true, options: optionsOf({ 我参与的: dealRelations.sharer, 我成交的: dealRelations.agent }) },
}
