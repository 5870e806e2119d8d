/*
 * Lists the leases of the agent who asks, newest first and page by page, with each row read from
 * the contract's form.
 */
import { answer, newest, pageOf } from '../../core'
import { contracts, viewAddress, type Contract } from './signing/contracts'

/** What lists tell of a lease's form. */
export interface LeaseForm {
  houseName: string
  houseNum: string
  lessor: string
  leasee: string
  /** The rent of a month, in yuan. */
  sumMoney: string
}

function leaseRow(contract: Contract) {
  // The cast holds for leases only, so callers must have filtered by kind before.
  const { houseName, houseNum, lessor, leasee, sumMoney } = contract.form as LeaseForm
  return {
    contractId: contract.id,
    houseInfo: `${houseName} ${houseNum}`,
    firstName: lessor,
    secondName: leasee,
    makePrice: sumMoney,
    saleDate: contract.createTime.slice(0, 10),
    contractType: contract.contractType,
    viewpdfUrl: viewAddress(contract),
  }
}

answer({
  getEmployeeInitRentContract: (call) =>
    pageOf(contracts.where((one) => one.kind === 'lease' && one.employeeId === call.me.id).sort(newest('createTime')), call.data, leaseRow),
})
