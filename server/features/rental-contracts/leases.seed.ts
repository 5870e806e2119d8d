/*
 * Makes up to 24 leases out of the main agent's matched rental viewings. Each match supplies the
 * listing, landlord and customer, from which the form, the paper and the signers are filled before
 * contractOf builds the record.
 */
import { mainAgent } from '../../common/seeding/accounts'
import { later } from '../../common/seeding/moments'
import { monthlyRent } from '../listing/listings'
import { matchesOf } from '../viewings/matches'
import type { LeaseForm } from './leases'
import { contractOf } from './signing/contract-work'
import { contracts } from './signing/contracts'

/** The main agent's last rental viewings led to leases: being signed, archived and voided in turn. */
contracts.seedMore('leases', ({ random, now }) =>
  matchesOf(mainAgent, 2)
    .slice(0, 24)
    .map(({ look, listing, estateName, address, owner, customer }, index) => {
      // The lease is drawn up after the viewing ended, and signed, if at all, after that.
      const createTime = later(look.finishTime, now, random, 2)
      // The form and the paper share these values, so the two can't disagree.
      const [lessor, leasee, sumMoney] = [owner.landlordName, customer.name, String(monthlyRent(listing))]
      const sections = [
        { heading: '各方信息', facts: { '出租方（甲方）': lessor, '承租方（乙方）': leasee } },
        { heading: '房屋及租金', facts: { 房屋坐落: address, 建筑面积: `${listing.square}㎡`, 月租金: `${sumMoney}元` } },
        { heading: '使用', clauses: ['乙方应合理使用房屋及其设施，未经甲方书面同意不得转租。'] },
      ]
      const lease = contractOf<LeaseForm>(
        {
          kind: 'lease',
          contractTypeSelection: 1,
          employeeId: mainAgent,
          houseId: listing.id,
          customerId: customer.id,
          form: { houseName: estateName, houseNum: listing.propertyNo, lessor, leasee, sumMoney },
          paper: { title: `${address}房屋租赁合同`, sections },
          signers: [
            { name: lessor, dreamFactory: 1 },
            { name: leasee, dreamFactory: 2 },
          ],
        },
        createTime,
        index % 3 === 1 ? later(createTime, now, random, 2) : '',
      )
      // Positions 0, 1 and 2 give an open, a signed and a voided lease, then it starts over; 24
      // matches make eight of each.
      return index % 3 === 2 ? { ...lease, contractType: 3 as const } : lease
    }),
)
