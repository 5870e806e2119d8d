/*
 * Answers the requests about viewings: it reads the fields of a call, settles whether the caller
 * may do this, and leaves the change to the work functions and the shape of the answer to the
 * view. Whatever changes an existing viewing goes through ownViewing, which refuses anyone but its
 * agent. The detail has no such check and blanks the customer's phone instead. The checks rely on
 * refuse never returning.
 */
import { employeeTypes } from '../../../src/api/codes/people'
import { viewingStates, viewingTrades } from '../../../src/api/codes/viewings'
import type { FieldOf } from '../../../src/api/requests'
import { leads } from '../../common/departments/reach'
import { employees } from '../../common/people/people'
import { isToDo, takeLooks, takeLooksOf, type TakeLook } from '../../common/records/viewings'
import { answer, answerRequest, doing, newest, page, pageOf, refuse, type Call } from '../../core'
import { askedCustomer } from '../customers/customer-detail'
import { askedListing } from '../listing/listing-detail'
import { refuseIfGone } from '../listing/listing-work'
import { redeemScan } from './accompany'
import { addPictures, cancelViewing, dropListing, finishViewing, planViewing } from './viewing-work'
import { customerOf, sheetOfCustomer, slotNumbers, viewingDetail, viewingListRow } from './viewing.view'

const askedViewing = (call: Call) => takeLooks.get(call.number('takeLookId') || call.number('id')) ?? refuse('该带看不存在')

function ownViewing(call: Call): TakeLook {
  const look = askedViewing(call)
  return look.employeeId === call.me.id ? look : refuse('只能操作自己的带看')
}

/** The customer's phone is for the agent, the heads above him and the office; that of an open house's visitor for the agent alone. */
export function seesPhone({ employeeId, visitor }: TakeLook, { me }: Call): boolean {
  // Has to come first: for a visitor the answer is final here, so the wider rule below can't let
  // the office or the heads in.
  if (visitor) return employeeId === me.id
  return employeeId === me.id || me.type === employeeTypes.office || leads(me, employees.get(employeeId)?.employeeDept)
}

/** What is to do begins with the next one; the other lists with the last. */
function getTakeLookList(call: Call<FieldOf<'getTakeLookList'>>) {
  // Status 0 means all states, and an empty search text is contained in every text, so it leaves
  // nobody out.
  const [status, words] = [call.number('status'), call.text('searchText')]
  const searched = (look: TakeLook) => {
    const { customerName, customerPhone } = customerOf(look)
    return [customerName, customerPhone, String(look.id)].some((text) => text.includes(words))
  }
  // Sorting keeps the order of equals, so the reversal beforehand puts the later entry first where
  // two times are the same. The list of what is to do is turned round once more at the end.
  const found = takeLooks
    .where(
      (one) =>
        one.employeeId === call.me.id &&
        (!status || (status === viewingStates.toDo ? isToDo(one) : one.STATUS === status)) &&
        searched(one),
    )
    .reverse()
    .sort(newest(status === viewingStates.done ? 'finishTime' : 'startTime'))
  return pageOf(status === viewingStates.toDo ? found.reverse() : found, call.data, viewingListRow)
}

function saveTakeLook(call: Call<FieldOf<'saveTakeLook'>>): void {
  // Empty slots are skipped, so houseId1 and houseId3 alone make a viewing of two listings. The
  // set below counts a listing once even if it fills two slots.
  const fields = slotNumbers.map((number) => `houseId${number}` as const).filter((name) => call.text(name))
  const houses = new Set(fields.map((name) => askedListing(call, name)))
  const [lookDate, startTime, endTime] = [call.day('lookDate'), call.day('startTime'), call.day('endTime')]
  if (!houses.size) refuse('请选择带看楼盘')
  for (const listing of houses) refuseIfGone(listing, '带看')
  const trade = call.oneOf('trade', Object.values(viewingTrades), '请选择客户租售类型')
  // The times are compared as text. Both must lie on the day of the viewing, so none runs past
  // midnight into the next date, and 10:00 to 10:00 is refused.
  if (!lookDate || !startTime.startsWith(lookDate) || !endTime.startsWith(lookDate) || endTime <= startTime) refuse('请选时间段')
  const when = { lookDate, startTime, endTime }
  const houseIds = [...houses].map(({ id }) => id)
  planViewing(
    { ...when, customerId: askedCustomer(call).id, trade, cityId: call.cityId, houseIds, remark: call.text('remark') },
    doing(call),
  )
}

answer({
  getTakeLookList,
  // The `submitTime` sorted by is the one sheetOfCustomer puts in: the finish, or the start if
  // there is none.
  getTakeLookByCustomerId: (call) => page(takeLooksOf(askedCustomer(call).id).map(sheetOfCustomer).sort(newest('submitTime')), call.data),
  saveTakeLook,
  getTakeLookDetail(call) {
    const look = askedViewing(call)
    // Spread last, so that the null replaces the phone which viewingDetail has put in.
    return { ...viewingDetail(look), ...(!seesPhone(look, call) && { customerPhone: null }) }
  },
  updateHouseIdX: (call) => dropListing(ownViewing(call), call.number('houseId')),
  employeeAddTakeLookImage: (call) => addPictures(ownViewing(call), call.list('imageList')),
})

answerRequest({
  employeeCancelTakeLook: (call) => cancelViewing(ownViewing(call), call.need('remark', '请输入备注')),

  /** A colleague who never scanned the code is left out; the viewing is finished all the same. */
  employeeEndTakeLook(call) {
    const look = ownViewing(call)
    const named = call.number('accompanyId')
    // For a viewing that is already over no scan is redeemed; finishViewing then refuses it. 0
    // means that nobody came along.
    const accompanyId = isToDo(look) && redeemScan(call.me.id, named, look.houseIds) ? named : 0
    finishViewing(look, { ...doing(call), accompanyId, remark: call.text('remark') })
    // Set after finishing, so a refused finish leaves it as it was, and so does a call without the
    // field.
    if (call.text('isScope')) look.isScope = call.text('isScope') === 'true'
  },
})
