import type { Code } from '../../../src/api/codes/code'
import { contractKinds, contractParties, contractStates, signatureStates, type ContractParty } from '../../../src/api/codes/contracts'
import { ownNumbers, table, type Row } from '../../core'
import { here } from '../../core/pictures'
import type { Paper } from './papers'

export const parties: Record<ContractParty, string> = {
  [contractParties.first]: '甲方',
  [contractParties.second]: '乙方',
  [contractParties.firstAgent]: '甲方代理人',
  [contractParties.secondAgent]: '乙方代理人',
}

export interface Signer {
  name: string
  dreamFactory: ContractParty
  /** An employee signs in the app; anybody else at /practice. */
  employeeId?: number
  type: Code<typeof signatureStates>
  signTime: string
  /** Of his signing page. */
  key: string
}

/** A contract that is signed electronically. `contractId` is its id; it bears `contractNumbers` besides. */
export interface Contract<Form = unknown> extends Row {
  /** Tells whose it is, where kinds share a `contractTypeSelection`. */
  kind: 'lease' | 'sale' | 'ownerAgency' | 'buyerAgency' | 'franchise' | 'staff'
  contractTypeSelection: Code<typeof contractKinds>
  contractType: Code<typeof contractStates>
  docTitle: string
  paper: Paper
  /** Exactly as it was sent. */
  form: Form
  fddSignatures: Signer[]
  /** Who started it. */
  employeeId: number
  /** Further colleagues who work on it, and so may read it. */
  staffIds?: number[]
  houseId?: number
  customerId?: number
  /** Who had the house side when it was drawn up: its commission is his, whoever looks after the house by then. */
  houseAgentId?: number
  /** The deal report that was made from it. */
  transactionReportId?: number
  createTime: string
  /** When the last party signed; empty until then. */
  finishTime: string
  /** Of its pages. */
  key: string
}

export const contracts = table<Contract>('contracts', { from: 1_600_001 })

/** For its deal report, for its payments and for modifying it, and of a sole agency. */
export const contractNumbers = {
  fddContractId: ownNumbers('fddContractId', 100_000_000),
  fddRecordId: ownNumbers('fddRecordId', 110_000_000),
  fddUnilateralRecordId: ownNumbers('fddUnilateralRecordId', 120_000_000),
}

/** It sells or lets its house. */
export const closesDeal = ({ kind }: Contract) => kind === 'sale' || kind === 'lease'

/** The signed contract that a listing was sold or let by, while its deal report is still to come. */
export const signedFor = (houseId: number) =>
  contracts.find(
    (one) => one.houseId === houseId && closesDeal(one) && one.contractType === contractStates.archived && !one.transactionReportId,
  )

/** Those who work on it or sign it, whoever started it first. */
export const staffOf = ({ employeeId, staffIds = [], fddSignatures }: Contract): number[] => [
  ...new Set([employeeId, ...staffIds, ...fddSignatures.flatMap((one) => one.employeeId ?? [])]),
]

/** The web page that shows it: `viewpdfUrl`. */
export const viewAddress = ({ key }: Contract) => `${here}/pages/contract/${key}`

/** Its PDF: `downloadUrl`. */
export const fileAddress = (contract: Contract) =>
  `${viewAddress(contract)}/${encodeURIComponent(contract.docTitle.replaceAll('/', ' '))}.pdf`

/** Whoever has signed gets the contract in place of the signing page; by that the app knows. */
export const signingAddress = (contract: Contract, { type, key }: Signer) => (type ? viewAddress(contract) : `${here}/pages/sign/${key}`)

/** `fddSignatures` as they are answered: with his key, anybody could sign for a party. */
export const signerRows = ({ fddSignatures }: Contract) =>
  fddSignatures.map(({ name, dreamFactory, type }) => ({ name, dreamFactory, type }))
