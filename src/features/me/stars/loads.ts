/*
 * Loads what the star screens need: the agent's level, his points of the week and the city's rules
 * for house points. The first two are plain requests whose errors reach the caller, while
 * `useHouseRules` wraps its request in `useLoad` and gives its own text for failures.
 */
import { api, messageOf, request } from '@/api'
import { weeklyTarget } from '@/api/codes/careers'
import { told, useLoad } from '@/controls/lists/load'
import { toast } from '@/runtime/questions/notices'
import { store } from '@/store/fields'

export const loadLevel = async () => (await request.findRole({ index: 1, pageSize: 10 })).data
export const loadWeekPoints = async () => (await request.getFractionByDate({ status: '本周' })).data ?? 0

export interface HousePointRule {
  type: number | null
  filed: string | null
  point: number | null
}

/** The city's points for work on houses, and the target of a week that is among them. */
export function useHouseRules() {
  const failed = '房源工分规则获取失败！'
  return useLoad(async () => {
    const asked = api.getHousePointsSettingByCityId({ cityId: store.userCityId })
    const rules = (await told(asked, (error) => messageOf(error, failed))).data ?? []
    const weekly = rules.find(({ type }) => type === weeklyTarget)
    if (!weekly) toast(failed)
    // The target is undefined without a weekly rule, but 0 when that rule has a null point.
    return { rules, target: weekly && (weekly.point ?? 0) }
  })
}
