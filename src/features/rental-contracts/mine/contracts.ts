import type { Value } from '@/runtime/text/values'

type Text = string | null

/** An electronic contract that the employee signs. */
export interface EsignContract {
  contractId: number | string
  signatureId: number | string
  docTitle: Text
  contractTypeSelection: Value
  /** His party: 1 is 甲, any other 乙. */
  dreamFactory: Value
  /** In the signed list 1 when all have signed, 0 when others have yet to. The detail says 2 for the first. */
  contractType: Value
  createDate: Text
}

/** A contract that he has to do with. */
export interface RelatedContract
  extends
    Pick<EsignContract, 'contractId' | 'createDate'>,
    Record<'propertyNo' | 'firstName' | 'secondName' | 'estateName' | 'unitName' | 'ridgepole', Text> {
  roomNo: Value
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

export const kindNames: Record<string, string> = { 1: '租售合同', 2: '劳动合同', 3: '加盟合同', 4: '渠道合同', 5: '单边代理' }
