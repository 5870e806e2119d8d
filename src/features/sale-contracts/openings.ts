import { signSides, signStages, type SignStage } from '@/api/codes/contracts'
import { todoKinds, todos } from '../../../server/common/approvals/todos'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { contractNumbers } from '../../../server/common/signing/contracts'
import { signApplications } from '../../../server/features/sale-contracts/sign-applications'
import type { Openings } from '../../../test/openings'
import { signerTabs, states } from './application/record'

/**
 * The first application at this stage, or undefined. Most callers read it with `?.`, so that a
 * stage without applications gives undefined parameters and no exception.
 */
const at = (stage: SignStage) => signApplications.find((one) => one.respondStatus === stage)
const detail = (type: number, stage: SignStage) => ({
  as: '1001',
  // The lookup runs when `params` is called, not when this module loads. `type` comes from the
  // caller and isn't checked against the stage, so the two have to be paired by hand, as
  // `states.toSign` is with `beingSigned`.
  params: () => ({ applyContractId: at(stage)?.id, type, delEmpId: at(stage)?.employeeId }),
})

function fromViewing() {
  // With no filed application the empty object stands in, and only `signType` and `priceUnit`
  // carry values.
  const { houseId, takeLookId, customerName, customerPhone, customerGender } = at(signStages.filed) ?? {}
  return { signType: signSides.customer, houseId, takeLookId, customerName, customerPhone, customerGender, priceUnit: '万元' }
}

function fromTodo() {
  const path = todos.find((one) => one.type === todoKinds.signingDrawUp)?.pagePath
  return Object.fromEntries(new URLSearchParams(path?.split('?')[1]))
}

export default {
  '/pages/myContract/sellContract/sellContractNew': [
    { as: '1001' },
    { as: '1001', params: () => ({ applyContractId: at(signStages.responded)?.id, delEmpId: at(signStages.responded)?.employeeId }) },
    {
      as: '1001',
      params() {
        // Unlike the other lookups this one insists on a match: without an application being
        // signed, the destructuring throws.
        const { id, contractId } = at(signStages.beingSigned)!
        // `contractId` is not the application's own: it is turned into the record id that the form
        // loads a stored contract by.
        return { reShow: 1, contractId: contractNumbers.fddRecordId.of(contractId), applyContractId: id }
      },
    },
  ],
  '/pages/myContract/sellContract/sellContract': { as: '1002', params: fromTodo },
  '/pages/myContract/sellContract/sellContractList': { as: '1001' },
  '/pages/myContract/sellContractFiles/pages/signView': [
    { params: fromViewing },
    {
      params: () => ({
        signType: signSides.house,
        applyContractId: signApplications.find((one) => one.houseEmpId === mainAgent && !one.expandInfo)?.id,
      }),
    },
  ],
  '/pages/signerForSellContract/pages/contractsList': [{ as: '1001' }, { as: '1001', params: () => ({ status: signerTabs.archived }) }],
  '/pages/signerForSellContract/pages/contractDetail/contractDetail': [
    detail(states.toRespond, signStages.filed),
    detail(states.toSign, signStages.beingSigned),
    detail(states.archived, signStages.closed),
  ],
} satisfies Openings
