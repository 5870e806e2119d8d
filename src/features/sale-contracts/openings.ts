import { todos } from '../../../server/common/approvals/todos'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { saleTodoKinds } from '../../../server/features/sale-contracts/sale-todos'
import { signApplications } from '../../../server/features/sale-contracts/sign-applications'
import type { Openings } from '../../../test/openings'

const at = (stage: number) => signApplications.find((one) => one.respondStatus === stage)
const detail = (type: number, stage: number) => ({
  as: '1001',
  params: () => ({ applyContractId: at(stage)?.id, type, delEmpId: at(stage)?.employeeId }),
})

function fromViewing() {
  const { houseId, takeLookId, customerName, customerPhone, customerGender } = at(1) ?? {}
  return { signType: 1, houseId, takeLookId, customerName, customerPhone, customerGender, priceUnit: '万元' }
}

function fromTodo() {
  const path = todos.find((one) => one.type === saleTodoKinds.drawUp)?.pagePath
  return Object.fromEntries(new URLSearchParams(path?.split('?')[1]))
}

export default {
  '/pages/myContract/sellContract/sellContractNew': [
    { as: '1001' },
    { as: '1001', params: () => ({ applyContractId: at(2)?.id, delEmpId: at(2)?.employeeId }) },
    { as: '1001', params: () => ({ reShow: 1, contractId: at(3)?.contractId, applyContractId: at(3)?.id }) },
  ],
  '/pages/myContract/sellContract/sellContract': { as: '1002', params: fromTodo },
  '/pages/myContract/sellContract/sellContractList': { as: '1001' },
  '/pages/myContract/sellContractFiles/pages/signView': [
    { params: fromViewing },
    {
      params: () => ({ signType: 2, applyContractId: signApplications.find((one) => one.houseEmpId === mainAgent && !one.expandInfo)?.id }),
    },
  ],
  '/pages/signerForSellContract/pages/contractsList': [{ as: '1001' }, { as: '1001', params: () => ({ status: 2 }) }],
  '/pages/signerForSellContract/pages/contractDetail/contractDetail': [detail(0, 1), detail(2, 3), detail(3, 4)],
} satisfies Openings
