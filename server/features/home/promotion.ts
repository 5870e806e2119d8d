import { refusals } from '../../../src/api/codes/refusals'
import { employees } from '../../common/people/people'
import { answerRequest, refuse } from '../../core'

answerRequest({
  /** Whoever scans a promotion code belongs to the colleague who showed it. */
  addGeneralBroker(call) {
    const promoter = employees.get(call.number('userId')) ?? refuse('推广人不存在', refusals.notBound)
    if (promoter.id === call.me.id) refuse('不能绑定自己', refusals.notBound)
    if (call.me.promoterId) refuse('您已绑定过推广关系', refusals.notBound)
    call.me.promoterId = promoter.id
  },
})
