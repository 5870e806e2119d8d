import { contractStates, signatureStates } from '../../../src/api/codes/contracts'
import { emit, refuse, timeText, type Doing } from '../../core'
import { houseSideOf, listings } from '../records/listings'
import { contracts, type Contract, type Signer } from './contracts'
import { newKey } from './papers'

declare module '../../core/events' {
  interface Events {
    /** The last party signed. */
    'contract.archived': { contract: Contract; now: Date }
    'contract.voided': Doing & { contract: Contract }
    'contract.revived': { contract: Contract; now: Date }
  }
}

type Party = Pick<Signer, 'name' | 'dreamFactory' | 'employeeId'>

/** What a form decides of a contract. */
export type Terms<Form> = Pick<Contract<Form>, 'paper' | 'form' | 'houseId' | 'customerId' | 'staffIds'> & { signers: Party[] }

export type NewContract<Form> = Terms<Form> & Pick<Contract, 'kind' | 'contractTypeSelection' | 'employeeId'>

function unsigned<Form>({ signers, ...terms }: Terms<Form>) {
  if (!signers.length) refuse('请填写签约方')
  const fddSignatures = signers.map((party): Signer => ({ ...party, type: signatureStates.awaited, signTime: '', key: newKey() }))
  return { ...terms, docTitle: terms.paper.title, fddSignatures }
}

/** A contract as it is at `createTime`, for seeds; with a `finishTime` everybody has signed it. */
export function contractOf<Form>(drawn: NewContract<Form>, createTime: string, finishTime = ''): Omit<Contract<Form>, 'id'> {
  const { kind, contractTypeSelection, employeeId, ...terms } = drawn
  const written = unsigned(terms)
  const listing = listings.get(terms.houseId)
  if (finishTime) for (const signer of written.fddSignatures) Object.assign(signer, { type: signatureStates.given, signTime: finishTime })
  return {
    ...written,
    ...(listing && { houseAgentId: houseSideOf(listing) }),
    kind,
    contractTypeSelection,
    employeeId,
    contractType: contractStates[finishTime ? 'archived' : 'beingSigned'],
    createTime,
    finishTime,
    key: newKey(),
  }
}

/** For seeds: one employee has signed, and the others have yet to. */
export function signedBy<C extends Pick<Contract, 'fddSignatures'>>(contract: C, employeeId: number, signTime: string): C {
  for (const signer of contract.fddSignatures)
    if (signer.employeeId === employeeId) Object.assign(signer, { type: signatureStates.given, signTime })
  return contract
}

/** Puts a contract before its parties. */
export const startSigning = <Form>(drawn: NewContract<Form>, now: Date) => contracts.add(contractOf(drawn, timeText(now))) as Contract<Form>

export function checkOpen({ contractType }: Contract): void {
  if (contractType !== contractStates.beingSigned) refuse('该合同已归档或已作废')
}

const whatIsSigned = ({ paper, fddSignatures }: Pick<Contract, 'paper' | 'fddSignatures'>) =>
  JSON.stringify([paper, fddSignatures.map(({ name, dreamFactory }) => [name, dreamFactory])])

/**
 * Other terms need everybody's signature anew, and the signing pages of the old ones end. What was sent again as it was, for
 * want of an answer, takes nobody's signature away.
 */
export function rewrite<Form>(contract: Contract, terms: Terms<Form>): void {
  checkOpen(contract)
  const { fddSignatures } = contract
  const written = unsigned(terms)
  Object.assign(contract, written, whatIsSigned(written) === whatIsSigned(contract) && { fddSignatures })
}

/** An employee signs once, for however many parties he stands. */
export function sign(contract: Contract, signer: Signer, now: Date): void {
  if (signer.type) return
  checkOpen(contract)
  for (const one of contract.fddSignatures)
    if (one === signer || (one.employeeId && one.employeeId === signer.employeeId))
      Object.assign(one, { type: signatureStates.given, signTime: timeText(now) })
  if (contract.fddSignatures.some((one) => !one.type)) return
  Object.assign(contract, { contractType: contractStates.archived, finishTime: timeText(now) })
  emit('contract.archived', { contract, now })
}

export function voidContract(contract: Contract, now: Date, by = contract.employeeId): void {
  if (contract.contractType === contractStates.voided) refuse('该合同已作废')
  contract.contractType = contractStates.voided
  emit('contract.voided', { contract, by, now })
}

/** It is again what it was before it was voided. */
export function revive(contract: Contract, now: Date): void {
  if (contract.contractType !== contractStates.voided) refuse('该合同没有作废')
  contract.contractType = contractStates[contract.finishTime ? 'archived' : 'beingSigned']
  emit('contract.revived', { contract, now })
}

/** The party whose signing page has this key. */
export function signerByKey(key: string): { contract: Contract; signer: Signer } | undefined {
  for (const contract of contracts.all()) {
    const signer = contract.fddSignatures.find((one) => one.key === key)
    if (signer) return { contract, signer }
  }
  return undefined
}
