import { totalOf } from '../../common/figures/fen'
import { answer, newest, pageOf } from '../../core'
import { depositsOf } from '../wallet/deposits'

const changesOf = (employeeId: number) => depositsOf(employeeId).filter(({ fund }) => fund === 'house')

answer({
  getHouseQualityMoney: ({ me }) => ({ balance: totalOf(changesOf(me.id)) }),
  getHouseDepositRecord: (call) =>
    pageOf(changesOf(call.me.id).sort(newest('createTime')), call.data, ({ id, category, remark, createTime, amount }) => ({
      id,
      category,
      remark,
      createTime,
      status: Math.sign(amount),
      amount: Math.abs(amount),
    })),
})
