import { finishTodos, todoKinds } from '../../common/approvals/todos'
import { askedColleague } from '../../common/departments/reach'
import { answer, newest, pageOf, refuse, table, type Call, type Row } from '../../core'
import { pointRecords } from './points'

/** A sign-in at the office's fixed place. */
interface SignIn extends Row {
  employeeId: number
  time: string
}

const signIns = table<SignIn>('signIns', { from: 630_001 })

/** The points of the agent that was asked about, else of the one who asks, newest first. Who sees his own knows how his month stands. */
function asked(call: Call) {
  const employeeId = askedColleague(call, 'emId').id
  if (employeeId === call.me.id) finishTodos((one) => one.employeeId === employeeId && one.type === todoKinds.workPoints)
  const [from, to] = [call.day('startTime'), call.day('overTime') || '9999']
  return pointRecords
    .where((one) => one.employeeId === employeeId && one.time >= from && one.time.slice(0, to.length) <= to)
    .sort(newest('time'))
}

answer({
  findFractionSituation: (call) =>
    pageOf(asked(call), call.data, ({ id, fraction, fractionName, time }) => ({
      id,
      fraction,
      fractionName,
      startTime: time,
      message: `完成${fractionName}`,
    })),
  getHousePointsRecordList: (call) =>
    pageOf(asked(call), call.data, ({ id, fraction, fractionName, time }) => ({
      id,
      changePoints: fraction,
      createTime: time,
      category: fractionName,
      remark: '系统记分',
    })),

  registration(call) {
    if (signIns.find((one) => one.employeeId === call.me.id && one.time.startsWith(call.today))) refuse('今天已经签到过了')
    signIns.add({ employeeId: call.me.id, time: call.moment })
  },
})
