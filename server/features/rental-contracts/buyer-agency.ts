import { answer, newest, on } from '../../core'
import { askedCustomer } from '../customers/customer-detail'
import { customers } from '../customers/customers'
import { contracts, viewAddress } from './signing/contracts'

answer({
  getCustomerContractList(call) {
    const { id } = askedCustomer(call)
    return contracts
      .where((one) => one.kind === 'buyerAgency' && one.customerId === id)
      .sort(newest('createTime'))
      .map((one) => ({ contractId: one.id, contractType: one.contractType, docTitle: one.docTitle, viewpdfUrl: viewAddress(one) }))
  },
})

on('contract.archived', ({ contract }) => {
  const customer = customers.get(contract.customerId)
  if (customer && contract.kind === 'buyerAgency') customer.unilateralFlag = 2
})
