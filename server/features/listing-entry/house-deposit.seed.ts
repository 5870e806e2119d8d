import { listings } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import { spread } from '../../common/seeding/moments'
import { limits } from '../../limits'
import { deposits } from '../wallet/deposits'

const changes = [
  { category: '品质金缴存', why: '成交佣金留存', amount: 200 },
  { category: '举报奖励', why: '举报属实', amount: 30 },
  { category: '虚假房源处罚', why: '房源信息不实', amount: -limits.falseListingPenalty },
  { category: '逾期未验真', why: '未按时完成验真', amount: -12.5 },
]

deposits.seedMore('listing-entry', ({ random, now }) =>
  listings
    .where(({ employeeUuid }) => employeeUuid === mainAgent)
    .slice(0, 32)
    .map(({ propertyNo }, index) => {
      const { category, why, amount } = changes[index % changes.length]!
      return {
        employeeId: mainAgent,
        fund: 'house',
        category,
        remark: `${propertyNo} ${why}`,
        amount,
        createTime: spread(index, now, random),
      }
    }),
)
