import { accountIds, mainAgent } from '../../common/seeding/accounts'
import { later } from '../../common/seeding/moments'
import { newest, Random } from '../../core'
import { contractOf } from '../rental-contracts/signing/contract-work'
import { contracts } from '../rental-contracts/signing/contracts'
import { matchesOf } from '../viewings/matches'
import { signApplications, type SignApplication } from './sign-applications'

const signer = accountIds[1]

const stages: (Pick<SignApplication, 'respondStatus' | 'cancelled'> & { answered: boolean })[] = [
  { respondStatus: 1, cancelled: false, answered: false },
  { respondStatus: 1, cancelled: false, answered: true },
  { respondStatus: 2, cancelled: false, answered: true },
  { respondStatus: 3, cancelled: false, answered: true },
  { respondStatus: 4, cancelled: false, answered: true },
  { respondStatus: 4, cancelled: true, answered: true },
]

/** The main agent's last sale viewings led to applications, the stages in turn. */
function applied(now: Date) {
  const random = new Random('sign applications')
  return matchesOf(mainAgent, 1)
    .slice(0, 24)
    .map((match) => ({ ...match, createTime: later(match.look.finishTime, now, random, 2) }))
    .sort(newest('createTime'))
    .map((match, index) => {
      const stage = stages[index % stages.length]!
      return { ...match, ...stage, finishTime: stage.respondStatus === 4 ? later(match.createTime, now, random, 5) : '' }
    })
}

contracts.seedMore('sale', ({ now }) =>
  applied(now)
    .filter((one) => one.respondStatus >= 3)
    .map(({ listing, address, owner, customer, cancelled, createTime, finishTime }) => {
      const makePrice = listing.sellPrice * 10_000
      const sections = [
        { heading: '各方信息', facts: { '出卖人（甲方）': owner.landlordName, '买受人（乙方）': customer.name } },
        { heading: '房屋及价款', facts: { 房屋坐落: address, 建筑面积: `${listing.square}㎡`, 成交价: `${makePrice}元` } },
        { heading: '交付', clauses: ['甲方应于收到全部房款之日起十五日内将房屋交付乙方，并结清此前的各项费用。'] },
      ]
      const contract = contractOf(
        {
          kind: 'sale',
          contractTypeSelection: 1,
          employeeId: signer,
          staffIds: [mainAgent],
          houseId: listing.id,
          customerId: customer.id,
          form: { firstName: owner.landlordName, secondName: customer.name, makePrice, saleDate: createTime.slice(0, 10) },
          paper: { title: `${address}房屋买卖合同`, sections },
          signers: [
            { name: owner.landlordName, dreamFactory: 1 },
            { name: customer.name, dreamFactory: 2 },
          ],
        },
        createTime,
        cancelled ? '' : finishTime,
      )
      return cancelled ? { ...contract, contractType: 3 as const } : contract
    }),
)

signApplications.seed(({ now }) =>
  applied(now).map(({ look, listing, owner, customer, answered, respondStatus, cancelled, createTime, finishTime }) => ({
    takeLookId: look.id,
    houseId: listing.id,
    employeeId: mainAgent,
    contractHandler: signer,
    houseEmpId: listing.employeeUuid,
    secondInfo: JSON.stringify({ deliveryMethod: 2, accompanyingSignature: '否', buyerAgent: '否', certificate: [customer.phoneNumber] }),
    expandInfo: answered ? JSON.stringify({ certificate: [owner.phone] }) : '',
    respondStatus,
    cancelled,
    contractId: contracts.find((one) => one.kind === 'sale' && one.houseId === listing.id && one.createTime === createTime)?.id ?? 0,
    createTime,
    finishTime,
  })),
)
