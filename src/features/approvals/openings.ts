import { applications } from '../../../server/features/approvals/applications'
import type { Openings } from '../../../test/openings'

export default {
  '/pages/toDo/index': [{}, { as: '1004' }],
  '/pages/submitAccount/submitAccountList': { as: '1004' },
  '/pages/submitAccount/applicationDetail': {
    as: '1004',
    params: () => ({ id: applications.find((one) => one.type === '补卡' && one.status === 1)!.id, type: '补卡' }),
  },
  '/pages/submitAccount/Pending': { as: '1004', params: () => ({ processApplyId: 1, step: 1, status: 2, type: '补卡' }) },
  '/pages/submitAccount/approving': { as: '1004', params: () => ({ id: 1, step: 2, status: 1, transferTypeStr: '银行卡' }) },
} satisfies Openings
