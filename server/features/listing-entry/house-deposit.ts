/*
 * Answers the caller's own deposit balance and a page of its changes, newest first.
 */
import { totalOf } from '../../common/figures/fen'
import { answer, newest, pageOf } from '../../core'
import { depositsOf } from '../wallet/deposits'

answer({
  getHouseQualityMoney: ({ me }) => ({ balance: totalOf(depositsOf(me.id)) }),
  // The sign is split off: a change of -12.5 goes out as status -1 and amount 12.5.
  getHouseDepositRecord: (call) =>
    pageOf(depositsOf(call.me.id).toSorted(newest('createTime')), call.data, ({ id, category, remark, createTime, amount }) => ({
      id,
      category,
      remark,
      createTime,
      status: Math.sign(amount),
      amount: Math.abs(amount),
    })),
})
