import { applications } from '../../../server/features/approvals/applications'
import type { Openings } from '../../../test/openings'

export default {
  '/pages/toDo/index': [{}, { as: '1004' }],
  '/pages/submitAccount/submitAccountList': { as: '1004' },
  '/pages/submitAccount/applicationDetail': {
    as: '1004',
    params: () => ({ item: applications.find((one) => one.type === '补卡' && one.status === 1) }),
  },
} satisfies Openings
