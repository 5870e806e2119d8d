/*
 * Keeps the office's notices and answers requests to list, open, read, receive and count them. Who
 * has read or received a notice is stored in the notice itself as two lists of employee ids. The
 * handlers add the caller to these lists, and the replies and the count are worked out from them.
 */
import type { noticeGrades } from '../../../src/api/codes/chat'
import type { Code } from '../../../src/api/codes/code'
import type { FieldOf } from '../../../src/api/requests'
import { nameOf } from '../../common/people/people'
import { answer, answerRequest, newest, pageOf, refuse, table, type Call, type Row } from '../../core'

/** What the office tells everybody. */
export interface OfficeNotice extends Row {
  title: string
  content: string
  grade: Code<typeof noticeGrades>
  endTime: string
  createBy: number
  createTime: string
  readBy: number[]
  receivedBy: number[]
}

export const notices = table<OfficeNotice>('notices', { from: 1_300_001 })

/**
 * The two lists stay on the server; the caller learns just whether they are in them, as 1 or 0.
 */
const rowFor = (me: number, { readBy, receivedBy, createBy, ...notice }: OfficeNotice) => ({
  ...notice,
  employeeName: nameOf(createBy),
  isRead: readBy.includes(me) ? 1 : 0,
  isReceive: receivedBy.includes(me) ? 1 : 0,
})

const asked = (call: Call) => notices.get(call.need('id')) ?? refuse('该通知不存在或已撤回')

function enter(list: number[], id: number) {
  // Keeps an id from standing in a list twice when a notice is opened again.
  if (!list.includes(id)) list.push(id)
}

/**
 * Receiving a notice counts as reading it too, whereas `inFormRead` leaves `receivedBy` as it is.
 */
function receive(call: Call<FieldOf<'inFormReceive'>>): void {
  const notice = asked(call)
  enter(notice.receivedBy, call.me.id)
  enter(notice.readBy, call.me.id)
}

answer({
  inFormList: (call) => pageOf(notices.all().sort(newest('createTime')), call.data, (one) => rowFor(call.me.id, one)),
  inFormInfo: (call) => rowFor(call.me.id, asked(call)),
  inFormRead: (call) => enter(asked(call).readBy, call.me.id),
  inFormCount: ({ me }) => notices.where((one) => !one.readBy.includes(me.id)).length,
  inFormReceive: receive,
})
// The same handler as in `answer` above, so both ways of asking have the same effect.
answerRequest({ inFormReceive: receive })
