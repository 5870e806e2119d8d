import { answer, newest, pageOf } from '../../core'
import { depositsOf } from '../wallet/deposits'

answer({
  getHouseDepositRecord: (call) =>
    pageOf(
      depositsOf(call.me.id)
        .filter(({ fund }) => fund === 'house')
        .sort(newest('createTime')),
      call.data,
      ({ id, category, remark, createTime, amount }) => ({
        id,
        category,
        remark,
        createTime,
        status: Math.sign(amount),
        amount: Math.abs(amount),
      }),
    ),
})
