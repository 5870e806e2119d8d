/*
 * Turns each key that is out on loan into a reminder for one person to bring it back, due a set
 * number of days after the lending was recorded.
 */
import { duty } from '../../common/approvals/duties'
import { todoKinds } from '../../common/approvals/todos'
import { houseKeys, lendingOf } from '../../common/records/keys'
import { addDays, dayText, toDate } from '../../core'
import { limits } from '../../limits'

/** Whoever gives a key to an outsider sees to it that it comes back. */
duty(todoKinds.returnKey, ({ id: employeeId }) =>
  houseKeys.all().flatMap((key) => {
    const lending = lendingOf(key)
    // A colleague who borrowed the key is reminded himself; an outsider has no `lenderUuid`, so
    // the reminder goes to whoever entered the lending.
    if (!lending || (lending.lenderUuid ?? lending.employeeId) !== employeeId) return []
    return {
      content: `归还借出的钥匙${key.keyNo}`,
      pagePath: `/pages/keyManage/keyDtail?id=${key.id}&mold=${key.mold}`,
      importance: 'C',
      timeLimitDate: dayText(addDays(toDate(lending.recordTime), limits.keyDays)),
      about: key.id,
    }
  }),
)
