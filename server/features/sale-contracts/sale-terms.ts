import { contractParties } from '../../../src/api/codes/contracts'
import type { SentContract } from '../../../src/features/sale-contracts/contract/flatten'
import type { Terms } from '../../common/signing/contract-work'
import type { Contract, Signer } from '../../common/signing/contracts'
import { salePaper } from './sale-paper'

/**
 * The `form` of a contract of the kind "sale". Amounts (`makePrice`, `firstPay`, `secondPay`) are texts in yuan, names and
 * phones of a side are joined by ",", `housePeople` is the maintainer and `delPeople` the customer's agent.
 */
export type SaleForm = SentContract

export const isSale = (contract: Contract): contract is Contract<SaleForm> => contract.kind === 'sale'

export function saleTerms(form: SaleForm, customerId: number | undefined): Terms<SaleForm> {
  const signers = (names: string | undefined, dreamFactory: Signer['dreamFactory']) =>
    names ? names.split(',').map((name) => ({ name, dreamFactory })) : []
  const agent = (name: string | undefined, dreamFactory: Signer['dreamFactory']) => (name ? [{ name, dreamFactory }] : [])
  return {
    form,
    paper: salePaper(form),
    houseId: Number(form.houseId),
    customerId,
    staffIds: [Number(form.delPeople), Number(form.housePeople)],
    signers: [
      ...signers(form.firstName, contractParties.first),
      ...signers(form.secondName, contractParties.second),
      ...agent(form.firstAgent, contractParties.firstAgent),
      ...agent(form.secondAgent, contractParties.secondAgent),
    ],
  }
}
