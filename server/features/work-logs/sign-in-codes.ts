/*
 * Lists up to four coming meetings that want a sign-in as codes, sorted by time, each holding the
 * meeting's id for the `meetingRecord` call.
 */
import { flags } from '../../../src/api/codes/flags'
import { outsideCodes } from '../../common/outside/codes'
import { outside, timeText } from '../../core'
import { byTime, endOf, logOf, occurrences, signFromOf, takesPlace, type Occurrence } from './work-logs'

const shown = 4

const signInCode = (meeting: Occurrence) => ({
  text: `meetingRecord?id=${meeting.id}`,
  title: logOf(meeting).logName,
  caption: `${signFromOf(meeting).slice(5, 16)} 起签到`,
})

/** The codes that hang at the door of the next meetings. */
outside({
  title: '会议签到码',
  place: 'codes',
  show(now) {
    const moment = timeText(now)
    // The end is compared, not the start, so a meeting under way keeps its code.
    const coming = occurrences.where((one) => logOf(one).logSignState === flags.yes && takesPlace(one) && endOf(logOf(one), one) >= moment)
    return outsideCodes('在首页点“扫一扫”', coming.sort(byTime).slice(0, shown).map(signInCode))
  },
})
