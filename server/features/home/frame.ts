import { houseKeeping } from '../../../src/api/codes/careers'
import { employeeTypes } from '../../../src/api/codes/people'
import { answer, answerRequest, count, dayText, monday } from '../../core'

answerRequest({
  updateUserClientId(call) {
    call.me.agentClientId = call.text('agentClientId')
  },
})

answer({
  /** The rent and sale centre looks after groups of buildings and is paid by points. */
  getGroupPlateEmployeeRole(call) {
    const points = (from: string) => count('points', { from, to: call.today, who: call.me.id })
    return {
      isGroupPlateEmployee: call.me.type === employeeTypes.centreAgent ? houseKeeping.yes : houseKeeping.no,
      salaryScoreForWeek: points(dayText(monday(call.now))),
      salaryScoreForMonth: points(`${call.today.slice(0, 7)}-01`),
    }
  },
})
