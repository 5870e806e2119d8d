import { contractKinds } from '@/api/codes/contracts'
import type { Value } from '@/runtime/text/values'

type Text = string | null

/** An electronic contract that the employee signs. */
export interface EsignContract {
  contractId: number | string
  signatureId: number | string
  docTitle: Text
  contractTypeSelection: Value
  /** His party. */
  dreamFactory: Value
  /** As in `signedListStates`; the detail has `contractStates`. */
  contractType: Value
  createDate: Text
}

/** A contract that he has to do with. */
export interface RelatedContract
  extends
    Pick<EsignContract, 'contractId' | 'createDate'>,
    Record<'firstName' | 'secondName', Text>,
    Partial<Record<'propertyNo' | 'estateName' | 'unitName' | 'ridgepole', Text>> {
  roomNo?: Value
  /** One of `contractStates`. */
  contractType?: number | null
}

export interface ContractInfo
  extends
    Pick<EsignContract, 'docTitle' | 'contractTypeSelection' | 'contractType'>,
    Record<'createTime' | 'finishTime' | 'firstName' | 'secondName' | 'threeName', Text>,
    Partial<Record<'coverUrl' | 'estateName' | 'roomInfo', Text>> {
  houseId?: Value
  houseNumber?: Value
  emp: Record<'empUrl' | 'empName' | 'deptName' | 'empPhone', Text>[] | null
  /** What payments are collected against, and the city whose account gets them. */
  transactionReportInfo: { fddRecordId: number; cityId: number } | null
}

export const kindNames: Record<string, string> = {
  [contractKinds.house]: '租售合同',
  [contractKinds.labour]: '劳动合同',
  [contractKinds.franchise]: '加盟合同',
  [contractKinds.channel]: '渠道合同',
  [contractKinds.agency]: '单边代理',
}
