/*
 * Maps each button of a contract's row to what it does. Three of them send a change to the server
 * after a question, and the fourth opens the screen for a transaction report.
 */
import { api } from '@/api'
import { submit } from '@/controls/saving/submit'
import { open, topScreen } from '@/runtime/navigation/stack'
import { confirm } from '@/runtime/questions'
import type { Action, UnilateralContractRow } from './rows'

const change = (type: 'sold' | 'nonDelay', text: string) =>
  submit(({ fddUnilateralRecordId }: UnilateralContractRow) => api.changeUnilateralContract({ fddUnilateralRecordId, type }), {
    confirm: { title: '提示', text },
    busy: '请稍等...',
    done: '操作成功！',
    otherwise: '操作失败!',
    changes: ['contracts', 'listings'],
  })

/**
 * Has no question of its own, since cancelContract asks it. The result tells that loop whether to
 * stop.
 */
const cancellation = submit(({ contractId }: UnilateralContractRow) => api.cancellationContract({ contractId }), {
  busy: '请稍等...',
  done: '操作成功',
  otherwise: '出错了',
  changes: 'contracts',
})

/** After a refusal the question stands again, unless the user has left the screen. */
async function cancelContract(row: UnilateralContractRow): Promise<void> {
  const screen = topScreen.value
  // The screen is compared before each question, so none appears on another screen. Answering no
  // ends the loop as well.
  while (topScreen.value === screen && (await confirm({ title: '提示', text: '确定作废当前合约吗？' }))) if (await cancellation(row)) return
}

export const actions: Record<Action, (row: UnilateralContractRow) => unknown> = {
  已售: change('sold', '相关房源确认已经售出吗，操作成功之后不可恢复！'),
  不续期: change('nonDelay', '当前合约确认不再续期吗，操作成功之后不可恢复！'),
  // A missing or zero `fddContractId` is passed on as -1.
  生成成交报告: ({ fddContractId, fddUnilateralRecordId }) =>
    open('addTransactionReport', { fddContractId: fddContractId || -1, fddUnilateralRecordId }),
  作废: cancelContract,
}
