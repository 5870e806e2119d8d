import { api, request } from '@/api'
import { useLoad } from '@/controls/lists/load'
import { toast } from '@/runtime/questions/notices'
import { store } from '@/store/fields'
import { sayFailure } from '../say-failure'
import type { AgentStar } from './stars'

export const loadLevel = async () => (await request.findRole<AgentStar | null>({ index: 1, pageSize: 10 })).data
export const loadWeekPoints = async () => (await request.getFractionByDate<number | null>({ status: '本周' })).data ?? 0

interface HousePointRule {
  type: number | null
  filed: string | null
  point: number | null
}

/** The city's points for work on houses, and the target of a week that is among them. */
export function useHouseRules() {
  const failed = '房源工分规则获取失败！'
  const loaded = useLoad(async () => {
    const rules = (await api.getHousePointsSettingByCityId<HousePointRule[] | null>({ cityId: store.userCityId })).data ?? []
    const weekly = rules.find(({ type }) => type === 11)
    if (!weekly) toast(failed)
    return { rules, target: weekly && (weekly.point ?? 0) }
  })
  sayFailure(loaded, failed)
  return loaded
}
