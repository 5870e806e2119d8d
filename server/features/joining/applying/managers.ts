import { contractKinds, contractParties, contractStates } from '../../../../src/api/codes/contracts'
import { employeeTypes } from '../../../../src/api/codes/people'
import { cityName } from '../../../common/departments/organisation'
import { employees, type Employee } from '../../../common/people/people'
import { startSigning, voidContract } from '../../../common/signing/contract-work'
import { contracts } from '../../../common/signing/contracts'
import { refuse, table, type Row } from '../../../core'

/**
 * Somebody of the staff offers to work as a deputy general manager or chief inspector. The form doesn't tell which, so he keeps
 * his post: what he gets is a contract, which he and the city's general manager sign.
 */
interface ManagerOffer extends Row {
  employeeId: number
  generalManagerId: number
  company: string
  contractId?: number
}

const offers = table<ManagerOffer>('managerOffers', { from: 3_105_001 })

export const lastOfferOf = ({ id }: Employee) => offers.where((one) => one.employeeId === id).at(-1)

/** A new offer takes the place of one that is still being signed. */
export function offerAsManager(employee: Employee, company: string, cityId: number, now: Date): void {
  const head =
    employees.find((one) => one.type === employeeTypes.generalManager && one.status === '在职' && one.cityId === cityId) ??
    refuse('该城市暂未开放合作')
  const earlier = contracts.get(lastOfferOf(employee)?.contractId)
  if (earlier?.contractType === contractStates.beingSigned) voidContract(earlier, now)
  offers.add({ employeeId: employee.id, generalManagerId: head.id, company })
}

export function drawUpManagerContract(offer: ManagerOffer, now: Date): void {
  const [head, applicant] = [employees.the(offer.generalManagerId), employees.the(offer.employeeId)]
  const facts = { 甲方代表: head.name, 乙方: applicant.name, 乙方公司: offer.company, 合作城市: cityName(head.cityId) }
  const clauses = ['乙方在合作城市参与甲方的经营管理，具体职务由双方另行约定。', '职务确定之前，乙方的现有岗位不变。']
  offer.contractId ??= startSigning(
    {
      kind: 'staff',
      contractTypeSelection: contractKinds.channel,
      employeeId: head.id,
      form: {},
      paper: {
        title: `${applicant.name}管理合作合同`,
        sections: [
          { heading: '各方信息', facts },
          { heading: '约定', clauses },
        ],
      },
      signers: [
        { name: head.name, dreamFactory: contractParties.first, employeeId: head.id },
        { name: applicant.name, dreamFactory: contractParties.second, employeeId: applicant.id },
      ],
    },
    now,
  ).id
}
