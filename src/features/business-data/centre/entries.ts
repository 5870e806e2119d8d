/*
 * Lists the dashboards that the data centre leads to, each with a title, an icon, a few words on
 * its contents and the route to open. It is plain data: a new dashboard is added as a further
 * entry, and the type of `path` rejects a route that isn't declared.
 */
import type { Component } from 'vue'
import IconWeek from '~icons/lucide/calendar-check'
import IconOperations from '~icons/lucide/chart-column'
import IconAttendance from '~icons/lucide/clock'
import IconCustomers from '~icons/lucide/contact'
import IconTeams from '~icons/lucide/flag'
import IconDonations from '~icons/lucide/hand-coins'
import IconSecondHand from '~icons/lucide/house'
import IconPoints from '~icons/lucide/list-checks'
import IconBenchmarks from '~icons/lucide/medal'
import IconNewHouses from '~icons/lucide/sparkles'
import IconTargets from '~icons/lucide/target'
import IconRanking from '~icons/lucide/trophy'
import IconPeople from '~icons/lucide/users-round'
import { ofThisWeek } from '@/api/codes/dashboards'
import type { RouteName } from '@/runtime/navigation/names'

/**
 * Only `type` is optional. An entry without it is opened with the department and its city, as the
 * tests show for 客源数据.
 */
export interface DashboardEntry {
  /**
   * The tests find an entry by this text, so a new wording has to be carried over to them.
   */
  title: string
  /**
   * The component itself and not its name, so each icon has to be imported above.
   */
  icon: Component
  /** What is to be found there. */
  dataDescs: string[]
  /**
   * Either a short name or a full path will do: 二手业务数据 uses its path, the others a short name.
   */
  path: RouteName
  /** Goes along with the current week, which the screen is opened for. */
  type?: number
}

/**
 * 周目标数据 alone has a `type`, and so its screen gets `type`, `startDate` and `endDate` where 客源数据
 * gets `status` and `cityId`. Setting `type` on another entry would change what its screen
 * receives.
 */
export const dataCenter: DashboardEntry[] = [
  { title: '人员数据', icon: IconPeople, dataDescs: ['人员总量', '人员增量'], path: 'managementData' },
  { title: '经营数据', icon: IconOperations, dataDescs: ['成交', '房客源', '走势'], path: 'operationalData' },
  { title: '二手业务数据', icon: IconSecondHand, dataDescs: ['房源', '带看', '维护', '对盘'], path: '/pages/data/secondData/index' },
  { title: '新房业务数据', icon: IconNewHouses, dataDescs: ['有效报备', '带看量', '成交量'], path: 'newDataDetail' },
  { title: '客源数据', icon: IconCustomers, dataDescs: ['新增客户', '兼职推客', '客源跟进'], path: 'customerDate' },
  { title: '业绩排行', icon: IconRanking, dataDescs: ['门店', '团队', '加盟店', '个人'], path: 'performanceRanking' },
  { title: '标杆榜单', icon: IconBenchmarks, dataDescs: ['每月标杆', '完整榜单'], path: 'benchmarkingList' },
  { title: '工分数据', icon: IconPoints, dataDescs: ['达标人数', '达标率'], path: 'pointsStatistics' },
  { title: '考勤数据', icon: IconAttendance, dataDescs: ['出勤率', '考勤异常'], path: 'totalAttendance' },
  { title: '团队分', icon: IconTeams, dataDescs: ['团队排名', '得分构成'], path: 'teamScore' },
  { title: '乐捐数据', icon: IconDonations, dataDescs: ['乐捐金额', '乐捐记录'], path: 'giving' },
  { title: '目标数据', icon: IconTargets, dataDescs: ['年度', '季度', '月度'], path: 'targetDate' },
  { title: '周目标数据', icon: IconWeek, dataDescs: ['本周目标', '完成情况'], path: 'weeklyGoals1', type: ofThisWeek },
]
