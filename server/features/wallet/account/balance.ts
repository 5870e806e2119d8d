/*
 * Shows an employee the balance of his wallet and pays out the income he picks. Each request works
 * on the caller's own records, newest first; the balance is their sum and is stored nowhere. A
 * withdrawal passes the password check, the Alipay check and the choice of records before anything
 * is changed.
 */
import { totalOf } from '../../../common/figures/fen'
import { answer, newest, pageOf, refuse, type Call } from '../../../core'
import { amountRecordsOf, bookAmount, isIncome, isOpen, withdrawalOf, type AmountRecord } from '../amount-records'
import { attemptsLeft, checkVerified } from './password'
import { walletOf } from './wallets'

/** Of two in the same second, the later one comes first. */
const recordsOf = ({ me }: Call) => [...amountRecordsOf(me.id)].reverse().sort(newest('recordTime'))

const rowOf = ({ id, walletType, type, remark, recordTime, amount, transactionReportId }: AmountRecord) => ({
  id,
  walletType,
  type,
  remark: remark || type,
  recordTime,
  amount,
  transactionReportId,
})

/** Only the ids of the rows that were sent count. */
function askedRecords(call: Call): AmountRecord[] {
  // A row without a usable id becomes NaN, which matches no record, so the count below differs and
  // the whole request is refused.
  const ids = new Set(call.listIn<{ id?: unknown } | null>('amountRecordList').map((row) => Number(row?.id)))
  if (!ids.size) refuse('请选择要提现的记录')
  const found = recordsOf(call).filter((one) => ids.has(one.id) && isOpen(one))
  return found.length === ids.size ? found : refuse('所选记录不存在或已提现，请重新选择')
}

answer({
  getAmount(call) {
    const [wallet, records] = [walletOf(call.me.id), recordsOf(call)]
    return {
      havePassword: Boolean(wallet.password),
      number: attemptsLeft(wallet),
      haveFaceUrl: Boolean(call.me.faceTime),
      phone: call.me.phoneNumber,
      banlance: totalOf(records),
      totalGetAmount: totalOf(records.filter(isIncome)),
    }
  },

  getAmountRecordList: (call) => pageOf(recordsOf(call), call.data, rowOf),
  selectAmountRecordList: (call) => recordsOf(call).filter(isOpen).map(rowOf),

  cashWithdrawalNew(call) {
    const wallet = walletOf(call.me.id)
    checkVerified(wallet, call.now)
    if (!wallet.alipay) refuse('请先绑定支付宝')
    const records = askedRecords(call)
    // Marked records drop out of isOpen, so they can't be picked again. Records of 100 and 50.5
    // are then balanced by one of -150.5.
    for (const record of records) record.withdrawn = true
    bookAmount(withdrawalOf(call.me.id, records), call.now)
  },
})
