import { listings } from '../../common/records/listings'
import { mainAgent, otherAgents } from '../../common/seeding/accounts'
import { spread } from '../../common/seeding/moments'
import { limits } from '../../limits'
import { deposits } from '../wallet/deposits'

const changes = [
  { category: '品质金缴存', why: '成交佣金留存', amount: 200 },
  { category: '举报奖励', why: '举报属实', amount: 30 },
  { category: '虚假房源处罚', why: '房源信息不实', amount: -limits.falseListingPenalty },
  { category: '逾期未验真', why: '未按时完成验真', amount: -12.5 },
]

const keptBy = (id: number, most: number) => listings.where(({ employeeUuid }) => employeeUuid === id).slice(0, most)

deposits.seedMore('listing-entry', ({ random, now }) =>
  [...keptBy(mainAgent, 32), ...otherAgents.flatMap((id) => keptBy(id, 1))].map(({ propertyNo, employeeUuid }, index) => {
    const { category, why, amount } = changes[employeeUuid === mainAgent ? index % changes.length : 0]!
    return {
      employeeId: employeeUuid,
      fund: 'house',
      category,
      remark: `${propertyNo} ${why}`,
      amount,
      createTime: spread(index, now, random),
    }
  }),
)
