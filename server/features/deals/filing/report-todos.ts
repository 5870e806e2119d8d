/*
 * Keeps the reminder to file a deal report in step with its contract: archiving adds it, voiding
 * finishes it, reviving adds it anew. The contract's id ties the two together.
 */
import { todoStates } from '../../../../src/api/codes/approvals'
import { finishTodos, todoKinds, todos, type Todo } from '../../../common/approvals/todos'
import { listings } from '../../../common/records/listings'
import { closesDeal, contractNumbers, type Contract } from '../../../common/signing/contracts'
import { addDays, dayText, on, timeText, toDate } from '../../../core'
import { limits } from '../../../limits'
import { agentOfContract } from './from-contract'

/**
 * The deadline is 18:00 on the day that lies the allowed number of days after `from`.
 */
export const reportTodo = (contract: Contract, from = contract.finishTime): Omit<Todo, 'id'> => ({
  employeeId: agentOfContract(contract),
  type: todoKinds.dealReport,
  content: `提交${contract.kind === 'sale' ? '买卖' : '租赁'}成交报告${listings.get(contract.houseId)?.propertyNo ?? ''}`,
  pagePath: `/pages/signerForSellContract/pages/addTransactionReport/addTransactionReport?fddContractId=${contractNumbers.fddContractId.of(contract.id)}`,
  importance: 'B',
  timeLimitDate: dayText(addDays(toDate(from), limits.dealReportDays)),
  timeLimit: '18:00',
  complete: todoStates.open,
  about: contract.id,
})

export const finishReportTodos = (contractId: number) => finishTodos((one) => one.type === todoKinds.dealReport && one.about === contractId)

on('contract.archived', ({ contract }) => closesDeal(contract) && todos.add(reportTodo(contract)))
on('contract.voided', ({ contract }) => finishReportTodos(contract.id))
on('contract.revived', ({ contract, now }) => {
  if (closesDeal(contract) && contract.finishTime && !contract.transactionReportId) todos.add(reportTodo(contract, timeText(now)))
})
