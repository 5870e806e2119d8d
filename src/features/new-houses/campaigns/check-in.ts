/*
 * Decides whether the user may check in at a site and sends the check-in. `isOnSite` gathers the
 * position and leaves the verdict to `mayCheckIn`.
 */
import { api } from '@/api'
import { check } from '@/controls/forms/check'
import { submit } from '@/controls/saving/submit'
import { locateOrExplain } from '@/runtime/places/locate-or-explain'
import { pointIn, type Positioned } from '@/runtime/places/points'
import { explainRough } from '@/runtime/places/rough'
import { awayFromSite, mayCheckIn, type MiningDisc } from './campaign'

/** Finds out where the phone is, and says what stands against checking in at the site. */
export async function isOnSite(campaign: MiningDisc, site: Positioned): Promise<boolean> {
  // A site without a point needs no position: `mayCheckIn` complains about the site before it
  // looks at the phone.
  const here = pointIn(site) ? await locateOrExplain() : {}
  if (!here) return false
  const answer = mayCheckIn(campaign, site, here)
  // A rough position matters only when the answer is "too far"; once that has been explained, the
  // plain complaint is skipped.
  return !(answer === awayFromSite && (await explainRough(here))) && check(answer)
}

export const checkInSender = () =>
  submit(({ newHouseId, id }: MiningDisc) => api.saveWorkPoints({ newHouseId, id }), { done: '踩盘成功', changes: 'new-houses' })
