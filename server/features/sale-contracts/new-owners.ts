import { contractStates } from '../../../src/api/codes/contracts'
import { dealSides, dealStates, dealTypes } from '../../../src/api/codes/deals'
import { transactionReports, type TransactionReport } from '../../common/records/deals'
import { landlords, landlordsOf, listings } from '../../common/records/listings'
import { contracts, type Contract } from '../../common/signing/contracts'
import { on, onceSeeded } from '../../core'
import { isSale } from './sale-terms'

/** By the contract or the deal report `soldBy` the house is the buyers'. Who had it before stays on record, in case it comes to nothing. */
function handOver(houseId: number, names: string, phones: string, soldBy: number): void {
  const dictionariesHouseId = listings.the(houseId).houseId
  const numbers = phones.split(',')
  if (!numbers[0]) return
  for (const owner of landlordsOf(dictionariesHouseId)) owner.soldBy = soldBy
  landlords.forgetIndexes()
  for (const [index, landlordName] of names.split(',').entries())
    landlords.add({ dictionariesHouseId, landlordName, phone: numbers[index] ?? '', describe: '', callNumber: 0, boughtBy: soldBy })
}

function takeBack(soldBy: number): void {
  for (const buyer of landlords.where((one) => one.boughtBy === soldBy)) landlords.remove(buyer.id)
  for (const owner of landlords.where((one) => one.soldBy === soldBy)) delete owner.soldBy
  landlords.forgetIndexes()
}

function bySignature(contract: Contract): void {
  if (isSale(contract) && contract.finishTime) handOver(contract.houseId!, contract.form.secondName, contract.form.partyBPhone, contract.id)
}

/** A report may be all that tells of a sale, as that of a sole agency does. */
function byReport({ id, dealType, houseId, contractId, commissionMessage, customerName, customerPhone }: TransactionReport): void {
  const contract = contracts.get(contractId)
  const isOurs = dealType === dealTypes.secondHand && commissionMessage.some(({ tenant }) => tenant === dealSides.customer)
  if (isOurs && !(contract && isSale(contract))) handOver(houseId, customerName, customerPhone, id)
}

on('contract.archived', ({ contract }) => bySignature(contract))
on('contract.revived', ({ contract }) => bySignature(contract))
on('contract.voided', ({ contract }) => isSale(contract) && contract.finishTime && takeBack(contract.id))
on('deal.filed', ({ deal }) => byReport(deal))

onceSeeded(() => {
  const isSold = (houseId?: number) => listings.get(houseId)?.tradeStatus === '我售'
  for (const deal of transactionReports.where((one) => one.status !== dealStates.voided && isSold(one.houseId))) byReport(deal)
  for (const contract of contracts.where((one) => one.contractType === contractStates.archived && isSold(one.houseId)))
    bySignature(contract)
})
