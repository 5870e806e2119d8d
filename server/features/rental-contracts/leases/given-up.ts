/*
 * Puts a tenant back to valid when his lease is voided after it was finished.
 */
import { customerStates, type CustomerState } from '../../../../src/api/codes/customers'
import { customers } from '../../../common/records/customers'
import { on } from '../../../core'
import { changeCustomerStatus } from '../../customers/customer-work'
import { isLease } from './lease-form'

/**
 * A tenant whose status is neither of these keeps it when the lease is voided.
 */
const housed: CustomerState[] = [customerStates.rented, customerStates.rentedElsewhere]

/** Whose signed lease came to nothing is looking for a flat again. */
on('contract.voided', ({ contract, by, now }) => {
  const tenant = isLease(contract) && contract.finishTime ? customers.get(contract.customerId) : undefined
  if (tenant && housed.includes(tenant.status)) changeCustomerStatus(tenant, customerStates.valid, { by, now })
})
