import { notify } from '../../../common/chat/chat'
import { nameOf } from '../../../common/people/people'
import { closesDeal, staffOf } from '../../../common/signing/contracts'
import { on, timeText } from '../../../core'
import { paidOn } from './orders'

/** Whoever worked on a signed contract learns that it is void, and what is to be paid back. */
on('contract.voided', ({ contract, by, now }) => {
  if (!closesDeal(contract) || !contract.finishTime) return
  const paid = paidOn(contract.id).map(({ payerName, moneyType, amount }) => `${payerName}支付的${moneyType}${Number(amount)}元`)
  const text = `${nameOf(by)}作废了已签署的《${contract.docTitle}》。${paid.length ? `请办理退款：${paid.join('、')}。` : ''}`
  const open = `contractDetail?contractId=${contract.id}`
  for (const employeeId of staffOf(contract).filter((id) => id !== by || paid.length > 0))
    notify(employeeId, { title: '合同已作废', text, open }, timeText(now))
})
