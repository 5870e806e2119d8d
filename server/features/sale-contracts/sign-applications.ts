import { nameOf } from '../../common/people/people'
import { answer, newest, on, pageOf, refuse, table, timeText, type Row } from '../../core'
import { placeOf } from '../listing/listing.view'
import { listings } from '../listing/listings'
import { voidContract } from '../rental-contracts/signing/contract-work'
import { contracts, viewAddress } from '../rental-contracts/signing/contracts'
import { customerOf } from '../viewings/viewing.view'
import { takeLooks } from '../viewings/viewings'

/** After a viewing an agent asks a signer of the office to draw up the sale contract. */
export interface SignApplication extends Row {
  takeLookId: number
  houseId: number
  /** Who applied. */
  employeeId: number
  /** The signer. */
  contractHandler: number
  /** The listing's maintainer. */
  houseEmpId: number
  /** JSON texts: what the customer's side filled in, and what the house side did; empty until it has. */
  secondInfo: string
  expandInfo: string
  /** 1 to respond, 2 to complete, 3 to sign, 4 closed */
  respondStatus: 1 | 2 | 3 | 4
  cancelled: boolean
  /** 0 until it is completed. */
  contractId: number
  createTime: string
  finishTime: string
}

export const signApplications = table<SignApplication>('signApplications', { from: 1_700_001 })

function applicationRow(application: SignApplication) {
  const listing = listings.get(application.houseId)
  const contract = contracts.get(application.contractId)
  return {
    applyContractId: application.id,
    contractId: contract?.id ?? null,
    takeLookId: application.takeLookId,
    houseId: application.houseId,
    applyEmployeeName: nameOf(application.employeeId),
    ...(listing && placeOf(listing)),
    createTime: application.createTime,
    finishTime: application.finishTime || null,
    respondStatus: application.respondStatus,
    expandInfo: application.expandInfo || null,
    contractType: application.cancelled ? 3 : (contract?.contractType ?? null),
    viewpdfUrl: contract ? viewAddress(contract) : null,
  }
}

function searchedTexts({ takeLookId, houseId }: SignApplication): string[] {
  const [look, listing] = [takeLooks.get(takeLookId), listings.get(houseId)]
  const { customerName = '', customerPhone = '' } = look ? customerOf(look) : {}
  return [customerName, customerPhone, String(takeLookId), listing ? placeOf(listing).estateName : '']
}

function close(application: SignApplication | undefined, cancelled: boolean, now: Date): void {
  if (application) Object.assign(application, { respondStatus: 4, cancelled, finishTime: timeText(now) })
}

answer({
  /** Those that the caller filed. */
  getApplyContractList(call) {
    const words = call.text('searchText')
    const found = signApplications.where((one) => one.employeeId === call.me.id && searchedTexts(one).some((text) => text.includes(words)))
    return pageOf(found.sort(newest('createTime')), call.data, applicationRow)
  },

  cancelApplyContract(call) {
    const application = signApplications.get(call.number('id')) ?? refuse('该签约申请不存在')
    if (![application.employeeId, application.contractHandler].includes(call.me.id)) refuse('只能撤销自己的签约申请')
    if (application.respondStatus === 4) refuse('该签约申请已结束')
    const contract = contracts.get(application.contractId)
    if (contract) voidContract(contract, call.now)
    else close(application, true, call.now)
  },
})

const applicationFor = (contractId: number) => signApplications.find((one) => one.contractId === contractId)
on('contract.archived', ({ contract, now }) => close(applicationFor(contract.id), false, now))
on('contract.voided', ({ contract, now }) => close(applicationFor(contract.id), true, now))
