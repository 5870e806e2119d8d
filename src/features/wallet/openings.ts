/*
 * Tells how each wallet screen can be opened: as which account and with which parameters. An array
 * holds several openings of one screen, and an empty object needs nothing special. Parameters come
 * from functions, so records are looked up when a screen is opened and not while the table is
 * imported.
 */
import { employees } from '../../../server/common/people/people'
import { accounts } from '../../../server/common/seeding/accounts'
import { subsidyActivities } from '../../../server/features/wallet/subsidies/subsidies'
import type { Openings } from '../../../test/openings'

/**
 * Only the id is looked up, from the director's own record. The name and the type are fixed.
 */
const team = () => ({ deptId: employees.the(accounts.director).employeeDept, deptName: '锦江一队', deptType: 2 })

export default {
  '/pages/wallet/wallet': [{}, { as: '1004' }],
  '/pages/wallet/alipayPwdEnter': { params: () => ({ type: 1 }) },
  '/pages/wallet/alipayPwdSetNew': { params: () => ({ type: 1 }) },
  '/pages/wallet/alipayPwdSet': [{}, { params: () => ({ type: 2 }) }],
  '/pages/wallet/alipayPwdThaw': {},
  '/pages/wallet/alipayPwdResetVertify': {},
  '/pages/wallet/resetPwdByface': {},
  '/pages/giving/index': [{ as: '1003', params: team }, { as: '1004' }],
  '/pages/giving/detail': { as: '1003', params: team },
  '/pages/giving/sehnpi': { as: '1003', params: () => ({ ...team(), count: 120.5 }) },
  '/pages/manualDonation/index': { as: '1003' },
  '/pages/manualDonation/add': { as: '1003' },
  '/pages/salaryForScoreWallet/salaryForScoreWallet': {},
  '/pages/salaryForScoreToConfirm/salaryForScoreToConfirm': {},
  '/pages/joinSubsidies/joinActivity/joinActivity': [{ as: '1004' }, { as: '1008' }],
  '/pages/joinSubsidies/joinActivity/jionActivityDetail': {
    as: '1008',
    // The fields after the spread win, so the last activity is shown with 5 places left and status
    // 10, whatever its record says.
    params: () => ({ ...subsidyActivities.all().at(-1), deptName: '成都', balanceNum: 5, status: 10 }),
  },
} satisfies Openings
