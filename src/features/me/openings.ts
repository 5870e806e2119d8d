/*
 * Lists, for each page path, the account and parameters with which it can be opened, as one entry
 * or as several variants. Parameters are functions, so their values are made when asked for and
 * not while the module loads.
 */
import { mainAgent } from '../../../server/common/seeding/accounts'
import type { Openings } from '../../../test/openings'

/**
 * The blank at index 0 lets the type numbers 1 to 5 serve as indexes.
 */
const roles = ['', '副总', '总监', '加盟店东', '独立经纪人', '自由经纪人']
/**
 * The account follows from the old type: `roleChange(4, 1)` logs in as 1005 with `type` 1, since
 * the number falls, and `roleChange(2, 4)` as 1003 with `type` 2.
 */
const roleChange = (beforType: number, nowType: number) => ({
  as: String(1001 + beforType),
  params: () => ({ beforType, nowType, loginTypeName: roles[beforType], roleName: roles[nowType], type: beforType > nowType ? 1 : 2 }),
})

export default {
  '/pages/index/mine': [{}, { as: '1009' }],
  '/pages/index/pages/information': { params: () => ({ roleLists: '独立经纪人' }) },
  '/pages/index/pages/infoDetail': [{ params: () => ({ type: 'size', size: 'XL' }) }, { params: () => ({ type: 'idCardFrontImg' }) }],
  '/pages/index/pages/changePwd': [{}, { params: () => ({ first: 1 }) }],
  '/pages/index/pages/headImg': {},
  '/pages/index/pages/personalInformation': {},
  '/pages/index/pages/salaryScoreManagement': { as: '1009', params: () => ({ type: 'week' }) },
  '/pages/index/pages/liftingRecord': {},
  '/pages/index/pages/understand': {},
  '/pages/index/pages/changeRole': {},
  '/pages/index/pages/roleReversal': { as: '1003' },
  '/pages/index/pages/processSteps': [
    { params: () => ({ role: 2 }) },
    { as: '1003', params: () => ({ role: 4 }) },
    roleChange(4, 1),
    roleChange(4, 3),
    roleChange(2, 4),
  ],
  '/pages/index/pages/freedom': { as: '1004', params: () => ({ type: '独立经纪人' }) },
  '/pages/index/pages/agencyTransaction': { as: '1004', params: () => ({ id: mainAgent, name: '李思琪', type: 4, deptId: 604 }) },
  '/pages/index/pages/franchiseStore': { as: '1003' },
  '/pages/index/pages/franchiseStoreDetail': { as: '1003', params: () => ({ deptId: 605 }) },
} satisfies Openings
