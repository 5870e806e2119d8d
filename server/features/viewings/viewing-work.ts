import { emit, passing, timeText } from '../../core'
import type { Doing } from '../listing/listing-work'
import { takeLooks, type TakeLook } from './viewings'

declare module '../../core/events' {
  interface Events {
    'viewing.planned': Doing & { look: TakeLook }
    'viewing.finished': Doing & { look: TakeLook }
  }
}

type Plan = Pick<TakeLook, 'customerId' | 'trade' | 'cityId' | 'lookDate' | 'startTime' | 'endTime' | 'houseIds'> & Partial<TakeLook>

export function planViewing(plan: Plan, doing: Doing): TakeLook {
  const look = takeLooks.add({
    accompanyId: 0,
    remark: '',
    phones: [],
    follows: [],
    ...plan,
    employeeId: doing.by,
    STATUS: 1,
    businessType: '',
    prewarning: '',
    submitTime: timeText(doing.now),
    finishTime: '',
  })
  emit('viewing.planned', { ...doing, look })
  return look
}

export function finishViewing(
  look: TakeLook,
  { remark = look.remark, accompanyId = look.accompanyId, ...doing }: Doing & Partial<TakeLook>,
): void {
  Object.assign(look, { remark, accompanyId, STATUS: 21, businessType: 3, prewarning: '', finishTime: timeText(doing.now) })
  emit('viewing.finished', { ...doing, look })
}

/** A viewing whose hour has begun warns; once it is over the viewing is lost. */
passing('minute', (now) => {
  const moment = timeText(now)
  for (const look of takeLooks.all()) {
    if (look.STATUS !== 1 && look.STATUS !== 11) continue
    if (look.endTime < moment) Object.assign(look, { STATUS: 22, businessType: 2, prewarning: '' })
    else look.prewarning = look.startTime <= moment ? 1 : ''
  }
})
