import type { Code } from '@/api/codes/code'
import {
  contractStates,
  deliveryMethods,
  signStages,
  type ContractParty,
  type signatureStates,
  type SignStage,
  type stepFlags,
} from '@/api/codes/contracts'
import { slotsIn, valueIn } from '@/runtime/text/json'
import { isGiven, joined, type Value } from '@/runtime/text/values'
import { fitmentList, yesOrNo, type SaleContract } from '../contract/record'
import { answerOf, clause, yesNo } from '../contract/texts'

type Texts<Name extends string> = Partial<Record<Name, string | null>>

/** A sign application in a list. */
export interface ApplicationRow
  extends
    Texts<'applyEmployeeName' | 'applyEmployeePhone' | 'houseEmployeePhone' | 'tradeType' | 'firstName' | 'secondName' | 'viewpdfUrl'>,
    Texts<'customerName' | 'estateName' | 'ridgepole' | 'unitName' | 'roomNumber' | 'createTime' | 'updateTime' | 'finishTime'> {
  applyContractId: number
  applyEmployeeUuid?: number | null
  /** Three names of its contract: for voiding and downloading, for the deal report, for modifying. */
  contractId?: Value
  fddContractId?: Value
  fddRecordId?: Value
  transactionReportId?: Value
  respondStatus?: SignStage | null
  /** Set once the house side has filled its part in. */
  expandInfo?: string | null
  contractType?: number | null
}

/** How far an application has come, as the signer's screens number it. */
export const states = { toRespond: 0, toComplete: 1, toSign: 2, archived: 3, voided: 4 }

/** Where the server tells how an application stands; else as it did where it was `opened` from. */
export function stateOf({ respondStatus, contractType }: Partial<ApplicationRow>, opened: number): number {
  if (respondStatus === signStages.filed) return states.toRespond
  if (respondStatus === signStages.responded) return states.toComplete
  if (respondStatus === signStages.beingSigned) return states.toSign
  if (respondStatus !== signStages.closed || !isGiven(contractType)) return opened
  return contractType === contractStates.archived ? states.archived : states.voided
}

/** The tabs of the signer's list, by which it is opened. */
export const signerTabs = { toComplete: 0, toSign: 1, archived: 2, voided: 3 }

export const addressOf = ({ estateName, ridgepole, unitName, roomNumber }: Partial<ApplicationRow>): string =>
  joined([estateName, ridgepole, unitName, roomNumber], '')

export interface Signature {
  name: string | null
  dreamFactory: ContractParty | null
  type: Code<typeof signatureStates> | null
}

export interface ProgressStep {
  /** 1 filed, 2 responded, 3 completed, 4 signed */
  respondStatus: number | null
  flag: Code<typeof stepFlags> | null
  completionTime: string | null
}

/** The whole of it. `price` is in 万元. */
export interface ApplyContract
  extends
    Omit<ApplicationRow, 'applyContractId'>,
    Texts<'customerPhone' | 'customerGender' | 'signDate' | 'remark' | 'contractHandlerName' | 'secondInfo' | 'expandInfo'>,
    Partial<Record<'propertyNo' | 'coveredArea' | 'houseArea' | 'price', Value>> {
  id: number
  houseId: number
  /** Pictures of the certificates. */
  propertyList?: string[] | null
  applyContractProcesses?: ProgressStep[] | null
  fddSignatures?: Signature[] | null
}

/** What the two sides are asked. On the house side `buyerAgent` tells of the seller, and `sellerPromise` of a death in the house. */
export const newAnswers = () => ({
  delivery: '',
  accompanyingSignature: '是',
  buyerAgent: '否',
  fitment: '清水房',
  pledgeCondition: '否',
  rentCondition: '否',
  leak: '否',
  sellerPromise: '否',
})

type Answers = ReturnType<typeof newAnswers>

export const secondInfoOf = ({ delivery, accompanyingSignature, buyerAgent }: Answers, buyerPhones: string[]): string =>
  JSON.stringify({
    deliveryMethod: deliveryMethods[delivery === '一次性付款' ? 'atOnce' : 'byLoan'],
    accompanyingSignature,
    buyerAgent,
    certificate: buyerPhones,
  })

export const expandInfoOf = (answers: Answers, ownerPhones: string[], pictures: string[]): string =>
  JSON.stringify({
    ...clause('fitment', fitmentList, answers.fitment),
    sellerAgent: answers.buyerAgent,
    ...clause('pledgeCondition', yesOrNo, answers.pledgeCondition),
    ...clause('rentCondition', yesOrNo, answers.rentCondition),
    ...clause('leak', yesOrNo, answers.leak),
    ...clause('die', yesOrNo, answers.sellerPromise),
    certificate: ownerPhones,
    imagesList: JSON.stringify(pictures),
  })

type Side = Record<string, unknown> & { certificate?: string[] | null; imagesList?: string | null }

const said = (side: Side, name: string) => yesNo(side[name] === '是')

/** The customer's side, in the words of the contract form. */
export function customerSideOf({ secondInfo }: ApplyContract) {
  const side = valueIn<Side>(secondInfo)
  if (!side) return undefined
  const answers = {
    deliveryWay: !side.deliveryMethod ? '' : Number(side.deliveryMethod) === deliveryMethods.atOnce ? '一次性付款' : '按揭付款',
    accompanyingSignature: said(side, 'accompanyingSignature'),
    isSecondAgent: said(side, 'buyerAgent'),
  } satisfies Partial<SaleContract>
  return { answers, phones: side.certificate ?? [] }
}

/** The house side likewise; nothing until it has answered. */
export function houseSideOf({ expandInfo }: ApplyContract) {
  const side = valueIn<Side>(expandInfo)
  if (!side) return undefined
  const answers = {
    fitmentType: answerOf(side, 'fitment', fitmentList),
    isFirstAgent: said(side, 'sellerAgent'),
    isMortgage: said(side, 'pledgeConditionOne'),
    isRent: said(side, 'rentConditionOne'),
    leakType: said(side, 'leakOne'),
    isDie: said(side, 'dieOne'),
  } satisfies Partial<SaleContract>
  return { answers, phones: side.certificate ?? [], pictures: slotsIn<string>(side.imagesList) }
}
