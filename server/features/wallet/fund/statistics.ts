/*
 * Answers the donation statistics of a department for a span of days. Child departments become one
 * summed row each, the department's own people one row per donation, and both kinds share one list
 * that is paged and totalled.
 */
import { childrenIn } from '../../../common/departments/organisation'
import { askedDepartment, leads } from '../../../common/departments/reach'
import { totalOf } from '../../../common/figures/fen'
import { countedIn, nameOf } from '../../../common/people/people'
import { answer, page } from '../../../core'
import { donationsBelow } from './fund'

answer({
  /** The departments below, then the single donations of its own people. All come at once: the screen asks for no second page. */
  getDonateVoluntarilyRecords(call) {
    // Without an end date '9999' stands in, which sorts after any real day when compared as text.
    const [first, last] = [call.day('startDate'), call.day('endDate') || '9999']
    const asked = askedDepartment(call, 'deptId', last)
    const paidIn = (deptId: number) =>
      donationsBelow(deptId, asked.id).filter(({ creatTime }) => creatTime >= first && creatTime.slice(0, 10) <= last)
    const below = childrenIn(asked.id, first, last).map(({ id, deptName, deptType }) => {
      const paid = paidIn(id)
      return { deptId: id, deptName, deptType, amount: totalOf(paid), creatTime: paid[0]?.creatTime }
    })
    const own = paidIn(asked.id).flatMap(({ id, employeeId, reason, amount, creatTime }) => {
      // paidIn also returns what was paid further down, so a donation is listed singly just when
      // the first department it counted in then is the asked one.
      return countedIn(employeeId, creatTime)[0] === asked ? { id, deptName: `${nameOf(employeeId)}（${reason}）`, amount, creatTime } : []
    })
    const list = [...below, ...own]
    return { ...page(list, call.data), count: totalOf(list), IsManager: leads(call.me, asked.id) }
  },
})
