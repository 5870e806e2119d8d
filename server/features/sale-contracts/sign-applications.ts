import { type SignStage } from '../../../src/api/codes/contracts'
import { table, type Row } from '../../core'

/** After a viewing an agent asks a signer of the office to draw up the sale contract. */
export interface SignApplication extends Row {
  /** 0 where a contract was started without a viewing. */
  takeLookId: number
  houseId: number
  /** Who applied: the customer's agent. */
  employeeId: number
  /** The signer. */
  contractHandler: number
  /** The listing's maintainer. */
  houseEmpId: number
  customerName: string
  customerPhone: string
  customerGender: string
  /** In 万元. */
  price: string
  /** The day on which the parties mean to sign. */
  signDate: string
  remark: string
  /** JSON texts: what the customer's side filled in, and what the house side did; empty until it has. */
  secondInfo: string
  expandInfo: string
  respondStatus: SignStage
  cancelled: boolean
  /** 0 until it is completed. */
  contractId: number
  createTime: string
  respondTime: string
  updateTime: string
  /** When it was closed. */
  finishTime: string
}

export const signApplications = table<SignApplication>('signApplications', { from: 1_700_001 })

export const applicationFor = (contractId: number) => signApplications.find((one) => one.contractId === contractId)
