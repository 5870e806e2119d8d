import { answer, newest, refuse, table, type Row } from '../../core'
import { here } from '../../core/pictures'
import { askedCustomer } from '../customers/customer-detail'

/** A contract signed in the app; its id is the `contractId` of screens. */
export interface Contract extends Row {
  docTitle: string
  /** 1 sale or rental, 2 labour, 3 franchise, 4 channel, 5 sole agency */
  contractTypeSelection: 1 | 2 | 3 | 4 | 5
  /** 0 being signed, 2 archived, 3 voided */
  contractType: 0 | 2 | 3
  /** Whom it binds; 0 where it is about no customer. */
  customerId: number
  employeeId: number
  createTime: string
}

export const contracts = table<Contract>('contracts', { from: 1_600_001 })
const contractsOfCustomer = contracts.by((one) => one.customerId)

answer({
  getCustomerContractList: (call) =>
    contractsOfCustomer(askedCustomer(call).id)
      .toSorted(newest('createTime'))
      .map(({ id, contractType, docTitle }) => ({
        contractId: id,
        contractType,
        docTitle,
        viewpdfUrl: `${here}/papers/${encodeURIComponent(docTitle)}.pdf`,
      })),

  cancelCustomerContract(call) {
    const contract = contracts.get(call.number('contractId')) ?? refuse('该合同不存在')
    if (contract.employeeId !== call.me.id) refuse('只能作废自己发起的合同')
    if (contract.contractType !== 0) refuse('该合同已归档或已作废')
    contract.contractType = 3
  },
})
