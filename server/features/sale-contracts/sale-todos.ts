/*
 * Builds the to-dos of the sale flow and ends them. What is made here has no id yet; the caller
 * stores it. To-dos of an application carry its id in `about`, and finishSaleTodos finds them
 * again by that and by their type.
 */
import { todoStates } from '../../../src/api/codes/approvals'
import { signSides } from '../../../src/api/codes/contracts'
import { finishTodos, todoKinds, type Todo } from '../../common/approvals/todos'
import { listings } from '../../common/records/listings'
import { addDays, dayText, toDate } from '../../core'
import type { SignApplication } from './sign-applications'

/**
 * Due at 18:00 on the day after `from`: what begins on 21 May is due on 22 May.
 */
export function saleTodo(employeeId: number, type: number, content: string, pagePath: string, from: string): Omit<Todo, 'id'> {
  const deadline = { timeLimitDate: dayText(addDays(toDate(from), 1)), timeLimit: '18:00' }
  return { employeeId, type, content, pagePath, importance: 'B', ...deadline, complete: todoStates.open }
}

/** What a filed application waits for: the signer's response, and the house side's answers. */
export function todosOf({ id, houseId, contractHandler, houseEmpId, expandInfo, createTime }: SignApplication): Omit<Todo, 'id'>[] {
  // A listing that can't be found leaves the number out of the text.
  const house = listings.get(houseId)?.propertyNo ?? ''
  const query = `?applyContractId=${id}`
  const respond = saleTodo(
    contractHandler,
    todoKinds.signingResponse,
    `响应签约申请${house}`,
    `/pages/signerForSellContract/pages/contractDetail/contractDetail${query}&type=0`,
    createTime,
  )
  const complete = saleTodo(
    houseEmpId,
    todoKinds.signingHouseSide,
    `完善签约房源信息${house}`,
    `/pages/myContract/sellContractFiles/pages/signView${query}&signType=${signSides.house}`,
    createTime,
  )
  // Once expandInfo is filled in, the house side has nothing left to answer, and only the response
  // is asked for.
  return (expandInfo ? [respond] : [respond, complete]).map((todo) => ({ ...todo, about: id }))
}

/**
 * Without a type nothing is ended, as no to-do's type is in an empty list.
 */
export const finishSaleTodos = (about: number, ...types: number[]) => finishTodos((one) => one.about === about && types.includes(one.type))
