import dayjs from 'dayjs'
import { daysOf, type Days, type Preset } from '@/controls/figures/periods'
import { agencyNow } from '@/runtime/text/agency-time'

/** The preset that days from the calendar come closest to, if there is one. */
export function presetAround({ startTime, endTime }: Days, now = dayjs(agencyNow())): Preset | undefined {
  const of = (preset: Preset) => daysOf(preset, { today: now })
  const today = of('今天').startTime
  if (startTime === endTime) return (['今天', '昨天'] as const).find((preset) => of(preset).startTime === startTime)
  if (startTime >= of('本周').startTime && startTime <= today && today <= endTime) return '本周'
  return (['上周', '本月'] as const).find((preset) => startTime >= of(preset).startTime && endTime <= of(preset).endTime)
}
