/**
 * Describes a person's credit score with its rules and records, where either list may be null as a
 * whole.
 */
export interface CreditRecord {
  id: number
  score: number | null
  remarkTime: string | null
  remark: string | null
  nickName: string | null
  creditName: string | null
  agentEvaluate: string | null
}

export interface PersonalCredit {
  /** It can be below zero. */
  creditScore: number | null
  creditRules: Record<'credit' | 'creditExplain' | 'typeName', string | null>[] | null
  creditRecord: CreditRecord[] | null
}
