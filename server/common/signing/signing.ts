/*
 * Answers what employees ask about signing: which contracts wait for them or bear their signature,
 * where to sign, view or download one, and taking one back. A request for a single contract goes
 * through `askedContract` to `readContract`, which refuses those who may not read it before
 * anything else is checked. Nothing is signed here: the handlers hand out lists and addresses, and
 * only `takeBack` changes a contract.
 */
import { contractStates, signedListStates } from '../../../src/api/codes/contracts'
import type { FieldOf } from '../../../src/api/requests'
import { answer, newest, pageOf, refuse, type Call } from '../../core'
import { looksAfter } from '../departments/reach'
import { employees, type Employee } from '../people/people'
import { checkOpen, voidContract } from './contract-work'
import { contractNumbers, contracts, fileAddress, signingAddress, staffOf, viewAddress, type Contract } from './contracts'

/**
 * Finds the first entry only. Where an employee signs for two parties, its `type` speaks for both,
 * which holds as long as one signing settles all his entries.
 */
const signerOf = (contract: Contract, { id }: Employee) => contract.fddSignatures.find((one) => one.employeeId === id)

/** Those who work on it or sign it, the heads above them, and the office. */
const mayRead = (contract: Contract, me: Employee): boolean =>
  staffOf(contract).some((id) => id === me.id || looksAfter(me, employees.get(id)?.employeeDept))

/** The contract with this number; whoever may not read it is refused. */
export function readContract<Form = unknown>(id: number, me: Employee): Contract<Form> {
  const contract = contracts.get(id) ?? refuse('该合同不存在')
  return mayRead(contract, me) ? (contract as Contract<Form>) : refuse('您不能查看这份合同')
}

/** The contract that a request means by `contractId`, or by another of its numbers, which it may send under a name of its own. */
export const askedContract = <Form = unknown>(call: Call, number?: keyof typeof contractNumbers, sentAs: string = number ?? 'contractId') =>
  readContract<Form>(number ? contractNumbers[number].idOf(call.number(sentAs)) : call.number(sentAs), call.me)

function signingPage(call: Call<FieldOf<'toSignUp' | 'toPersonalSignUp' | 'userToSignUp'>>): string {
  const contract = askedContract(call)
  const signer = signerOf(contract, call.me) ?? refuse('您不是该合同的签署人')
  // Only someone who has yet to sign is stopped by a closed contract. Who has signed still gets an
  // address, so an app that polls after the last signature is not refused.
  if (!signer.type) checkOpen(contract)
  return signingAddress(contract, signer)
}

function takeBack(call: Call<FieldOf<'cancellationContract' | 'cancelCustomerContract'>>): void {
  const contract = askedContract(call)
  // Being allowed to read is not enough: a head who looks after the agent gets this far and is
  // refused here.
  if (contract.employeeId !== call.me.id) refuse('只能作废自己发起的合同')
  checkOpen(contract)
  voidContract(contract, call.now)
}

answer({
  /** What the caller has to sign, or has signed. */
  getSignatureByEmployeeUuid(call) {
    // Where the caller is no signer, the left side is undefined and equals no number, so the
    // contract drops out. A request without `type` reads as 0 and lists what is unsigned.
    const found = contracts.where(
      (one) => one.contractType !== contractStates.voided && signerOf(one, call.me)?.type === call.number('type'),
    )
    return pageOf(found.sort(newest('createTime')), call.data, (contract) => {
      // The filter above kept only contracts with such an entry, hence the `!`. `indexOf` finds
      // this same object again: the second entry of contract 12 gives "12-2".
      const signer = signerOf(contract, call.me)!
      return {
        contractId: contract.id,
        docTitle: contract.docTitle,
        signatureId: `${contract.id}-${contract.fddSignatures.indexOf(signer) + 1}`,
        contractTypeSelection: contract.contractTypeSelection,
        dreamFactory: signer.dreamFactory,
        contractType: contract.contractType === contractStates.archived ? signedListStates.archived : signedListStates.beingSigned,
        createDate: contract.createTime,
      }
    })
  },

  toSignUp: signingPage,
  toPersonalSignUp: signingPage,
  userToSignUp: signingPage,

  viewContract: (call) => viewAddress(askedContract(call)),
  downLoadContract(call) {
    const contract = askedContract(call)
    return { downloadUrl: fileAddress(contract), docTitle: contract.docTitle }
  },

  cancellationContract: takeBack,
  cancelCustomerContract: takeBack,
})
