import { nameOf } from '../../common/people/people'
import { mainAgent } from '../../common/seeding/accounts'
import { later } from '../../common/seeding/moments'
import { customers, type CustomerRecord } from '../customers/customers'
import { contractOf, type NewContract } from './signing/contract-work'
import { contracts } from './signing/contracts'

const agencyFor = ({ id, employeeId, name }: CustomerRecord): NewContract<object> => ({
  kind: 'buyerAgency',
  contractTypeSelection: 5,
  employeeId,
  customerId: id,
  form: {},
  signers: [{ name, dreamFactory: 1 }],
  paper: {
    title: `${name}购房独家委托代理合同`,
    sections: [
      { heading: '各方信息', facts: { '委托人（甲方）': name, 经纪人: nameOf(employeeId) } },
      {
        heading: '委托事项',
        clauses: ['甲方独家委托经纪人为其寻找房源、安排看房，并协助商定价格、签订买卖合同。', '委托期内，甲方不另行委托其他经纪机构。'],
      },
    ],
  },
})

/** Customers under a sole agency have signed it; some others of the main agent were sent one. */
contracts.seedMore('buyerAgency', ({ random, now }) => {
  const draw = (customer: CustomerRecord, signed = false) => {
    const time = later(customer.enterTime, now, random)
    return contractOf(agencyFor(customer), time, signed ? time : '')
  }
  const signed = customers.where((one) => one.employeeId > 0 && one.unilateralFlag === 2)
  const asked = customers.where((one) => one.employeeId === mainAgent && one.unilateralFlag !== 2 && one.status === 1)
  return [
    ...signed.map((one) => draw(one, true)),
    ...asked.flatMap((one, index) => (index % 2 ? [draw(one), { ...draw(one), contractType: 3 as const }] : [draw(one)])),
  ]
})
