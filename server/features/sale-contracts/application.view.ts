/*
 * Turns a stored application into what the lists and the detail page receive. The row looks up the
 * listing, the contract and the people by their ids at the time of asking, so it shows their
 * present state. The detail starts from that row and adds the customer's data, the facts of the
 * house, the signers and a timeline of four steps. Whatever depends on a contract is null or empty
 * until there is one.
 */
import { contractStates, stepFlags } from '../../../src/api/codes/contracts'
import { employees, nameOf } from '../../common/people/people'
import { listings } from '../../common/records/listings'
import { contractNumbers, contracts, signerRows, viewAddress } from '../../common/signing/contracts'
import { placeOf } from '../listing/listing.view'
import { certificateRows, houseFacts } from './house-info'
import { isSale } from './sale-terms'
import type { SignApplication } from './sign-applications'

/**
 * Being cancelled outranks the contract's own state, so an application withdrawn before it had a
 * contract also shows as voided. Otherwise it is null while there is no contract.
 */
export const contractStateOf = ({ cancelled, contractId }: SignApplication) =>
  cancelled ? contractStates.voided : (contracts.get(contractId)?.contractType ?? null)

export function applicationRow(application: SignApplication) {
  const { id, takeLookId, houseId, employeeId, houseEmpId, customerName, respondStatus, createTime, updateTime } = application
  const listing = listings.get(houseId)
  const contract = contracts.get(application.contractId)
  // The party names are read from a sale form alone; with another kind of contract, or none, they
  // become null.
  const form = contract && isSale(contract) ? contract.form : undefined
  const { fddContractId, fddRecordId } = contractNumbers
  return {
    applyContractId: id,
    contractId: contract?.id ?? null,
    fddContractId: contract ? fddContractId.of(contract.id) : null,
    fddRecordId: contract ? fddRecordId.of(contract.id) : null,
    takeLookId: takeLookId || null,
    houseId,
    tradeType: '出售',
    applyEmployeeUuid: employeeId,
    applyEmployeeName: nameOf(employeeId),
    applyEmployeePhone: employees.get(employeeId)?.phoneNumber ?? null,
    houseEmployeePhone: employees.get(houseEmpId)?.phoneNumber ?? null,
    ...(listing && placeOf(listing)),
    customerName,
    firstName: form?.firstName ?? null,
    secondName: form?.secondName ?? null,
    createTime,
    updateTime,
    finishTime: application.finishTime || null,
    respondStatus,
    expandInfo: application.expandInfo || null,
    contractType: contractStateOf(application),
    viewpdfUrl: contract ? viewAddress(contract) : null,
    transactionReportId: contract?.transactionReportId ?? null,
  }
}

/**
 * The spread order matters: the house facts and the fields below replace those of the same name in
 * the row.
 */
export function applicationDetail(application: SignApplication) {
  const { id, customerPhone, customerGender, price, signDate, remark, contractHandler, secondInfo } = application
  const listing = listings.get(application.houseId)
  const contract = contracts.get(application.contractId)
  // The position in this array is the step's number less one. With a createTime and a respondTime
  // but no contract, steps 1 and 2 are done with their times, and steps 3 and 4 are open with
  // null.
  const doneAt = [application.createTime, application.respondTime, contract?.createTime, contract?.finishTime]
  return {
    ...applicationRow(application),
    ...(listing && houseFacts(listing)),
    id,
    customerPhone,
    customerGender,
    price,
    signDate: `${signDate} 00:00:00`,
    remark,
    contractHandler,
    contractHandlerName: nameOf(contractHandler),
    secondInfo: secondInfo || null,
    propertyList: listing ? certificateRows(listing).map(({ url }) => url) : [],
    applyContractProcesses: doneAt.map((time, index) => ({
      respondStatus: index + 1,
      flag: time ? stepFlags.done : stepFlags.open,
      completionTime: time || null,
    })),
    fddSignatures: contract ? signerRows(contract) : [],
  }
}
