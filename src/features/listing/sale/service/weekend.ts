/*
 * Decides whether a viewing may start now, by the agency's weekday and then by the distance
 * between the phone and the house. Each check can end the function early, so the phone is located
 * only on a weekend and for a house with a position.
 */
import { locateOrExplain } from '@/runtime/places/locate-or-explain'
import { kilometres, pointIn } from '@/runtime/places/points'
import { explainRough } from '@/runtime/places/rough'
import { confirm } from '@/runtime/questions'
import { toast } from '@/runtime/questions/notices'
import { agencyNow } from '@/runtime/text/agency-time'
import type { HouseListing } from '../../listing'

const farthestKilometres = 1

function refuse(reason: string): false {
  toast(reason, 5000)
  return false
}

/** A weekend viewing takes place on a Saturday or Sunday, in the house. Whatever speaks against it is told. */
export async function mayShowOnWeekend(listing: HouseListing): Promise<boolean> {
  // getDay counts from Sunday as 0, so 6 is Saturday.
  if (![0, 6].includes(agencyNow().getDay())) return refuse('该活动只在周末进行')
  const house = pointIn(listing)
  if (!house) return confirm({ title: '是否带看', text: '该房源暂无位置信息，带看后无单边奖励', ok: '继续带看' })
  const here = await locateOrExplain()
  if (!here) return refuse('获取位置信息失败')
  if (kilometres(here, house) <= farthestKilometres) return true
  // The result is false either way: where `explainRough` answers true, `refuse` is skipped and its
  // notice left out.
  return !(await explainRough(here)) && refuse('定位不符，请在房屋内进行带看操作')
}
